import { ActivityIndicator, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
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
  loading = false,
  style,
}: {
  text: string;
  onPress: () => void;
  /** Classes for its width and background. */
  look: string;
  color?: string;
  disabled?: boolean;
  /** A spinner replaces the text, and it cannot be pressed. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  return (
    <ScaleButton
      disabled={disabled || loading}
      {...(loading && { "aria-busy": true, "aria-label": text })}
      style={[classes(`h-90 rounded-90 flex-center ${look}`), style]}
      onPress={onPress}
    >
      {loading ? (
        <ActivityIndicator color={palette.white} />
      ) : (
        <Base size={28} isBold style={classes(`text-center ${color}`)}>
          {text}
        </Base>
      )}
    </ScaleButton>
  );
}
