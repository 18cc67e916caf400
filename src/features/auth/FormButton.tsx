import { LinearGradient } from "expo-linear-gradient";
import { ActivityIndicator, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface FormButtonProps {
  /** Every rule of the form holds. The button can be pressed all the same: that shows what is missing. */
  isValid: boolean;
  /** The server is being asked. */
  isBusy?: boolean;
  isLarge?: boolean;
  onPress: () => void;
  children: string;
}

export function FormButton({
  isValid,
  isBusy = false,
  isLarge = false,
  onPress,
  children,
}: FormButtonProps) {
  const shape = classes(`w-full ${isLarge ? "h-100" : "h-80"} rounded-100 flex-center`);
  const color = isValid ? palette.white : palette.blue;
  const content = isBusy ? (
    <ActivityIndicator color={color} />
  ) : (
    <Base size={isLarge ? 30 : 28} isBold={isValid} color={color}>
      {children}
    </Base>
  );

  return (
    <ScaleButton aria-label={children} aria-busy={isBusy} onPress={onPress}>
      {isValid ? (
        <LinearGradient
          colors={[palette.blue, palette.green]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={shape}
        >
          {content}
        </LinearGradient>
      ) : (
        <View style={[shape, classes("bg-white border-2 border-blue")]}>{content}</View>
      )}
    </ScaleButton>
  );
}
