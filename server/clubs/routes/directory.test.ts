/*
 * Runs the club list and the club search against a started server filled with the demo clubs. The
 * tests only read, so they share one server and do not depend on their order.
 */
import { expect, test } from "vitest";

import type { KeywordMatches } from "../../../src/features/centers/types.ts";
import type { ClubListRow } from "../../../src/features/clubs/list/types.ts";
import type { FoundClub } from "../../../src/features/clubs/search/types.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { clubs } from "../demo.ts";

const server = await startFileServer();

const jamsil = "latitude=37.51&longitude=127.09";

/**
 * Asks for page after page until one comes back empty: 16 clubs at ten a page take three requests,
 * with 10, 6 and 0 rows.
 */
async function listed(query: string, page = 1): Promise<ClubListRow[]> {
  const { body } = await server.apiv2<ClubListRow[]>("GET", `clubs?${query}&page=${page}`);
  return body.length > 0 ? [...body, ...(await listed(query, page + 1))] : [];
}

test("all pages hold every club once, in the order asked for", async () => {
  const rows = await listed("location=전국&sort=members&order=desc");
  expect(new Set(rows.map(({ id }) => id)).size).toBe(16);
  const counts = rows.map(({ members }) => members);
  // The copy matters, as `sort` works in place and would otherwise compare the list with itself.
  // Only the counts are compared, so clubs of equal size may come in either order.
  expect(counts).toEqual([...counts].sort((a, b) => b - a));
});

test("nearby, recommended and a region narrow the list", async () => {
  const ids = async (query: string) => (await listed(`${jamsil}&${query}`)).map(({ id }) => id);
  const busan = await ids("location=부산");
  expect(busan).toHaveLength(1);
  const near = await ids("location=near&sort=distance&order=asc");
  expect(near).toContain(clubs.lonely);
  expect(near).not.toContain(busan[0]);
  const recommended = await ids("location=recommend");
  expect(recommended).toContain(clubs.own);
  // This club is within the narrower reach of "near", so distance cannot be what leaves it out
  // here; recommended clubs also need a recent game.
  expect(recommended).not.toContain(clubs.lonely);
});

test("a search finds a club by name or else by place, and takes no patterns", async () => {
  const search = async (keyword: string) =>
    (await server.api<{ data: KeywordMatches<FoundClub> }>("club/search", { keyword })).body.data;
  const found = await search("송파");
  expect(found.keyword?.map((club) => club.club_name)).toEqual(["송파 핀클럽"]);
  const byPlace = found.distance?.map((club) => Number(club.club_idx));
  expect(byPlace).toContain(clubs.own);
  expect(byPlace).not.toContain(clubs.managed);
  // Taken as a pattern, the sign would match every club; taken as a plain character, it is found
  // in no name or address.
  expect(await search("%")).toEqual({ keyword: [], distance: [] });
});
