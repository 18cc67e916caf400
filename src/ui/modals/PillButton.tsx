import { classes } from "@/core/styles";

import { Base } from "../Base";
import { ScaleButton } from "../ScaleButton";

/** Text and looks of a dialog's button; the looks are utility classes. */
export interface ModalButton {
  text: string;
  onPress: () => void;
  /** A "bg-" class. */
  bgColor?: string;
  /** In design units. */
  width?: number;
}

/** The round button of the kit's boxes. */
export function PillButton({
  text,
  onPress,
  look,
  color = "text-white",
  disabled = false,
}: {
  text: string;
  onPress: () => void;
  /** Classes for its width and background. */
  look: string;
  color?: string;
  disabled?: boolean;
}) {
  return (
    <ScaleButton
      disabled={disabled}
      style={classes(`h-90 rounded-90 flex-center ${look}`)}
      onPress={onPress}
    >
      <Base size={28} isBold style={classes(`text-center ${color}`)}>
        {text}
      </Base>
    </ScaleButton>
  );
}
