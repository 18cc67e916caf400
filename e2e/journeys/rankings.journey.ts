/*
 * Walks the ranking's tabs, the search and the club's hall of fame in a browser page, as a guest
 * and as several demo members. Pages that are not in front can stay in the document, so the
 * helpers skip whatever lies inside an inert element, and turnTo waits for the tab change before
 * anything is looked up. Several journeys delay, cut or stub a request first and then check that
 * the list in view still fits the latest choice. Others leave a page, change something elsewhere
 * and check what the page shows on return.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/** What is on the page in view, not on its neighbours. */
const inView = (app: App, testId: string) =>
  app.page.locator(`[data-testid=${testId}]:not([inert] *)`).filter({ visible: true });

/**
 * The name may be a part of the radio's text, but it has to fit a single radio in view, since a
 * click on several matches fails.
 */
const choose = (app: App, name: string) =>
  app.page.locator("[role=radio]:not([inert] *)").filter({ hasText: name, visible: true }).click();

/**
 * Waits for the selected state and then for the app to come to rest. A lookup straight after the
 * click could still find the page that is being left.
 */
async function turnTo(app: App, name: string) {
  const tab = app.page.getByRole("tab", { name, exact: true });
  await tab.click();
  await expect.poll(() => tab.getAttribute("aria-selected")).toBe("true");
  await app.rest();
}

/**
 * Builds friends in the order of their rank. friendRows(101, 49) makes index 49 the own row:
 * "친구50호", rank 50, average "181" from 230 - 49. The change in rank cycles through null, zero, a
 * small rise and a four-digit fall, so that each form of it is drawn.
 */
const friendRows = (length: number, own: number) =>
  Array.from({ length }, (_, index) => ({
    member_idx: index + 1,
    nick_name: `친구${index + 1}호`,
    average: String(230 - index),
    game_count: 12,
    ranking: index + 1,
    rankingInc: [null, 0, 3, -1250][index % 4],
    is_me: index === own ? "T" : "F",
  }));

journey("a guest walks the four pages, and signs in from the friends'", async ({ app }) => {
  await app.start();
  await app.press("랭킹");
  // Polled until the first card carries rank 1, which also waits for the list to load.
  await expect.poll(() => inView(app, "ranking").first().innerText()).toMatch(/^1 \(/);
  await app.page.locator("[role=button]:not([inert] *)", { hasText: "랭킹산정기준?" }).click();
  await app.see("시니어 : 만60세부터 최대 5점");
  await app.page.keyboard.press("Escape");
  await app.seeNo("토브린핸디 적용");

  await turnTo(app, "클럽");
  await inView(app, "ranking").filter({ hasText: "한강 볼러스" }).waitFor();
  await turnTo(app, "명예의전당");
  await choose(app, "퍼펙트");
  await app.page.getByRole("combobox", { name: "기간" }).click();
  await app.press("상반기");
  // The year depends on the day of the run and the page on how far the list has loaded, so both
  // are matched by form. The comparison covers the whole body, so a club_idx, as the club's own
  // hall sends it, would fail here.
  expect((await app.sent("api/home/honor")).at(-1)?.postDataJSON()).toEqual({
    honor: "perfect",
    rYear: expect.stringMatching(/^\d{4}$/),
    rPeriod: "PQ",
    page: expect.any(Number),
  });
  // The calls are joined into one text and the name is counted in it. Choosing a filter and a
  // period must not report the page a second time.
  expect(JSON.stringify(await app.asked("analytics")).match(/RankingHonor/g)).toHaveLength(1);

  await turnTo(app, "친구");
  await app.see("친구와 나의 랭킹을 확인해보세요.");
  await app.text("로그인", { exact: true }).click();
  // After the login the friends' page has to fill by itself; no tab is pressed again before the
  // own card is awaited.
  await app.submitLogin();
  await expect.poll(() => inView(app, "ranking").first().innerText()).toContain("볼링하늘");
});

journey(
  "too few games bring the guide; a late answer never joins another filter",
  async ({ app }) => {
    await app.signIn(people.withFewGames);
    await app.press("랭킹");
    await app.see(/게임수 \d\/9/);
    await app.press("안내 닫기");
    await app.seeNo("랭킹산정 기준 충족시 노출됩니다.");

    // Delays the first list answer alone, so the one for "경기" comes after the one for "부산", which
    // was chosen later.
    await app.server.delay("ranking/ranking/list", 700, 1);
    // The wait begins before the click, or the answer might pass unnoticed. The region in the
    // request's body tells the two answers apart.
    const late = app.page.waitForResponse(
      (answer) => answer.request().postData()?.includes("경기") ?? false,
    );
    await choose(app, "경기");
    await choose(app, "부산");
    await late;
    await app.settle();
    // Asks the server directly for the region chosen last, to have the names that may be on the
    // page.
    const { body } = await app.server.ask<{ data: { ranking_list: { nick_name: string }[] } }>(
      "POST",
      "ranking/ranking/list",
      { type: "P", location: "부산" },
    );
    const names = body.data.ranking_list.map(({ nick_name }) => nick_name);
    // Cards that begin with "- " instead of a rank are left out.
    const shown = await inView(app, "ranking").filter({ hasNotText: /^- / }).allInnerTexts();
    // Without this, an empty list would pass the next check, which looks for cards that hold none
    // of the expected names.
    expect(shown.length).toBeGreaterThan(0);
    expect(shown.filter((card) => !names.some((name) => card.includes(name)))).toEqual([]);

    // The chosen region loads again, and a failure can be mended on the spot.
    await app.server.fail("ranking/ranking/list", { status: 400, message: "집계 중입니다." });
    await choose(app, "부산");
    await app.see("집계 중입니다.");
    // The server has to work again before the retry, which must bring the list back without a new
    // choice of region.
    await app.server.recover();
    await app.press("다시 시도");
    await app.see(names[0] ?? "");

    await turnTo(app, "친구");
    await app.see("랭킹전 친구가 없습니다.");
  },
);

journey("the ranking keeps its place while another tab is in front", async ({ app }) => {
  await app.start();
  await app.press("랭킹");
  // Takes the eighth card that begins with a rank.
  const eighth = inView(app, "ranking")
    .filter({ hasText: /^\d+ ?\(/ })
    .nth(7);
  // The text is kept, so that the same card can be found after the return even if its position
  // among the cards has changed.
  const name = (await eighth.textContent()) ?? "";
  await eighth.evaluate((card) => card.scrollIntoView());
  const card = inView(app, "ranking").filter({ hasText: name });
  // Gives undefined while the card has no box, which fails the comparison and lets the poll go on.
  const top = async () => (await card.boundingBox())?.y;
  // Scrolling into view brings the card to the top of its list; the 300 pixels leave room for what
  // stands above it.
  await expect.poll(top).toBeLessThan(300);

  await app.press("홈");
  // Makes sure that the ranking has really left the view. Otherwise the later check could pass
  // without any return.
  await expect.poll(() => inView(app, "ranking").count()).toBe(0);
  await app.settle();
  await app.press("랭킹");
  await app.settle();
  await expect.poll(top).toBeLessThan(300);
});

journey("following somebody puts them on the friends' scale", async ({ app }) => {
  await app.signIn();
  // Two recommendations: one member who can be followed and one who is marked with "F" as refusing
  // it.
  await app.stub("api/follow/list", {
    data: {
      recommend: [
        { member_idx: 27, nick_name: "고수" },
        { member_idx: people.refusesFollowers, nick_name: "혼자", is_followable: "F" },
      ],
    },
  });
  await app.press("마이볼링");
  await app.press("친구");
  await app.press("친구와 랭킹전!");
  // The number to start from: 16 dots, then 17 after following, and 16 again once that is undone.
  await expect.poll(() => inView(app, "dot").count()).toBe(16);

  const card = (name: string) => inView(app, "recommend").filter({ hasText: name });
  await app.press("팔로우", card("혼자"));
  await app.see("팔로우를 거부한 회원입니다.");
  await app.server.fail("api/follow/update", { message: "잠시 후 다시 해주세요.", times: 1 });
  await app.press("팔로우", card("고수"));
  await app.see("잠시 후 다시 해주세요.");
  await app.pressTwice("팔로우", card("고수"));
  await app.see("팔로우 했습니다.");
  await expect.poll(() => inView(app, "dot").count()).toBe(17);
  // One refused request and one from the double press. The press on "혼자" has to be turned down
  // without asking the server, or there would be three.
  expect(await app.sent("api/follow/update")).toHaveLength(2);
  // The card follows what is done on the member's page.
  await card("고수").getByRole("button").first().click();
  await app.press("팔로우취소");
  await app.see("팔로우를 취소했습니다.");
  await app.press("뒤로");
  // The exact text is needed, as "팔로우" is also the beginning of "팔로우취소".
  await card("고수").getByText("팔로우", { exact: true }).waitFor();
  await expect.poll(() => inView(app, "dot").count()).toBe(16);

  // The dashboard's button leads here from any page, every time.
  await turnTo(app, "클럽");
  await app.press("마이볼링");
  await app.press("친구와 랭킹전!");
  await expect.poll(() => inView(app, "dot").count()).toBe(16);
  await app.settle();
  // The club tab was in front before, so the friends' page has to be turned to again. A left edge
  // at 0 means it fills the view and is not halted on the way.
  expect((await inView(app, "friends").boundingBox())?.x).toBe(0);
});

journey("a hundred friends open at the own row, and the band follows the list", async ({ app }) => {
  await app.signIn();
  // A failed load has to offer a retry. The message about having no friends would be wrong here,
  // as nothing is known about them.
  await app.cut("api/ranking/follow");
  await app.open(["Main", "RankingIndex"], { friends: true });
  await app.see("다시 시도");
  await app.seeNo("랭킹전 친구가 없습니다.");
  await app.reconnect();
  await app.stub("api/ranking/follow", { data: { ranking_list: friendRows(101, 49) } });
  await app.press("다시 시도");

  // A missing box gives NaN, with which the comparisons below fail.
  const top = async (testId: string) => (await inView(app, testId).boundingBox())?.y ?? NaN;
  const own = app.page.getByRole("button", { name: /친구50호/ });
  await own.waitFor();
  await app.settle();
  const { y = NaN, height = NaN } = (await own.boundingBox()) ?? {};
  // Measures the distance from the top of the list in row heights. With rows of 60 pixels and the
  // list at 100, the own row has to start near 280, as (280 - 100) / 60 is 3. Rounding allows for
  // half a row.
  expect(Math.round((y - (await top("friends"))) / height)).toBe(3);

  const before = await top("band");
  // The wheel acts where the mouse is, so the mouse has to be over the list first.
  await own.hover();
  await app.page.mouse.wheel(0, 20 * height);
  // Scrolling down by twenty rows has to move the band down by more than 50 pixels.
  await expect.poll(() => top("band")).toBeGreaterThan(before + 50);
});

journey("a perfect game just saved in a regular game enters the hall of fame", async ({ app }) => {
  // A locator is looked up afresh with each use, so this one serves before and after the save.
  // Both texts have to be on the same card.
  const perfect = inView(app, "honor")
    .filter({ hasText: "오늘의 정모" })
    .filter({ hasText: "김하늘" });
  await app.signIn();
  await app.press("랭킹");
  await turnTo(app, "명예의전당");
  await choose(app, "퍼펙트");
  await app.settle();
  // The starting point: without it, a card that was there already would pass for the new one.
  expect(await perfect.count()).toBe(0);

  await app.open("GamesNavigation", { clubId: clubs.managed, gameId: games.tonight });
  await app.press("등록 / 수정");
  await app.press("나의 기록");
  await app.field("게임 1").fill("300");
  await app.press("저장");
  await app.see("저장되었습니다.");

  // Neither the tab nor "퍼펙트" is chosen again, so the hall has to come back as it was left, yet
  // with the new game in it.
  await app.open(["Main", "RankingIndex"]);
  await app.settle();
  await expect.poll(() => perfect.count()).toBe(1);

  // A club's own hall holds it, too, and nothing of other clubs.
  await app.open("ClubsNavigation", { club_idx: clubs.managed });
  await app.press("#우리 클럽 최고!! #HOF");
  await app.see("퍼펙트");
  await app.settle();
  await expect.poll(() => perfect.count()).toBe(1);
  // Shows that the club's hall asks for its own club, with the number sent as text.
  expect((await app.sent("api/home/honor")).at(-1)?.postDataJSON()).toMatchObject({
    club_idx: String(clubs.managed),
  });
});

journey("the search checks the keyword, finds, misses and fails", async ({ app }) => {
  await app.start();
  await app.press("랭킹");
  await app.press("랭킹 검색");
  const field = app.page.getByRole("textbox");
  async function search(keyword: string) {
    await field.fill(keyword);
    await field.press("Enter");
  }

  await search("");
  await app.see("검색어를 입력해주세요.");
  await search("하");
  await app.see("2글자 이상 입력해주세요");
  // Neither the empty keyword nor the single character may reach the server.
  expect(await app.sent("ranking/ranking/search")).toHaveLength(0);

  await search("없는사람");
  await app.see("검색된 회원이 없습니다");
  // Delays the first of the two answers by 400 milliseconds, so the one for "늦은답" arrives last.
  // After the app has come to rest, the result for the later keyword has to stand.
  await app.server.delay("ranking/ranking/search", 400, 1);
  await search("늦은답");
  await search("김하늘");
  await app.settle();
  await app.see("볼링하늘");

  await app.server.fail("ranking/ranking/search", { message: "검색할 수 없습니다." });
  await search("스페어");
  await app.see("검색할 수 없습니다.");
  // The card found before is still there to be pressed, so a failed search must not clear the
  // earlier result.
  await app.press("볼링하늘");
  await app.see("김하늘(볼링하늘)");
});
