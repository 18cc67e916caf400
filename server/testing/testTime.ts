/**
 * Tests begin at one time of one day, whenever they are run: the demo community is made relative to
 * the day, and midnight must not fall into a run. `TEST_TIME="2027-01-01 00:10"` tries another time.
 */
const { TEST_TIME = "2026-12-26 22:00", TEST_CLOCK_SHIFT }: NodeJS.Dict<string> = process.env;

/** Milliseconds from the real time to the tests'; none outside a run of tests. */
export const clockShift = Number(TEST_CLOCK_SHIFT ?? 0);

/** The environment for all processes of a run that begins now. */
export const testEnvironment = () => ({
  TZ: "Asia/Seoul",
  TEST_CLOCK_SHIFT: String(Date.parse(`${TEST_TIME.replace(" ", "T")}+09:00`) - Date.now()),
});

/** Lets `Date` run ahead or behind. It also runs in pages, so it may use nothing around it. */
export function shiftDate(by: number): void {
  if (by === 0 || "isShifted" in Date) return;
  const realNow = Date.now;
  globalThis.Date = new Proxy(Object.assign(Date, { isShifted: true, now: () => realNow() + by }), {
    construct: (real, given, made) =>
      Reflect.construct(real, given.length > 0 ? given : [real.now()], made) as Date,
  });
}
