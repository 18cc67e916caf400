/*
 * Types the help entries and the request that fetches them.
 */
import type { BoardPost } from "../../posts/types.ts";

export type Faq = Pick<BoardPost, "post_idx" | "title" | "content">;

export interface FaqTerms {
  /**
   * The manual is fetched without it.
   */
  keyword?: string;
  category: string;
}

export interface FaqAnswer {
  data?: Faq[] | null;
}
