/*
 * Draws a labelled box in place of a banner and reports the result a real one would. The journey's
 * script decides between success and failure; the effect records the banner and calls the matching
 * callback after rendering.
 */
import { useEffect, useEffectEvent } from "react";
import { Text, View } from "react-native";
import Svg, { Circle, Path } from "react-native-svg";

import { palette } from "@/core/palette";

import { record, scripted } from "../journey";
import { bannerSizes, type BannerProps } from "./types";

function sizeOf(size: string) {
  const [, width, height] = /(\d+)x(\d+)/.exec(size) ?? [];
  // A named size wins; otherwise the text is parsed, so "300x250" gives a width of 300 and a
  // height of 250.
  return bannerSizes[size] ?? { width: Number(width), height: Number(height) };
}

function Megaphone() {
  return (
    <Svg width={32} height={32} viewBox="0 0 32 32">
      <Circle cx={16} cy={16} r={16} fill={palette.white} />
      <Path
        d="M8 14v4h4l8 4V10l-8 4zM12 18l1 5M23 13.5a4 4 0 0 1 0 5"
        fill="none"
        stroke={palette.blue}
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/** Marks the place of the banner, in its size. */
export function Banner({ unitId, size, onAdLoaded, onAdFailedToLoad }: BannerProps) {
  const hasFailed = scripted("advertisement") === "fail";
  // As an effect event this sees the latest callbacks, so new functions from the parent don't
  // cause a second report.
  const reportResult = useEffectEvent(() => {
    record("advertisements", "banner", { unitId, size });
    if (hasFailed) onAdFailedToLoad?.(new Error("no fill"));
    else onAdLoaded?.();
  });
  useEffect(() => reportResult(), [unitId, size]);

  // This must stay below the effect: a failed banner draws nothing but still reports its failure.
  if (hasFailed) return null;
  return (
    <View
      role="img"
      aria-label="광고"
      style={{
        ...sizeOf(size),
        maxWidth: "100%",
        flexDirection: "row",
        gap: 10,
        alignItems: "center",
        justifyContent: "center",
        backgroundColor: palette.sky600,
      }}
    >
      <Megaphone />
      <Text style={{ fontSize: 13, color: palette.stone700 }}>배너 광고가 나오는 자리예요</Text>
    </View>
  );
}
