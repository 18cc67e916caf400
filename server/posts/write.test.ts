/*
 * Sends post requests to a server started once for these tests, then checks the answers and the
 * stored rows. Requests go through `ask`, which signs a member in first; `write` fills in a title
 * and content, and `read` loads a saved post back. The tests share that server, so posts written
 * by one are still there for the next.
 */
import { expect, it } from "vitest";

import type { PostAnswer, SavedPost, WritableClub } from "../../src/features/posts/types.ts";
import { people } from "../auth/demo.ts";
import { places } from "../centers/demo.ts";
import { clubs } from "../clubs/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

const text = { title: "제목", content: "내용" };
const offer = { board_idx: 4, price: "85000", locationCenterId: places.home };
const photos = (count: number) =>
  Array.from({ length: count }, (_, n) => `drawn/portrait/${n}.jpg`);

const ask = async <Answer>(path: string, body: object, id: number = people.demo) =>
  server.api<Answer>(path, body, await server.signIn({ memberId: id }));
/**
 * Fields in `form` win over the default text, so a case can blank the title or the content.
 */
const write = (form: object, id?: number) =>
  ask<{ data: SavedPost }>("board/insert", { ...text, ...form }, id);
const read = async (post: SavedPost) => (await ask<PostAnswer>("board/detail", post)).body.data;

// The fourth value is the member who posts; where it is left out, `undefined` passes through
// `write` and `ask` to the default, `people.demo`.
it.each<[string, object, number, number?]>([
  ["a barred member", { board_idx: 2 }, 403, people.barred],
  ["an uncertified seller", offer, 403, people.uncertified],
  ["a member's notice", { board_idx: 1 }, 403],
  ["a report by a member who is no reporter", { board_idx: 10772 }, 403],
  ["publicity by a regular member", { board_idx: 4861, club_idx: clubs.joined }, 403],
  ["a blank title", { board_idx: 2, title: " " }, 400],
  ["neither text nor photo", { board_idx: 2, content: "" }, 400],
  ["eleven photos", { board_idx: 2, boardFile: photos(11) }, 400],
  ["a photo from elsewhere", { board_idx: 2, boardFile: ["../store.jpg"] }, 400],
  ["an event without a center", { board_idx: 8902, center_idx: "" }, 400],
  ["an offer without a price", { ...offer, price: "0" }, 400],
  ["an offer in a region that is not the seller's", { ...offer, locationCenterId: 20 }, 400],
])("refuses %s", async (_, form, status, member) => {
  const count = () => server.rows("select count(*) from posts");
  // The status alone would not show whether a refused post was stored all the same.
  const before = await count();
  expect((await write(form, member)).status).toBe(status);
  expect(await count()).toEqual(before);
});

it("stores a post that is sent again once, and any other post anew", async () => {
  const idOf = async (form: object) => (await write(form)).body.data.post_idx;
  const form = { ...offer, boardFile: photos(2) };
  const first = await idOf(form);
  expect(await idOf(form)).toBe(first);
  // One changed field makes it a new post: here the price, then the photos at that same price.
  const cheaper = await idOf({ ...form, price: "80000" });
  const withOnePhoto = await idOf({ ...form, price: "80000", boardFile: photos(1) });
  expect(new Set([first, cheaper, withOnePhoto]).size).toBe(3);
});

it("offers for publicity the clubs that the member manages", async () => {
  const { body } = await ask<{ data: WritableClub[] }>("board/publicity/writeable", {});
  expect(body.data.map(({ club_idx }) => Number(club_idx))).toEqual([clubs.own, clubs.managed]);
});

it("lets only the author change a post, and only what the editor offers", async () => {
  const saved = (await write({ ...offer, status: 2, boardFile: photos(2) })).body.data;
  const other = (await write({ board_idx: 2, boardFile: photos(1) })).body.data;
  const loaded = await read(saved);
  // The form asked for status 2, but a new post starts at 0.
  expect(loaded.status).toBe(0);

  const status = { ...saved, mode: "status", status: "1" };
  // The first group of fields may change, the second must be ignored. The loaded status 0 comes
  // along, too, and must not undo the 1 that `status` sets. `delFile` names the first photo of
  // this post and that of another, joined by a comma.
  const edit = {
    ...loaded,
    ...{ title: "새 제목", content: "한 줄<br>두 줄", price: "70000" },
    ...{ board_idx: "1", hit: 999, is_notice: "T", highlight: "red" },
    boardFile: ["drawn/portrait/new.jpg"],
    delFile: [loaded, await read(other)].map((post) => post.boardFile?.[0]?.file_idx).join(),
  };
  for (const body of [status, edit])
    expect((await ask("board/update", body, people.second)).status).toBe(403);
  // The edit is sent twice: a repeat must succeed without adding the new photo again.
  for (const body of [status, edit, edit])
    expect((await ask("board/update", body)).status).toBe(200);

  // Photo 0 is deleted, photo 1 stays and the new one follows. The arrays must match in length, so
  // a doubled photo would fail.
  expect(await read(saved)).toMatchObject({
    ...{ title: "새 제목", content: "한 줄<br>두 줄", price: 70000, status: 1 },
    ...{ board_idx: "4", hit: 0, is_notice: "F", highlight: null },
    boardFile: [{ file_path: "drawn/portrait/1.jpg" }, { file_path: "drawn/portrait/new.jpg" }],
  });
  expect((await read(other)).boardFile).toHaveLength(1);
});

it("pushes a center's post to the clubs based there, when its manager asks for it", async () => {
  const [board] = await server.rows<{ id: number }>(
    "select id from boards where center_id = ?",
    places.managed,
  );
  const form = { board_idx: board?.id, title: "레인 정비 안내문" };
  // Not distinct, so that a member who got the push twice would show up twice.
  const receivers = () =>
    server.rows("select member_id from pushes where text like '%레인 정비 안내문' order by 1");

  expect((await write({ ...form, isNotificationCenter: true }, people.second)).status).toBe(403);
  expect((await write({ ...form, isNotificationCenter: false })).status).toBe(200);
  expect(await receivers()).toEqual([]);

  await write({ ...form, isNotificationCenter: true });
  // As after a lost answer.
  await write({ ...form, isNotificationCenter: true });
  const residents = await server.rows(
    `select distinct member_id from club_members
       join clubs on clubs.id = club_id join members on members.id = member_id
     where center_id = ? and level >= 10 and member_id <> ? and is_push and members.deleted_at is null
     order by 1`,
    places.managed,
    people.demo,
  );
  // Two empty lists would be equal, too, and prove nothing.
  expect(residents).not.toEqual([]);
  expect(await receivers()).toEqual(residents);
});
