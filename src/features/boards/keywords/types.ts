import type { Id } from "../../../core/wire.ts";

/** A word that the member wants to be told about when it turns up on the market. */
export interface MarketKeyword {
  id: Id;
  marketKeywords: { keyword: string };
}

export interface NewKeyword {
  keyword: string;
}

export type AddedKeyword = Pick<MarketKeyword, "id">;
