/*
 * Asks a started server for pages of boards and compares them with what plain SQL reads from the
 * same database. The first two tests check which posts a list or a search holds, the third that
 * hidden posts cannot be found by their titles, and the last the lists ordered by location. The
 * server is started once and shared by the tests.
 */
import { expect, test } from "vitest";

import type { BoardListAnswer } from "../../src/features/posts/shared/board/types.ts";
import type { BoardPost } from "../../src/features/posts/types.ts";
import { people } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";
import { boardIds } from "./boards.ts";

const server = await startFileServer();

const list = async (request: object) =>
  (await server.api<BoardListAnswer>("board/list", { page: 1, ...request })).body;

test("the pages of a board hold each listed post once, notices first", async () => {
  const posts: BoardPost[] = [];
  // Stops at the first empty page, so the test need not know how many posts a page holds.
  for (let page = 1; ; page++) {
    const { data } = await list({ board_idx: boardIds.free, page });
    if (!data?.length) break;
    posts.push(...data);
  }
  // `<>` yields null for a post that nobody deleted, hence the separate null check. `isListed`
  // covers both cases with `is not`.
  const expected = await server.rows<{ id: number }>(
    `select id from posts where board_id = ? and (deleted_by is null or deleted_by <> member_id)
     order by is_notice desc, written_at desc, id desc`,
    boardIds.free,
  );
  expect(posts.length).toBeGreaterThan(40);
  expect(posts.map((post) => Number(post.post_idx))).toEqual(expected.map(({ id }) => id));
});

// Each row gives the search type, the words and the expected hits. "2피트" stands in a content but
// in no title, which shows that the type confines the search. "%" must find nothing, because
// `instr` compares it as a plain letter.
test.for([
  ["title", "오일 패턴", 1],
  ["title", "2피트", 0],
  ["content", "2피트", 1],
  ["content", "오일 패턴", 0],
  ["all", "카운터", 2],
  ["center_name", "스트라이크센터", 6],
  ["all", "%", 0],
  ["all", "' or 1=1 --", 0],
] as const)("a search by %s for %s finds %i", async ([search_type, search, hits]) => {
  const [board] = await server.rows<{ id: number }>("select id from boards where center_id = 1");
  const answer = await list({ board_idx: board?.id, search, search_type });
  // The total counts all pages but the data is only the first, so the expected hits have to fit on
  // one page.
  expect([answer.data?.length, answer.searchCountTotal]).toEqual([hits, hits]);
});

test("a search does not tell what a deleted or blinded post says", async () => {
  const hidden = await server.rows<{ id: number; board_id: number; title: string }>(
    `select id, board_id, title from posts where (is_blind or deleted_at is not null)
      and board_id in (select id from boards where club_id is null)`,
  );
  // Without hidden posts the loop below would pass without checking anything.
  expect(hidden.length).toBeGreaterThan(1);
  for (const { id, board_id, title } of hidden) {
    const { data } = await list({ board_idx: board_id, search: title, search_type: "title" });
    expect(data?.map((post) => post.post_idx)).not.toContain(String(id));
  }
});

test.for(["events", "markets", "publicity", "competition"])(
  "posts/%s by location keeps to the member's province, and needs a residence",
  async (board) => {
    const path = `posts/${board}?page=1&order=location`;
    const token = await server.signIn();
    const [home] = await server.rows("select sido from members where id = ?", people.demo);
    const { body } = await server.apiv2<BoardPost[]>("GET", path, undefined, token);
    // Notices are left out of the comparison, so they may carry another province or none.
    const regions = body.filter((post) => post.is_notice !== "T").map((post) => post.sido);
    // Comparing sets also fails on an empty list, since a set with the member's province is
    // expected.
    expect(new Set(regions)).toEqual(new Set([home?.sido]));

    // Without a token there is no member whose province could be taken.
    expect((await server.apiv2("GET", path)).body).toMatchObject({ code: "RESIDENCE_NOT_FOUND" });
  },
);
