/** An id as servers and links give it: as text or as a number. */
export type Id = number | string;

/** A yes or no of the action-style API. */
export type Flag = "T" | "F";

/**
 * The number of an id, or nothing for anything but digits. Screens read the ids of their routes with
 * it: those may come from a link, and they end up in cache keys and request paths.
 */
export function parseId(id: Id | null | undefined): number | undefined {
  return /^\d{1,15}$/.test(String(id)) ? Number(id) : undefined;
}

export const toFlag = (value: boolean): Flag => (value ? "T" : "F");
