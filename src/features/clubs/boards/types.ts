import type { Flag, Id } from "../../../core/wire.ts";
import type { NewPost } from "../../posts/types.ts";
import type { ClubId } from "../types.ts";

/** A board of a club, with what the signed-in member may do on it. */
export interface ClubBoardTab {
  boardId: number;
  boardName: string;
  isAccess: boolean;
  isWrite: boolean;
}

export interface ClubPostRow {
  id: number;
  boardId: number;
  title: string;
  nickName: string;
  regDate: string;
  hit?: number | null;
  commentCount: number;
  isNotice: boolean;
  /** The signed-in member may open it. */
  isAccess: boolean;
  files?: { filePath: string }[] | null;
  /** The e-mail of whoever deleted it. */
  whodel?: string | null;
  email: string;
}

export interface ClubBoardRow {
  board_idx: Id;
  board_name: string;
  /** "notice" for the club's notice board. */
  board_sub_type?: string | null;
  /** The lowest level that may write on it. */
  able_write: Id;
}

export interface ClubBoardsAnswer {
  data?: ClubBoardRow[] | null;
  /** The member's own level. */
  boardGrade?: { level_code?: Id | null } | null;
}

export interface ClubLevelsAnswer {
  data?: { club_member?: { member_idx?: Id | null; level_code: Id }[] | null } | null;
}

type PhotoFields = "file" | "boardFile" | "deleteFiles" | "delFile";

/** What the form of a post sends. A changed post's whole record goes with it. */
export interface ClubPostForm extends ClubId, Pick<NewPost, "title" | "content" | PhotoFields> {
  /** None where the member may write on no board. */
  board_idx?: Id;
  notice: boolean;
  is_notice: Flag;
}

export interface ClubPostUpdate extends ClubPostForm {
  post_idx: Id;
}

export interface SavedClubPost {
  data: { post_idx: Id };
  boardConfig: { board_idx: Id };
}

export type ClubPostEndpoint = "board/club/insert" | "board/club/update";
