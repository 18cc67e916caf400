import { BOARD_ID } from "@/core/boards";

import type { BoardPost } from "../types";

const numbers = ["1", "2", "3", "4", "5", "6", "7"] as const;

export type SpecialNumber = (typeof numbers)[number];

/** Which of the app's own pages stands in place of a post's text. The first marker decides. */
export function specialNumberOf({
  board_idx,
  content,
}: Pick<BoardPost, "board_idx" | "content">): SpecialNumber | undefined {
  if (board_idx === BOARD_ID.VIDEO) return undefined;
  const digits = /__special-post-(\d+)__/.exec(content ?? "")?.[1];
  return numbers.find((number) => number === digits);
}
