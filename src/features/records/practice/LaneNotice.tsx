/*
 * Tells the member why no lane games can be listed: the centre isn't linked, or the search found
 * nothing. Mounting it opens the modal, since `isVisible` is constant. The parent must unmount it
 * from `onClosed`, which fires only after the modal has hidden, so the closing can play to its
 * end.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";

import { LogoNotice } from "../LogoNotice";
import type { LaneNoticeKind } from "./useGameEntry";

interface LaneNoticeProps {
  kind: LaneNoticeKind;
  /**
   * May be "", in which case the line with the name is dropped.
   */
  centerName: string;
  /** Called once it has left the screen. */
  onClosed: () => void;
}

/**
 * One entry for each `LaneNoticeKind`, the key by which `kind` picks its title and lines.
 */
const texts = {
  notLinked: {
    title: "죄송합니다.",
    lines: "제휴볼링장중 LPS score 포스와\n연동 개발이 완료된 볼링장만\n이용가능합니다.",
  },
  noResults: {
    title: "검색 결과가 없습니다.",
    lines: "이름과 레인번호를\n재설정후 검색해보세요.",
  },
};

/**
 * Joins the "noResults" text only, where a weak connection may be the cause.
 */
const networkHint =
  "네트워크 수신이 원활하지 않을 경우,\n기록 검색이 되지 않을 수 있습니다.\n볼링장 직원에게 문의해주세요.";

/** Why there are no lane games to pick from. */
export function LaneNotice({ kind, centerName, onClosed }: LaneNoticeProps) {
  const { title, lines } = texts[kind];
  return (
    <AcceptModal
      isVisible
      cancelable={false}
      theme={palette.dark}
      bodyStyles={classes("w-600 rounded-20")}
      onModalHide={onClosed}
    >
      <LogoNotice lines={[title]}>
        {kind === "notLinked" && centerName !== "" && (
          <Base size={28} isBold color={palette.blue}>
            {centerName}
          </Base>
        )}
        <Base size={28} style={classes("text-center lh-42")}>
          {lines}
        </Base>
        {kind === "noResults" && (
          <Base size={22} color={palette.red} style={classes("text-center lh-34")}>
            {networkHint}
          </Base>
        )}
      </LogoNotice>
    </AcceptModal>
  );
}
