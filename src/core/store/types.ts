import type { AuthUserAnswer } from "../session/types";
import type { Id } from "../wire";

export interface BluepinInfo {
  totalBalance: number;
  /** Pins that expire within the current week. */
  weekExpiredPin: number;
}

export interface Neighbourhood {
  sido: string;
  gugun: string;
  dong: string;
}

export interface ActivityCenter extends Partial<Neighbourhood> {
  centerId: Id;
  centerName: string;
}

export interface UserLocationData {
  /** Empty until the member has set it. */
  residence?: Partial<Neighbourhood>;
  /** The centres where the member plays, in the member's order. */
  center?: ActivityCenter[];
}

/** The answer of "my/push/cnt": the unread notifications, and the member as the server now has them. */
export interface PushCount {
  data: { push_count: number }[];
  params: Partial<AuthUserAnswer>;
}

/** A product of the partner shop. */
export interface TessavoProduct {
  productSeq: number | string;
  thumbnail?: string | null;
  name: string;
  /** Discount in percent. */
  dcPercent?: number | null;
  salePrice?: number | string | null;
  originalPrice?: number | string | null;
  /** The product's page at the shop. */
  tessavoLink: string;
}

export interface ProductPage {
  data: TessavoProduct[];
  title: string;
}

/** The member's link with the partner shop. */
export interface Membership {
  result: boolean;
  data?: { key?: string } | null;
}

export type MissionType = "vote" | "club" | "solo" | "quiz" | "draw";
export type MissionProgress = "yet" | "new" | "open" | "today" | "close";
export type RegistLimit = "once" | "day" | "none";

export interface MissionInfo {
  id: number;
  type: MissionType;
  title: string;
  /** Plain text or HTML. */
  description: string;
  startedAt: string;
  endedAt: string;
  images: { id: number; uri: string }[];
  views: number;
  /** Absent for a mission that has ended. */
  progress?: MissionProgress;
  isAlert: boolean;
  /** Pins left in a quiz, or groups still open in a solo contest; absent without a limit. */
  remaining?: number;
  /** Pins that one vote or entry costs. */
  needBluepin: number;
  registLimit: RegistLimit;
  registLimitCount: number;
  /** Whether, or how often, the member has taken part. */
  joined?: boolean | number | null;
  draw?: { isAd: boolean; applyCount: number; isShowWinnerTip: boolean };
  vote?: { applyCount: number };
}

/** One entry of one member in a solo contest: three games in a row. */
export interface SoloEntry {
  id: number;
  memberId: number | string;
  name: string;
  picture?: string | null;
  rank?: number;
  /** Which of the member's entries it is. */
  sequence: number;
  /** The three scratch scores, joined by commas. */
  scores: string;
  /** Points added to each game. */
  handicap: number;
  /** Scratch total and average of the three games. */
  sum: number;
  average: number;
  highLow: number | string;
  /** Names and ids of the centres, joined by commas. */
  centers?: string | null;
  centerIds?: string | null;
  createdAt: string;
  isGift: boolean;
  gift?: string | null;
  giftPin?: number | null;
  coupon?: string | null;
  /** The prize box of the rank: "gold", "silver" or "bronze". */
  grade?: string | null;
}

/** How often votes were cast in a mission, and how often by the member. */
export interface VoteTotals {
  total?: number | string;
  myTotal: number | string;
  today: number | string;
}

/** A club in the ranking of a mission in which clubs are voted for. */
export interface VoteClubRow {
  rank: number;
  clubId: number;
  clubName: string;
  /** Path on the image host, or "". */
  symbol: string;
  votes: number;
}

export interface MyVoteClubRow extends VoteClubRow {
  /** The member's own votes for the club. */
  myvotes: number;
  totalVotes: VoteTotals;
}
