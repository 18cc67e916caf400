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
