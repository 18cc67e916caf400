import { LinearGradient } from "expo-linear-gradient";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface FormButtonProps {
  /** Every rule of the form holds. The button can be pressed all the same: that shows what is missing. */
  isValid: boolean;
  onPress: () => void;
  children: string;
}

const shape = "w-full h-80 rounded-80 flex-center";

export function FormButton({ isValid, onPress, children }: FormButtonProps) {
  return (
    <ScaleButton onPress={onPress}>
      {isValid ? (
        <LinearGradient
          colors={[palette.blue, palette.green]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={classes(shape)}
        >
          <Base size={28} isBold color={palette.white}>
            {children}
          </Base>
        </LinearGradient>
      ) : (
        <View style={classes(`${shape} bg-white border-2 border-blue`)}>
          <Base size={28} color={palette.blue}>
            {children}
          </Base>
        </View>
      )}
    </ScaleButton>
  );
}
