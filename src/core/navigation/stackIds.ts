import { createContext, use } from "react";

/** A stack reads these from its route once, with `parseId`, and handles an invalid one itself. */
export type StackIds = Partial<
  Record<"clubId" | "gameId" | "centerId" | "boardId" | "postId" | "leagueId", number>
>;

export const StackIdsContext = createContext<StackIds>({});

/** An id of the nearest stack around the screen, as a number: `useStackId("clubId")`. */
export function useStackId(name: keyof StackIds): number {
  const id = use(StackIdsContext)[name];
  if (id === undefined) throw new Error(`The stack around this screen has no ${name}`);
  return id;
}
