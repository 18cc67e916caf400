/*
 * Pins down the pure helpers of the post form: price formatting, the missing fields of a board,
 * the move to another board, and the way from a loaded post to a save request.
 */
import { expect, it } from "vitest";

import type { BoardPost } from "../types";
import {
  errorsOf,
  formatPrice,
  newPost,
  onBoard,
  type PostValues,
  requestOf,
  valuesOf,
} from "./form";

// Extra zeros, letters and misplaced commas vanish. The 23-digit row would lose digits if the
// price ever passed through a JavaScript number.
it.each([
  ["0012a34", "1,234"],
  ["000", ""],
  ["1,2345", "12,345"],
  ["12345678901234567890123", "12,345,678,901,234,567,890,123"],
])("formats the price %s", (typed, shown) => expect(formatPrice(typed)).toBe(shown));

// The third column is the photo count. On board 4 the untouched sale template counts as no
// content, but one photo makes up for it.
it.each<[string, Partial<PostValues>, number, string[]]>([
  ["2", {}, 0, ["title", "content"]],
  ["2", { title: " " }, 1, []],
  ["4", { title: "볼" }, 0, ["content", "price"]],
  ["4", { title: "볼", price: "1,000" }, 1, []],
  ["8902", { title: "행사", content: "글" }, 0, ["center_idx"]],
  ["30789", { title: "대회", content: "글" }, 0, ["center_idx"]],
  ["4861", { title: "모집", content: "글" }, 0, ["club_idx"]],
])("board %s with %o and %i photos lacks %o", (board, typed, photos, lacking) => {
  // Compares arrays, so the order in which `errorsOf` adds its keys matters too.
  expect(Object.keys(errorsOf({ ...newPost(board), ...typed }, photos))).toEqual(lacking);
});

it("keeps only price and tags on another board", () => {
  const typed = { ...newPost("4"), title: "볼", tag: "#볼", price: "1,000", center_idx: "3" };
  const kept = Object.entries(onBoard(typed, "2")).filter(([, value]) => value);
  expect(Object.fromEntries(kept)).toEqual({ board_idx: "2", tag: "#볼", price: "1,000" });
});

// The post's own `center_idx` is null, so "3" has to come from `centerInfo`.
it("sends a loaded post back without its sale status, and with its centre", () => {
  const post: BoardPost = {
    ...{ member_idx: "1", email: "a@b.c", nick_name: "하늘", member_name: "김하늘" },
    ...{ board_idx: "4", post_idx: "9", title: "볼", reg_date: "", hit: 3 },
    ...{ price: 85000, status: 2, center_idx: null, center_name: null },
    centerInfo: { center_idx: "3", center_name: "석촌호수 볼링장" },
  };
  expect(valuesOf(post).price).toBe("85,000");
  expect(requestOf(valuesOf(post), post, {})).toMatchObject({
    post_idx: "9",
    price: "85000",
    center_idx: "3",
    center_name: "석촌호수 볼링장",
    status: undefined,
  });
});
