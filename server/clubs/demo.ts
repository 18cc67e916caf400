/** The clubs that other seeds and tests refer to. */
export const clubs = {
  /** The demo member is its master; somebody has applied. */
  own: 1,
  /** The demo member is one of its managers. */
  managed: 2,
  /** The demo member is a regular member. */
  joined: 3,
  /** The demo member has applied. */
  applied: 4,
  /** It has an advertisement popup of its own. */
  advertising: 5,
  /** It has neither emblem nor room, and scores are typed with handicaps. */
  plain: 15,
  /** Its master is alone. */
  lonely: 16,
} as const;
