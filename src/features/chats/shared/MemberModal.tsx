import { useEffect, useImperativeHandle, useRef, useState, type Ref } from "react";

import type { SwitchingModalHandle } from "@/ui/modals/types";

import { MemberDialogs } from "../member/MemberDialogs";
import type { PopupMember } from "../member/popupMember";

export type { PopupMember };

export interface MemberModalHandle {
  /** Shows or hides the member's card. */
  setVisible(visible: boolean): void;
  /** Goes straight to the question for a one-to-one chat, in place of a dialog of the host if it names one. */
  showApplyChatModal(from?: SwitchingModalHandle | null): void;
}

export interface MemberModalProps {
  ref?: Ref<MemberModalHandle>;
  member: PopupMember;
  /** When false, asking for a chat only closes the card: the user is in that chat already. */
  applicable?: boolean;
  /** The member is blocked now. */
  blocked?: (member: PopupMember) => void;
  /** The member is no longer blocked. */
  unblock?: (member: PopupMember) => void;
}

/**
 * The popup of another member: request a chat, block, or open their page. Lists hold one for each
 * row, so its dialogs are mounted only at the first call.
 */
export function MemberModal({ ref, ...props }: MemberModalProps) {
  const dialogs = useRef<MemberModalHandle>(null);
  const [firstUse, setFirstUse] = useState<{ call: (dialogs: MemberModalHandle) => void }>();

  useEffect(() => {
    if (dialogs.current) firstUse?.call(dialogs.current);
  }, [firstUse]);

  useImperativeHandle(ref, () => {
    const withDialogs = (call: (dialogs: MemberModalHandle) => void) =>
      dialogs.current ? call(dialogs.current) : setFirstUse({ call });
    return {
      setVisible: (visible) => withDialogs((mounted) => mounted.setVisible(visible)),
      showApplyChatModal: (from) => withDialogs((mounted) => mounted.showApplyChatModal(from)),
    };
  });

  return firstUse && <MemberDialogs {...props} ref={dialogs} />;
}
