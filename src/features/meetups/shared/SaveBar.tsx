/*
 * Draws a coloured bar with one submit button, whose pending state, `disabled` flag and action
 * come from the owner. The button is passed as valid in every case.
 */
import { View } from "react-native";

import { palette, type PaletteColor } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SubmitButton } from "@/ui/fields/SubmitButton";
import { useBottomInset } from "@/ui/modals/useBottomInset";

interface SaveBarProps {
  text: string;
  color?: PaletteColor;
  isSubmitting: boolean;
  disabled?: boolean;
  submit: () => void;
}

/** The button at the bottom of line-ups and score entry. */
export function SaveBar({ text, color = "red", ...button }: SaveBarProps) {
  // The inset pads the coloured view and not the button, so the bar's colour also fills the strip
  // below it.
  const paddingBottom = useBottomInset();
  return (
    <View style={[classes(`bg-${color}`), { paddingBottom }]}>
      <SubmitButton {...button} isValid validColors={palette[color]} style={classes("h-100")}>
        <Base size={30} isBold color={palette.white}>
          {text}
        </Base>
      </SubmitButton>
    </View>
  );
}
