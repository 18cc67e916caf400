/*
 * Takes posts through reading, view counts, deletion, reports and members' lists, using the API of
 * one shared server and tokens signed in once. Tests that change something first call `write` for
 * a post of their own, so that counts start at zero and the demo posts stay as they were.
 */
import { expect, test } from "vitest";

import type { PostAnswer, UserPostItem } from "../../../src/features/posts/types.ts";
import { people } from "../../auth/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { firstPostIds, freePosts } from "../demo.ts";

const server = await startFileServer();

const signIn = (memberId: number) => server.signIn({ memberId });
const demo = await signIn(people.demo);
const second = await signIn(people.second);
const operator = await signIn(people.operator);
const reporter = await signIn(people.reporter);

const detail = (post_idx: number, token?: string) =>
  server.api<PostAnswer>("board/detail", { board_idx: 2, post_idx }, token);

/**
 * Gives the id as a number, since the API answers with a string and the lists are searched with
 * `===`. Titles differ from call to call because `board/insert` can answer a repeated post with
 * the earlier id.
 */
async function write(title: string) {
  const post = { board_idx: 2, title, content: "내용" };
  const { body } = await server.api<PostAnswer>("board/insert", post, demo);
  return Number(body.data.post_idx);
}

// `detail` sends board 2 every time, but access is judged by the board stored with the post. So a
// reporter's post stays closed to the operator too.
test.each([
  ["a guest, a free post", undefined, freePosts.byDemo, 200],
  ["its author, a deleted post", demo, freePosts.deletedByAuthor, 404],
  ["a member, a reporter's post under another board's id", demo, firstPostIds.reporter, 403],
  ["the operator, a reporter's post", operator, firstPostIds.reporter, 403],
  ["a reporter, a reporter's post", reporter, firstPostIds.reporter, 200],
])("reading: %s", async (_, token, post, status) => {
  expect((await detail(post, token)).status).toBe(status);
});

test("only the author is told the author's e-mail, and only others count as views", async () => {
  const post = await write("조회수");
  const own = (await detail(post, demo)).body;
  // `params.email` is the address of whoever asks, so for the author it must equal the post's. The
  // author's own visit adds no hit, and the guest's visit below makes it 1.
  expect(own.data).toMatchObject({ email: own.params?.email, hit: 0 });
  const guests = (await detail(post)).body;
  expect(guests).toMatchObject({ data: { hit: 1 }, params: {} });
  expect(guests.data.email).not.toBe(own.data.email);
});

test("a post is deleted by its author or the operator, once", async () => {
  const remove = async (post_idx: number, token?: string) =>
    (await server.api("board/delete", { post_idx }, token)).status;
  const [first, other] = [await write("하나"), await write("둘")];

  // The awaits inside the array run one after another. Both refusals must leave the post in place,
  // or the author's deletion on the next line would not get 200.
  expect([await remove(first), await remove(first, second)]).toEqual([401, 403]);
  // Once deleted, the post is not found even for the operator, hence 404 and not 403.
  expect([await remove(first, demo), await remove(first, operator)]).toEqual([200, 404]);
  expect(await remove(other, operator)).toBe(200);
  expect(
    await server.rows("select deleted_by from posts where id in (?, ?) order by id", first, other),
  ).toEqual([{ deleted_by: people.demo }, { deleted_by: people.operator }]);
});

test("a report needs a reason and a text, counts once, and names a comment of its post", async () => {
  const post_idx = await write("신고");
  // Whichever comment this gives belongs to another post, as the one just written has none.
  const [foreign] = await server.rows("select id from comments limit 1");
  const report = async (changes: object) => {
    const body = { post_idx, gubun: "기타", contents: "광고입니다", ...changes };
    return (await server.api("board/report/insert", body, second)).status;
  };

  for (const wrong of [{ gubun: "" }, { contents: " " }, { contents: "가".repeat(301) }])
    expect(await report(wrong)).toBe(400);
  expect(await report({ comment_idx: foreign?.id })).toBe(404);
  // Read after four refused reports: had one been stored, the flag would already be "T".
  expect((await detail(post_idx)).body.data.is_report).toBe("F");

  // Both reports name the post and no comment, so the second overwrites the first's row and only
  // its text remains.
  expect([await report({}), await report({ contents: "도배입니다" })]).toEqual([200, 200]);
  expect(await server.rows("select text from reports where post_id = ?", post_idx)).toEqual([
    { text: "도배입니다" },
  ]);
  expect((await detail(post_idx)).body.data.is_report).toBe("T");
});

test("a member's lists hold each post once, for as long as it is there", async () => {
  const post_idx = await write("내 활동");
  // Counts how often the new post occurs on page 1. The lists run newest first, so a post just
  // written is expected there.
  async function times(kind: string, token: string, board = "") {
    const path = `users/${kind}?page=1${board && `&board_id=${board}`}`;
    const { body } = await server.apiv2<UserPostItem[]>("GET", path, undefined, token);
    return body.filter(({ id }) => id === post_idx).length;
  }
  const lists = async (token: string, board?: string) =>
    Promise.all(["posts", "comments", "posts-liked"].map((kind) => times(kind, token, board)));

  // Two comments by one member must still give one entry in the "comments" list.
  for (const content of ["하나", "둘"])
    await server.api("comment/insert", { board_idx: 2, post_idx, content }, second);
  await server.api("board/like/update", { post_idx }, second);
  expect(await lists(demo)).toEqual([1, 0, 0]);
  expect(await lists(second, "2")).toEqual([0, 1, 1]);
  expect(await lists(second, "4")).toEqual([0, 0, 0]);

  // The same call as before takes the like back, which empties only the "posts-liked" list.
  await server.api("board/like/update", { post_idx }, second);
  expect(await lists(second)).toEqual([0, 1, 0]);
  await server.api("board/delete", { post_idx }, demo);
  expect([await lists(demo), await lists(second)].flat()).not.toContain(1);
});
