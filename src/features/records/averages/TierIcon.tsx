import type { StyleProp, ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import type { TierLabel } from "../types";
import { Figure } from "./Figure";
import { figures, newcomer, stage } from "./tierFigures";
import { familyOf } from "./tiers";

interface TierIconProps {
  tier?: TierLabel;
  /** Of a level's figure only. */
  style?: StyleProp<ViewStyle>;
}

/** The figure of a member's level; a level that the app doesn't know keeps its place empty. */
export function TierIcon({ tier, style }: TierIconProps) {
  if (!tier) {
    return (
      <Figure {...newcomer} width={97} height={84} color={palette.white} style={classes("mr-8")} />
    );
  }
  const family = familyOf(tier);
  return (
    <Figure
      layers={Object.hasOwn(figures, family) ? (figures[family]?.layers ?? []) : []}
      box={stage}
      width={155}
      height={114}
      color={palette.white}
      style={style}
    />
  );
}
