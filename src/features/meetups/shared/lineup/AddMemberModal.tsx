/*
 * Shows the bowlers who are still waiting, lets several be picked and hands them to the caller.
 * Picks are held as keys, and `add` turns them back into bowlers, reports them, clears them and
 * hides the modal. The guests modal is a sibling: the button in the head switches to it, and after
 * a save `updatedGuests` records the attendance, reports the changes and switches back. Attendees
 * and the others are drawn by `Section` from the same list of picks.
 */
import { type RefObject, useRef, useState } from "react";
import { Pressable, ScrollView, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { toggled } from "@/core/utils/lists";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import type { GameParams } from "../../types";
import { guestsFirst, guestsOf, isGuest, keyOf } from "./bowlers";
import { GuestsModal } from "./GuestsModal";
import { attendGuests } from "./queries";
import type { Bowler, Guest, GuestChanges } from "./types";

/**
 * `T` carries the caller's own bowler type from `waits` through to `onAdd`. `placed` is read just
 * for its guests, so the plain type is enough there.
 */
interface AddMemberModalProps<T> extends GameParams {
  modal: RefObject<SwitchingModalHandle | null>;
  title: string;
  /** Who is in no team, or on no lane. */
  waits: T[];
  /** Everybody else: the guests among them can be edited too. */
  placed: Bowler[];
  /** In the order picked. */
  onAdd: (picked: T[]) => void;
  /** The created guests come with their attendance; see `withGuestChanges` for the others. */
  onGuestsSaved: (changes: GuestChanges) => void;
}

/** The waiting list to pick from, and behind it the guests modal. Picks stay until they are added. */
export function AddMemberModal<T extends Bowler>({
  modal,
  title,
  waits,
  placed,
  onAdd,
  onGuestsSaved,
  ...ids
}: AddMemberModalProps<T>) {
  const guestsModal = useRef<SwitchingModalHandle>(null);
  const [picks, setPicks] = useState<string[]>([]);
  // This order is for display; `add` goes by the picks and ignores it.
  const sorted = guestsFirst(waits);

  // Both sections share this one list, so the order of picking runs across attendees and
  // absentees.
  const toggle = (key: string) => setPicks(toggled(picks, key));

  function add() {
    // Walks the picks and not `waits`, which keeps the order of picking: keys b, a give bowler b,
    // then a. A key whose bowler has since left `waits` matches nothing and drops out.
    onAdd(picks.flatMap((key) => waits.filter((bowler) => keyOf(bowler) === key)));
    // The component outlives the closing of its modal, so without this the old keys would still be
    // there at the next opening.
    setPicks([]);
    modal.current?.setVisible(false);
  }

  async function updatedGuests(created: Guest[], edited: Guest[], removed: Guest[]) {
    // The attendance is awaited first. If it fails, nothing is reported and the guests modal is
    // not left. `GuestsModal` awaits this function, so its confirm stays pending meanwhile.
    onGuestsSaved({ created: await attendGuests(ids, created), edited, removed });
    guestsModal.current?.switch(modal.current);
  }

  return (
    <>
      <AcceptModal
        ref={modal}
        label={title}
        cancelable={false}
        bodyStyles={classes("w-660 rounded-20")}
        accept={add}
      >
        <View style={classes("flex-row align-center justify-between p-30")}>
          <Base size={32} isBold>
            {title}
          </Base>
          <ScaleButton
            style={classes("h-64 px-24 rounded-32 flex-center border-2 border-blue")}
            onPress={() => modal.current?.switch(guestsModal.current)}
          >
            <Base isBold color={palette.blue}>
              게스트 등록 / 수정
            </Base>
          </ScaleButton>
        </View>
        <ScrollView
          nestedScrollEnabled
          style={classes("xh-713")}
          contentContainerStyle={classes("px-30 pb-40 gap-36")}
        >
          <Section
            title="참석자"
            bowlers={sorted.filter(({ choice }) => choice === "T")}
            picks={picks}
            onToggle={toggle}
          />
          <Section
            title="불참자"
            bowlers={sorted.filter(({ choice }) => choice !== "T")}
            picks={picks}
            onToggle={toggle}
          />
        </ScrollView>
      </AcceptModal>
      <GuestsModal
        {...ids}
        ref={guestsModal}
        defaultGuests={guestsOf([...waits, ...placed])}
        updatedGuests={updatedGuests}
      />
    </>
  );
}

interface SectionProps {
  title: string;
  bowlers: Bowler[];
  picks: string[];
  onToggle: (key: string) => void;
}

function Section({ title, bowlers, picks, onToggle }: SectionProps) {
  return (
    <View role="group" aria-label={title} style={classes("gap-16")}>
      <Base size={26} isBold>
        {title}
      </Base>
      {bowlers.length === 0 && <Base color={palette.gray200}>해당 클럽원이 없습니다.</Base>}
      <View style={classes("flex-row flex-wrap gap-12")}>
        {bowlers.map((bowler) => {
          const isPicked = picks.includes(keyOf(bowler));
          // Guests stand out in blue among the unpicked; once picked, everybody is white on blue,
          // so this colour no longer shows.
          const color = isGuest(bowler) ? palette.blue : palette.dark100;
          return (
            <Pressable
              key={keyOf(bowler)}
              role="checkbox"
              aria-checked={isPicked}
              style={classes(
                `h-68 px-22 rounded-34 flex-center ${isPicked ? "bg-blue" : "bg-slate50"}`,
              )}
              onPress={() => onToggle(keyOf(bowler))}
            >
              <Base color={isPicked ? palette.white : color}>
                {bowler.club_nick_name}
                {bowler.member_name ? `(${bowler.member_name})` : null}
              </Base>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}
