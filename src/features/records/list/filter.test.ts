/*
 * Checks on four sample records which tabs and years are offered, in what order, and which records
 * each choice leaves.
 */
import { expect, test } from "vitest";

import type { ScoreRecord } from "../types";
import { filtered, tabsOf, yearsOf } from "./filter";

/**
 * Without a club id the record counts as practice, the flag that the practice filter reads.
 */
const record = (game_date: string, club_idx = "", club_name = ""): ScoreRecord => ({
  game_date,
  club_idx,
  club_name,
  game_idx: "",
  center_name: "",
  title: "",
  is_practice: club_idx ? "F" : "T",
  is_meetup: "F",
  is_me: "T",
  is_my_club: "T",
  is_lps: "F",
  iMhandi: "0",
  club_handi: "0",
  sum: "0",
  avr: "0",
  game_count: "0",
  pre_game_data: "",
  memo: "",
  pgr_seq: "",
  record_idx: "",
  lpsData: [],
});
/**
 * Club 9 has two names, and the first one met becomes its tab's title. Its tab precedes that of
 * club 10 because ids are compared as numbers; as text, "10" would come first.
 */
const records = [
  record("2025-06-18", "10", "한강 볼러스"),
  record("2025-01-02"),
  record("2023-12-31", "9", "핀클럽"),
  record("2023-11-30", "9", "핀클럽의 옛 이름"),
];

test("records are narrowed by club or practice, and by year", () => {
  expect(tabsOf(records).map(({ title }) => title)).toEqual([
    "전체",
    "핀클럽",
    "한강 볼러스",
    "연습게임",
  ]);
  // This year is offered before it has a record.
  expect(yearsOf(records, "2026", "2025")).toEqual(["2026", "2025", "2023"]);
  expect(filtered(records, "all", "2025")).toEqual(records.slice(0, 2));
  expect(filtered(records, "practice", "2025")).toEqual([records[1]]);
  expect(filtered(records, "9", "2023")).toEqual(records.slice(2));
  // Club 9 has records and so does 2025, but no record meets both conditions.
  expect(filtered(records, "9", "2025")).toEqual([]);
});
