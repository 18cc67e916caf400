/** A weekday is its index here: 0 is Sunday. */
const wireNames = ["SUNDAY", "MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY"];

/**
 * Holds the same indexes in display order, so Sunday's 0 comes last.
 */
export const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0];

/**
 * The letters must keep the order of `wireNames`. An index beyond 6 gives no text.
 */
export const shortDayName = (day: number) => "일월화수목금토".charAt(day);
export const fullDayName = (day: number) => `${shortDayName(day)}요일`;

/**
 * Ignores case and keeps the order and repeats of the input. Unknown names, and the blank left by
 * a null week, get -1 from `indexOf` and are filtered out.
 */
export const readWeek = (week?: string | null): number[] =>
  (week ?? "")
    .split(",")
    .map((name) => wireNames.indexOf(name.toUpperCase()))
    .filter((day) => day >= 0);

/**
 * Filters the names rather than mapping the days, so the result runs from Sunday whatever the
 * order chosen, and a day given twice appears once.
 */
export const writeWeek = (days: readonly number[]): string =>
  wireNames.filter((_, day) => days.includes(day)).join(",");

/** "월요일" for one day, "월수금" for several. */
export function getWeekDaysString(week?: string | null): string {
  // The form depends on the days recognised, not on the names sent.
  const days = readWeek(week);
  return days.map(days.length > 1 ? shortDayName : fullDayName).join("");
}
