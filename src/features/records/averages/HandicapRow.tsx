/*
 * Pairs a label that opens the explanation with a switch for the handicap. It holds no state: the
 * parent passes the present value in and changes it when called.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ToggleSwitch } from "@/ui/fields/ToggleSwitch";
import { ScaleButton } from "@/ui/ScaleButton";

import { QuestionMark } from "./QuestionMark";

interface HandicapRowProps {
  withHandicap: boolean;
  /**
   * Gets no new value, so the parent has to flip its own.
   */
  onToggle: () => void;
  onExplain: () => void;
  /**
   * Blocks both the explanation and the switch.
   */
  disabled?: boolean;
}

/** Counts the club's figures with the member's handicap, and says what that is. */
export function HandicapRow({ withHandicap, onToggle, onExplain, disabled }: HandicapRowProps) {
  // Placed from the top of the parent, whose height has to leave room for it: `AverageCard` is 490
  // high, so 50 remain below 440.
  return (
    <View style={classes("position-absolute top-440 right-0 flex-row align-center gap-14")}>
      <ScaleButton
        aria-label="토브린핸디 설명"
        disabled={disabled}
        hitSlop={10}
        style={classes("flex-row align-center gap-8")}
        onPress={onExplain}
      >
        <Base size={24}>토브린핸디</Base>
        <QuestionMark size={30} color={palette.gray900} />
      </ScaleButton>
      <ToggleSwitch
        aria-label="토브린핸디"
        disabled={disabled}
        active={withHandicap}
        onToggle={onToggle}
        width={48}
        height={24}
      />
    </View>
  );
}
