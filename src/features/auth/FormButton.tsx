import { LinearGradient } from "expo-linear-gradient";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface FormButtonProps {
  /** Every rule of the form holds. The button can be pressed all the same: that shows what is missing. */
  isValid: boolean;
  isLarge?: boolean;
  onPress: () => void;
  children: string;
}

export function FormButton({ isValid, isLarge = false, onPress, children }: FormButtonProps) {
  const shape = `w-full ${isLarge ? "h-100" : "h-80"} rounded-100 flex-center`;
  const size = isLarge ? 30 : 28;
  return (
    <ScaleButton onPress={onPress}>
      {isValid ? (
        <LinearGradient
          colors={[palette.blue, palette.green]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={classes(shape)}
        >
          <Base size={size} isBold color={palette.white}>
            {children}
          </Base>
        </LinearGradient>
      ) : (
        <View style={classes(`${shape} bg-white border-2 border-blue`)}>
          <Base size={size} color={palette.blue}>
            {children}
          </Base>
        </View>
      )}
    </ScaleButton>
  );
}
