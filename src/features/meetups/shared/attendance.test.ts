/*
 * Checks sorting and merging of a game's members on one list of five. The editor's order is taken
 * once as ids and applied to a later list, so an answer can change without moving its row.
 */
import { expect, test } from "vitest";

import type { GameMember } from "../types";
import { answeredWith, editorOrder, idOf, inOrder, withMember } from "./attendance";

/**
 * The ids mix the number 1 with strings on purpose of comparison: `idOf` turns them all into
 * strings.
 */
const members: GameMember[] = [
  {
    clubmb_idx: 1,
    club_nick_name: "가",
    member_name: "최",
    choice: "T",
    reg_date: "2024-05-01 09:00:00",
  },
  { clubmb_idx: "2", club_nick_name: "나", member_name: "강", choice: "W" },
  {
    clubmb_idx: "3",
    club_nick_name: "하",
    member_name: "",
    choice: "T",
    reg_date: "2024-04-30 23:00:00",
  },
  {
    clubmb_idx: "4",
    club_nick_name: "다",
    member_name: "박",
    choice: "T",
    reg_date: "2024-05-02 08:00:00",
  },
  {
    clubmb_idx: "5",
    club_nick_name: "라",
    member_name: "고",
    choice: "F",
    reg_date: "2024-04-01 08:00:00",
  },
];

test("attendees stand in the order of their answers", () => {
  expect(answeredWith(members, "T").map(idOf)).toEqual(["3", "1", "4"]);
});

test("the editor opens with attendees first, by name or else by nickname", () => {
  // Attendees sort as 박, 최, 하, the last being a nickname because that member's name is empty. Then
  // come W and F.
  expect(editorOrder(members)).toEqual(["4", "1", "3", "2", "5"]);
});

test("in the editor a changed member keeps the place and a new one comes last", () => {
  const changed = withMember(members, { clubmb_idx: "1", club_nick_name: "가", choice: "W" });
  // Member 9 is put in front, yet ends last because the fixed order does not know that id.
  const all = [{ clubmb_idx: 9, club_nick_name: "새" }, ...changed];
  const shown = inOrder(all, editorOrder(members));
  expect(shown.map(idOf)).toEqual(["4", "1", "3", "2", "5", "9"]);
  expect(shown[1]).toMatchObject({ choice: "W", member_name: "최" });
});
