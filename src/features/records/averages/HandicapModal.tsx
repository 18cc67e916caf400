/*
 * Lists the handicap points in a dialog with a single button. The parent owns the visibility, and
 * the button only calls `close`.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { MarkedTitle } from "./MarkedTitle";

/**
 * Joined with line breaks into one text, so each entry becomes a line of its own in this order.
 */
const rules = ["여성 : +12점", "프로 : -5점", "장애 : +7점", "시니어 : 만 60세부터 최대 5점"];

interface HandicapModalProps {
  isVisible: boolean;
  /**
   * Has to set `isVisible` to false in the parent.
   */
  close: () => void;
}

export function HandicapModal({ isVisible, close }: HandicapModalProps) {
  return (
    <SimpleAcceptModal
      isVisible={isVisible}
      accept={{ text: "확인", bgColor: "bg-red", onPress: close }}
    >
      <MarkedTitle size={45} color={palette["light-pink"]}>
        토브린핸디
      </MarkedTitle>
      <Base size={28} isBold style={classes("text-center lh-40 mt-30")}>
        {rules.join("\n")}
      </Base>
    </SimpleAcceptModal>
  );
}
