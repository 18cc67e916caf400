import type { Id } from "../../../core/wire.ts";

export type FestivalImageType = "main" | "attendance" | "records" | "roulette" | "tessavo" | "draw";

/** The pictures above and below the buttons of a tab. */
export interface FestivalImageSet {
  top: { url: string }[];
  bottom: { url: string }[];
}

/** The web address of the page that sells the box. */
export type MysteryBoxAddress = string;

export interface RouletteCoupon {
  item?: {
    title: string;
    /** Where the prize lies on the wheel's picture, in degrees clockwise from the top. */
    angle?: number | null;
  } | null;
  /** The code that is registered at the partner shop. */
  coupon: string;
}

export interface CurrentRoulette {
  id: Id;
  needBluepin: number;
  imageUrl: string;
  myTodayCoupon?: RouletteCoupon | null;
}

export interface DrawRound {
  id: Id;
  /** Anything but "yet" and "close" is running. */
  progress?: string;
  startedAt: string;
  endedAt: string;
  /** Members who have entered. */
  applyCount?: number | null;
  needBluepin: number;
  images?: { uri: string }[] | null;
}
