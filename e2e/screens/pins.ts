/*
 * Lists the screens for pins, attendance and goods.
 */
import type { Screen } from "../support/screen.ts";

/**
 * The patterns for `Free` and `Paid` accept either an entry or the notice of an empty history.
 */
export const screens: Screen[] = [
  { path: "PointShop/Main/Show", shows: "이번주 소멸예정", guest: "signIn" },
  { path: "BluepinHistory/Charge", shows: "핀 충전", guest: "signIn" },
  { path: "BluepinHistory/Free", shows: /출석체크 \d+일차|무료충전 내용이/, guest: "signIn" },
  { path: "BluepinHistory/Paid", shows: /이달의 볼링장 투표|사용내역이 없/, guest: "signIn" },
  { path: "Attendance", shows: "28일차", guest: "signIn" },
  { path: "Goods", shows: "토브린 머그컵", guest: "same" },
];
