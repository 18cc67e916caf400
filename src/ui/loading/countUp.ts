/** What a count towards `max` shows after some ticks: each covers a tenth of what is left. */
export function countAfter(ticks: number, max: number): number {
  const left = max * 0.9 ** ticks;
  // Rounded first, so that an error in the last digit makes no whole number more.
  return left < 1 ? max : Math.ceil(Number((max - left).toFixed(6)));
}
