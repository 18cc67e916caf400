/*
 * Checks how the filter changes over a series of taps and position answers. Each row names a case,
 * lists its steps and gives the location, sort and order expected after the last one.
 */
import { expect, test } from "vitest";

import { chooseLocation, firstFilter, toggleSort, withPosition } from "./filter";
import type { ClubFilter, ClubSort } from "./types";

/**
 * The helpers below return such functions, so a row can list its steps as plain values.
 */
type Step = (filter: ClubFilter) => ClubFilter;
const chip =
  (location: string): Step =>
  (filter) =>
    chooseLocation(filter, location);
const sort =
  (key: ClubSort): Step =>
  (filter) =>
    toggleSort(filter, key);
/**
 * `askedBy` is the chip that began the lookup, which need not be the one chosen now. In the last
 * row the answer for "recommend" comes while "near" is held, and the sort stays by distance.
 */
const located =
  (askedBy: string): Step =>
  (filter) =>
    withPosition(filter, { latitude: 37, longitude: 127 }, askedBy);

test.each<[string, Step[], string]>([
  ["a region ends the order by distance", [chip("서울")], "서울 games desc"],
  [
    "a region keeps another order",
    [sort("members"), sort("members"), chip("서울")],
    "서울 members asc",
  ],
  [
    "a third tap descends again",
    [sort("average"), sort("average"), sort("average")],
    "near average desc",
  ],
  [
    "another order begins descending",
    [sort("average"), sort("average"), sort("games")],
    "near games desc",
  ],
  ["nearby sorts by distance again", [chip("서울"), chip("near")], "near distance asc"],
  [
    "recommending waits for the position",
    [sort("members"), chip("recommend")],
    "recommend members desc",
  ],
  [
    "and then sorts by games",
    [sort("members"), chip("recommend"), located("recommend")],
    "recommend games desc",
  ],
  [
    "a late position leaves the next chip alone",
    [chip("recommend"), chip("near"), located("recommend")],
    "near distance asc",
  ],
])("%s", (_, steps, expected) => {
  // Steps run from left to right, starting at "near distance asc". Three taps on average give
  // desc, asc and desc again.
  const filter = steps.reduce((before, step) => step(before), firstFilter);
  expect(`${filter.location} ${filter.sort} ${filter.order}`).toBe(expected);
});
