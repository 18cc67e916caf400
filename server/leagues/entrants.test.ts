/*
 * Checks who may see, change and invite the entrants of a competition, through the HTTP API of one
 * server that the tests share. Two sessions, the demo member and a stranger, make the same calls
 * so that their answers can be compared. Changes stay in the server's data, so the order of steps
 * within a test matters.
 */
import { expect, test } from "vitest";

import type { LeagueGroupMember } from "../../src/features/leagues/groups/types.ts";
import { people } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";
import { groups, leagues } from "./demo.ts";

const server = await startFileServer();
const demo = await server.signIn();
const stranger = await server.signIn({ memberId: people.second });

const organised = `leagues/${leagues.organised}/groups/${groups.organised}/members`;
const qualifying = `leagues/${leagues.final}/groups/${groups.qualifying}`;

const list = async (path: string, token?: string) =>
  (await server.apiv2<LeagueGroupMember[]>("GET", path, undefined, token)).body;

test("phone numbers and dates of birth reach the competition's own organisers only", async () => {
  // Counts the entrants that show a phone number or date of birth; 0 means that the personal
  // fields are missing or empty.
  const personal = async (path: string, token?: string) =>
    (await list(path, token)).filter(({ phone, birth }) => phone || birth).length;

  expect(await personal(organised, demo)).toBe(15);
  expect(await personal(organised, stranger)).toBe(0);
  expect(await personal(organised)).toBe(0);
  // Here the demo member is an entrant and not an organiser, so being in the group reveals
  // nothing.
  expect(await personal(`${qualifying}/members`, demo)).toBe(0);
  // The group exists but belongs to another competition. Organising the one in the path must not
  // open it.
  const foreignGroup = `leagues/${leagues.organised}/groups/${groups.qualifying}/members`;
  expect(await list(foreignGroup, demo)).toEqual([]);
});

test("entrants are sorted and searched", async () => {
  const entrants = await list(`${organised}?sort=average&keyword=`);
  const averages = entrants.map(({ average }) => Number(average));
  expect(averages).toEqual(averages.toSorted((a, b) => b - a));
  const name = entrants[3]?.name ?? "";
  // The expected list is filtered from the sorted one, so the search must keep the same order by
  // default.
  expect(await list(`${organised}?keyword=${name}`)).toEqual(
    entrants.filter((entrant) => entrant.name.includes(name)),
  );
});

test("only organisers invite, and no more entrants than the final has places", async () => {
  const ids = (await list(organised)).map(({ id }) => id);
  const set = (index: number, body: object, token = demo) =>
    server.apiv2("PATCH", `${organised}/${ids[index]}`, body, token);
  // An entrant of another group, whose id must not be found under this one.
  const [foreign] = await list(`${qualifying}/members`);

  expect((await set(0, { side: true }, stranger)).status).toBe(403);
  expect((await set(0, { final: "confirm" })).status).toBe(400);
  expect((await server.apiv2("PATCH", `${organised}/${foreign?.id}`, {}, demo)).status).toBe(404);

  // Five entrants fill the final. Index 4 comes twice to show that inviting someone again takes no
  // second place, and the sixth entrant is then over the limit.
  for (const index of [0, 1, 2, 3, 4, 4])
    expect((await set(index, { final: "join" })).body).toMatchObject({ final: "join" });
  expect((await set(5, { final: "join" })).body).toMatchObject({ code: "OVER_LIMIT" });
  // Changing one field leaves the other as it was.
  expect((await set(0, { side: true })).body).toMatchObject({ side: true, final: "join" });
  // Taking back an invitation frees its place, which the next line gives to the entrant refused
  // before.
  expect((await set(0, { final: null })).body).toMatchObject({ side: true, final: null });
  expect((await set(5, { final: "join" })).status).toBe(200);
});

test("an invitation is read and given up only by its holder", async () => {
  const { id } = (await server.apiv2<{ id: number }>("GET", `${qualifying}/my`, undefined, demo))
    .body;
  const league = `leagues/${leagues.final}`;
  const invitation = async (token: string) =>
    (await server.apiv2("GET", `${league}/final-group?group-member-id=${id}`, undefined, token))
      .body["my"];
  const drop = (token: string) =>
    server.apiv2("PATCH", `${league}/final-drop`, { groupMemberId: id }, token);

  expect(await invitation(stranger)).toBeUndefined();
  // A stranger gets 404 and the invitation stays, as the next line shows. The holder's own drop
  // must come last because it removes what the other checks read.
  expect((await drop(stranger)).status).toBe(404);
  expect(await invitation(demo)).toEqual({ isFinalJoin: true, fromGroupMemberId: id });
  expect((await drop(demo)).status).toBe(200);
  expect(await invitation(demo)).toBeUndefined();
});
