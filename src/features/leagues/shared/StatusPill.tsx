import type { ReactNode } from "react";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type { RegisterStep } from "./queries";

interface StatusPillProps {
  text: string;
  /** Classes for its width and colour. */
  look: string;
  /** Without it the pill is only a label. */
  onPress?: () => void;
  children?: ReactNode;
}

/** A button that floats over a competition's page or post. */
export function StatusPill({ text, look, onPress, children }: StatusPillProps) {
  return (
    <ScaleButton
      disabled={!onPress}
      style={classes(`h-90 rounded-50 flex-center shadow3 ${look}`)}
      onPress={onPress}
    >
      <Base size={30} isBold color={palette.white}>
        {text}
      </Base>
      {children}
    </ScaleButton>
  );
}

interface ApplyPillProps {
  step: RegisterStep;
  onApply: () => void;
  /** Drawn on the button of a first application. */
  tooltip?: ReactNode;
}

/** The button of all steps before the payment. */
export function ApplyPill({ step, onApply, tooltip }: ApplyPillProps) {
  switch (step.kind) {
    case "apply":
      return (
        <StatusPill text="참가신청하기" look="w-280 bg-red" onPress={onApply}>
          {tooltip}
        </StatusPill>
      );
    case "unpaid": {
      const text = `결제전 접수건이 있습니다.(${step.status.groups.length})`;
      return <StatusPill text={text} look="w-440 bg-red" onPress={onApply} />;
    }
    case "closed":
      return <StatusPill text="참가접수가 마감되었습니다." look="w-440 bg-black" />;
    default:
      return null;
  }
}
