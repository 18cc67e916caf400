import { twoDigits } from "../clock.ts";
import { clamp } from "../numbers.ts";
import { createRandom, type Random } from "../random.ts";
import { insert } from "../store.ts";
import { type Game, type LaneGame, machineGames } from "./scores.ts";
import { finalScore, totalsOf } from "./tenpin.ts";

/** Lets the members of the demo community bowl, frame by frame: marks, totals and scores agree. */

/** What somebody averages; it changes a little from month to month and from night to night. */
interface Bowler {
  level: number;
  progress: number;
}
const known = new Map<string, Bowler>();

function bowlerOf(name: string): Bowler {
  let bowler = known.get(name);
  if (!bowler) {
    const random = createRandom(`bowler ${name}`);
    const level = clamp(random.around(160, 20), 105, 222);
    bowler = { level, progress: random.around(0.4, 0.8) };
    known.set(name, bowler);
  }
  return bowler;
}
export const setBowler = (name: string, bowler: Bowler) => void known.set(name, bowler);

/** The games of one night, so many months ago, as a lane machine marks them. */
export function bowl(random: Random, name: string, games: number, monthsAgo: number): string[] {
  const { level, progress } = bowlerOf(name);
  // Now and then everything works: that is where high series come from.
  const luck = random.chance(0.015) ? 30 : 0;
  const tonight = random.around(level - progress * monthsAgo, 7) + luck;
  return Array.from({ length: games }, () => game(random, tonight));
}

/** Shares of strikes and spares that lead to such an average. */
function game(random: Random, average: number): string {
  const skill = (average - 113) / 87;
  const strikes = Math.max(0.02, 0.08 + 0.4 * skill);
  const spares = clamp(0.22 + 0.55 * skill, 0.08, 0.97);

  const first = () => (random.chance(strikes) ? 10 : 9 - Math.floor(4 * random.next() ** 1.7));
  const mark = (pins: number) => (pins === 10 ? "X" : pins ? String(pins) : "-");
  const rack = () => {
    const pins = first();
    if (pins === 10) return "X";
    if (random.chance(spares)) return `${mark(pins)}/`;
    return mark(pins) + mark(Math.floor((10 - pins) * random.next()));
  };

  const frames = Array.from({ length: 9 }, rack);
  let last = rack();
  if (last === "X") last += rack();
  if (/^XX$|^.\/$/.test(last)) last += mark(first());
  return [...frames, last].join("  ");
}

const totals = (marks: string) => totalsOf(marks).join(" ");

export const asGames = (games: string[]): Game[] =>
  machineGames(games.map((marks) => ({ marks, totals: totals(marks) })));

type Night = Omit<LaneGame, "id" | "marks" | "totals" | "score">;

/** What the lane machine of a center reports of somebody's games, one after the other. */
export function reportLaneGames(night: Night, games: string[], minutes = 25): number[] {
  const [hour = 0, minute = 0] = night.start_time.split(":").map(Number);
  return games.map((marks, index) => {
    const at = hour * 60 + minute + index * minutes;
    return insert("lane_games", {
      ...night,
      start_time: `${twoDigits(Math.floor(at / 60) % 24)}:${twoDigits(at % 60)}`,
      marks,
      totals: totals(marks),
      score: finalScore(marks, totals(marks)),
    });
  });
}
