import { insert, run, update } from "../store.ts";
import type { Game } from "./games.ts";

interface Team {
  /** "개인전" without teams, else "A팀", "B팀" … */
  name: string;
  handicap?: number | null;
  /** In the order of their seats. */
  bowlers: { entryId: number; handicap?: number | null }[];
}

/** Sets up one game of a meetup. Whoever stays in it keeps the score. */
export function saveTeams(gameId: number, gameNo: number, teams: Team[]): void {
  const entries = teams.flatMap(({ bowlers }) => bowlers.map(({ entryId }) => entryId));
  run`delete from meetup_teams where game_id = ${gameId} and game_no = ${gameNo}`;
  run`
    delete from scores
    where game_no = ${gameNo} and entry_id in (select id from game_entries where game_id = ${gameId})
      and entry_id not in (select value from json_each(${entries}))`;

  for (const { name, handicap, bowlers } of teams) {
    insert("meetup_teams", { game_id: gameId, game_no: gameNo, name, handicap });
    for (const [index, bowler] of bowlers.entries())
      run`
        insert into scores (entry_id, game_no, team, seat, handicap)
        values (${bowler.entryId}, ${gameNo}, ${name}, ${index + 1}, ${bowler.handicap})
        on conflict do update set team = excluded.team, seat = excluded.seat,
          handicap = excluded.handicap`;
  }
}

/** Deletes one game of a meetup with its teams and scores. The games after it move up. */
export function removeMeetupGame(game: Game, gameNo: number): void {
  saveTeams(game.id, gameNo, []);
  // One by one: two games must never have the same number.
  for (let later = gameNo + 1; later <= game.game_count; later++) {
    run`
      update meetup_teams set game_no = ${later - 1}
      where game_id = ${game.id} and game_no = ${later}`;
    run`
      update scores set game_no = ${later - 1}
      where game_no = ${later}
        and entry_id in (select id from game_entries where game_id = ${game.id})`;
  }
  update("games", game.id, { game_count: game.game_count - 1 });
}
