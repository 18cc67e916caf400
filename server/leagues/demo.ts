/** The competitions that other seeds and tests refer to, by what the demo member finds there. */
export const leagues = {
  /** Open, and the demo member has not registered. One group is full, one has a last place. */
  open: 1,
  /** Open; the demo member organises it. */
  organised: 2,
  /** Open; the demo member has registered for two groups and not paid. */
  unpaid: 3,
  /** Open; the demo member has paid. It has a club as its home. */
  paid: 4,
  /** Registration has not begun. It has neither tags, lane pattern nor prizes. */
  upcoming: 5,
  /** Closed; the demo member has bowled and is invited to the final. */
  final: 6,
  /** Closed and over, without the demo member. */
  closed: 7,
} as const;

/** A group's id is ten times that of its competition, plus its place in the list from 1. */
export const groups = {
  full: 11,
  lastPlace: 12,
  roomy: 13,
  /** An additional group of the open competition. */
  extra: 14,
  organised: 21,
  organisedSecond: 22,
  organisedFinal: 23,
  unpaid: 31,
  unpaidExtra: 32,
  /** The demo member has paid for it. */
  paid: 41,
  /** The demo member was invited to the final from it. */
  qualifying: 61,
  final: 63,
} as const;
