import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";
import { RetryButton } from "./RetryButton";

/** The small form of `FailedNotice`, for one section of a page whose rest can be used. */
export function FailedSection({ children, onRetry }: { children: string; onRetry: () => void }) {
  return (
    <View style={classes("p-30 gap-20 align-center")}>
      <Base size={26} color={palette.gray200} style={classes("text-center")}>
        {children}
      </Base>
      <RetryButton onPress={onRetry} />
    </View>
  );
}
