/*
 * Lets a signed-in user write to a lesson's teacher and then opens the chat room that results. The
 * typed text is held here as state, so closing by `visible` keeps it, and a successful request
 * empties it. Sending goes through `useTeacherChat`, whose answer or `UnfinishedRequest` error
 * carries the `cr_idx` used to open the room.
 */
import { useState } from "react";
import { TextInput, View } from "react-native";

import { push } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { SIGN_IN_FIRST } from "@/core/session/askToSignIn";
import { useUser } from "@/core/session/useAuth";
import { classes, getOsFont } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { UnfinishedRequest } from "@/features/chats/shared/requestChat";
import { Base } from "@/ui/Base";

import { LessonButton } from "./LessonButton";
import { LessonDialog, type LessonDialogProps } from "./LessonDialog";
import { useTeacherChat } from "./queries";

/** A question to the teacher, which starts a chat. What was typed stays while it is closed. */
export function RequestChatModal({ lesson, visible, onCancel }: LessonDialogProps) {
  const user = useUser();
  const request = useTeacherChat(lesson.teacherTovrinId);
  const [text, setText] = useState("");
  // Serves twice: as the placeholder, and as the message sent when nothing was typed.
  const greeting = `안녕하세요. ${lesson.teacherName}강사님!\n${lesson.center} 레슨 문의드려요!`;

  function applyChat() {
    if (!user) return flash(SIGN_IN_FIRST);
    // Trimming only tests for blankness: "   " sends the greeting, while " hi " goes out with its
    // spaces.
    request.mutate(text.trim() ? text : greeting, {
      onSuccess({ cr_idx }) {
        setText("");
        onCancel();
        // Without a `cr_idx` the dialog still closes, but no room is opened.
        if (cr_idx) push("ChatsNavigation", { cr_idx });
      },
      onError(error) {
        // Other errors leave the dialog open with its text, so the user can press again.
        if (!(error instanceof UnfinishedRequest)) return;
        // Left open, the dialog would cover the room.
        onCancel();
        push("ChatsNavigation", { cr_idx: error.cr_idx });
      },
    });
  }

  return (
    <LessonDialog title="채팅문의" lesson={lesson} visible={visible} onCancel={onCancel}>
      <View style={classes("flex-row align-flex-end gap-12")}>
        <TextInput
          autoFocus
          multiline
          allowFontScaling={false}
          aria-label="문의 내용"
          value={text}
          placeholder={greeting}
          placeholderTextColor={palette.gray700}
          textAlignVertical="top"
          style={[
            classes("flex nw-0 h-190 p-20 text-26 rounded-20 border-2 border-gray300"),
            { fontFamily: getOsFont() },
          ]}
          onChangeText={setText}
        />
        <LessonButton isSmall text="문의하기" onPress={applyChat} />
      </View>
      <Base color={palette.gray200}>강사님께 채팅 요청 메시지가 발송됩니다.</Base>
      <LessonButton look="red" text="닫기" onPress={onCancel} />
    </LessonDialog>
  );
}
