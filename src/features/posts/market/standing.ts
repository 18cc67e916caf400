import type { Benefit } from "./types";

/** How long the seller has used the app. */
export const monthsText = ({ fromMonths }: Benefit): string =>
  fromMonths > 0 ? `${fromMonths}개월 이상` : "1개월 미만";

/** Where the seller plays: the words that stand out, and the rest of their sentence. */
export function clubText({ clubMemberCount }: Benefit): [stressed: string, rest: string] {
  if (clubMemberCount <= 0) return ["개인볼러", "로 활동중입니다."];
  return [`10인 ${clubMemberCount > 9 ? "이상" : "미만"}`, "인 클럽에서 활동중입니다."];
}
