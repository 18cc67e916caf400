/** Where a wheel that has turned so far stops with the prize under the pointer, at least one more turn on. */
export const restingAngle = (turned: number, prizeAngle: number): number =>
  Math.ceil(Math.max(turned + 360 + prizeAngle, 1080) / 360) * 360 - prizeAngle;
