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
