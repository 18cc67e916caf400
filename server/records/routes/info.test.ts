/*
 * Calls the record routes of a started test server over its API and compares the answers with the
 * demo data and with rows read straight from the store. The first test reads a member's page
 * signed in and as a guest; the second sends one member number to five routes and compares only
 * the statuses. Each test starts its own server, which is disposed of when the test's scope ends.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { clubs } from "../../clubs/demo.ts";
import { startTestServer } from "../../testing/testServer.ts";

interface Info {
  data: {
    member: { member_idx: string; is_follow: string };
    my_club: { club_idx: string; room_id: string }[];
    follow: { following_list: { member_idx: string; game_date: string; game_number: number }[] };
  };
}

test("a member's page shows the clubs joined, and whom the member follows with their last games", async () => {
  await using server = await startTestServer();
  const info = (who: object, token?: string) => server.api<Info>("my/info", who, token);
  const demo = await server.signIn();

  const { member, my_club, follow } = (await info({}, demo)).body.data;
  expect(member.member_idx).toBe(String(people.demo));
  // The order counts here: clubsOf sorts by level, highest first, and then by the time of joining.
  expect(my_club.map(({ club_idx }) => Number(club_idx))).toEqual([
    clubs.own,
    clubs.managed,
    clubs.joined,
  ]);
  expect(follow.following_list).toHaveLength(15);
  const second = follow.following_list.find(
    (friend) => friend.member_idx === String(people.second),
  );
  // The expected values come from the same bowled rows that the route reads: the latest day on
  // which this member played, and the number of games on that day alone, not in total.
  const [last] = await server.rows(
    `select played_on, count(*) as games from bowled where member_id = ?
     group by played_on order by played_on desc limit 1`,
    people.second,
  );
  expect(second).toMatchObject({ game_date: last?.["played_on"], game_number: last?.["games"] });

  const other = { ot_mb_idx: people.second };
  expect((await info(other, demo)).body.data.member.is_follow).toBe("T");
  // Without a token there is no viewer to look up in follows, so the same page answers "F".
  expect((await info(other)).body.data.member.is_follow).toBe("F");
  expect((await info({})).status).toBe(401);
});

test("the records of a member who has left are private", async () => {
  await using server = await startTestServer();
  const token = await server.signIn();
  // Promise.all keeps the order of the calls, so each status stands at the place of its route. The
  // last two calls carry no token.
  const statuses = (ot_mb_idx: number) =>
    Promise.all([
      server.api("my/info", { ot_mb_idx }, token),
      server.api("my/record", { ot_mb_idx, isPractice: "A" }, token),
      server.api("my/record/current", { ot_mb_idx, type: "all" }, token),
      server.api("center/my/list", { ot_mb_idx }),
      server.apiv2("GET", `records/summary?memberId=${ot_mb_idx}`),
    ]).then((replies) => replies.map(({ status }) => status));
  expect(await statuses(people.second)).toEqual([200, 200, 200, 200, 200]);
  expect(await statuses(people.withdrawn)).toEqual([404, 404, 404, 404, 404]);
});
