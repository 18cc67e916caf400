import { useQuery } from "@tanstack/react-query";
import { useImperativeHandle, useRef, useState } from "react";

import { type ApiBody, apiClient, messageOf } from "@/core/api/client";
import { navigate, push } from "@/core/navigation/navigate";
import { askToSignIn } from "@/core/session/askToSignIn";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Base } from "@/ui/Base";
import { DefaultField } from "@/ui/fields/DefaultField";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { blockMember, setBlocked } from "./blockMember";
import { ChatQuestion } from "./ChatQuestion";
import type { MemberModalProps } from "../shared/MemberModal";
import { PopupCard } from "./PopupCard";
import { bothNames, isBlockedAtFirst, type PopupMember, shownName } from "./popupMember";
import { requestChat } from "../shared/requestChat";

const greeting = "1:1 채팅 신청해요!";
const identityFirst = "1:1 채팅을 이용하기 위해\n최초 1회의 본인 확인이 필요합니다";

/** Everything the popup can show, one dialog after another. */
export function MemberDialogs({
  ref,
  member: given,
  applicable = true,
  blocked,
  unblock,
}: MemberModalProps) {
  const user = useUser();
  const member = useWholeMember(given);
  const [isBlocked, setIsBlocked] = useBlocked(given);
  const [typed, setTyped] = useState("");
  const [isBusy, setBusy] = useState(false);

  const card = useRef<SwitchingModalHandle>(null);
  const request = useRef<SwitchingModalHandle>(null);
  const blockQuestion = useRef<SwitchingModalHandle>(null);
  const unblockQuestion = useRef<SwitchingModalHandle>(null);
  const notices = {
    sent: useRef<SwitchingModalHandle>(null),
    refused: useRef<SwitchingModalHandle>(null),
    waiting: useRef<SwitchingModalHandle>(null),
  };

  useImperativeHandle(ref, () => ({
    setVisible: (visible) => card.current?.setVisible(visible),
    showApplyChatModal,
  }));

  function toLogin() {
    card.current?.setVisible(false);
    askToSignIn();
  }

  function showApplyChatModal(from?: SwitchingModalHandle | null) {
    if (!applicable) return card.current?.setVisible(false);
    if (!user) return toLogin();
    if (user.is_block === "T") return flash("토브린운영자에 의해 채팅사용이 제한되었습니다.");
    if (isBlocked) return flash("차단해제 후 1:1채팅을 신청 할 수 있습니다.");
    if (user.is_identified !== "T") return flash(identityFirst);
    (from ?? card.current)?.switch(request.current);
  }

  /** Runs one thing at a time: a second tap does nothing, and a failure leaves the question open. */
  async function run(work: () => Promise<void>) {
    if (isBusy) return;
    setBusy(true);
    try {
      await work();
    } catch (error) {
      flash(messageOf(error));
    } finally {
      setBusy(false);
    }
  }

  const applyChat = () =>
    run(async () => {
      if (!user) return flash("로그인 후에 이용 가능합니다.");
      const { outcome, cr_idx } = await requestChat(given.member_idx, typed || greeting);
      setTyped("");
      if (outcome !== "open") return request.current?.switch(notices[outcome].current);
      request.current?.setVisible(false);
      // A room that is open already stays beneath.
      push("ChatsNavigation", { cr_idx });
    });

  const toggleBlock = () =>
    run(async () => {
      await (isBlocked ? setBlocked(given.member_idx, false) : blockMember(given.member_idx));
      setIsBlocked(!isBlocked);
      (isBlocked ? unblockQuestion : blockQuestion).current?.setVisible(false);
      flash(isBlocked ? "1:1채팅 차단을 해제하였습니다." : "1:1채팅을 차단하였습니다.");
      (isBlocked ? unblock : blocked)?.(given);
    });

  const name = shownName(member);
  return (
    <>
      <Modal ref={card} bodyStyles={classes("w-400 rounded-20")} label={name}>
        <PopupCard
          member={member}
          actions={[
            {
              text: "1:1채팅",
              onPress: () =>
                user?.is_identified === "T" ? showApplyChatModal() : flash(identityFirst),
            },
            {
              text: isBlocked ? "차단해제" : "차단하기",
              onPress: () =>
                user
                  ? card.current?.switch((isBlocked ? unblockQuestion : blockQuestion).current)
                  : toLogin(),
            },
            {
              text: "마이볼링",
              onPress() {
                card.current?.setVisible(false);
                navigate("MembersShow", { member_idx: given.member_idx });
              },
            },
          ]}
        />
      </Modal>

      <ChatQuestion
        ref={request}
        title={["1:1채팅을", "신청하시겠습니까?"]}
        name={bothNames(member)}
        accept={applyChat}
        disabled={isBusy}
      >
        <DefaultField
          value={typed}
          onChangeText={setTyped}
          onSubmitEditing={applyChat}
          placeholder={greeting}
          fontSize={26}
          height={80}
          returnKeyType="send"
          style={classes("mt-30 px-20 border-2 border-gray300 rounded-8")}
        />
      </ChatQuestion>

      <AcceptModal
        ref={blockQuestion}
        withLogoMessage={`${name}님의 1:1채팅을\n차단하시겠습니까?\n차단하면 상대방의 1:1채팅을 받을 수\n없으며, 채팅 목록에서 삭제됩니다.`}
        accept={toggleBlock}
        disabled={isBusy}
      />
      <AcceptModal
        ref={unblockQuestion}
        withLogoMessage={`${name}님의 1:1채팅 차단을 해제하시겠습니까?`}
        accept={toggleBlock}
        disabled={isBusy}
      />

      <AcceptModal
        ref={notices.sent}
        cancelable={false}
        withLogoMessage={
          <>
            <Base size={28} isBold>
              1:1채팅을 신청했습니다.
            </Base>
            {"\n상대방의 수락 후 대화 할 수 있습니다."}
          </>
        }
      />
      <AcceptModal
        ref={notices.refused}
        cancelable={false}
        withLogoMessage={"1:1채팅 신청을\n수신거부한 회원입니다."}
      />
      <AcceptModal
        ref={notices.waiting}
        cancelable={false}
        withLogoMessage="이미 1:1채팅을 신청했습니다."
      />
    </>
  );
}

/** What the host knows of the member, completed when it knows only the id. */
function useWholeMember(given: PopupMember): PopupMember {
  const memberId = Number(given.member_idx);
  const { data } = useQuery({
    queryKey: ["my", "info", memberId],
    queryFn: async () =>
      (await apiClient.post<ApiBody<{ member: PopupMember }>>("my/info", { ot_mb_idx: memberId }))
        .data,
    enabled: !shownName(given),
  });
  return shownName(given) ? given : { ...data?.member, ...given };
}

/** What the host says, until the user changes it here; another record of the host holds again. */
function useBlocked(member: PopupMember) {
  const record = JSON.stringify(member);
  const [changed, setChanged] = useState<{ record: string; isBlocked: boolean }>();
  const isBlocked = changed?.record === record ? changed.isBlocked : isBlockedAtFirst(member);
  return [isBlocked, (next: boolean) => setChanged({ record, isBlocked: next })] as const;
}
