/*
 * Runs the score, attendance and team functions directly on a store in memory, without a server.
 * Features are loaded once; before each test a new store gets their tables, two members, a center,
 * a club and one game with a single place. Tests then change settings through update and read the
 * tables to see what was kept.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from "vitest";

import { today } from "../clock.ts";
import { features, loadFeatures } from "../features.ts";
import { answerGame } from "../games/attendance.ts";
import { gameRows } from "../games/serializers.ts";
import { saveTeams } from "../games/teams.ts";
import { all, closeStore, insert, one, openStore, sql, update } from "../store.ts";
import { reportLaneGames } from "./bowling.ts";
import { deletePractice, heldBy, linkLaneGames, savePractice, saveScores } from "./scores.ts";

/** Two women in a club that counts 12 points for women, and a game of theirs. */
const [ann, bea] = [1, 2];
/**
 * All three are 1, each in a table of its own.
 */
const [club, center, game] = [1, 1, 1];

// The tables created before each test come from the loaded features, so loading has to come first.
beforeAll(loadFeatures);
beforeEach(() => {
  openStore(":memory:").exec(features.map(({ tables }) => tables).join("\n"));
  for (const id of [ann, bea])
    insert("members", {
      id,
      email: `${id}@tovrin.app`,
      nick_name: `${id}`,
      name: "이름",
      gender: "female",
      birth: "19900101",
      phone: "",
      ref_code: `${id}`,
      joined_at: "2025-01-01 00:00:00",
    });
  insert("centers", {
    id: center,
    name: "볼링장",
    sido: "서울",
    gugun: "중구",
    latitude: 37,
    longitude: 127,
  });
  insert("clubs", { id: club, name: "클럽" });
  // Club members get the same numbers as their members, so ann and bea can stand for either.
  for (const id of [ann, bea])
    insert("club_members", { id, club_id: club, member_id: id, level: 20, nick_name: "회원" });
  insert("games", {
    id: game,
    club_id: club,
    type: 1,
    title: "정모",
    played_on: "2025-06-18",
    start_time: "19:30",
    game_count: 3,
    member_limit: 1,
    owner_id: ann,
  });
});
afterAll(closeStore);

/**
 * Reads all scores in the store, whoever they belong to, so it fits only while one entry or
 * practice has any.
 */
const bowled = () =>
  all<{ score: number | null }>`select score from scores order by game_no`.map(
    ({ score }) => score,
  );

// A null for the game leaves the choice to the club; "T" for the game applies the points although
// the club has "F". Then 188 typed is stored as 188 - 12 = 176.
test.each([
  ["F", null, 188],
  ["FM", null, 176],
  ["F", "T", 176],
])("a typed 188 in a club with %s and a game with %s is %i pins", (clubs, games, pins) => {
  update("clubs", club, { include: clubs });
  update("games", game, { include: games });
  const entryId = answerGame(game, ann, "T");
  saveScores(entryId, [
    { gameNo: 1, score: 188 },
    { gameNo: 2, score: null },
  ]);
  expect(bowled()).toEqual([pins, null]);
  // What was taken off can be had back: 176 + 12, or 188 + 0.
  expect(pins + heldBy(entryId)).toBe(188);

  // Only game 2 is sent, and game 1 stays as it was. The 200 loses the same points as the 188, so
  // the two remain 12 apart.
  saveScores(entryId, [{ gameNo: 2, score: 200, isAllcover: true }]);
  expect(bowled()).toEqual([pins, pins + 12]);
});

const night = {
  center_id: center,
  lane: 7,
  played_on: "2025-06-18",
  start_time: "19:30",
  player_name: "앤",
  mode: "OPEN",
} as const;
/**
 * Nine open frames of 9 pins, 81 together. A tenth frame of "9/X" adds 20 and makes 101, while
 * "ER" adds nothing.
 */
const nines = Array<string>(9).fill("9-");

test("a practice takes its scores from the lane machine, a club's game keeps the typed ones", () => {
  const laneGames = reportLaneGames(night, [
    [...nines, "9/X"].join("  "),
    [...nines, "ER"].join("  "),
  ]);
  const form = { played_on: "2025-06-18", center_id: center, memo: "", games: [] };
  // The typed 300 gives way to the two lane games.
  const id = savePractice(ann, { ...form, laneGames, games: [{ gameNo: 1, score: 300 }] });
  expect(bowled()).toEqual([101, 81]);
  // Saving again replaces the whole set: the lane game left out takes its score with it, and the
  // other moves up.
  savePractice(ann, { ...form, laneGames: laneGames.slice(1) }, id);
  expect(bowled()).toEqual([81]);

  expect(() => deletePractice(bea, id)).toThrow("기록을 찾을 수 없습니다.");
  expect(() => savePractice(bea, form, id)).toThrow("기록을 찾을 수 없습니다.");
  // No lane game has the number 99.
  expect(() => savePractice(ann, { ...form, laneGames: [99] }, id)).toThrow("잘못된 기록입니다.");
  deletePractice(ann, id);
  expect(all`select * from scores, lane_links`).toEqual([]);

  const entryId = answerGame(game, ann, "T");
  saveScores(entryId, [{ gameNo: 1, score: 150 }]);
  linkLaneGames({ entryId }, laneGames);
  // Linking and unlinking must both leave the typed 150 alone.
  linkLaneGames({ entryId }, []);
  expect(bowled()).toEqual([150]);
});

test("a game takes no more than its limit, and an answer keeps its time until it changes", () => {
  const entryId = answerGame(game, ann, "T");
  // A time set by hand shows whether the repeated answer writes a new one.
  update("game_entries", entryId, { chosen_at: "2025-06-01 10:00:00" });
  expect(answerGame(game, ann, "T")).toBe(entryId);
  expect(one`select chosen_at from game_entries`).toEqual({ chosen_at: "2025-06-01 10:00:00" });
  expect(() => answerGame(game, bea, "T")).toThrow("참석 인원이 모두 찼습니다.");
  // Declining frees the only place, which bea can then take. Ann's entry stays, with its new
  // choice.
  answerGame(game, ann, "F");
  answerGame(game, bea, "T");
  expect(all`select choice from game_entries order by id`).toEqual([
    { choice: "F" },
    { choice: "T" },
  ]);
});

test("whoever has left the club keeps no place", () => {
  answerGame(game, ann, "T");
  // At level 0 the "T" of ann's entry no longer fills the single place.
  update("club_members", ann, { level: 0 });
  expect(answerGame(game, bea, "T")).toBeGreaterThan(0);
});

test("new teams keep the scores of those who stay", () => {
  // Both women have to fit in, so the limit of one is lifted.
  update("games", game, { type: 2, member_limit: 999 });
  const [first, second] = [answerGame(game, ann, "T"), answerGame(game, bea, "T")];
  saveTeams(game, 1, [{ name: "개인전", bowlers: [{ entryId: first }, { entryId: second }] }]);
  saveScores(first, [{ gameNo: 1, score: 170 }]);
  // Bea is left out and has no score row afterwards. Ann keeps her 170 under the new team, with
  // her own handicap of 12 rather than the team's 5.
  saveTeams(game, 1, [{ name: "A팀", handicap: 5, bowlers: [{ entryId: first, handicap: 12 }] }]);
  expect(all`select entry_id, score, team, seat, handicap from scores`).toEqual([
    { entry_id: first, score: 170, team: "A팀", seat: 1, handicap: 12 },
  ]);
});

test("a regular game is over when it is closed, a meetup the day after its scores", () => {
  const state = () => {
    // The row is read as bea sees it. She never answers, so the last value stays "W" throughout.
    const [row] = gameRows(sql`id = ${game}`, bea);
    return [row?.isRecorded, row?.isFinish, row?.isApply];
  };
  expect(state()).toEqual(["F", "F", "W"]);
  saveScores(answerGame(game, ann, "T"), [{ gameNo: 1, score: 170 }]);
  expect(state()).toEqual(["T", "F", "W"]);
  // Scores and day stay the same; the other type alone turns the game into a finished one.
  update("games", game, { type: 2 });
  expect(state()).toEqual(["T", "T", "W"]);
  // Played today, the same game is not finished yet, although it has scores.
  update("games", game, { played_on: today() });
  expect(state()).toEqual(["T", "F", "W"]);
});
