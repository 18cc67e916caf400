/*
 * A wide pill button in the festival's style, which passes its press straight on to the caller.
 */
import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface FestivalButtonProps {
  text: string;
  /**
   * A palette name rather than a color value, since it completes a class name: "orange-red" gives
   * bg-orange-red.
   */
  color?: PaletteColor;
  onPress: () => void;
}

export function FestivalButton({ text, color = "orange-red", onPress }: FestivalButtonProps) {
  return (
    <ScaleButton
      style={classes(`h-100 mx-110 rounded-100 flex-center bg-${color}`)}
      onPress={onPress}
    >
      <Base size={30} isBold color={palette.white}>
        {text}
      </Base>
    </ScaleButton>
  );
}
