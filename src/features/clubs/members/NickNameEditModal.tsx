/*
 * Asks for a new nickname for one member and saves it. The save button and the keyboard's submit
 * both run `save`, which hands the trimmed text to `check` together with the update that is to
 * follow. The update closes the dialog when it succeeds, and the first message of a refused name
 * shows under the field.
 */
import { useRef, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import type { FieldHandle } from "@/ui/fields/defaultFieldProps";
import { InvalidFeedback } from "@/ui/fields/InvalidFeedback";
import { AcceptModal } from "@/ui/modals/AcceptModal";

import { hasForbiddenWord } from "../queries";
import { FORBIDDEN_WORD, NICK_NAME_LENGTH } from "../shared/nickName";
import type { ClubMember } from "../types";
import { useUpdateClubMember } from "./queries";
import { useCheckedDialog } from "./useCheckedDialog";

const REQUEST = "클럽닉네임을 입력해주세요.";

/**
 * An empty list means that the name can be saved. The local checks come first, so an empty or
 * overlong name is refused without asking for forbidden words.
 */
async function checkNickName(nickName: string): Promise<string[]> {
  if (nickName === "") return [REQUEST];
  // The field takes one character more than allowed, so a name that is too long can be typed and
  // reach this message instead of being cut silently.
  if (nickName.length > NICK_NAME_LENGTH)
    return [`클럽닉네임이 ${NICK_NAME_LENGTH}글자보다 많습니다.`];
  return (await hasForbiddenWord(nickName)) ? [FORBIDDEN_WORD] : [];
}

/** Opens as it is mounted. */
export function NickNameEditModal({ member }: { member: ClubMember }) {
  const field = useRef<FieldHandle>(null);
  // Read once, at the mount. Another `member` passed later does not change the text, which is why
  // the parent gives each opening its own key.
  const [nickName, setNickName] = useState(member.clubNickName);
  const { modal, messages, check, close } = useCheckedDialog(checkNickName);
  const { updateNickName, isPending } = useUpdateClubMember();

  function save() {
    // Without this, a second press during the update would send it again.
    if (isPending) return;
    // The name comes in as an argument and not from the state, since the field may change while
    // the check is awaited.
    check(nickName.trim(), (clubNickName) =>
      updateNickName(
        { clubId: member.clubId, clubMemberId: member.id, clubNickName },
        { onSuccess: close },
      ),
    );
  }

  return (
    <AcceptModal
      ref={modal}
      isVisible
      avoidKeyboard
      acceptText="저장"
      accept={save}
      cancel={close}
      onBackPress={close}
      onBackdropPress={close}
      onModalShow={() => field.current?.focus()}
    >
      <View style={classes("px-40 pt-56 pb-50")}>
        <Base size={28} isBold style={classes("text-center")}>
          {REQUEST}
        </Base>
        <Base color={palette.red} style={classes("mt-8 mb-10 text-center")}>
          {`최대${NICK_NAME_LENGTH}자리`}
        </Base>
        <DefaultField
          ref={field}
          aria-label="클럽닉네임"
          bold
          textAlignCenter
          autoCorrect={false}
          maxLength={NICK_NAME_LENGTH + 1}
          value={nickName}
          onChangeText={setNickName}
          onSubmitEditing={save}
        />
        {messages.length > 0 && (
          <InvalidFeedback style={classes("text-center")}>{messages[0]}</InvalidFeedback>
        )}
      </View>
    </AcceptModal>
  );
}
