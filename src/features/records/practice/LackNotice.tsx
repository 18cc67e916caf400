/*
 * Shows a modal that explains why a lane search has nothing to offer, with texts chosen by `lack`.
 * The modal is visible for as long as it is mounted. `onClosed` runs when it has hidden, and the
 * parent then clears its state and so removes it.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";

import { LogoNotice } from "../LogoNotice";
import type { Lack } from "./useEntry";

interface LackNoticeProps {
  lack: Lack;
  /**
   * Shown only for "unlinked", and left out when it is "".
   */
  centerName: string;
  /** Gone from the screen. */
  onClosed: () => void;
}

/**
 * Keyed by the values of `Lack`: a new kind needs its texts here, or the lookup below has nothing
 * to destructure.
 */
const texts = {
  unlinked: {
    title: "죄송합니다.",
    lines: "제휴볼링장중 LPS score 포스와\n연동 개발이 완료된 볼링장만\n이용가능합니다.",
  },
  nothing: {
    title: "검색 결과가 없습니다.",
    lines: "이름과 레인번호를\n재설정후 검색해보세요.",
  },
};

/**
 * Added in red under the "nothing" text only, as an unlinked centre is no network matter.
 */
const trouble =
  "네트워크 수신이 원활하지 않을 경우,\n기록 검색이 되지 않을 수 있습니다.\n볼링장 직원에게 문의해주세요.";

/** Why there are no lane games to pick from. */
export function LackNotice({ lack, centerName, onClosed }: LackNoticeProps) {
  const { title, lines } = texts[lack];
  return (
    <AcceptModal
      isVisible
      cancelable={false}
      theme={palette.dark}
      bodyStyles={classes("w-600 rounded-20")}
      onModalHide={onClosed}
    >
      <LogoNotice lines={[title]}>
        {lack === "unlinked" && centerName !== "" && (
          <Base size={28} isBold color={palette.blue}>
            {centerName}
          </Base>
        )}
        <Base size={28} style={classes("text-center lh-42")}>
          {lines}
        </Base>
        {lack === "nothing" && (
          <Base size={22} color={palette.red} style={classes("text-center lh-34")}>
            {trouble}
          </Base>
        )}
      </LogoNotice>
    </AcceptModal>
  );
}
