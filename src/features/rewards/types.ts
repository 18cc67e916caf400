import type { Id } from "../../core/wire";

export type { DailyEventSummary } from "./daily/types";

/** What an advertisement is watched for. */
export type AdRewardAction =
  "attendance" | "attendance-plus" | "adview" | "lucky-draw" | "second-challenge" | "draw-plus";

/** GET "admob/reward/valid": whether an advertisement may be shown, and which. */
export interface AdRewardValidity {
  valid: boolean;
  /** What watching it pays. */
  pin?: number | null;
  android?: { adUnitId: string } | null;
  ios?: { adUnitId: string } | null;
}

/** GET "/admob/exposure": whether advertisements are offered for an action. */
export interface AdExposure {
  valid?: boolean | null;
}

/** GET "/admob/reward/count": the advertisements rewarded today. */
export interface AdRewardCount {
  count?: number | string | null;
}

/** What the advertisement network passes on to the server with a reward. */
export interface AdRewardCustomData {
  platform: "android" | "ios";
  unit: "pin";
  action: AdRewardAction;
  attendanceId?: Id;
  missionid?: Id;
}

export interface CheckIn {
  id: Id;
  isToday: boolean;
  earnPin: number;
}

/** GET "/bluepin/attendance". */
export interface AttendanceInfo {
  /** The check-ins of the current stamp card; the first is day 1. */
  attendance: CheckIn[];
  /** Check-ins are open. */
  active: boolean;
  confirmText: string;
  /** Empty for none. */
  confirmLink: string;
  /** An advertisement comes before the check-in. */
  ads: boolean;
  /** An advertisement doubles the day's pins. */
  extra: boolean;
}

/** POST "/bluepin/attendance". */
export interface CheckInAnswer {
  earnPin: number;
}

export interface BluepinPaymentStatement {
  createdAt: string;
  paidPin: number;
  /** In won. */
  price: number;
  /** Some servers send 0 or 1. */
  isRefunded: boolean | number;
  refundedAt?: string | null;
}

/** What became of free pins: spent, lapsed, taken back, or still held. */
export type BluepinEndType = "use" | "period" | "refund" | "yet";

export interface BluepinRewardStatement {
  createdAt: string;
  rewardName: string;
  originalRewardPin: number;
  endType: BluepinEndType;
}

export interface BluepinUsageStatement {
  usageDate: string;
  missionTitle: string;
  usagePin: number;
}

/** A row of GET "goods/list". */
export interface GoodsItem {
  goodsId: Id;
  goodsName: string;
  /** The list price. */
  cost?: number | null;
  price: number;
  link: string;
  bowlingFile?: { filePath?: string | null } | null;
}

export interface GoodsKeyword {
  id: Id;
  name: string;
}

export interface DrawEntry {
  /** The mission. */
  id: Id;
  draws: number;
  /** What all of them cost. */
  needBluepin: number;
}

export interface DrawEntryAnswer {
  /** The member has had this draw's entry for an advertisement. */
  memberisAd?: boolean | number | null;
  applyCount?: number | null;
}

/** Both texts come masked. */
export interface DrawWinner {
  name: string;
  phone?: string | null;
}
