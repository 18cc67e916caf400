import { sumOf } from "../numbers.ts";

/**
 * Ten-pin scoring from the marks of a lane machine: "X" strike, "/" spare, "-" no pins, a digit the
 * pins of a ball; two blanks between frames. A frame that the machine could not read is "ER".
 */
const unreadable = "ER";

/** The ten frames of a game; whatever is missing counts as unreadable. */
export function framesOf(marks: string): string[] {
  const frames = marks.trim().split(/\s{2,}/);
  return Array.from({ length: 10 }, (_, index) => {
    const frame = frames[index]?.trim();
    return !frame || frame.includes(unreadable) ? unreadable : frame;
  });
}

function pinsOf(frame: string): number[] {
  const pins: number[] = [];
  if (frame === unreadable) return pins;
  for (const mark of frame)
    pins.push(mark === "X" ? 10 : mark === "/" ? 10 - (pins.at(-1) ?? 0) : Number(mark) || 0);
  return pins;
}

/** The running total after each frame. An unreadable one adds nothing, here or to a strike before it. */
export function totalsOf(marks: string): number[] {
  const frames = framesOf(marks).map(pinsOf);
  let total = 0;
  return frames.map((pins, index) => {
    const hasBonus = pins[0] === 10 || sumOf(pins.slice(0, 2)) === 10;
    const counted = pins.length === 0 ? 0 : hasBonus ? 3 : 2;
    total += sumOf(frames.slice(index).flat().slice(0, counted));
    return total;
  });
}

/** The total after the last frame that could be read. */
export function finalScore(marks: string, totals: string): number {
  const last = framesOf(marks).findLastIndex((frame) => frame !== unreadable);
  return Number(totals.trim().split(" ")[last]) || 0;
}

interface LaneFigures {
  firstBalls: number;
  strikes: number;
  /** First balls that left pins and were followed by a second one. */
  spareChances: number;
  spares: number;
  openFrames: number;
  longestRun: number;
}

export function laneFigures(marks: string): LaneFigures {
  const frames = framesOf(marks).filter((frame) => frame !== unreadable);
  // Balls thrown at one rack of pins belong together; the tenth frame has up to three racks.
  const racks = frames.flatMap((frame) => frame.match(/X|[\d-][\d/-]?/g) ?? []);
  const runs = framesOf(marks).join("").match(/X+/g) ?? [];
  return {
    firstBalls: racks.length,
    strikes: racks.filter((rack) => rack === "X").length,
    spareChances: racks.filter((rack) => rack.length === 2).length,
    spares: racks.filter((rack) => rack.endsWith("/")).length,
    openFrames: frames.filter((frame) => !/[X/]/.test(frame)).length,
    longestRun: Math.max(0, ...runs.map((run) => run.length)),
  };
}

/** Every frame closed by a strike or a spare. */
export const isAllcover = (marks: string): boolean =>
  framesOf(marks).every((frame) => /[X/]/.test(frame));

/** All games of one record together, as their cards show them. */
export function laneSummary(games: { marks: string; totals: string }[]) {
  const scores = games.map(({ marks, totals }) => finalScore(marks, totals));
  const figures = games.map(({ marks }) => laneFigures(marks));
  const count = (key: keyof LaneFigures) => sumOf(figures.map((game) => game[key]));
  /** Who had no chance of a spare missed none. */
  const percent = (part: number, whole: number, without: number) =>
    whole ? Math.round((part / whole) * 100) : games.length && without;

  return {
    average: games.length && Math.round((sumOf(scores) / games.length) * 10) / 10,
    sum: sumOf(scores),
    gameCount: games.length,
    highScore: Math.max(0, ...scores),
    lowScore: games.length && Math.min(...scores),
    strikeCount: count("strikes"),
    strikePercent: percent(count("strikes"), count("firstBalls"), 0),
    spareCount: count("spares"),
    sparePercent: percent(count("spares"), count("spareChances"), 100),
    openFrameCount: count("openFrames"),
    openPercent: percent(count("openFrames"), count("spareChances"), 0),
    strikeRepeatCount: Math.max(0, ...figures.map(({ longestRun }) => longestRun)),
  };
}
