/*
 * Covers the outcomes of `returnRoute`: a route with just the ids that the form needs, no route,
 * and the exception for a requested centre.
 */
import { expect, test } from "vitest";

import type { RequestedCenter } from "../types";
import { returnRoute, type CenterTo } from "./centerTo";

/**
 * It has no `area1`, so it counts as an existing centre and the ids are required.
 */
const center = { center_idx: "7", center_name: "삼성 텐핀라운지" };

test.each<[CenterTo, string, object]>([
  [
    { navigate: "GamesEdit", params: { club_idx: 1, game_idx: "2" } },
    "GamesNavigation/Edit",
    { club_idx: 1, game_idx: "2" },
  ],
  [
    { navigate: "GamesCreate", params: { club_idx: 1, game_idx: "" } },
    "GamesCreate",
    { club_idx: 1 },
  ],
  [{ navigate: "PracticesCreate", params: { pgr_seq: undefined } }, "PracticesCreate", {}],
])("%j returns to %s with only the ids that it needs", (centerTo, path, ids) => {
  // The strict comparison tells a missing key from an undefined one, so a leftover `pgr_seq:
  // undefined` would fail.
  expect(returnRoute(centerTo, center)).toStrictEqual({
    path: path.split("/"),
    params: { ...ids, center },
  });
});

// In order: no target, a missing `game_idx`, an empty `club_idx`, and no `params` at all.
test.each<CenterTo | undefined>([
  undefined,
  { navigate: "GamesEdit", params: { club_idx: 1 } },
  { navigate: "Admin", params: { club_idx: "" } },
  { navigate: "PracticesEdit" },
])("%j has no way back", (centerTo) => {
  expect(returnRoute(centerTo, center)).toBeUndefined();
});

test("a requested centre returns even without the ids", () => {
  const requested: RequestedCenter = { center_idx: "0", center_name: "새", area1: "1", area2: "2" };
  expect(returnRoute({ navigate: "MeetupCreate" }, requested)?.path).toEqual(["MeetupCreate"]);
});
