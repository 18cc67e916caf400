import type { Id } from "@/core/wire";

import type { GameParams } from "../types.ts";

export interface ClubGameComment {
  id: number;
  gameId: number;
  /** `block`: the viewer has blocked the author. */
  user?: { id: number; picture?: string | null; block?: boolean } | null;
  /** The author's nickname in the club. */
  nickName: string;
  memberName: string;
  /** Only on a reply. */
  parentNickName?: string | null;
  /** Line breaks are "<br>". */
  content?: string | null;
  images?: { id?: number | null; filePath: string }[] | null;
  createdAt: string;
  isDel: boolean;
  /** What stands in place of a deleted comment. */
  delMemo?: string | null;
}

export type GameCommentTotal = number;

export interface GameCommentUpdate extends GameParams {
  comment_idx: Id;
  content: string;
  /** "" removes the photo; absent where there was none. */
  image?: string;
  /** The photo that is removed or replaced. */
  delFile?: Id;
}

export interface GameCommentDeletion {
  comment_idx: Id;
  is_del: "T";
}
