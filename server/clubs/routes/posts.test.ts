/*
 * Checks over HTTP who may read, write, move and delete posts on a club's boards, and when a
 * repeated post counts as the same one. One server and three sign-ins, the master, a regular
 * member and an applicant of clubs.own, serve all the tests. Where a reply does not show what was
 * stored, the tests query the tables directly.
 */
import { expect, test } from "vitest";

import type {
  ClubBoardTab,
  ClubPostRow,
  SavedClubPost,
} from "../../../src/features/clubs/boards/types.ts";
import type { PostAnswer } from "../../../src/features/posts/types.ts";
import { clubPosts } from "../../posts/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { clubs } from "../demo.ts";
import { levels } from "../rules.ts";

const server = await startFileServer();

/**
 * Signs in as whichever member the query returns first, so the demo data must hold someone of that
 * level in clubs.own.
 */
async function signInAt(level: number) {
  const [who] = await server.rows(
    "select email from members join club_members on member_id = members.id where club_id = ? and level = ?",
    clubs.own,
    level,
  );
  return server.signIn(who);
}
const master = await server.signIn();
const regular = await signInAt(levels.regular);
const applicant = await signInAt(levels.applicant);

const get = <Answer>(path: string, token: string) =>
  server.apiv2<Answer>("GET", `clubs/${clubs.own}/${path}`, undefined, token);
/**
 * The names rest on the order of the tabs alone. If the club's boards came in another order, the
 * tests below would use the wrong board.
 */
const [free, notice, join, manager] = (await get<ClubBoardTab[]>("posts/tabs", master)).body.map(
  (tab) => tab.boardId,
);
/**
 * The given fields are spread last, so a test can replace the club, the board or the title.
 */
const save = (action: string, fields: object, token: string) =>
  server.api<SavedClubPost>(
    `board/club/${action}`,
    { club_idx: clubs.own, board_idx: free, title: "제목", content: "내용", ...fields },
    token,
  );

test("nothing of a club's boards reaches an applicant or a guest", async () => {
  for (const token of [applicant, ""]) {
    const replies = await Promise.all([
      get("posts", token),
      get("posts/tabs", token),
      save("insert", {}, token),
      server.api("club/board/info", { club_idx: clubs.own }, token),
      server.api("club/member/list", { club_idx: clubs.own }, token),
      server.api("board/club/detail", { post_idx: clubPosts.discussed }, token),
    ]);
    // Comparing the replies themselves with an empty list, not their number, makes a failure print
    // the one that got through.
    expect(replies.filter(({ status }) => status < 400)).toEqual([]);
  }
});

test("a member sees the managers' posts listed, but can open neither them nor their board", async () => {
  const rows = (await get<ClubPostRow[]>("posts", regular)).body;
  const row = (id: number) => rows.find((post) => post.id === id);
  expect(rows[0]?.isNotice).toBe(true);
  expect(row(clubPosts.ofManagers)?.isAccess).toBe(false);
  expect(row(clubPosts.ofManagers)?.files).toBeUndefined();
  expect(row(clubPosts.removedByManager)?.title).toBe("");
  expect(row(clubPosts.deletedByAuthor)).toBeUndefined();
  expect((await get(`posts?boardId=${manager}`, regular)).status).toBe(403);
  // The request names a board that the member may read, but the post lies on the managers' board.
  // The refusal has to follow from where the post is, not from the board_idx sent along.
  const post = { post_idx: clubPosts.ofManagers, board_idx: free };
  expect((await server.api("board/club/detail", post, regular)).status).toBe(403);
});

test("a post goes only where its author may write, and is pinned only on the notice board", async () => {
  expect((await save("insert", { board_idx: notice }, regular)).status).toBe(403);
  // This is 400 and not 403 because boardIn looks for the board among the club's own before the
  // right to write is asked.
  expect((await save("insert", { board_idx: 2 }, regular)).status).toBe(400);
  // The pin is asked for on the free board, where columnsOf drops it, so is_notice is stored as 0.
  const { post_idx } = (await save("insert", { is_notice: "T" }, regular)).body.data;
  const stored = async () =>
    (await server.rows("select board_id, is_notice from posts where id = ?", post_idx))[0];
  expect(await stored()).toEqual({ board_id: free, is_notice: 0 });

  // Even the master may not edit another member's post; managers get to delete it, as the next
  // test shows.
  expect((await save("update", { post_idx }, master)).status).toBe(403);
  expect((await save("update", { post_idx, board_idx: notice }, regular)).status).toBe(403);
  // Either the level check or the search for the post's present board in the other club can refuse
  // this, so any error status will do.
  expect(
    (await save("update", { post_idx, club_idx: clubs.managed }, regular)).status,
  ).toBeGreaterThan(399);
  await save("update", { post_idx, board_idx: join }, regular);
  expect(await stored()).toEqual({ board_id: join, is_notice: 0 });
});

test("only a manager deletes another's post, and nothing of it is read afterwards", async () => {
  expect(
    (await server.api("board/club/delete", { post_idx: clubPosts.byDemo }, regular)).status,
  ).toBe(403);
  const post = (await save("insert", {}, regular)).body.data;
  await server.api("board/club/delete", post, master);
  // The author is the one who asks here, so the emptied title and content hold for them as well.
  const { data } = (await server.api<PostAnswer>("board/club/detail", post, regular)).body;
  expect(data).toMatchObject({ title: "", content: "", whodel: expect.stringContaining("@") });
});

test("a post that is sent again is stored once; with other photos, on another board or after a deletion, anew", async () => {
  // A title of its own keeps these posts apart from those saved with the default one.
  const idOf = async (fields: object) =>
    (await save("insert", { title: "두 번", ...fields }, master)).body.data.post_idx;
  const boardFile = ["drawn/monitor/1.jpg"];
  const first = await idOf({ boardFile });
  expect(await idOf({ boardFile })).toBe(first);
  const photos = "select path from files where owner = 'post' and owner_id = ?";
  // The second sending must not attach the photo again, so one file row remains.
  expect(await server.rows(photos, first)).toHaveLength(1);

  const bare = await idOf({});
  const elsewhere = await idOf({ board_idx: join });
  await server.api("board/club/delete", { post_idx: elsewhere }, master);
  // The last post repeats the deleted one exactly and still needs a new id. If any two of the four
  // shared an id, the set would be smaller than 4.
  expect(new Set([first, bare, elsewhere, await idOf({ board_idx: join })]).size).toBe(4);
});
