import { LEVEL } from "../../shared/levels";
import type { ClubMember, ClubStanding } from "../../types";

/** Which editor a manager's tap on a member opens, if any. */
export function editorFor(
  { levelCode }: Pick<ClubMember, "levelCode">,
  my: Pick<ClubStanding, "levelCode" | "isMaster"> | undefined,
): "unregistered" | "registered" | undefined {
  if (levelCode === LEVEL.unregistered) return "unregistered";
  const isBelow = (my?.levelCode ?? 0) > levelCode || (my?.isMaster && levelCode < LEVEL.master);
  return isBelow ? "registered" : undefined;
}
