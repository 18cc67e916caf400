import { View } from "react-native";

import check from "@/assets/animations/check.json";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Animation } from "../Animation";
import { Circle } from "../icons/Circle";

interface AnimatedCheckBoxProps {
  checked: boolean;
  color?: string;
}

/** A round tick that draws itself when it is set; its row is what can be pressed. */
export function AnimatedCheckBox({ checked, color = palette.blue }: AnimatedCheckBoxProps) {
  return (
    <View style={classes("w-60 h-60 flex-center")}>
      {checked ? (
        <Animation
          source={check}
          color={color}
          loop={false}
          speed={2}
          fallback={<Circle value color={color} />}
          style={classes("w-64 h-64")}
        />
      ) : (
        <Circle />
      )}
    </View>
  );
}
