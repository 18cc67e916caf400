/*
 * Checks the order a board opens with and whether the prompt shows, for records that lack the
 * residence, its dong or the centres.
 */
import { expect, test } from "vitest";

import { stateFor } from "./residence";

const residence = { sido: "서울", gugun: "송파구", dong: "잠실동" };
const center = [{ centerId: 1, centerName: "잠실 볼링센터", ...residence }];

// An empty list of centres opens the prompt, while a missing list closes it, even if it was open
// before.
test.each([
  ["no record", null, false, "latest", false],
  ["no record, while the prompt is open", null, true, "latest", true],
  ["a residence and a centre", { residence, center }, true, "location", false],
  ["a residence without centres", { residence, center: [] }, false, "location", true],
  ["neither", { residence: {}, center: [] }, false, "latest", true],
  ["no neighbourhood", { residence: { ...residence, dong: "" }, center }, false, "latest", false],
  ["a record without the list of centres", { residence }, true, "location", false],
])("a board for %s", (_, location, wasOpen, order, isPromptOpen) => {
  expect(stateFor(location, wasOpen)).toEqual({ order, isPromptOpen });
});
