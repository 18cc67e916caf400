import { formatNumber } from "./formatNumber";
import type { Winner } from "./types";

export interface Ticker {
  winnerList?: Winner[] | null;
  gameCategory: "Lucky" | "Second";
  /** The target time of the timer challenge, in seconds. */
  timer?: number | null;
}

/** The lines that the ticker shows in turn; there is always one. */
export function tickerLines({ winnerList, gameCategory, timer }: Ticker): string[] {
  const isLucky = gameCategory === "Lucky";
  if (!winnerList) return [""];
  if (winnerList.length === 0)
    return [isLucky ? "행운의 주인공은 누가 될까요?" : "성공의 주인공은 누가 될까요?"];
  return winnerList.map(({ name, rewardCount }) => {
    if (isLucky) return `${name}님 ${formatNumber(rewardCount ?? 0)}핀 뽑기 당첨`;
    return typeof timer === "number" ? `${name}님 ${timer.toFixed(2)}초 도전 성공!` : "";
  });
}
