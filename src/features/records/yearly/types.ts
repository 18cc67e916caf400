/** What everybody averaged in the year; a group without members is absent. */
export interface SummaryAverages {
  total?: { average: number } | null;
  male?: { average: number } | null;
  female?: { average: number } | null;
}

export interface SummaryYear {
  count: { total: number };
  average: number;
}

/** A member's place in a group. */
export interface SummaryRankRow {
  /** The group's name, unlike that of any other row. */
  title: string;
  count: number;
  rank: number;
  /** The best so many percent. */
  percent: number | string;
}

export interface SummaryMonthRow {
  month: number;
  average: number;
  count: number;
}

export interface SummaryIndicators {
  allcover: number;
  up200: number;
  bestScore: number | null;
  series700: number;
  series800: number;
  perfect: number;
  visitedCenterCount: number;
  gameCountLeague: number;
  gameCountPractice: number;
}

export interface SummaryHonorRow {
  /** "perfect", or a high series. */
  series: string;
  gameDate: string;
  centerName: string;
  clubName: string;
  title: string;
  /** "234,245,256" */
  scores?: string | null;
}

/** Whose diary it is. */
export interface SummaryUser {
  nickName: string;
  /** Path on the image host, or empty. */
  picture?: string | null;
}

/** The answers of "records/summary/…", by the last part of the path. */
export interface DiaryCards {
  total: SummaryAverages;
  years: SummaryYear;
  percent: SummaryRankRow[];
  month: SummaryMonthRow[];
  indicator: SummaryIndicators;
  honor: SummaryHonorRow[];
}

/** Only its presence counts. */
export type PaidInfo = object;
