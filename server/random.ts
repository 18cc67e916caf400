import { createHash } from "node:crypto";

/** Random values that are the same for the same name: so the demo community never changes. */
export function createRandom(name: string) {
  let state = createHash("sha256").update(name).digest().readUInt32BE();

  /** At least 0, below 1. */
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  const between = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  const chance = (share: number) => next() < share;

  function pick<T>(list: readonly T[]): T {
    const item = list[between(0, list.length - 1)];
    if (item === undefined) throw new Error("There is nothing to pick from.");
    return item;
  }
  function some<T>(list: readonly T[], count: number): T[] {
    const left = [...list];
    const picked = Array.from({ length: Math.min(count, left.length) }, () =>
      left.splice(between(0, left.length - 1), 1),
    );
    return picked.flat();
  }
  const shuffled = <T>(list: readonly T[]): T[] => some(list, list.length);
  /** Around a middle, rarely far from it: how scores and skills spread. */
  const around = (middle: number, spread: number) =>
    middle + spread * Math.sqrt(-2 * Math.log(1 - next())) * Math.cos(2 * Math.PI * next());

  return { next, between, chance, pick, some, shuffled, around };
}

export type Random = ReturnType<typeof createRandom>;
