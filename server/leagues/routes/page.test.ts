/*
 * Checks what the competition pages get from a running server: the registration status, the
 * progress on the board, access to the stream and the request for a push. The tests share one
 * server and its data without a reset, so a row written by one stays for the next.
 */
import { expect, test } from "vitest";

import type { BoardPost } from "../../../src/features/posts/types.ts";
import { people } from "../../auth/demo.ts";
import { places } from "../../centers/demo.ts";
import { boardIds } from "../../posts/boards.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { leagues } from "../demo.ts";

const server = await startFileServer();
const demo = await server.signIn();
const second = await server.signIn({ memberId: people.second });

// An open competition without a registration is NOT_FOUND, while before opening and after closing
// the period is named first. The "final" case has a paid order, which is what gives it a payment.
test.each([
  ["open", { errorCode: "NOT_FOUND" }],
  ["upcoming", { errorCode: "NOT_OPEN" }],
  ["closed", { errorCode: "CLOSED" }],
  ["unpaid", { payment: null, groups: [{}, {}] }],
  ["final", { payment: { id: expect.any(Number) } }],
] as const)("the demo member's status in the %s competition", async (name, status) => {
  const path = `competitions/${leagues[name]}/register/status`;
  expect((await server.apiv2("GET", path, undefined, demo)).body).toMatchObject(status);
});

test("rows of the competition board say where their registration stands", async () => {
  const { body } = await server.apiv2<BoardPost[]>("GET", "posts/competition");
  // The expected order depends on the demo posts at positions 3 to 6 of the list.
  const progress = body.slice(3, 7).map(({ collabo }) => collabo?.progress);
  expect(progress).toEqual(["open", "yet", "close", undefined]);
});

test("the stream needs the app's key", async () => {
  // A plain `fetch` sends no key, unlike the helpers of the server.
  const answer = await fetch(`${server.url}/apiv2/leagues/${leagues.open}/groups/stream`);
  expect(answer.status).toBe(403);
});

test("only the author who manages the partner center applies for a push, once", async () => {
  async function write(center_idx: number, token: string) {
    const post = { board_idx: boardIds.competition, title: "대회", content: "안내", center_idx };
    return (await server.api<{ data: BoardPost }>("board/insert", post, token)).body.data.post_idx;
  }
  // `change` overrides single fields of a request that is otherwise valid, so each refusal has one
  // cause.
  async function apply(postId: string, token: string, change = {}) {
    const dates = { sendAt: "2031-05-01", registAt: "2031-05-02", startAt: "2031-05-10" };
    const additional = { ...dates, range: 3, ...change };
    const body = { type: "league", postId, title: "", content: "오세요", additional };
    return (await server.apiv2("PUT", "notifications/request", body, token)).status;
  }
  const own = await write(places.managed, demo);

  // The first refusal is for someone who is not the author, the second for an author whose post
  // names a center they do not manage.
  expect(await apply(own, second)).toBe(403);
  expect(await apply(await write(places.home, demo), demo)).toBe(403);
  expect(await apply(own, demo, { range: 500 })).toBe(400);
  expect(await apply(own, demo, { sendAt: "2031-05-10" })).toBe(400);

  // A repeated request is accepted until the progress moves to "wait"; from then on it conflicts.
  // The single row at the end shows that the repeat added no second request.
  expect([await apply(own, demo), await apply(own, demo)]).toEqual([200, 200]);
  await server.control("leagues/push-ad", { postId: own, progress: "wait" });
  expect(await apply(own, demo)).toBe(409);
  expect(await server.rows("select progress from push_ads")).toEqual([{ progress: "wait" }]);
});
