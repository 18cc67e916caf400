/**
 * Sums a list, 0 if empty, and bounds numbers.
 */
export const sumOf = (values: readonly number[]) => values.reduce((sum, value) => sum + value, 0);

/**
 * If the bounds cross, `least` wins: `clamp(5, 3, 1)` is 3.
 */
export const clamp = (value: number, least: number, most: number) =>
  Math.max(least, Math.min(value, most));
