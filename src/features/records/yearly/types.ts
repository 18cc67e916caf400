/** What everybody averaged in the year; a group without members is absent. */
export interface SummaryAverages {
  total?: { average: number };
  male?: { average: number };
  female?: { average: number };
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
  bestScore: number;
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
  scores?: string;
}

/** Whose diary it is. */
export interface SummaryUser {
  nickName: string;
  /** Path on the image host, or "". */
  picture: string;
}
