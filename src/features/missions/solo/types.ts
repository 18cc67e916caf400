export interface SoloMaximumRegistrant {
  id: number;
  name: string;
  picture?: string | null;
  gift?: string | null;
  /** The member's number of entries. */
  regists: number;
  /** Only a row that has one opens the entry sheet. */
  rank?: number;
}

export interface SoloPracticeGame {
  id: number;
  score: number;
  regdate: string;
  center: string | null;
  /** 1 when the game is already part of an entry. */
  isRecorded: number;
}

/** Three games of one's own that follow each other, as the list has them. */
export interface SoloRegistration {
  records: SoloPracticeGame[];
}

export interface SoloRegistResult {
  /** The ids of the entered games, joined by commas. */
  recordIds: string;
  /** Entries that are still open; unknown when the answer to the entry was lost. */
  remaining?: number;
}

export interface SoloHandicapAnswer {
  handicap?: number | null;
}
