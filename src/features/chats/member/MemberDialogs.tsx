/*
 * Joins a member's card with the chat request and block dialogs, and decides when each may open.
 * The host opens the card, or goes straight to the request, through the ref; the card's buttons
 * take the same paths. Names missing from the host's record are fetched, while the block state
 * starts from that record and follows the user's toggles. Dialogs replace one another by `switch`,
 * called on the handle of the one being left.
 */
import { useQuery } from "@tanstack/react-query";
import { useImperativeHandle, useRef, useState } from "react";

import { memberInfoQuery } from "@/core/member/queries";
import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Modal } from "@/ui/modals/Modal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import type { MemberModalProps } from "../shared/MemberModal";
import { BlockDialog } from "./BlockDialog";
import { ChatRequestDialog } from "./ChatRequestDialog";
import { PopupCard } from "./PopupCard";
import { isBlockedAtFirst, type PopupMember, shownName } from "./popupMember";

const CERTIFY_FIRST = "1:1 채팅을 이용하기 위해\n최초 1회의 본인 확인이 필요합니다";

/** The member's card, and the checks before the two dialogs that it leads to. */
export function MemberDialogs({
  ref,
  member: given,
  applicable = true,
  blocked,
  unblock,
}: MemberModalProps) {
  const user = useUser();
  const asMember = useMemberAction();
  const member = useCompletedMember(given);
  const [isBlocked, setIsBlocked] = useBlockState(given);
  // Set when the dialog opens, so that its text does not flip while it closes.
  const [asksToBlock, setAsksToBlock] = useState(true);
  const card = useRef<SwitchingModalHandle>(null);
  const requestDialog = useRef<SwitchingModalHandle>(null);
  const blockDialog = useRef<SwitchingModalHandle>(null);

  const hideCard = () => card.current?.setVisible(false);

  // `from` is the dialog a host already has open, which the request dialog then replaces; without
  // it the card is the one replaced.
  function showApplyChatModal(from?: SwitchingModalHandle | null) {
    if (!applicable || !user) hideCard();
    if (!applicable) return;
    // The checks run in order and the first that fails shows its message and ends here: a user who
    // is both restricted and blocking this member sees only the restriction. The identity check
    // repeats the button's, because a host can call this through the ref without the button.
    asMember(({ is_block, is_identified }) => {
      if (is_block === "T") return flash("토브린운영자에 의해 채팅사용이 제한되었습니다.");
      if (isBlocked) return flash("차단해제 후 1:1채팅을 신청 할 수 있습니다.");
      if (is_identified !== "T") return flash(CERTIFY_FIRST);
      (from ?? card.current)?.switch(requestDialog.current);
    });
  }

  function showBlockDialog() {
    hideCard();
    setAsksToBlock(!isBlocked);
    asMember(() => card.current?.switch(blockDialog.current));
  }

  // Runs after the server accepted the change. `asksToBlock` still holds the direction that was
  // asked, and the host gets back its own record, not the completed one.
  function applyBlock() {
    setIsBlocked(asksToBlock);
    (asksToBlock ? blocked : unblock)?.(given);
  }

  function openMemberPage() {
    hideCard();
    navigate("MembersShow", { member_idx: given.member_idx });
  }

  useImperativeHandle(ref, () => ({
    setVisible: (visible) => card.current?.setVisible(visible),
    showApplyChatModal,
  }));

  return (
    <>
      <Modal ref={card} bodyStyles={classes("w-400 rounded-20")} label={shownName(member)}>
        <PopupCard
          member={member}
          actions={[
            {
              text: "1:1채팅",
              onPress: () =>
                user?.is_identified === "T" ? showApplyChatModal() : flash(CERTIFY_FIRST),
            },
            { text: isBlocked ? "차단해제" : "차단하기", onPress: showBlockDialog },
            { text: "마이볼링", onPress: openMemberPage },
          ]}
        />
      </Modal>
      <ChatRequestDialog ref={requestDialog} member={member} />
      <BlockDialog ref={blockDialog} member={member} block={asksToBlock} onDone={applyBlock} />
    </>
  );
}

/** The host's record of the member, with names and picture fetched if it holds only the id. */
function useCompletedMember(given: PopupMember): PopupMember {
  // A record with a name is used as it is and costs no request. Otherwise the fetched fields fill
  // in around the host's, which win where both are present.
  const hasName = shownName(given) !== "";
  const { data } = useQuery({ ...memberInfoQuery(Number(given.member_idx)), enabled: !hasName });
  return hasName ? given : { ...data?.member, ...given };
}

/** Starts from the host's record, and starts again when the host passes a different one. */
function useBlockState(member: PopupMember) {
  // Compared as text, so a host that rebuilds an equal object on each render does not undo the
  // toggle.
  const record = JSON.stringify(member);
  const [changed, setChanged] = useState<{ record: string; isBlocked: boolean }>();
  // After a block on a record with `is_blocked` "F", the stored change gives true. Once the host
  // passes "T", the text differs, the change is ignored and the record itself gives true.
  const isBlocked = changed?.record === record ? changed.isBlocked : isBlockedAtFirst(member);
  return [isBlocked, (next: boolean) => setChanged({ record, isBlocked: next })] as const;
}
