/*
 * Checks both sides of the name's length limit and the merging of district rows.
 */
import { expect, test } from "vitest";

import { districtChoices, requestErrors } from "./request";

test.each([
  ["  ", "볼링장명을 입력해주세요."],
  ["가".repeat(15), undefined],
  ["가".repeat(16), "볼링장명이 15글자보다 많습니다."],
])("the name %j: %s", (center_name, message) => {
  expect(requestErrors({ center_name, area1: "1", area2: "2" }).name).toBe(message);
});

// The third row repeats key "1", so the first row's label stands for both.
test("rows that share a district key give one choice", () => {
  const rows = [
    { area2: "1", gugun: "수원시" },
    { area2: "2", gugun: "성남시" },
    { area2: "1", gugun: "수원시 팔달구" },
  ];
  expect(districtChoices(rows).map(({ label }) => label)).toEqual(["수원시", "성남시"]);
});
