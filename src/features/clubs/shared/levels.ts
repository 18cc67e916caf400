import type { Club } from "../types";

/** A person's level in a club, in rising order. */
export const LEVEL = {
  /** Refused, put out or gone. */
  out: 0,
  /** Entered by the managers, without an account. */
  unregistered: 1,
  /** Of one game or meetup. */
  guest: 2,
  applicant: 5,
  /** The first level that counts as a full member. */
  associate: 10,
  regular: 20,
  manager: 95,
  master: 99,
} as const;

/** The signed-in user's level in a club; `LEVEL.out` for guests and strangers. */
export const levelIn = (club: Pick<Club, "my">) => club.my?.levelCode ?? LEVEL.out;
