/*
 * Checks the escaping of the map link and the order of the resident clubs.
 */
import { expect, test } from "vitest";

import { placeLink, sortedClubs } from "./page";

test("a name can't change the path of the map link", () => {
  expect(placeLink({ center_name: "A/B, #1?", latitude: "37.5", longitude: "127.1" })).toBe(
    "https://map.kakao.com/link/map/A%2FB%2C%20%231%3F,37.5,127.1",
  );
});

test("resident clubs are ordered by size, then by name", () => {
  // The counts mix strings and numbers on purpose. As text "9" would come before "35", and the two
  // clubs with 20 members leave the decision to the name.
  const clubs = [
    { club_idx: 1, club_name: "하늘", member_count: "20" },
    { club_idx: 2, club_name: "나래", member_count: "9" },
    { club_idx: 3, club_name: "파도", member_count: 35 },
    { club_idx: 4, club_name: "가람", member_count: 20 },
  ];
  expect(sortedClubs(clubs).map(({ club_idx }) => club_idx)).toEqual([3, 4, 1, 2]);
});
