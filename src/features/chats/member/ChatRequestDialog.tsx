/*
 * Asks for a first message, sends the chat request and branches on its outcome. An open room
 * closes the dialog and is pushed on the navigation stack; another outcome switches to a second
 * dialog with the matching notice. Both dialogs stay mounted and are driven through their handles.
 */
import { type RefObject, useRef, useState } from "react";

import { push } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import type { ChatRequest } from "../shared/requestChat";
import { ChatQuestion } from "./ChatQuestion";
import { bothNames, type PopupMember } from "./popupMember";
import { useRequestChat } from "./queries";

const DEFAULT_MESSAGE = "1:1 채팅 신청해요!";

/**
 * The keys are the outcomes other than "open", so `showResult` can store the outcome itself as the
 * key of the text to show.
 */
const notices = {
  sent: (
    <>
      <Base size={28} isBold>
        1:1채팅을 신청했습니다.
      </Base>
      {"\n상대방의 수락 후 대화 할 수 있습니다."}
    </>
  ),
  refused: "1:1채팅 신청을\n수신거부한 회원입니다.",
  waiting: "이미 1:1채팅을 신청했습니다.",
};

interface ChatRequestDialogProps {
  ref: RefObject<SwitchingModalHandle | null>;
  member: PopupMember;
}

/** Takes the first message of a one-to-one chat, sends the request and shows its result. */
export function ChatRequestDialog({ ref, member }: ChatRequestDialogProps) {
  const user = useUser();
  const request = useRequestChat(member.member_idx);
  const [firstMessage, setFirstMessage] = useState("");
  // The first value is only a valid key to render with; `showResult` sets the real one before this
  // dialog is switched to.
  const [notice, setNotice] = useState<keyof typeof notices>("sent");
  const noticeDialog = useRef<SwitchingModalHandle>(null);

  function applyChat() {
    if (!user) return flash("로그인 후에 이용 가능합니다.");
    // An untouched field holds "", which `||` replaces with the default and `??` would send as it
    // is. After a failure `showResult` does not run, so the typed text remains for another try.
    request.mutate(firstMessage || DEFAULT_MESSAGE, { onSuccess: showResult });
  }

  function showResult({ outcome, cr_idx }: ChatRequest) {
    setFirstMessage("");
    if (outcome === "open") {
      ref.current?.setVisible(false);
      // Pushed, so that a room which is already open stays beneath.
      push("ChatsNavigation", { cr_idx });
    } else {
      // Set together with the switch, so that the notice dialog appears with the text of this
      // outcome and not of an earlier one.
      setNotice(outcome);
      ref.current?.switch(noticeDialog.current);
    }
  }

  return (
    <>
      <ChatQuestion
        ref={ref}
        title={["1:1채팅을", "신청하시겠습니까?"]}
        name={bothNames(member)}
        accept={applyChat}
        disabled={request.isPending}
      >
        <DefaultField
          value={firstMessage}
          onChangeText={setFirstMessage}
          onSubmitEditing={applyChat}
          placeholder={DEFAULT_MESSAGE}
          fontSize={26}
          height={80}
          returnKeyType="send"
          style={classes("mt-30 px-20 border-2 border-gray300 rounded-8")}
        />
      </ChatQuestion>
      <AcceptModal ref={noticeDialog} cancelable={false} withLogoMessage={notices[notice]} />
    </>
  );
}
