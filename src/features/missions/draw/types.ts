/** One purchase of entries. */
export interface DrawHistoryRow {
  draws: number;
  createdAt: string;
}

/** What the entry sheet tells the page after an entry. */
export interface ApplyInfo {
  memberisAd: boolean;
  /** Entries of all members. */
  applyCount: number;
  userApplyCount: number;
  userApplyBluepin: number;
}
