import type { Id } from "@/core/wire";

import type {
  BaseAveragePeriod,
  ClubHandicapSetting,
  ClubId,
  ClubMemberId,
  HandicapInclusion,
  HandicapKind,
} from "../../types.ts";

/** The kinds that have one limit. */
export type CappedKind = Exclude<HandicapKind, "handicapSenior">;

export interface HandicapSwitch {
  active: boolean;
  type: HandicapKind;
}

export interface HandicapLimit {
  limit: number;
  type: CappedKind;
}

export interface SeniorStartAge {
  seniorStartAge: number;
  type: "handicapSenior";
}

export interface SeniorLimit {
  maxSeniorScore: number;
  type: "handicapSenior";
}

/** One switch or slider, as it is sent. */
export type HandicapChange = HandicapSwitch | HandicapLimit | SeniorStartAge | SeniorLimit;

/** The rest of the setting goes back as it was read. */
export interface InclusionUpdate extends ClubHandicapSetting {
  club_idx: Id;
  include: HandicapInclusion;
}

export interface BaseAverageUpdate extends ClubId {
  defalut_avr_date?: BaseAveragePeriod;
  default_avr_game?: number;
}

/** A member's own figures; with the empty text the club's policy holds again. */
export interface OwnHandicap extends ClubMemberId {
  member_handi: string;
}

export interface OwnAverage extends ClubMemberId {
  member_aver: string;
}
