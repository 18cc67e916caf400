interface Ranked {
  average?: number | string | null;
}

/** Places each friend on the chart of the friends ranking: 100 for the best average, 0 for the lowest. */
export function withDots<Friend extends Ranked>(friends: Friend[]): (Friend & { dot: number })[] {
  const averages = friends.map(({ average }) => Number(average));
  const best = Math.max(...averages);
  const range = best - Math.min(...averages);
  return friends.map((friend) => ({
    ...friend,
    // Not a number when all averages are equal or one is unknown.
    dot: 100 - (best - Number(friend.average)) / (range / 100) || 0,
  }));
}
