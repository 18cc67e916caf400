/*
 * Signs two members in on one server and lets each change notices, checking after each step what
 * the first member's inbox still holds. The steps build on each other, so their order matters.
 */
import { expect, test } from "vitest";

import { people } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

interface Inbox {
  data: { pm_idx: string; is_read: string }[];
}

test("members read and delete only notices of their own", async () => {
  const demo = await server.signIn();
  const other = await server.signIn({ memberId: people.second });
  const inbox = async (token: string) =>
    (await server.api<Inbox>("my/push/list", { page: 1 }, token)).body.data;
  const status = (body: object, token: string) => server.api("my/push/status", body, token);

  const [first, second, ...rest] = await inbox(demo);
  const count = (await server.api("my/push/cnt", {}, demo)).body["data"];
  expect(count).toEqual([{ push_count: expect.any(Number) as number }]);

  expect((await status({ pm_idx: first?.pm_idx, is_del: "T" }, other)).status).toBe(404);
  // Unlike a single id, `all` is no error when nothing matches; the next line shows that the first
  // member's notices stayed.
  await status({ all: true, is_del: "T" }, other);
  expect(await inbox(demo)).toHaveLength(rest.length + 2);

  expect((await status({ pm_idx: first?.pm_idx, is_del: "F", is_read: "T" }, demo)).status).toBe(
    200,
  );
  // The id goes as a number here and as text above; both are accepted.
  expect((await status({ pm_idx: Number(second?.pm_idx), is_del: "T" }, demo)).status).toBe(200);
  expect(await inbox(demo)).toEqual([{ ...first, is_read: "T" }, ...rest]);
});
