/*
 * Draws a wide rounded button that, while loading, shows a spinner in place of its text and takes
 * no presses.
 */
import { TouchableOpacity } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Loader } from "@/ui/loading/Loader";

interface RoundButtonProps {
  text: string;
  isSecondary?: boolean;
  isLoading?: boolean;
  onPress: () => void;
}

/**
 * Comes after the classes in the style array, so its background wins over the one they set. The
 * text turns blue to stay readable on it.
 */
const secondary = { backgroundColor: "#E7F2F8", borderWidth: 1, borderColor: palette.blue };

export function RoundButton({ text, isSecondary, isLoading, onPress }: RoundButtonProps) {
  return (
    <TouchableOpacity
      role="button"
      activeOpacity={0.5}
      disabled={isLoading}
      style={[
        classes(`w-600 h-100 rounded-100 flex-center ${isLoading ? "bg-gray" : "bg-blue"}`),
        isSecondary && secondary,
      ]}
      onPress={onPress}
    >
      {isLoading ? (
        <Loader size={vw(60)} />
      ) : (
        <Base size={30} isBold color={isSecondary ? palette.blue : palette.white}>
          {text}
        </Base>
      )}
    </TouchableOpacity>
  );
}
