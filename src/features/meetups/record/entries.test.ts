import { expect, test } from "vitest";

import type { MeetupGame } from "../types";
import { moveEntries, recordOf } from "./entries";

const game = (game_seq: number, gm_idx: string, score: number | null): MeetupGame => ({
  game_seq,
  bIsSetted: "T",
  bIsSubmitted: "F",
  aTeams: { 개인전: { joins: [{ gm_idx, score, clubmb_idx: 1, club_nick_name: "하늘" }] } },
});

test("entries follow a game that has moved up, over what another has entered for it", () => {
  const opened = [game(1, "11", null), game(2, "12", null), game(3, "13", null)];
  const now = [game(1, "12", 187), game(2, "13", 176)];
  const entries = {
    "1 11": { score: "150" },
    "2 12": { perfect: "T" },
    "3 13": { score: "" },
  } as const;
  const { moved, lost } = moveEntries(entries, opened, now);
  expect(lost).toMatchObject([{ gm_idx: "11" }]);
  expect(recordOf(now, moved).flatMap(({ score }) => score)).toMatchObject([
    { gm_idx: "12", score: 187, perfect: "T" },
    { gm_idx: "13", score: "" },
  ]);
});
