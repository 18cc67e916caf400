import { useEffect, useEffectEvent } from "react";
import { Text, View } from "react-native";

import { palette } from "@/core/palette";

import { record, scripted } from "../journey";
import { bannerSizes, type BannerProps } from "./types";

function sizeOf(size: string) {
  const [, width, height] = /(\d+)x(\d+)/.exec(size) ?? [];
  return bannerSizes[size] ?? { width: Number(width), height: Number(height) };
}

/** An empty place of the banner's size. */
export function Banner({ unitId, size, onAdLoaded, onAdFailedToLoad }: BannerProps) {
  const hasFailed = scripted("advertisement") === "fail";
  const reportResult = useEffectEvent(() => {
    record("advertisements", "banner", { unitId, size });
    if (hasFailed) onAdFailedToLoad?.(new Error("no fill"));
    else onAdLoaded?.();
  });
  useEffect(() => reportResult(), [unitId, size]);

  if (hasFailed) return null;
  return (
    <View
      role="img"
      aria-label="광고"
      style={{
        ...sizeOf(size),
        maxWidth: "100%",
        alignItems: "center",
        justifyContent: "center",
        backgroundColor: palette.slate50,
      }}
    >
      <Text style={{ fontSize: 13, color: palette.gray700 }}>광고</Text>
    </View>
  );
}
