import { navigate } from "@/core/navigation/navigate";
import { flash } from "@/core/utils/flash";

import type { Club, GameScheduleItem } from "../types";
import { refusalToOpen } from "./rules";

type Game = Pick<GameScheduleItem, "id" | "gameType">;

const paramsOf = (club: Club, game: Game) => ({
  club_idx: String(club.id),
  game_idx: String(game.id),
});

/** Opens a regular game or a meetup for a member, and tells the others why not. */
export function goGame(club: Club, game: Game): void {
  const refusal = refusalToOpen(club);
  if (refusal) flash(refusal);
  else navigate(game.gameType === 1 ? "GamesNavigation" : "MeetupNavigation", paramsOf(club, game));
}

/** The same for the home's last game, but a game of an unknown kind opens nothing. */
export function goLastGame(club: Club, game: Game): void {
  const refusal = refusalToOpen(club);
  const params = paramsOf(club, game);
  if (refusal) flash(refusal);
  else if (game.gameType === 1)
    navigate("GamesNavigation", { ...params, clubId: club.id, gameId: game.id });
  else if (game.gameType === 2) navigate("MeetupNavigation", params);
}
