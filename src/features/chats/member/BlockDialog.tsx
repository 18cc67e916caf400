import type { RefObject } from "react";

import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { type PopupMember, shownName } from "./popupMember";
import { useToggleBlock } from "./queries";

interface BlockDialogProps {
  ref: RefObject<SwitchingModalHandle | null>;
  member: PopupMember;
  /** Whether it asks to block or to unblock. */
  block: boolean;
  onDone: () => void;
}

/** Confirms a block or an unblock. After a failure it stays open for another try. */
export function BlockDialog({ ref, member, block, onDone }: BlockDialogProps) {
  const { mutate, isPending } = useToggleBlock(member.member_idx);
  const name = shownName(member);

  function toggleBlock() {
    mutate(block, {
      onSuccess() {
        ref.current?.setVisible(false);
        onDone();
      },
    });
  }

  return (
    <AcceptModal
      ref={ref}
      withLogoMessage={
        block
          ? `${name}님의 1:1채팅을\n차단하시겠습니까?\n차단하면 상대방의 1:1채팅을 받을 수\n없으며, 채팅 목록에서 삭제됩니다.`
          : `${name}님의 1:1채팅 차단을 해제하시겠습니까?`
      }
      accept={toggleBlock}
      disabled={isPending}
    />
  );
}
