/*
 * Runs the form of one practice, new or stored, from its first fill to the save. On mount it
 * either restores stored lane games or, for a new record without a centre, asks for a proposed
 * one. After that `entry` and the child components change the shared form. The save button turns
 * the form into the body for the current mode. Apart from this, refs follow the layout, so that
 * the place being typed into stays in view above the keyboard.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { useForm } from "react-hook-form";
import { ScrollView, View, type LayoutChangeEvent } from "react-native";

import { haptics } from "@/core/haptics";
import { goBack, navigate } from "@/core/navigation/navigate";
import { reviewAsync } from "@/core/store/slices/review";
import { modalShow } from "@/core/store/slices/soloMissionModal";
import { useAppDispatch } from "@/core/store/store";
import { classes } from "@/core/styles";
import { AboveKeyboard } from "@/ui/AboveKeyboard";

import { EntryTabs } from "./EntryTabs";
import { lanePractice, type PracticeFields, typedPractice } from "./form";
import { GameGrid } from "./GameGrid";
import { LackNotice } from "./LackNotice";
import { LaneGames } from "./LaneGames";
import { Outing } from "./Outing";
import { proposeCenter, useSavePractice } from "./queries";
import type { Center } from "./types";
import { SaveButton } from "./SaveButton";
import { useEntry } from "./useEntry";

interface PracticeFormProps {
  initial: PracticeFields;
  /** The record that is changed; none yet for a new one. */
  pgr_seq?: number | string;
  /** The centre that the picker handed back. */
  center?: Center;
  /** "soloRegist": whoever opened the form waits for the new record. */
  from?: "soloRegist";
}

export function PracticeForm({ initial, pgr_seq, center, from }: PracticeFormProps) {
  const form = useForm<PracticeFields>({ defaultValues: initial, mode: "onChange" });
  const entry = useEntry(form);
  // The button is off while pending and after success alike, so a press while the screen is
  // leaving can't save twice.
  const saving = useSavePractice(pgr_seq);
  const dispatch = useAppDispatch();

  async function propose() {
    // A failed proposal counts as none: the member can still choose a centre by hand.
    const proposed = await proposeCenter().catch(() => undefined);
    // Checked after the wait, because the member may have picked a centre meanwhile, and that
    // choice must stay.
    if (!proposed?.center_idx || form.getValues("center_idx")) return;
    form.setValue("center_idx", proposed.center_idx);
    form.setValue("center_name", proposed.center_name ?? "");
    // Runs after both centre fields are set, and only for a centre flagged "T".
    if (proposed.is_lps === "T") await entry.offerLanes();
  }

  // The order matters: stored lane games come first, and a proposal is made only without a record
  // and without a picked centre.
  const begin = useEffectEvent(() => {
    if (initial.lpsData.length > 0) void entry.restore();
    else if (!pgr_seq && !center) void propose();
  });
  // The empty list runs it once per mount; a later run could restore over the member's changes.
  useEffect(() => begin(), []);

  // Reads the current `entry`, while the effect below depends on `center` alone and so runs once
  // for each centre handed back.
  const take = useEffectEvent((picked: Center) => void entry.changeCenter(picked));
  useEffect(() => {
    if (center) take(center);
  }, [center]);

  function leave() {
    if (from === "soloRegist") return goBack();
    navigate("Main");
    if (!pgr_seq) dispatch(modalShow());
  }

  function save() {
    const fields = form.getValues();
    // Decides the body: typed games, or lane games whose time window goes along only for a new
    // record.
    const isTyped = entry.mode === "general";
    saving.mutate(isTyped ? typedPractice(fields) : lanePractice(fields, !pgr_seq), {
      onSuccess() {
        void haptics.notification("success");
        if (!pgr_seq) dispatch(reviewAsync.request({ condition: "countRecordPractice" }));
        leave();
      },
    });
  }

  // As the keyboard takes its room, what is typed into moves up.
  const page = useRef<ScrollView>(null);
  // `height` is the last height of the scroll view, `games` the top of the game area, and
  // `typedInto` the offset to scroll to. A ref, since none of it is drawn.
  const places = useRef({ height: 0, games: 0, typedInto: 0 });
  function follow({ nativeEvent: { layout } }: LayoutChangeEvent) {
    // Only a shrinking view scrolls. From 700 to 400 with `typedInto` at 320, it scrolls to 320;
    // the first layout compares with 0 and the keyboard's closing grows the view, so neither moves
    // the page.
    if (layout.height < places.current.height)
      page.current?.scrollTo({ y: places.current.typedInto });
    places.current.height = layout.height;
  }

  return (
    <AboveKeyboard>
      <ScrollView
        ref={page}
        onLayout={follow}
        keyboardShouldPersistTaps="handled"
        style={classes("flex bg-slate50")}
        contentContainerStyle={classes("pb-60")}
      >
        <Outing
          control={form.control}
          entry={entry}
          pgr_seq={pgr_seq}
          onFocus={() => (places.current.typedInto = 0)}
        />
        <EntryTabs entry={entry} />
        <View
          onLayout={({ nativeEvent: { layout } }) => (places.current.games = layout.y)}
          style={classes("px-30")}
        >
          {entry.mode === "lps" ? (
            <LaneGames form={form} entry={entry} />
          ) : (
            <GameGrid
              form={form}
              onFocus={() => {
                entry.type();
                // Set on focus, before the keyboard shrinks the view and `follow` reads it. The
                // outing fields set 0 instead, which keeps the top in view.
                places.current.typedInto = places.current.games;
              }}
            />
          )}
        </View>
      </ScrollView>
      <SaveButton
        control={form.control}
        mode={entry.mode}
        isSaving={saving.isPending || saving.isSuccess}
        onPress={save}
      />
      {entry.lack && (
        <LackNotice
          lack={entry.lack}
          centerName={form.getValues("center_name")}
          onClosed={entry.closeLack}
        />
      )}
    </AboveKeyboard>
  );
}
