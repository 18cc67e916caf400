/*
 * Checks how typed results find their bowlers again after the games of a meetup have changed, and
 * what is then sent. Small meetups are built by hand, with keys written out as game number and
 * `gm_idx`, and run through `moveEntries` and `recordOf`.
 */
import { expect, test } from "vitest";

import { isUnclear } from "../board/sameGame";
import type { MeetupGame } from "../types";
import { moveEntries, recordOf, type Result } from "./entries";

/**
 * Every game has one bowler with the same name and member number, so only `gm_idx` tells the
 * entries apart.
 */
const game = (game_seq: number, gm_idx: string, score: number | null): MeetupGame => ({
  game_seq,
  bIsSetted: "T",
  bIsSubmitted: "F",
  aTeams: { 개인전: { joins: [{ gm_idx, score, clubmb_idx: 1, club_nick_name: "하늘" }] } },
});

/**
 * `edited` is a complete result, not just the change, while `opened` keeps what was there before.
 */
const entry = (opened: Result, change: Result) => ({ opened, edited: { ...opened, ...change } });
const typed = (score: string) => entry({ score: null }, { score });

test("entries follow a game that has moved up, over what another has entered for it", () => {
  const opened = [game(1, "11", null), game(2, "12", null), game(3, "13", null)];
  const now = [game(1, "12", 187), game(2, "13", 176)];
  const entries = {
    "1 11": typed("150"),
    "2 12": entry({ score: null }, { perfect: "T" }),
    "3 13": entry({ score: 176 }, { score: "" }),
  };
  // Game 1 is gone, so "11" is lost and "2 12" moves to "1 12". There only the mark was changed,
  // so the newer 187 stays beside it. "3 13" was cleared from 176 and is sent as "".
  const { moved, lost } = moveEntries(entries, opened, now);
  expect(lost).toMatchObject([{ gm_idx: "11" }]);
  expect(recordOf(now, moved).flatMap(({ score }) => score)).toMatchObject([
    { gm_idx: "12", score: 187, perfect: "T" },
    { gm_idx: "13", score: "" },
  ]);
});

test("what was and is empty is not sent", () => {
  const games = [game(1, "11", null), game(2, "12", 180), game(3, "13", 170)];
  const entries = { "3 13": entry({ score: 170 }, { score: "" }) };
  // Game 1 has neither a stored nor an entered score and yields no bowler. Game 3 had 170, so its
  // clearing must be sent.
  expect(recordOf(games, entries).map(({ score }) => score)).toMatchObject([
    [],
    [{ score: 180 }],
    [{ score: "" }],
  ]);
});

test("where a bowler has the same entry in every game, the scores keep their places", () => {
  const shown = [game(1, "7", null), game(2, "7", null), game(3, "7", null)];
  const entries = { "1 7": typed("150"), "3 7": typed("160") };
  expect(moveEntries(entries, shown, [...shown, game(4, "7", null)])).toEqual({
    moved: entries,
    lost: [],
  });

  // One game was deleted, and nothing tells which: the member has to look.
  const now = shown.slice(0, 2);
  // `useSaveScores` stops on this result even if no entry is lost.
  expect(isUnclear(now, shown)).toBe(true);
  expect(moveEntries(entries, shown, now)).toMatchObject({
    moved: { "1 7": typed("150") },
    lost: [{ gm_idx: "7" }],
  });
});
