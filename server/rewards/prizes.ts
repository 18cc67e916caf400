/** The prize on which a roll from 0 up to 1 falls; each takes a share as large as its weight. */
export function weightedPick<Prize extends { weight: number }>(
  prizes: readonly Prize[],
  roll: number,
): Prize | undefined {
  let left = roll * prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.find(({ weight }) => (left -= weight) < 0);
}

const cardPrizes = [
  { pins: 3, weight: 400 },
  { pins: 5, weight: 300 },
  { pins: 10, weight: 200 },
  { pins: 30, weight: 75 },
  { pins: 100, weight: 24 },
  { pins: Infinity, weight: 1 },
];

/** Every card wins; one in a thousand wins the event's largest prize. */
export const cardPrize = (roll: number, maxReward: number): number =>
  Math.min(weightedPick(cardPrizes, roll)?.pins ?? 1, maxReward);

/** A field of the roulette. */
export interface RoulettePrize {
  title: string;
  weight: number;
  /** How many are given out a day. */
  stock: number;
}

/** The field that a roll wins among those still in stock after today's coupons; none when sold out. */
export function roulettePrize(
  prizes: readonly RoulettePrize[],
  given: readonly { title: string }[],
  roll: number,
): RoulettePrize | undefined {
  const inStock = prizes.filter(
    ({ title, stock }) => given.filter((coupon) => coupon.title === title).length < stock,
  );
  return weightedPick(inStock, roll);
}
