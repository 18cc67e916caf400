/*
 * Lists the screens of the lucky draw, from its entry to the pins won. Event and reward come as
 * parameters, so a row needn't play through the screens before it.
 */
import type { Screen } from "../support/screen.ts";

const eventIdx = 1;

export const screens: Screen[] = [
  {
    path: "LuckyDraw",
    params: { eventIdx },
    shows: "매일 최대 1,000핀까지 받을 수 있어요",
    guest: "same",
  },
  { path: "LuckyDrawCard", params: { eventIdx }, shows: "오늘의 행운은?", guest: "same" },
  {
    path: "LuckyDrawCardPick",
    params: { eventIdx, uniqueId: "7d1f0c52-3b8e-4a61-9c0d-5e2f8a4b6c13", rewardPin: 10 },
    shows: "광고가 곧 나와요.",
    guest: "same",
  },
  {
    path: "LuckyDrawPin",
    params: { eventIdx, rewardPin: 1000 },
    shows: "토브린 1,000핀 지급 완료",
    guest: "same",
  },
];
