/*
 * Edits the level and the two marks of a member in a dialog. The choices are local state, and
 * nothing leaves the dialog before it is accepted. Handing the club over and putting the member
 * out pass through a second dialog first. Both ways end in save, which gives the whole edit to the
 * caller.
 */
import { useRef, useState } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { LEVEL } from "../../shared/levels";
import { Mark } from "../../shared/PersonCard";
import type { Club, ClubMember } from "../../types";
import { Confirmation, LevelChoice, PersonRow } from "./pieces";
import type { MemberEdit } from "./queries";

/**
 * The master entry is dropped on render unless the user is the club's master, so others cannot
 * hand the club over from here.
 */
const choices = [
  [LEVEL.manager, "운영진"],
  [LEVEL.regular, "정회원"],
  [LEVEL.associate, "준회원"],
  [LEVEL.master, "클럽장양도"],
  [LEVEL.out, "강제탈퇴"],
] as const;

interface MemberEditModalProps {
  club: Club;
  member: ClubMember;
  /**
   * The result is not awaited: the dialogs have been told to close by then, so progress and
   * failure are the caller's to show.
   */
  onSave: (edit: MemberEdit) => void;
}

/** The level and the marks of a member with an account. Opens as it is mounted. */
export function MemberEditModal({ club, member, onSave }: MemberEditModalProps) {
  const modal = useRef<SwitchingModalHandle>(null);
  const confirmation = useRef<SwitchingModalHandle>(null);
  // The member only gives the first values of these three states. Another member needs a new
  // mount, for which Members sets a key.
  const [level, setLevel] = useState(member.levelCode);
  const [isDisabled, setIsDisabled] = useState(member.isDisabledPerson);
  const [isPro, setIsPro] = useState(member.playerType === "P");

  function save() {
    // Either dialog may be the one on screen, depending on the way taken here, so both are hidden.
    modal.current?.setVisible(false);
    confirmation.current?.setVisible(false);
    onSave({ member, level, isDisabled, isPro });
  }

  function accept() {
    // With LEVEL.regular the edit is saved at once; with LEVEL.out the confirmation takes this
    // dialog's place, and save waits for its accept.
    if (level === LEVEL.master || level === LEVEL.out) modal.current?.switch(confirmation.current);
    else save();
  }

  return (
    <>
      <AcceptModal ref={modal} isVisible accept={accept}>
        <View style={classes("px-36 pt-50 pb-40 gap-36")}>
          <View style={classes("flex-row justify-center")}>
            <PersonRow member={member} photo={member.user?.picture} />
          </View>
          <View role="radiogroup" style={classes("flex-row flex-wrap gap-12")}>
            {choices
              .filter(([code]) => code !== LEVEL.master || club.my?.isMaster)
              .map(([code, label]) => (
                <LevelChoice
                  key={code}
                  label={label}
                  isChosen={level === code}
                  isHarsh={code === LEVEL.out}
                  onPress={() => setLevel(code)}
                  style={classes("f-1 flexp-30")}
                />
              ))}
          </View>
          <View style={classes("flex-row justify-center gap-70")}>
            <Mark label="장애" tick="lg" isOn={isDisabled} onChange={setIsDisabled} />
            <Mark label="프로" tick="lg" isOn={isPro} onChange={setIsPro} />
          </View>
        </View>
      </AcceptModal>
      <Confirmation
        ref={confirmation}
        of={level === LEVEL.master ? "handOver" : "exit"}
        accept={save}
      />
    </>
  );
}
