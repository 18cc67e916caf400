/**
 * The answer to a join request; `getJoinTessavo` counts a missing one as not linked.
 */
export interface JoinAnswer {
  result: boolean;
}
