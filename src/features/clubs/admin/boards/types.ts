import type { Id } from "@/core/wire";

import type { ClubId } from "../../types.ts";

export type BoardRight = "able_read" | "able_write" | "able_comment";

/** For each right, the lowest level that has it. Fields not named here go back as they came. */
export interface ClubBoardConfig extends Record<BoardRight, string | number> {
  board_idx: Id;
  board_name: string;
  /** The rights of "join" and "manager" boards are fixed. */
  board_sub_type?: string | null;
}

/** All boards of the club, with the changed right. */
export interface BoardRights extends ClubId {
  board: ClubBoardConfig[];
}
