/*
 * Lists the rows for the festival screen, once as it opens and once for each tab index from 1 to
 * 4.
 */
import type { Screen } from "../support/screen.ts";

const tab = (tabIdx: number, variant: string, shows: string): Screen => ({
  path: "Festival",
  variant,
  params: { tabIdx },
  shows,
  guest: "same",
});

export const screens: Screen[] = [
  { path: "Festival", shows: "출석하러가기", guest: "same" },
  tab(1, "records", "나의 기록보기"),
  tab(2, "roulette", "START"),
  tab(3, "mystery", "구매하러가기"),
  tab(4, "draw", "당첨자 확인하기"),
];
