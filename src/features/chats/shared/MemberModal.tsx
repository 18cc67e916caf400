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
  /** Without it, asking for a chat only closes the card: the user is in that chat already. */
  applicable?: boolean;
  /** The member is blocked now. */
  blocked?: (member: PopupMember) => void;
  /** The member is no longer blocked. */
  unblock?: (member: PopupMember) => void;
}

/**
 * What opens at a tap on another member: ask for a chat, block, or see the member's page. Lists hold
 * one for each row, so nothing of it exists before the first tap.
 */
export function MemberModal({ ref, ...about }: MemberModalProps) {
  const dialogs = useRef<MemberModalHandle>(null);
  const [first, setFirst] = useState<{ call: (dialogs: MemberModalHandle) => void }>();

  useEffect(() => {
    if (dialogs.current) first?.call(dialogs.current);
  }, [first]);

  useImperativeHandle(ref, () => {
    const ask = (call: (dialogs: MemberModalHandle) => void) =>
      dialogs.current ? call(dialogs.current) : setFirst({ call });
    return {
      setVisible: (visible) => ask((all) => all.setVisible(visible)),
      showApplyChatModal: (from) => ask((all) => all.showApplyChatModal(from)),
    };
  });

  return first && <MemberDialogs {...about} ref={dialogs} />;
}
