import type { ReactNode } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { Drawing, type Shape } from "../icons/Drawing";
import { holes, pin, ring } from "../icons/shapes";
import { RetryButton } from "./RetryButton";

interface ListNoticeProps {
  /** "empty": there is nothing yet. "failed": it could not be fetched. */
  kind: "empty" | "failed";
  children: ReactNode;
  onRetry?: () => void;
}

// Translucent, so that it shows on a tinted page too.
const disc = { area: ring(60, 60, 56), color: `${palette.blue}16` };
const lane = "M14 92H106";
const drawings: Record<ListNoticeProps["kind"], Shape[]> = {
  empty: [
    disc,
    { line: lane, color: palette.sky200 },
    { area: pin(48, 38, 52), color: palette.white },
    { line: pin(48, 38, 52) },
    { area: ring(78, 75, 15) + holes(78, 75, 15) },
  ],
  failed: [
    disc,
    { line: lane, color: palette.sky200 },
    { line: "M34 44L40 50M60 30V39M86 44L80 50", color: palette["light-red"] },
    { area: ring(60, 75, 15) + holes(60, 75, 15), color: palette.sky200 },
  ],
};

/** Stands in for the rows of a list that has none, and says why. */
export function ListNotice({ kind, children, onRetry }: ListNoticeProps) {
  return (
    <View style={classes("align-center gap-30 py-120 px-30")}>
      <Drawing
        shapes={drawings[kind]}
        grid={[120, 120]}
        width={vw(220)}
        height={vw(220)}
        color={palette["deep-blue"]}
      />
      <Base size={28} color={palette.gray200} style={classes("text-center lh-42")}>
        {children}
      </Base>
      {onRetry && <RetryButton onPress={onRetry} />}
    </View>
  );
}
