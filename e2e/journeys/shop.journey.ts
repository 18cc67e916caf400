/*
 * Journeys from the product lists to the outside shop. A member agrees once, the account is
 * registered, and the link that opens carries the account's key, while a guest's links go straight
 * to the shop's pages. The checks compare the links the page asked to have opened with the
 * requests it sent to the server. The answer that links can be opened has to be in place before a
 * tap that should open one.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";
import { askedLinks } from "../support/steps.ts";

const bag = "데일리 원볼 토트백";
const shoes = "다이얼 핏 볼링화 와이드";
const agree = "동의하고 연동하기";

async function openList(app: App, route: string) {
  await app.open(route);
  await app.answer({ links: { canOpen: true } });
}

journey("a product links the account and then opens once, signed in", async ({ app }) => {
  await app.signIn(secondMember.email);
  await openList(app, "TodaybestProducts");

  await app.press(bag);
  await app.press("이용약관");
  await app.press("뒤로");
  await app.seeNo(agree);

  // The failure is used up by one request, so the agreement after it reaches the server's normal
  // answer. That makes two requests in the count below: the refused one, and a single one for the
  // double press.
  await app.server.fail("apiv2/tessavo/register", { times: 1, message: "상점이 점검 중입니다." });
  await app.press(bag);
  await app.press(agree);
  await app.see("상점이 점검 중입니다.");
  expect(await askedLinks(app)).toEqual([]);

  await app.press(bag);
  await app.pressTwice(agree);
  // The link goes out only after the registration has been answered, so it is polled for. The key
  // is read afterwards, when the server holds the one that the link must carry.
  await expect.poll(() => app.asked("links")).not.toEqual([]);
  const [link] = await app.server.rows<{ shop_key: string }>(
    "select shop_key from shop_members where member_id = ?",
    people.second,
  );
  const shop = `${new URL(app.page.url()).origin}/tessavo`;
  // The whole address is encoded so that its own `?` and `=` don't break up the query of the login
  // link: `/goods/view?no=3` ends up as `%2Fgoods%2Fview%3Fno%3D3`.
  const target = encodeURIComponent(`${shop}/goods/view?no=3`);
  const login = `${shop}/api/tovrin/isAccount?mode=Login&userid=${people.second}&pcode=${link?.shop_key}&apiKey=local&return_url=${target}`;
  expect(await askedLinks(app)).toEqual([login]);
  expect(await app.sent("apiv2/tessavo/register")).toHaveLength(2);

  // Back from the browser: the check that this starts neither opens the shop nor holds a tap up.
  await app.neverAnswer("apiv2/tessavo/userCheck");
  // The wait is set up before the event and awaited after it, since a request sent before anyone
  // listens would be missed.
  const check = app.page.waitForRequest(/userCheck/);
  await app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await check;
  await app.press(bag);
  expect(await askedLinks(app)).toEqual([login, login]);

  await app.page.goto(login);
  await app.see("두번째공님, 반갑습니다.");
  await app.see(bag);
});

journey("a tap before the key has come waits for it", async ({ app }) => {
  await app.signIn();
  await app.neverAnswer("apiv2/tessavo/userCheck");
  await openList(app, "TodaybestProducts");
  await app.press(bag);
  expect(await askedLinks(app)).toEqual([]);
  await app.seeNo(agree);

  await app.reconnect();
  // The first check is still hanging, so the return to the page has to start another. Its answer
  // completes the earlier tap, with no second press.
  await app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await expect.poll(() => askedLinks(app)).toEqual([expect.stringMatching(/pcode=\w{32}&/)]);
});

journey("a guest gets the best products' pages, and the sheet for the others", async ({ app }) => {
  await openList(app, "TodaybestProducts");
  await app.press(bag);
  await openList(app, "TessavocategoryProducts");
  await app.press(shoes);
  await app.press("연결없이 테사벤 구경가기");
  await app.press(agree);
  await app.seeNo(agree);

  // Cutting at `/tessavo` leaves the path within the shop. A link that went through the login
  // would start with `/api/tovrin` here, so these two show that a guest goes directly.
  expect((await askedLinks(app)).map((url) => url.split("/tessavo")[1])).toEqual([
    "/goods/view?no=3",
    "/page/index?tpl=goods%2Fm_bowling_main_page.html",
  ]);
  expect(await app.sent("apiv2/tessavo/register")).toEqual([]);
});

journey("a page of products that failed is asked for again", async ({ app }) => {
  // The first page is left out, as the list asks for it on opening. What remains shows whether
  // page 3 was requested while page 2 was still missing.
  const pages = async () =>
    (await app.sent("apiv2/tessavo/item"))
      .map((request) => new URL(request.url()).searchParams.get("page"))
      .filter((page) => page !== "1");
  async function scrollToEnd() {
    await app.page.mouse.move(195, 400);
    await app.page.mouse.wheel(0, 5000);
  }

  await app.page.route(/tessavo\/item\?page=2/, (route) => route.abort());
  await openList(app, "TessavocategoryProducts");
  await app.see(shoes);
  await scrollToEnd();
  await app.see("다시 시도");
  expect(await pages()).not.toContain("3");

  await app.reconnect();
  await app.press("다시 시도");
  await app.see("지공 서비스 이용권");
  await scrollToEnd();
  await app.see("레트로 보스턴 볼링백");
  await app.see("볼러들의 필수템");

  await app.page.mouse.wheel(0, -5000);
  await app.see(shoes);
  await app.settle();
  // The stub comes after `settle`, so that it meets the request of the pull and not an earlier
  // one. Data of null has to read as an empty list.
  await app.stub("apiv2/tessavo/item", { data: null });
  await pullDown(app);
  await app.see("판매 중인 상품이 없습니다.");
});

journey("the home tab's strip opens a product, and its arrow the full list", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.answer({ links: { canOpen: true } });
  await app.press(bag);
  await app.press(agree);
  await expect
    .poll(() => askedLinks(app))
    .toEqual([expect.stringMatching(/pcode=\w{32}&.*no%3D3$/)]);
  await app.press("오늘의 베스트 상품 더보기");
  await app.press("뒤로");
  await app.see(bag);
});
