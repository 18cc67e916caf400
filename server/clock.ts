/**
 * The server's one clock. Times are Korean local texts that sort and group as they are:
 * "2025-06-18 19:30:00" in columns named `_at`, "2025-06-18" in columns named `_on`.
 */
const korea = 9 * 3_600_000;
let offset = 0;

const text = (milliseconds: number) =>
  new Date(milliseconds + korea).toISOString().slice(0, 19).replace("T", " ");

/** Milliseconds since 1970, for chat documents and for measuring. */
export const millis = (at = now()): number =>
  Date.parse(`${at.slice(0, 10)}T${at.slice(11) || "00:00:00"}+09:00`);

export const now = (): string => text(Date.now() + offset);
export const today = (): string => now().slice(0, 10);

/** Lets the clock run on from another time; null returns to the real one. */
export function setClock(at: string | null): void {
  offset = at ? millis(at) - Date.now() : 0;
}

/** Does something as if it happened at another time: how the seed gets its past. */
export function withClockAt<T>(at: string, work: () => T): T {
  const before = offset;
  setClock(at);
  try {
    return work();
  } finally {
    offset = before;
  }
}

/** A part of a day or a time: 7 is "07". */
export const twoDigits = (value: number): string => String(value).padStart(2, "0");

type Span = Partial<Record<"years" | "months" | "days" | "hours" | "minutes" | "seconds", number>>;

/** Moves a day or a time; 31 May less three months is 28 February. */
export function shift(at: string, span: Span): string {
  const { years = 0, months = 0, days = 0, hours = 0, minutes = 0, seconds = 0 } = span;
  const moved = new Date(`${at.slice(0, 10)}T${at.slice(11) || "00:00:00"}Z`);

  const day = moved.getUTCDate();
  moved.setUTCDate(1);
  moved.setUTCMonth(moved.getUTCMonth() + years * 12 + months);
  const lastDay = new Date(Date.UTC(moved.getUTCFullYear(), moved.getUTCMonth() + 1, 0));
  moved.setUTCDate(Math.min(day, lastDay.getUTCDate()) + days);
  moved.setUTCSeconds(moved.getUTCSeconds() + (hours * 60 + minutes) * 60 + seconds);

  return moved.toISOString().slice(0, at.length).replace("T", " ");
}
