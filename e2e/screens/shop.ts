/*
 * Lists two product screens, and the mission tab with its daily pins.
 */
import type { Screen } from "../support/screen.ts";

export const screens: Screen[] = [
  { path: "TodaybestProducts", shows: "데일리 원볼 토트백", guest: "same" },
  { path: "TessavocategoryProducts", shows: "다이얼 핏 볼링화 와이드", guest: "same" },
  { path: "Main/Mission", shows: "매일 최대 25핀 받기", guest: "signIn" },
];
