import type { ReactNode } from "react";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

interface DrawNoticeProps {
  isVisible: boolean;
  close: () => void;
  title: string;
  children: ReactNode;
}

/** The dialog in which a draw confirms an entry or tells of its winners. */
export function DrawNotice({ close, ...notice }: DrawNoticeProps) {
  return (
    <SimpleAcceptModal {...notice} accept={{ text: "확인", bgColor: "bg-black", onPress: close }} />
  );
}

export function NoticeLine({ size = 30, children }: { size?: number; children: ReactNode }) {
  return (
    <Base size={size} isBold style={classes("text-center lh-48")}>
      {children}
    </Base>
  );
}
