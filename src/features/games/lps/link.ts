import { compareTexts } from "@/core/utils/collation";
import { twoDigits } from "@/core/utils/format";
import { type FoundGame, isIn, readGame } from "@/features/records/shared/foundGames";
import type { LpsGame, LpsRecordGame } from "@/features/records/types";

/** A selected game goes back in the form it came in: as stored with the record, or as found. */
export type LinkedGame = LpsRecordGame | FoundGame;

const DAY = 24 * 60;

/** From 15 minutes before a game's start to 5 hours after it, by the clock alone. 00:00 is no time. */
export function getGameTime(time?: string | null): { intime?: string; endtime?: string } {
  const [hours, minutes] = (time ?? "").split(":");
  const start = Number(hours) * 60 + Number(minutes);
  if (!start) return {};
  const clock = (offset: number) => {
    const at = (start + offset + DAY) % DAY;
    return [Math.floor(at / 60), at % 60].map(twoDigits).join(":");
  };
  return { intime: clock(-15), endtime: clock(5 * 60) };
}

export const withGameDate = <Game extends Pick<LpsGame, "game_date" | "indate">>(
  game: Game,
): Game => ({
  ...game,
  game_date: game.game_date || game.indate,
});

/** Of games with one id, the first stays. */
export const readFoundGames = (games: LpsGame[]): FoundGame[] =>
  games
    .filter((game, index) => !isIn(games.slice(0, index), game))
    .map((game) => readGame(withGameDate(game)));

const startOf = ({ indate, intime }: Pick<LpsGame, "indate" | "intime">) =>
  `${indate.slice(0, 10)} ${intime}`;

export const byStart = <Game extends Pick<LpsGame, "indate" | "intime">>(games: Game[]) =>
  [...games].sort((a, b) => compareTexts(startOf(a), startOf(b)));
