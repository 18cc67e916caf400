/*
 * Shows a white bubble with a small triangle and a close button that fades the whole out. One flag
 * drives the opacity, the touches and what a screen reader sees, so the three change together.
 */
import { useState } from "react";
import Animated from "react-native-reanimated";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ScaleButton } from "@/ui/ScaleButton";

/** Tells a member without a level how to earn one; once closed, its place stays empty. */
export function RecordPrompt() {
  // Kept in this component alone, so the prompt is open again after a remount.
  const [isClosed, setClosed] = useState(false);
  // The view stays mounted when closed; without pointerEvents set to none, the invisible button
  // would still take presses.
  return (
    <Animated.View
      aria-hidden={isClosed}
      style={[
        classes("w-370 h-55 rounded-28 bg-white flex-row align-center justify-space-between"),
        classes("pl-24 pr-12"),
        {
          opacity: isClosed ? 0 : 1,
          transitionProperty: "opacity",
          transitionDuration: "300ms",
          pointerEvents: isClosed ? "none" : "auto",
        },
      ]}
    >
      <Drawing
        shapes={[{ area: "M11 0L22 16H0Z" }]}
        grid={[22, 16]}
        width={vw(22)}
        height={vw(16)}
        color={palette.white}
        style={classes("position-absolute top-n14 left-40")}
      />
      <Base size={22} isBold color={palette.blue}>
        기록을 더 등록해보세요!
      </Base>
      <ScaleButton
        aria-label="닫기"
        hitSlop={14}
        style={classes("w-30 h-30 rounded-15 flex-center bg-gray600")}
        onPress={() => setClosed(true)}
      >
        <SmallIcon type="times" size={vw(14)} fill={palette.white} />
      </ScaleButton>
    </Animated.View>
  );
}
