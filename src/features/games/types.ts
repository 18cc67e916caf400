/**
 * The pair that request paths and cache keys are built from.
 */
export interface GameIds {
  clubId: number;
  gameId: number;
}
