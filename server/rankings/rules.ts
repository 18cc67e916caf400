import { shift, twoDigits } from "../clock.ts";
import type { Period } from "../records/rules.ts";

/** A club has a place from so many regular games on, and with so many registered members. */
export const fewestMeetings = 3;
export const fewestMembers = 5;

export interface Contender {
  id: number;
  /** With one decimal, as it is shown. */
  average: number;
  isQualified: boolean;
}

export interface Placing {
  place: number | null;
  /** Places gained since the day before; null for who had none. */
  change: number | null;
  percent: number | null;
}

const byAverage = (a: Contender, b: Contender) => b.average - a.average || a.id - b.id;

/** Equal averages share a place, and the next place is left out. */
function placesOf(contenders: Contender[]): Map<number, number> {
  const places = new Map<number, number>();
  const qualified = contenders.filter(({ isQualified }) => isQualified).sort(byAverage);
  let place = 0;
  qualified.forEach(({ id, average }, index) => {
    if (average !== qualified[index - 1]?.average) place = index + 1;
    places.set(id, place);
  });
  return places;
}

/** Contenders placed among themselves, the best first and those without a place last. */
export function rank<Row extends Contender>(now: Row[], before: Contender[]): (Row & Placing)[] {
  const places = placesOf(now);
  const earlierPlaces = placesOf(before);
  return now
    .toSorted((a, b) => Number(b.isQualified) - Number(a.isQualified) || byAverage(a, b))
    .map((row) => {
      const place = places.get(row.id) ?? null;
      const earlier = earlierPlaces.get(row.id);
      return {
        ...row,
        place,
        change: place && earlier ? earlier - place : null,
        percent: place && (place / places.size) * 100,
      };
    });
}

export const honorPeriods = /^([1-4]q|PQ|LQ|0[1-9]|1[0-2]|)$/;

/** The days of a quarter ("2q"), a half ("PQ", "LQ"), a month ("03") or the whole ("") of a year. */
export function honorPeriod(year: number, code: string): Period {
  const [first, months] = monthsOf(code);
  const from = `${year}-${twoDigits(first)}-01`;
  return { from, to: shift(shift(from, { months }), { days: -1 }) };
}

function monthsOf(code: string): [first: number, count: number] {
  if (code === "") return [1, 12];
  if (code === "PQ") return [1, 6];
  if (code === "LQ") return [7, 6];
  return code.endsWith("q") ? [parseInt(code) * 3 - 2, 3] : [Number(code), 1];
}
