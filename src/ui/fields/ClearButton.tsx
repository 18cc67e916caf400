import { Platform, View } from "react-native";
import Animated, { FadeIn, FadeOut } from "react-native-reanimated";

import { classes, vw } from "@/core/styles";

import { CircledCross } from "../icons/drawings";
import { Touch } from "../Touch";

/** In a browser, pressing the button would take the focus from the field before the press counts. */
const keepFocus = Platform.OS === "web" && {
  onMouseDown: (event: { preventDefault(): void }) => event.preventDefault(),
};

/** Empties its field; there only while the field has the focus. */
export function ClearButton({
  isShown,
  color,
  onPress,
}: {
  isShown: boolean;
  color: string;
  onPress: () => void;
}) {
  return (
    <View style={classes("w-42 h-42")}>
      {isShown && (
        <Animated.View entering={FadeIn.duration(200)} exiting={FadeOut.duration(200)}>
          <Touch
            {...keepFocus}
            aria-label="지우기"
            focusable={false}
            hitSlop={vw(22)}
            style={classes("w-42 h-42 flex-center")}
            onPress={onPress}
          >
            <CircledCross size={vw(42)} color={color} />
          </Touch>
        </Animated.View>
      )}
    </View>
  );
}
