/*
 * Exercises the keyword routes and the alerts that a new market post sets off, against one started
 * server. The tests share its data, so each signs in different members to keep their keyword lists
 * apart.
 */
import { expect, test } from "vitest";

import type { MarketKeyword } from "../../../src/features/boards/keywords/types.ts";
import { people } from "../../auth/demo.ts";
import { places } from "../../centers/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";

const server = await startFileServer();

const add = (keyword: string, token: string) =>
  server.apiv2("POST", "markets/keywords", { keyword }, token);
const list = async (token: string) =>
  (await server.apiv2<MarketKeyword[]>("GET", "markets/keywords", undefined, token)).body;

test("a member has at most ten keywords, all different, which nobody else can remove", async () => {
  const token = await server.signIn({ memberId: people.pro });
  await add("Pro Bag", token);
  // "probag " repeats "Pro Bag" because case and blanks don't count, and 21 letters are one over
  // the limit.
  for (const [keyword, message] of [
    ["probag ", "이미 등록된 키워드입니다."],
    ["   ", "키워드를 입력해주세요."],
    ["가".repeat(21), "키워드는 20자까지 입력할 수 있습니다."],
  ] as const)
    expect((await add(keyword, token)).body["message"]).toBe(message);

  // Nine more join "Pro Bag" and make ten, so the next one is refused.
  for (let count = 1; count < 10; count++) await add(`공 ${count}`, token);
  expect((await add("하나 더", token)).body["message"]).toMatch(/최대 10개/);

  const [first, ...rest] = await list(token);
  // Another member's request leaves the list at ten; the same request by the owner then removes
  // the keyword.
  await server.apiv2("DELETE", `markets/keywords/${first?.id}`, undefined, await server.signIn());
  expect(await list(token)).toHaveLength(10);
  await server.apiv2("DELETE", `markets/keywords/${first?.id}`, undefined, token);
  expect(await list(token)).toEqual(rest);
});

test("a new offer is announced once to each who waits for it, but not to its seller", async () => {
  const seller = await server.signIn();
  const buyer = await server.signIn({ memberId: people.second });
  await add("15 파운드", buyer);
  await add("우레탄", buyer);
  // As a pattern this sign would match every text. It is searched for literally, so its owner gets
  // no alert.
  await add("%", await server.signIn({ memberId: people.teacher }));

  // Writes the same offer to a board and returns the keyword alerts stored for that post.
  const write = async (board_idx: number) => {
    const post = { title: "15파운드 팝니다", content: "우레탄 공", price: "50000" };
    const { body } = await server.api<{ data: { post_idx: string } }>(
      "board/insert",
      { ...post, board_idx, locationCenterId: places.home },
      seller,
    );
    return server.rows(
      "select member_id, text from pushes where kind = 'keyword' and ref_id = ?",
      Number(body.data.post_idx),
    );
  };
  // "15 파운드" is found in the title once blanks are dropped and "우레탄" in the content, so two
  // matches make one alert, in the order they were added.
  expect(await write(4)).toEqual([{ member_id: people.second, text: "15 파운드, 우레탄" }]);
  // The same text on another board sets off nothing.
  expect(await write(2)).toEqual([]);
});
