/*
 * Draws one lesson style as a tile with an icon over its name, falling back to a bowling emoji
 * when the style has no icon. It keeps no state: the parent decides `isChosen` and reacts to
 * `onPress`.
 */
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

import type { LessonStyle } from "../types";

interface StyleButtonProps {
  style: LessonStyle;
  /**
   * Left out, it counts as not chosen.
   */
  isChosen?: boolean;
  onPress: () => void;
}

export function StyleButton({ style, isChosen, onPress }: StyleButtonProps) {
  const look = isChosen ? "bg-blue border-blue" : "border-slate100";
  return (
    <ScaleButton
      aria-selected={isChosen}
      style={classes(`w-112 h-136 gap-6 flex-center rounded-20 border-2 ${look}`)}
      onPress={onPress}
    >
      <Base size={48} aria-hidden>
        {style.icon || "🎳"}
      </Base>
      <Base size={22} isBold color={isChosen ? palette.white : palette.stone700}>
        {style.name}
      </Base>
    </ScaleButton>
  );
}
