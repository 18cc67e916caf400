import type { Id } from "@/core/wire";

import { formatNumber } from "../daily/formatNumber";
import { shareEvent } from "../daily/shareEvent";
import type { LuckyDrawEvent } from "./types";

/** The message names the largest prize, so there is none before the record has come. */
export function shareLuckyDraw(eventIdx: Id, event: LuckyDrawEvent | undefined): void {
  if (!event) return;
  void shareEvent({
    key: "luckydraw",
    eventIdx,
    title: "토브린 - 행운의 카드뽑기",
    description: `오늘 나의 행운카드는 얼마? 토브린에서 바로 확인하세요.(최대 ${formatNumber(event.maxReward)}핀 당첨)`,
  });
}
