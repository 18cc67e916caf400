/** The missions that other seeds and tests refer to. Unless said otherwise they are running. */
export const missions = {
  vote: 1,
  club: 2,
  solo: 3,
  quiz: 4,
  /** It offers an extra entry for an advertisement. */
  draw: 5,
  comingVote: 6,
  /** One vote a member. */
  voteEndingToday: 7,
  /** The demo member has voted. */
  closedVote: 8,
  announcedDraw: 9,
  /** Closed; its winners are announced the day after tomorrow. */
  waitingDraw: 10,
  closedSolo: 11,
} as const;

export const quizAnswer = "터키";

/** The festival's draw rounds, of two weeks each from 1 November 2023. */
export const festivalRounds = [101, 102, 103, 104, 105] as const;
