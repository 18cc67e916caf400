import { navigate } from "@/core/navigation/navigate";
import { flash } from "@/core/utils/flash";

import type { Club, GameScheduleItem } from "../types";
import { refusalToOpen } from "./rules";

/** Opens a regular game or a meetup for a member, and tells the others why not. */
export function goGame(club: Club, game: Pick<GameScheduleItem, "id" | "gameType">): void {
  const refusal = refusalToOpen(club);
  if (refusal) return flash(refusal);
  const ids = { club_idx: String(club.id), game_idx: String(game.id) };
  if (game.gameType === 1)
    navigate("GamesNavigation", { ...ids, clubId: club.id, gameId: game.id });
  else navigate("MeetupNavigation", ids);
}
