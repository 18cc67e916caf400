/*
 * Changes follows through the API and counts the rows that result, then reads a member's records
 * by kind. Both halves use one server and the demo member's token, and the follow steps build on
 * each other, so their order matters.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { clubs } from "../../clubs/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

test("members follow only whom they may, and a member's page lists the records of one kind", async () => {
  await using server = await startTestServer();
  const token = await server.signIn();
  // Reads the store itself, so a repeated follow would show as a second row even if the API
  // answered well both times.
  const follows = (target: number) =>
    server.rows("select 1 from follows where member_id = ? and target_id = ?", people.demo, target);
  const follow = (target: number, is_follow: string) =>
    server.api("follow/update", { ot_mb_idx: String(target), is_follow }, token);

  // Following twice is following once; who refuses followers can still be left.
  await follow(people.withFewGames, "T");
  await follow(people.withFewGames, "T");
  expect(await follows(people.withFewGames)).toHaveLength(1);
  await follow(people.withFewGames, "F");
  expect(await follows(people.withFewGames)).toHaveLength(0);
  expect((await follow(people.refusesFollowers, "T")).status).toBe(400);
  // Members cannot follow themselves.
  expect((await follow(people.demo, "T")).status).toBe(400);
  expect((await follow(people.refusesFollowers, "F")).status).toBe(200);

  interface Records {
    data: { club_idx: string; is_practice: string; is_me: string }[];
  }
  // Leaving out the login makes the request a guest's.
  const records = async (body: object, login?: string) =>
    (await server.api<Records>("my/record/current", body, login)).body.data;
  const ofClub = await records({ type: "club", club_idx: clubs.own }, token);
  // The set must hold exactly one club, so an empty answer fails as well as a record of another
  // club.
  expect(new Set(ofClub.map(({ club_idx }) => club_idx))).toEqual(new Set([String(clubs.own)]));
  const practices = await records({ type: "practice", ot_mb_idx: String(people.demo) });
  // Needed before the next check, since every() is also true for an empty list.
  expect(practices.length).toBeGreaterThan(0);
  expect(practices.every((one) => one.is_practice === "T" && one.is_me === "F")).toBe(true);
  expect((await server.api("my/record/current", { type: "all" })).status).toBe(401);
});
