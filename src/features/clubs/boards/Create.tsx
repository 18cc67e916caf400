/*
 * Offers the empty post form to a signed-in member and, once the post is saved, opens it at the
 * ids from the answer.
 */
import { replace } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { useMemberGuard } from "@/core/session/useMemberGuard";

import { ClubBoardForm } from "./ClubBoardForm";
import type { SavedClubPost } from "./types";

/** Writes a new post of a club, and gives way to it. */
export default function Create() {
  const club_idx = String(useStackId("clubId"));
  const user = useMemberGuard();

  // Replaces the form instead of stacking on it, so that going back does not return to a form
  // already sent.
  function showPost({ data, boardConfig }: SavedClubPost) {
    const ids = { club_idx, board_idx: boardConfig.board_idx, post_idx: data.post_idx };
    replace(["ClubsNavigation", "BoardsNavigation"], ids);
  }

  if (!user) return null;
  return <ClubBoardForm club_idx={club_idx} endpoint="board/club/insert" callback={showPost} />;
}
