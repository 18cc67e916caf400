/** Where the ids of each board's seeded posts begin, so that no seed shifts those of another. */
export const firstPostIds = {
  notice: 100,
  free: 200,
  video: 400,
  market: 500,
  faq: 700,
  publicity: 800,
  event: 900,
  reporter: 1000,
  competition: 1100,
  center: 1200,
  special: 1300,
  /** A hundred for each club. */
  club: 2000,
} as const;

/** The posts of the free board that tests refer to, by their places in `seeds/free.txt`. */
export const freePosts = {
  /** Its thread has replies, a picture, a stub and a comment of the demo member. */
  discussed: firstPostIds.free,
  byDemo: firstPostIds.free + 1,
  /** By the second member, with two photos. */
  bySecond: firstPostIds.free + 2,
  /** Its comments fill two pages. */
  popular: firstPostIds.free + 5,
  blinded: firstPostIds.free + 9,
  removedByOperator: firstPostIds.free + 12,
  deletedByAuthor: firstPostIds.free + 14,
} as const;

/** Posts of the demo member's own club, by their places in `seeds/club.txt`. */
export const clubPosts = {
  /** By another member, with a photo and a thread. */
  discussed: firstPostIds.club,
  byDemo: firstPostIds.club + 1,
  ofManagers: firstPostIds.club + 3,
  removedByManager: firstPostIds.club + 6,
  deletedByAuthor: firstPostIds.club + 7,
} as const;
