/*
 * Renders a pill button whose look is put together from its flags: the width and color become
 * style class names, and loading replaces the text with a spinner. Loading also blocks presses, so
 * a caller needn't pass disabled as well.
 */
import { TouchableOpacity } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Loader } from "@/ui/loading/Loader";

interface RoundButtonProps {
  text: string;
  /** Both in design units. */
  width?: number;
  textSize?: number;
  color?: "blue" | "red";
  disabled?: boolean;
  isSecondary?: boolean;
  isLoading?: boolean;
  onPress: () => void;
}

/**
 * Placed after the class styles, so its background overrides the blue, red or gray one.
 */
const secondary = { backgroundColor: "#E7F2F8", borderWidth: 1, borderColor: palette.blue };

export function RoundButton({
  text,
  width = 600,
  textSize = 30,
  color = "blue",
  disabled,
  isSecondary,
  isLoading,
  onPress,
}: RoundButtonProps) {
  // With color "red" this picks bg-red while the button is on and bg-gray while it is loading or
  // disabled.
  const isOff = isLoading || disabled;
  return (
    <TouchableOpacity
      role="button"
      activeOpacity={0.5}
      disabled={isOff}
      style={[
        classes(`w-${width} h-100 rounded-100 flex-center bg-${isOff ? "gray" : color}`),
        isSecondary && secondary,
      ]}
      onPress={onPress}
    >
      {isLoading ? (
        <Loader size={vw(60)} />
      ) : (
        <Base size={textSize} isBold color={isSecondary ? palette.blue : palette.white}>
          {text}
        </Base>
      )}
    </TouchableOpacity>
  );
}
