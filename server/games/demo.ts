/** The games that tests and other seeds look for, all in clubs of the demo member. */
export const games = {
  /** In four days, not answered by the demo member. */
  toAnswer: 1,
  /** This evening, with lanes. */
  tonight: 2,
  /** Final since yesterday. */
  yesterday: 3,
  /** A meetup in two days, not answered by the demo member. */
  meetupToAnswer: 4,
  /** A meetup of today: its first game is scored, its second set, its third unset. */
  meetupToday: 5,
} as const;
