import type { GameMember } from "../../src/features/meetups/types.ts";

/** The base average, else the recent one, else 0. */
export const placingAverage = (member: GameMember): number =>
  Number(member.member_aver) || Number(member.club_member_avr) || Number(member.aver) || 0;

/** Deals the best first, from the first group to the last and back again, so that groups are even. */
export function dealBySeed<T>(
  bowlers: T[],
  count: number,
  averageOf: (bowler: T) => number,
): T[][] {
  const groups = Array.from({ length: count }, (): T[] => []);
  for (const [index, bowler] of bowlers.toSorted((a, b) => averageOf(b) - averageOf(a)).entries()) {
    const step = index % (2 * count);
    groups[step < count ? step : 2 * count - 1 - step]?.push(bowler);
  }
  return groups;
}

/**
 * Deals by seed, then keeps making the swap of two bowlers that brings the groups' averages closest
 * to the average of all, as long as one helps. Each group has its best bowler first.
 */
export function dealByAverage<T>(
  bowlers: T[],
  count: number,
  averageOf: (bowler: T) => number,
): T[][] {
  const sumOf = (group: T[]) => group.reduce((sum, bowler) => sum + averageOf(bowler), 0);
  const overall = sumOf(bowlers) / bowlers.length;
  const seats = dealBySeed(bowlers, count, averageOf).flatMap((members, index) => {
    const group = { index, size: members.length, sum: sumOf(members) };
    return members.map((bowler) => ({ bowler, average: averageOf(bowler), group }));
  });
  type Seat = (typeof seats)[number];
  const gain = ({ group: { sum, size } }: Seat, change: number) =>
    (sum / size - overall) ** 2 - ((sum + change) / size - overall) ** 2;

  function bestSwap(): [Seat, Seat] | undefined {
    // A smaller gain is an error of rounding, and would swap to and fro for ever.
    let best: { gain: number; pair?: [Seat, Seat] } = { gain: 1e-6 };
    for (const a of seats)
      for (const b of seats) {
        if (a.group.index >= b.group.index) continue;
        const both = gain(a, b.average - a.average) + gain(b, a.average - b.average);
        if (both > best.gain) best = { gain: both, pair: [a, b] };
      }
    return best.pair;
  }

  for (let pair = bestSwap(); pair; pair = bestSwap()) {
    const [a, b] = pair;
    a.group.sum += b.average - a.average;
    b.group.sum += a.average - b.average;
    [a.group, b.group] = [b.group, a.group];
  }
  const bestFirst = seats.toSorted((a, b) => b.average - a.average);
  return Array.from({ length: count }, (_, index) =>
    bestFirst.filter(({ group }) => group.index === index).map(({ bowler }) => bowler),
  );
}
