import type { BoardPost } from "../../types.ts";

export type SearchType = "all" | "title" | "content" | "center_name";

export interface BoardSearchTerms {
  search: string;
  search_type: SearchType;
}

/** Asks for a page of a board, or of a search in it. */
export interface BoardPageRequest {
  board_idx: number;
  page: number;
  search?: string;
  search_type?: SearchType;
}

export interface BoardListAnswer {
  data?: BoardPost[] | null;
  /** How many posts a search has found. */
  searchCountTotal?: number | string | null;
}
