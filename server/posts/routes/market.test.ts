/*
 * Buys highlights and sets sale statuses through the API of one shared server, then reads the
 * posts' rows to see what was stored. Balances are compared with one taken at the start of the
 * same test, so no fixed amount is assumed.
 */
import { expect, test } from "vitest";

import { people } from "../../auth/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { firstPostIds } from "../demo.ts";

const server = await startFileServer();

const demosOffer = firstPostIds.market + 5;
const secondsOffer = firstPostIds.market + 1;

const highlight = (postId: number, token: string) =>
  server.apiv2("POST", "posts/highlight", { postId }, token);
const balance = async (token: string) =>
  Number((await server.apiv2("GET", "bluepin/balances", undefined, token)).body["totalBalance"]);
const colourOf = async (postId: number) =>
  (await server.rows("select highlight from posts where id = ?", postId))[0]?.["highlight"];

test("only the author highlights an offer, and pays the price once", async () => {
  const demo = await server.signIn();
  const before = await balance(demo);
  const { body: price } = await server.apiv2("GET", "posts/paid?name=highlight", undefined, demo);

  // Ownership is checked before payment. A charge for this refused try would also upset the
  // balance compared below.
  expect((await highlight(secondsOffer, demo)).status).toBe(403);
  // Sent together, either request may win, so the statuses are sorted. The loser gets 409 and pays
  // nothing.
  const answers = await Promise.all([highlight(demosOffer, demo), highlight(demosOffer, demo)]);
  expect(answers.map(({ status }) => status).sort()).toEqual([200, 409]);
  expect(await balance(demo)).toBe(before - Number(price["needBluepin"]));
  expect(await colourOf(demosOffer)).toMatch(/^#[\dA-F]{6}$/);
});

test("too few pins buy nothing", async () => {
  const second = await server.signIn({ memberId: people.second });
  const before = await balance(second);
  // The offer is the member's own, so only the payment can fail. It comes before the colour is
  // stored, which therefore stays null.
  expect((await highlight(secondsOffer, second)).body["message"]).toBe("보유핀이 부족합니다.");
  expect(await balance(second)).toBe(before);
  expect(await colourOf(secondsOffer)).toBeNull();
});

test("only the author sets the sale status, and only to one that exists", async () => {
  const demo = await server.signIn();
  const set = async (post_idx: number, status: string) =>
    (await server.api("board/update", { mode: "status", board_idx: 4, post_idx, status }, demo))
      .status;
  expect(await set(secondsOffer, "2")).toBe(403);
  expect(await set(demosOffer, "3")).toBe(400);
  expect(await set(demosOffer, "1")).toBe(200);
  // Ordered by id, the offer at offset 1 precedes the one at offset 5, so the refused change shows
  // as the first row's 0.
  expect(
    await server.rows(
      "select sale from posts where id in (?, ?) order by id",
      secondsOffer,
      demosOffer,
    ),
  ).toEqual([{ sale: 0 }, { sale: 1 }]);
});
