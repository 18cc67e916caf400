/*
 * Exercises a member's inbox over HTTP: inquiries, keyword notifications and the member search.
 * One server and two sessions, `demo` and `second`, serve the whole file; `get` returns a body and
 * `statusOf` a status. The tests share that server's data and build on their order: the refusals
 * expect an empty list for `second`, which holds because nothing has been stored for that member
 * yet.
 */
import { expect, it } from "vitest";

import type { Inquiry } from "../../src/features/mypage/inquiries/types.ts";
import type { KeywordNotification } from "../../src/features/mypage/pushes/types.ts";
import type { Friend } from "../../src/features/rankings/types.ts";
import { people, secondMember } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();
const demo = await server.signIn();
const second = await server.signIn({ email: secondMember.email });

const get = async <Answer>(path: string, token: string) =>
  (await server.apiv2<Answer>("GET", path, undefined, token)).body;
const statusOf = async (method: string, path: string, token: string, body?: object) =>
  (await server.apiv2(method, path, body, token)).status;

const form = { category: "일반문의", title: "질문", contents: "내용" };
const photos = (count: number) => Array.from({ length: count }, (_, n) => `drawn/monitor/${n}.jpg`);

it.each([
  { category: "기타" },
  { title: " " },
  { title: "가".repeat(41) },
  { contents: "" },
  { qaFile: ["../secret.jpg"] },
  { qaFile: photos(11) },
])("refuses an inquiry with %j", async (change) => {
  // Each case spoils one part of a valid form, so the 400 is due to that part. Empty contents are
  // refused only after the row has been inserted, so the empty list also shows that such a row
  // does not stay.
  expect(await statusOf("POST", "inquiry", second, { ...form, ...change })).toBe(400);
  expect(await get("inquiry?page=1", second)).toEqual([]);
});

it("keeps an inquiry to its author, and closed once it is answered", async () => {
  // Empty contents pass here because a photo comes along.
  await server.apiv2("POST", "inquiry", { ...form, contents: "", qaFile: photos(1) }, second);
  const [inquiry] = await get<Inquiry[]>("inquiry?page=1", second);
  const path = `inquiry/${inquiry?.id}`;
  expect(await statusOf("GET", path, demo)).toBe(404);
  expect(await statusOf("PATCH", path, demo, form)).toBe(404);
  expect(await statusOf("DELETE", path, demo)).toBe(404);

  // Taking away the only photo while emptying the contents would leave nothing to read, hence the
  // 400.
  const emptied = { ...form, contents: "", delFile: String(inquiry?.files?.[0]?.id) };
  expect(await statusOf("PATCH", path, second, emptied)).toBe(400);

  await server.control("inquiries/answer", { qa_idx: inquiry?.id, answer: "답변" });
  expect(await statusOf("PATCH", path, second, form)).toBe(400);
  expect(await get("inquiry/unread/answer", second)).toBe(true);
  // Opening the answered inquiry marks it as seen, which turns the unread flag from true to false.
  // The files must equal those listed before the refused change, so that change has cost no photo.
  expect(await get(path, second)).toMatchObject({ isAnswer: "T", files: inquiry?.files });
  expect(await get("inquiry/unread/answer", second)).toBe(false);

  await server.apiv2("DELETE", path, undefined, second);
  // Deletion only marks the row: its author can still open it by id, but the list leaves it out.
  expect(await get(path, second)).toMatchObject({ isDel: "T" });
  expect(await get("inquiry?page=1", second)).toEqual([]);
});

it("stores an inquiry that is sent again once; with other photos or after a deletion, anew", async () => {
  async function storedAfter(qaFile: string[]) {
    await server.apiv2("POST", "inquiry", { ...form, qaFile }, second);
    return get<Inquiry[]>("inquiry?page=1", second);
  }
  const first = await storedAfter(photos(2));
  expect(await storedAfter(photos(2))).toEqual(first);
  // The list is newest first, so its head is the inquiry just stored.
  const [other] = await storedAfter(photos(1));
  await server.apiv2("DELETE", `inquiry/${other?.id}`, undefined, second);
  // The deleted inquiry no longer counts as a repeat. With one inquiry in `first`, the list grows
  // to two.
  expect(await storedAfter(photos(1))).toHaveLength(first.length + 1);
});

it("changes only a member's own keyword notifications, and no general ones", async () => {
  const base = "notifications/keywords";
  const [alert] = await get<KeywordNotification[]>(`${base}?page=1`, demo);
  expect(await statusOf("PATCH", `${base}/${alert?.id}/read`, second)).toBe(404);
  expect(await statusOf("DELETE", `${base}/${alert?.id}/delete`, second)).toBe(404);
  await server.apiv2("PATCH", `${base}/read`, undefined, second);
  await server.apiv2("DELETE", `${base}/delete`, undefined, second);
  // The calls of `second` for all notifications touch that member's own rows only. Matching an
  // array also compares its length, so `demo` must still have exactly this one alert, unread.
  expect(await get(`${base}?page=1`, demo)).toMatchObject([{ id: alert?.id, readAt: null }]);

  const general = async () => (await server.api("my/push/list", { page: 1 }, demo)).body["data"];
  const before = await general();
  await server.apiv2("PATCH", `${base}/read`, undefined, demo);
  await server.apiv2("DELETE", `${base}/delete`, undefined, demo);
  expect(await get(`${base}?page=1`, demo)).toEqual([]);
  expect(await general()).toEqual(before);
});

it("searches members literally, and stars only those who are followed", async () => {
  const search = async (keyword: string) =>
    (await server.api<{ data: Friend[] }>("follow/search", { keyword }, demo)).body.data;
  // As a wildcard, "%" would match everybody; taken literally, it finds nobody.
  expect(await search("%")).toEqual([]);
  expect(await search("조용히")).toMatchObject([{ is_followable: "F", is_follow: "F" }]);

  const star = { ot_mb_idx: people.refusesFollowers, is_favorite: "T" };
  expect((await server.api("follow/update", star, demo)).status).toBe(400);
});
