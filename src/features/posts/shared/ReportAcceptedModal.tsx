import { createRef } from "react";

import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

const modal = createRef<SwitchingModalHandle>();

export const showReportAccepted = () => modal.current?.setVisible(true);

/** Mounted above the navigator: the screen or the row that was reported may be gone by now. */
export function ReportAcceptedModal() {
  return <AcceptModal ref={modal} cancelable={false} withLogoMessage="신고 접수되었습니다." />;
}
