/*
 * Checks which route a path finds in one shared table, what is read out of the path, and that an
 * ambiguous route is refused.
 */
import { expect, test } from "vitest";

import { PathTable } from "./paths.ts";

const table = new PathTable<string>();
for (const path of ["missions/:missionId", "missions/new", "users/exist/:email", "images/*"])
  table.add("GET", path, path);

test.each([
  ["/missions/new", "missions/new", {}, ""],
  ["//missions/17/", "missions/:missionId", { missionId: 17 }, ""],
  ["/users/exist/a%2Fb%40c.kr", "users/exist/:email", { email: "a/b@c.kr" }, ""],
  ["/images/board/1/a.jpg", "images/*", {}, "board/1/a.jpg"],
])("%s finds %s", (path, route, params, rest) => {
  expect(table.find("GET", path)).toEqual({ route, params, rest });
});

// "1e3" would pass as a number in JavaScript, but an id takes digits only; "/images" lacks the
// part that "*" needs.
test.each(["/missions/abc", "/missions/1e3", "/missions", "/missions/1/votes", "/images"])(
  "%s finds nothing",
  (path) => expect(table.find("GET", path)).toBeUndefined(),
);

test("two answers for one path are a mistake that shows at the start", () => {
  expect(() => table.add("GET", "missions/:id", "")).toThrow("already answered");
});
