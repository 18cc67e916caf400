import type { Id } from "@/core/wire";

import { shareEvent } from "../daily/shareEvent";
import { targetText } from "./rules";
import type { SecondChallengeEvent } from "./types";

/** The message names the target, so there is none before the record has come. */
export function shareChallenge(eventIdx: Id, event: SecondChallengeEvent | undefined): void {
  if (!event) return;
  void shareEvent({
    key: "secondchallenge",
    eventIdx,
    title: `토브린 - ${targetText(event.answerTime)}초 맞추기 도전`,
    description: "정해진 시간을 맞추고 핀 받아가세요!",
  });
}
