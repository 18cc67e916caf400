/*
 * Checks which viewers `refusalFor` turns away from which board, and how `tagsOf` splits a tag
 * text. Both tables hold inputs and the expected result.
 */
import { expect, test, vi } from "vitest";

import { BOARD_ID } from "@/core/boards";

import { refusalFor, tagsOf } from "./rules";

// Vitest hoists this above the imports, so `./rules` loads with this configuration. The reporter
// row with the same e-mail is still refused.
vi.mock("@/core/config", () => ({ config: { operator: { email: "operator@test" } } }));

const certified = { is_identified: "T" } as const;
const reporter = { is_active: "T" } as const;

test.each([
  [BOARD_ID.FREE, undefined, true, undefined],
  [BOARD_ID.MARKET, undefined, true, "본인인증"],
  [BOARD_ID.MARKET, reporter, true, "본인인증"],
  [BOARD_ID.MARKET, certified, true, undefined],
  [BOARD_ID.MARKET, undefined, false, undefined],
  [BOARD_ID.REPORTER, certified, false, "권한"],
  [BOARD_ID.REPORTER, { ...reporter, email: "operator@test" }, true, "권한"],
  [BOARD_ID.REPORTER, reporter, true, undefined],
])("board %s, viewer %o, market gate %s: %s", (board, viewer, hasMarket, reason) => {
  // An undefined reason passes through `&&` and demands exactly undefined; a string need only
  // occur within the message.
  expect(refusalFor(board, viewer, hasMarket)).toEqual(reason && expect.stringContaining(reason));
});

test.each([
  ["#훅\r\n#스페어  #연습 ", ["#훅", "#스페어", "#연습"]],
  [" \n", []],
  [null, []],
])("the tags of %j", (tag, tags) => {
  expect(tagsOf(tag)).toEqual(tags);
});
