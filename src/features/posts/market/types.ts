import type { Id } from "../../../core/wire.ts";

/** Changes nothing but the sale status of a market post. */
export interface SaleStatusChange {
  mode: "status";
  board_idx: number;
  post_idx: Id;
  /** 0 on sale, 1 reserved, 2 sold. */
  status: string;
  boardname: "market";
}

/** Buys a colour for the title of a market post. */
export interface HighlightOrder {
  postId: Id;
}

/** How established the author of an offer is. */
export interface Benefit {
  /** 0 without a club. */
  clubMemberCount: number;
  /** Whole months since joining. */
  fromMonths: number;
}

export type BenefitAnswer = Partial<Record<keyof Benefit, number | string | null>> | null;

export interface HighlightPrice {
  needBluepin: number;
}
