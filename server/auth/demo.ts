/** Whoever tries the app signs in as one of these; all seeded members share the password. */
const password = "tovrin1234";
export const demoMember = { email: "demo@tovrin.app", password };

/** Still gets the one-time pop-ups that the demo member has dismissed. */
export const secondMember = { email: "second@tovrin.app", password };

/** Has neither a club nor a score. */
export const newcomer = { email: "newcomer@tovrin.app", password };

/** The ids of the people that other features and tests tell something special about. */
export const people = {
  demo: 1,
  second: 2,
  operator: 3,
  reporter: 4,
  teacher: 5,
  pro: 6,
  disabled: 7,
  senior: 8,
  uncertified: 9,
  barred: 10,
  blocked: 11,
  refusesFollowers: 12,
  refusesChats: 13,
  withdrawn: 14,
  withoutGames: 15,
  withFewGames: 16,
  withManyGames: 17,
} as const;
