/*
 * Tests two parts of the home tab over HTTP, each on a server of its own: notices of results,
 * which stay until their member marks them, and the free board's latest posts.
 */
import { expect, test } from "vitest";

import type { HomeAnswer, HomePushNotice } from "../../src/features/home/types.ts";
import { people } from "../auth/demo.ts";
import { clubs } from "../clubs/demo.ts";
import { decideRequest } from "../testing/decideRequest.ts";
import { startTestServer } from "../testing/testServer.ts";

test("a result is sent until its own member has marked it as shown", async () => {
  await using server = await startTestServer();
  const own = await server.signIn();
  const other = await server.signIn({ memberId: people.withoutGames });
  // Leaves the signed-in member one unseen refusal to be told about.
  await decideRequest(server, "refuse");
  const notice = async (token: string) =>
    (await server.api<HomePushNotice>("home/push", {}, token)).body.data;

  const waiting = await notice(own);
  expect(waiting).toMatchObject({ result: false, club_idx: String(clubs.applied) });
  expect(await notice(other)).toBeUndefined();

  // Marking takes a login, so the same notice can be tried by a stranger first. That attempt must
  // fail and leave the notice waiting for its member.
  const mark = (token: string) => server.api("home/exec/push", { pm_idx: waiting?.pm_idx }, token);
  expect((await mark(other)).status).toBe(404);
  expect(await notice(own)).toEqual(waiting);
  await mark(own);
  expect(await notice(own)).toBeUndefined();
});

test("a post that the operator deletes makes room for an older one", async () => {
  await using server = await startTestServer();
  const ids = async () =>
    (await server.api<HomeAnswer>("home/main")).body.data?.freeBoard?.map((post) => post.post_idx);
  const [post_idx, ...rest] = (await ids()) ?? [];
  await server.api(
    "board/delete",
    { post_idx },
    await server.signIn({ memberId: people.operator }),
  );
  // The remaining posts move up in order, and a post that did not fit before fills the last place.
  expect(await ids()).toEqual([...rest, expect.any(String)]);
});
