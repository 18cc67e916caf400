/*
 * Sends comments to posts and meetups through a started server and checks the threads and statuses
 * that come back. `ask` signs a member in, or stays a guest, and lays the status beside the fields
 * of the answer. What one test writes remains for the next, so the tests compare with a count
 * taken beforehand, look at the end of a thread, or compare new ids with each other.
 */
import { expect, test } from "vitest";

import type { BoardComment } from "../../../src/features/posts/types.ts";
import { people } from "../../auth/demo.ts";
import { games } from "../../games/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { firstPostIds, freePosts } from "../demo.ts";

const server = await startFileServer();

/** Asks as a member, or as a guest. */
async function ask<Data = BoardComment>(who: number | undefined, path: string, body: object) {
  const token = who === undefined ? undefined : await server.signIn({ memberId: who });
  const answer = await server.api<{ data: Data; length: number }>(path, body, token);
  return { status: answer.status, ...answer.body };
}

test("a thread keeps replies behind their comments, and stubs in place of what is deleted", async () => {
  // No other test here writes to this post, so the end of its thread belongs to this one.
  const post_idx = freePosts.bySecond + 1;
  const write = async (path: string, body: object) =>
    (await ask(people.demo, path, { post_idx, ...body })).data.comment_idx;
  const list = () => ask<BoardComment[]>(undefined, "comment/list", { post_idx, page: 1 });
  // `length` leaves out deleted comments, though their stubs are still among the rows.
  const before = (await list()).length;

  const image = "drawn/snapshot/ball-1.jpg";
  const first = await write("comment/insert", { content: "비밀", image });
  // A picture without words is enough; only a comment with neither is refused. Sending the same
  // again must return this id and add no row.
  const second = await write("comment/insert", { content: "", image });
  // As after a lost answer.
  expect(await write("comment/insert", { content: "", image })).toBe(second);
  const reply = await write("comment/reply/insert", { content: "한\n둘", comment_idx: first });
  await ask(people.demo, "comment/update", { comment_idx: second, content: "사진은 그대로" });
  // Deleted only after the reply exists, since a stub can no longer be answered.
  await ask(people.demo, "comment/delete", { comment_idx: first });

  const { data, length } = await list();
  // Three comments were added and one of them was deleted.
  expect(length).toBe(before + 2);
  // The reply was written after the second comment but stands before it, because the order follows
  // the parent. The last three rows are the newest only while the thread fits on its first page.
  expect(data.slice(-3)).toMatchObject([
    { comment_idx: first, is_del: "T", content: "", image: "", replyCount: 1 },
    {
      comment_idx: reply,
      comment_type: "reply",
      parent_nick_name: "볼링하늘",
      content: "한<br>둘",
    },
    { comment_idx: second, content: "사진은 그대로", image },
  ]);
  // The member deleted their own comment, so both fields show the same address in the form a guest
  // may see.
  expect(data.at(-3)?.whodel).toBe(data.at(-3)?.email);
  expect(JSON.stringify(data)).not.toContain("demo@");

  const answer = { content: "답", comment_idx: second };
  // The comment exists but belongs to another post, and `commentOf` looks for the parent only
  // within the given thread.
  const elsewhere = { ...answer, post_idx: freePosts.byDemo };
  expect((await ask(people.demo, "comment/reply/insert", elsewhere)).status).toBe(404);
  const toStub = { ...answer, post_idx, comment_idx: first };
  expect((await ask(people.demo, "comment/reply/insert", toStub)).status).toBe(404);
});

// Each row names the case, the member, what replaces the usual request, and the expected status. A
// guest gets 401, missing rights 403, a deleted post 404 and unusable input 400.
test.each([
  ["a guest", undefined, { post_idx: freePosts.byDemo }, 401],
  ["a barred member", people.barred, { post_idx: freePosts.byDemo }, 403],
  ["on a blinded post", people.demo, { post_idx: freePosts.blinded }, 403],
  ["on a deleted post", people.demo, { post_idx: freePosts.deletedByAuthor }, 404],
  ["uncertified, on the market", people.uncertified, { post_idx: firstPostIds.market + 1 }, 403],
  ["blanks alone", people.demo, { post_idx: freePosts.byDemo, content: " \n" }, 400],
  ["a foreign picture", people.demo, { post_idx: freePosts.byDemo, image: "../x.jpg" }, 400],
])("no comment: %s", async (_, who, body, status) => {
  // `body` is spread last, so that a row can replace the valid content.
  const comment = { board_idx: 2, content: "안녕하세요", ...body };
  expect((await ask(who, "comment/insert", comment)).status).toBe(status);
});

test("only the writer edits a comment of a post, and besides them only the operator deletes it", async () => {
  const body = { post_idx: freePosts.byDemo, content: "원문" };
  const { comment_idx } = (await ask(people.second, "comment/insert", body)).data;
  const status = async (who: number, path: string) =>
    (await ask(who, path, { comment_idx })).status;

  // The paths for posts and for clubs are both tried, since the same rule has to hold on either.
  for (const path of [
    "comment/update",
    "club/comment/update",
    "comment/delete",
    "club/comment/delete",
  ])
    expect(await status(people.demo, path)).toBe(403);
  expect(await status(people.operator, "comment/update")).toBe(403);
  expect(await status(people.operator, "comment/delete")).toBe(200);
  // The operator's deletion has left a stub, so even the writer now gets 404 instead of an edit.
  expect(await status(people.second, "comment/update")).toBe(404);
});

test("a meetup's comments are for its club, whose managers may delete them", async () => {
  const game_idx = games.meetupToAnswer;
  // Highest level first, so that a member of level 99 leads the list and the others follow.
  const [master, ...others] = await server.rows<{ member_id: number }>(
    `select member_id from club_members join games using (club_id)
     where games.id = ? and level in (20, 99) order by level desc`,
    game_idx,
  );
  // The reader must not be a manager, or the refused deletion below would succeed.
  const [writer, reader] = others.map(({ member_id }) => member_id);
  const write = (who?: number) =>
    ask(who, "club/comment/insert", { game_idx, content: "저도 갑니다" });
  const list = (who?: number) => ask<BoardComment[]>(who, "club/comment/list", { game_idx });

  // Somebody outside the club may neither write nor read here.
  for (const request of [write, list])
    expect((await request(people.withoutGames)).status).toBe(403);
  const { comment_idx } = (await write(writer)).data;
  const { data } = await list(reader);
  expect(data.at(-1)).toMatchObject({ comment_idx, content: "저도 갑니다" });

  // The refusal is tried first, while the comment still exists; after the deletion it could not be
  // told from a missing one.
  expect((await ask(reader, "club/comment/delete", { comment_idx })).status).toBe(403);
  expect((await ask(master?.member_id, "club/comment/delete", { comment_idx })).status).toBe(200);
});

// A repeated request is answered with the comment already stored, so this test covers the cases
// where equal words must not count as a repetition.
test("the same words are a new comment elsewhere, after somebody else's, and after a deletion", async () => {
  const body = { post_idx: freePosts.byDemo, content: "네" };
  const say = async (who: number, path = "comment/insert", more = {}) =>
    (await ask(who, path, { ...body, ...more })).data.comment_idx;

  const first = await say(people.demo);
  // Another member's comment comes between, which makes the next one by the demo member new.
  await say(people.second);
  const again = await say(people.demo);
  await ask(people.demo, "comment/delete", { comment_idx: again });
  const anew = await say(people.demo);
  // Answers the first comment, because `again` is a stub by now.
  const reply = await say(people.demo, "comment/reply/insert", { comment_idx: first });
  const elsewhere = await say(people.demo, "comment/insert", { post_idx: firstPostIds.market + 1 });
  // Five different ids mean that no request was taken for a repetition of another.
  expect(new Set([first, again, anew, reply, elsewhere]).size).toBe(5);
});
