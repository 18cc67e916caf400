/*
 * A pill with a fixed label that passes a press on to `onPress`; `hitSlop` lets it react 8 points
 * beyond its edges.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { ScaleButton } from "../ScaleButton";

export function RetryButton({ onPress }: { onPress: () => void }) {
  return (
    <ScaleButton
      onPress={onPress}
      hitSlop={8}
      style={classes("h-72 px-36 rounded-36 flex-center bg-light-sky border-2 border-slate150")}
    >
      <Base size={26} isBold color={palette.blue}>
        다시 시도
      </Base>
    </ScaleButton>
  );
}
