/*
 * Edits the handicap or the average that one member has in place of the club's. Both modals hand
 * their rules, keyboard and mutation to FigureEditor, which keeps the typed text and closes itself
 * once the save succeeds. The text stays a string all the way to the mutation, because the empty
 * text has a meaning of its own: it removes the member's figure.
 */
import { useRef, useState } from "react";
import { Platform, View } from "react-native";

import type { MutationResult } from "@/core/mutation";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { DefaultField, type DefaultFieldProps } from "@/ui/fields/DefaultField";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { Picture } from "@/ui/media/Picture";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { MemberName } from "../../shared/MemberName";
import type { ClubMember } from "../../types";
import { useSaveOwnAverage, useSaveOwnHandicap } from "./queries";
import { isAverageText, isHandicapText } from "./rules";

/**
 * One rule serves for typing and for saving. A half-typed "-" has to pass or "-12" could never be
 * entered, and a third digit, as in "123", is dropped at once. The check on saving still matters
 * for a stored figure that the field opens with, since that one was never typed.
 */
export function EditHandiModal({ member }: { member: ClubMember }) {
  const saving = useSaveOwnHandicap(member);
  return (
    <FigureEditor
      member={member}
      title="개별 핸디캡 설정"
      note={"개별 핸디캡이 없을 경우\n클럽 핸디캡이 적용됩니다."}
      own={member.memberHandicap}
      computed={member.handicap.score.total}
      // The number pad of iOS has no minus key.
      input={{ maxLength: 3, keyboardType: Platform.OS === "android" ? "numeric" : "default" }}
      canType={isHandicapText}
      isValid={isHandicapText}
      invalidMessage="유효하지 않은 핸디 값입니다."
      saving={saving}
    />
  );
}

/**
 * Without canType nothing is dropped while typing. A text such as "-12" can stand in the field,
 * and isAverageText refuses it on saving. Five characters are enough for "187.5".
 */
export function EditAverModal({ member }: { member: ClubMember }) {
  const saving = useSaveOwnAverage(member);
  return (
    <FigureEditor
      member={member}
      title="개별 기준에버 설정"
      note={"개별 기준에버가 없을 경우\n클럽 기준에버가 적용됩니다."}
      own={member.memberAverage}
      computed={member.clubMemberAverage}
      input={{ maxLength: 5, keyboardType: "decimal-pad" }}
      isValid={isAverageText}
      invalidMessage="유효하지 않은 에버 값입니다."
      saving={saving}
    />
  );
}

interface FigureEditorProps {
  member: ClubMember;
  title: string;
  note: string;
  /** What the managers set, and what the club's policy gives. */
  own?: number | null;
  /**
   * Appears as the placeholder, never as the text, so saving an untouched empty field doesn't turn
   * the club's figure into the member's own.
   */
  computed?: number | null;
  input: Pick<DefaultFieldProps, "maxLength" | "keyboardType">;
  /** An edit that fails it is dropped. */
  canType?: (text: string) => boolean;
  /**
   * Has to accept the empty text, or a member could not go back to the club's policy.
   */
  isValid: (text: string) => boolean;
  invalidMessage: string;
  saving: MutationResult<unknown, string>;
}

/** Sets a member's own figure in place of the club's. Opens as it is mounted. */
function FigureEditor(props: FigureEditorProps) {
  const { member, title, own, canType, isValid, saving } = props;
  // isVisible is constantly true, so closing goes through this handle and not through a prop.
  const modal = useRef<SwitchingModalHandle>(null);
  const field = useRef<FieldHandle>(null);
  // Null, undefined and 0 all become the empty text, which lets the placeholder show; -12 becomes
  // "-12". This is read at mount only, so a later change of own doesn't overwrite what is being
  // typed.
  const [text, setText] = useState(String(Number(own) || ""));
  // Holds the message back until the first try to save. From then on it comes and goes with the
  // text as it is typed.
  const [isSubmitted, setIsSubmitted] = useState(false);

  function save() {
    setIsSubmitted(true);
    // A refused text isn't sent. A failed save leaves the modal open with the text in it, since
    // only success closes it.
    if (isValid(text)) saving.mutate(text, { onSuccess: () => modal.current?.setVisible(false) });
  }

  return (
    <AcceptModal
      ref={modal}
      isVisible
      avoidKeyboard
      accept={save}
      isAccepting={saving.isPending}
      onModalShow={() => field.current?.focus()}
    >
      <View style={classes("px-40 py-48 align-center")}>
        <Base size={28} isBold>
          {title}
        </Base>
        <Picture
          source={picture(member.user ?? undefined)}
          style={classes("w-80 h-80 rounded-40 mt-30 mb-12")}
        />
        <MemberName member={member} />
        <DefaultField
          {...props.input}
          ref={field}
          aria-label={title}
          bold
          textAlignCenter
          autoCorrect={false}
          fontSize={36}
          height={90}
          style={classes("w-300 mt-12")}
          placeholder={String(props.computed || 0)}
          value={text}
          onChangeText={(typed) => setText(!canType || canType(typed) ? typed : text)}
          onSubmitEditing={save}
        />
        {isSubmitted && !isValid(text) && <InvalidFeedback>{props.invalidMessage}</InvalidFeedback>}
        <Base size={22} color={palette.red} style={classes("mt-24 text-center")}>
          {props.note}
        </Base>
      </View>
    </AcceptModal>
  );
}
