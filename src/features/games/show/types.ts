/**
 * The like state as the cache holds it, patched before the server answers.
 */
export interface GameLikes {
  count: number;
  isLike: boolean;
}
