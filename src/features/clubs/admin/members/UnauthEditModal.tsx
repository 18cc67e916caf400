/*
 * Edits the details of a member without an account, on a local copy that the fields change piece
 * by piece. Accepting checks the details first, then either saves or, when the member is to be put
 * out, asks for confirmation. Both ways end in save, which closes both dialogs and sends the
 * details and the exit in one mutation.
 */
import { useRef, useState } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { checkPerson } from "../../members/queries";
import { useCheckedDialog } from "../../members/useCheckedDialog";
import type { Person } from "../../shared/person";
import { PersonFields } from "../../shared/PersonCard";
import type { Club, ClubMember } from "../../types";
import { Confirmation, LevelChoice } from "./pieces";
import { personOf, useEditUnauth } from "./queries";

/** Edits a member without an account, or puts that member out. Opens as it is mounted. */
export function UnauthEditModal({ club, member }: { club: Club; member: ClubMember }) {
  const confirmation = useRef<SwitchingModalHandle>(null);
  // Must be made by personOf, as useEditUnauth compares the entry with personOf of the same member
  // to tell what was edited.
  const [person, setPerson] = useState(personOf(member));
  const [isOut, setIsOut] = useState(false);
  const { mutate } = useEditUnauth(club, member);
  // The hook supplies the dialog's ref along with the check, and its messages go to the fields.
  const { modal, messages, check, close } = useCheckedDialog((entered: Person) =>
    checkPerson(entered, "이름"),
  );

  function save() {
    close();
    confirmation.current?.setVisible(false);
    mutate({ person, isOut });
  }

  // The details are checked before an exit too, since they are sent along with it. The level
  // choice is read only once the check lets the callback run.
  const accept = () =>
    check(person, () => (isOut ? modal.current?.switch(confirmation.current) : save()));

  return (
    <>
      <AcceptModal
        ref={modal}
        isVisible
        avoidKeyboard
        accept={accept}
        cancel={close}
        onBackPress={close}
        onBackdropPress={close}
      >
        <View style={classes("px-36 pt-50 pb-40")}>
          <Base size={30} isBold style={classes("mb-10 text-center")}>
            미가입회원
          </Base>
          <PersonFields
            isStacked
            person={person}
            messages={messages}
            onChange={(change) => setPerson((before) => ({ ...before, ...change }))}
            onSubmit={accept}
          />
          <LevelChoice
            label="강제탈퇴"
            isHarsh
            isChosen={isOut}
            onPress={() => setIsOut(true)}
            style={classes("mt-30")}
          />
        </View>
      </AcceptModal>
      <Confirmation ref={confirmation} of="exit" accept={save} />
    </>
  );
}
