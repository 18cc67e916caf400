import { useState } from "react";

import { type Id, parseId } from "@/core/wire";

import type { MeetupDetail, MeetupGame } from "../types";
import { teamsOf } from "./rankings";
import { newGame } from "./sameGame";

type GameStatus = "all" | "setting" | "record" | "edit";

interface GameChoices {
  /** Chosen in the set-up panel. */
  teamsCount: number;
  orderBy: "team" | "individual";
}

export interface BoardGame extends MeetupGame, GameChoices {
  number: number;
}

function withAdded(games: MeetupGame[], count: number): MeetupGame[] {
  const last = Number(games.at(-1)?.game_seq ?? 0);
  const added = Array.from({ length: Math.max(0, count - games.length) }, (_, index) =>
    newGame(last + index + 1),
  );
  return [...games, ...added];
}

function statusOf(game: MeetupGame | undefined): GameStatus {
  if (game?.bIsSubmitted === "T") return "edit";
  return game?.bIsSetted === "F" ? "setting" : "record";
}

/**
 * What the board shows. The meetup screen holds it, as its buttons follow the board's tab.
 * `game_seq` is the game that the route names.
 */
export function useBoard(detail: MeetupDetail, game_seq: Id | undefined) {
  const named = parseId(game_seq);
  const [chosen, setActive] = useState<number | "all">(() =>
    named && detail.aGames.some((game) => Number(game.game_seq) === named) ? named : 1,
  );
  /** Counts the games added here, which `detail` lacks until it is fetched again. */
  const [gameCount, setGameCount] = useState(0);
  const [choices, setChoices] = useState<Record<number, Partial<GameChoices>>>({});

  const [seen, setSeen] = useState({ detail, named });
  if (seen.detail !== detail || seen.named !== named) {
    setSeen({ detail, named });
    if (named && seen.named !== named) setActive(named);
    if (seen.detail !== detail) setChoices({});
    // A like changes the record too, but brings no news of its games: those added here still exist.
    if (seen.detail.aGames !== detail.aGames) setGameCount(0);
  }

  const games = withAdded(detail.aGames, gameCount).map((game, index): BoardGame => ({
    ...game,
    number: index < detail.aGames.length ? index + 1 : Number(game.game_seq),
    teamsCount: 1,
    orderBy: teamsOf(game).length > 1 ? "team" : "individual",
    ...choices[Number(game.game_seq)],
  }));
  // Others may have deleted games meanwhile.
  const active = chosen === "all" ? chosen : Math.min(chosen, Number(games.at(-1)?.game_seq ?? 1));
  const activeGame = games.find((game) => Number(game.game_seq) === active);
  const status: GameStatus = active === "all" ? "all" : statusOf(activeGame);

  return {
    games,
    active,
    activeGame,
    status,
    setActive,
    setGameCount,
    choose(choice: Partial<GameChoices>) {
      if (active !== "all") setChoices({ ...choices, [active]: { ...choices[active], ...choice } });
    },
    /** The games after a deleted one move up, so its tab stays unless it was the last. */
    removed(number: number) {
      if (!games.some((game) => game.number === number + 1)) setActive(number - 1);
      setGameCount(games.length - 1);
      setChoices({});
    },
  };
}

export type Board = ReturnType<typeof useBoard>;
