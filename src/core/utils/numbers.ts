export const sumOf = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0);

/** Where the bounds cross, as for a list shorter than its window, `least` holds. */
export const clamp = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, most));
