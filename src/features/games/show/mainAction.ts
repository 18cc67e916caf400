import type { GameSchedule } from "@/features/clubs/types";

/** "choose" lets the member pick between everybody's scores and their own. */
type MainAction = "deploy" | "correct" | "choose" | "record";

/** What the floating button of the game screen does, if there is one. */
export function mainAction(
  game: Pick<GameSchedule, "isLaneComplete" | "isFinish">,
  viewer: { isManager: boolean; hasOwnRecord: boolean },
): MainAction | undefined {
  if (game.isLaneComplete && !game.isFinish && viewer.hasOwnRecord) return "choose";
  if (!viewer.isManager) return undefined;
  if (!game.isLaneComplete) return "deploy";
  return game.isFinish ? "correct" : "record";
}
