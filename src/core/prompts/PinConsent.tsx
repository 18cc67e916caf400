/*
 * Draws a checkbox with a sentence beside it and keeps no state: the caller holds isChecked and
 * hears of a tap through onChange.
 */
import { Base } from "@/ui/Base";
import { CheckIcon } from "@/ui/icons/CheckIcon";
import { Touch } from "@/ui/Touch";

import { palette } from "../palette";
import { classes, vw } from "../styles";

interface PinConsentProps {
  isChecked: boolean;
  /**
   * Gets the opposite of isChecked. The tick changes only when the caller passes the new value
   * back, so ignoring the call leaves the box as it was.
   */
  onChange: (isChecked: boolean) => void;
  disabled?: boolean;
  /** In place of the usual sentence. */
  text?: string;
}

/** In a purchase sheet: the member agrees that spent pins are not refunded. */
export function PinConsent({
  isChecked,
  onChange,
  disabled = false,
  text = "사용된 핀은 환불되지 않습니다. 이에 동의합니다.",
}: PinConsentProps) {
  return (
    <Touch
      role="checkbox"
      aria-checked={isChecked}
      disabled={disabled}
      style={classes("flex-row align-center gap-12 h-80")}
      onPress={() => onChange(!isChecked)}
    >
      <CheckIcon
        name="check-circle"
        width={vw(40)}
        height={vw(40)}
        isChecked={isChecked}
        activeColor={palette.red}
        inactiveColor={palette.gray900}
      />
      <Base size={22} wordBreak>
        {text}
      </Base>
    </Touch>
  );
}
