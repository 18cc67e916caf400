/*
 * Pins down the board rules with small tables: the label of a chip, the boards a level may write
 * on, and the messages for titles and bodies.
 */
import { expect, test } from "vitest";

import { boardChoices, chipLabel, errorsOf } from "./rules";

test.each([
  ["자유게시판", "자유"],
  ["게시판 운영 게시판", "운영"],
  ["게시판", ""],
])("the chip of %s reads '%s'", (name, label) => expect(chipLabel(name)).toBe(label));

/**
 * Mixes numbers and text for ids and levels, since boardChoices has to treat both alike.
 */
const data = [
  { board_idx: 1, board_name: "공지", board_sub_type: "notice", able_write: "95" },
  { board_idx: "2", board_name: "정회원", able_write: "20" },
  { board_idx: "3", board_name: "자유", able_write: 10 },
];

// A null level counts as 0. The notice board is reported even at level 5, which may write nowhere.
test.each([
  ["99", ["1", "2", "3"]],
  [20, ["2", "3"]],
  ["5", []],
  [null, []],
])("level %s may write on %j", (level_code, ids) => {
  const { writable, noticeBoardId } = boardChoices({ data, boardGrade: { level_code } });
  expect(writable.map(({ id }) => id)).toEqual(ids);
  expect(noticeBoardId).toBe("1");
});

// Forty characters pass and 41 fail; one photo makes up for an empty body.
test.each([
  ["", "", 0, { title: "제목을 입력해주세요.", content: "내용이나 사진을 입력해주세요." }],
  ["공", "글", 0, { title: "제목값이 2글자보다 적습니다." }],
  ["공".repeat(41), "글", 0, { title: "제목값이 40글자보다 많습니다." }],
  ["공".repeat(40), "글", 0, {}],
  ["사진", "", 1, {}],
])("title '%s', body '%s', %i photos", (title, content, photos, errors) =>
  expect(errorsOf(title, content, photos)).toEqual(errors),
);
