/** The lessons that other seeds and tests refer to. */
export const lessons = {
  /** By `people.teacher`, at `places.home`. */
  basics: 1,
  /** By `people.pro`, at `places.managed`. */
  twoHanded: 2,
  hook: 3,
  spares: 4,
  cranker: 5,
  thumbless: 6,
  /** No cover, no days and no packages. */
  bare: 11,
  /** The demo member has no registration for it. */
  open: 12,
} as const;

/**
 * Each lesson has three packages: 4 lessons at the plain price, 8 on sale, and 12 with a sale price
 * that does not apply.
 */
export const productId = (lessonId: number, lessonCount: 4 | 8 | 12) =>
  lessonId * 10 + lessonCount / 4;

/** The demo member's registrations, one in each state. */
export const registrations = {
  completed: 1,
  refunded: 2,
  refunding: 3,
  /** Paid: one date done, one accepted and one to accept. */
  running: 4,
  accepted: 5,
  requested: 6,
} as const;
