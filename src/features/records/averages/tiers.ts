import type { TierLabel } from "../types";

/** All levels, the highest first; those that share a line share a figure. */
export const levels: readonly { family: string; labels: readonly TierLabel[] }[] = [
  { family: "마귀&마녀", labels: ["마귀&마녀"] },
  { family: "볼고수", labels: ["볼고수2", "볼고수1"] },
  { family: "볼중수", labels: ["볼중수2", "볼중수1"] },
  { family: "볼린이", labels: ["볼린이2", "볼린이1"] },
  { family: "신생아", labels: ["신생아2", "신생아1"] },
  { family: "거북이", labels: ["거북이"] },
];

export const familyOf = (tier: TierLabel) => tier.replace(/\d+/, "");

/** How many pins stand beside the figure: one where there is no level yet. */
export const pinsOf = (tier?: TierLabel) => (tier ? Number(/\d*$/.exec(tier)?.[0]) : 1);
