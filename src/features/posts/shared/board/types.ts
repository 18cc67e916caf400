import type { BoardPost } from "../../types.ts";

export type SearchType = "all" | "title" | "content" | "center_name";

export interface BoardSearchTerms {
  search: string;
  search_type: SearchType;
}

export interface BoardListAnswer {
  data?: BoardPost[] | null;
  /** How many posts a search has found. */
  searchCountTotal?: number | string | null;
}
