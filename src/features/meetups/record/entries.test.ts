import { expect, test } from "vitest";

import type { MeetupGame } from "../types";
import { recordOf } from "./entries";

const game = (game_seq: number, gm_idx: string, score: number | null): MeetupGame => ({
  game_seq,
  bIsSetted: "T",
  bIsSubmitted: "F",
  aTeams: { 개인전: { joins: [{ gm_idx, score, clubmb_idx: 1, club_nick_name: "하늘" }] } },
});

test("a save keeps what another has entered for a game that has moved up", () => {
  const opened = [game(1, "11", null), game(2, "12", null)];
  expect(recordOf(opened, {}, [game(1, "12", 187)]).flatMap(({ score }) => score)).toMatchObject([
    { gm_idx: "11", score: null },
    { gm_idx: "12", score: 187 },
  ]);
});
