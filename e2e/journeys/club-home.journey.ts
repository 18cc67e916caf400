/*
 * Drives a club's page in a real browser: its home, the refusals for guests and plain members, the
 * filters of its lists, the popups and the tabs. Stubs and cut connections are set before the page
 * opens or refreshes, and the checks then read the screen, the requests sent, the banner counters
 * and the calls recorded for links, shares and analytics. A restart begins a visit anew while what
 * the app has remembered, such as a login or a popup hidden for the day, carries over.
 */
import { expect } from "vitest";

import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";

const home = (app: App) => app.page.getByTestId("club-home");
const opacityOf = (app: App) => home(app).evaluate((view) => getComputedStyle(view).opacity);
/** By role: the leaderboard, drawn beside the page in front, has a "모임" too. */
const openTab = (app: App, name: string) => app.page.getByRole("tab", { name }).click();
const openClub = (app: App, club_idx: number) => app.open("ClubsNavigation", { club_idx });

async function lastQuery(app: App, path: string) {
  const requests = (await app.sent(path)).map((request) => new URL(request.url()));
  // The exact path keeps out longer ones, such as games/recent when games is asked for, and page 1
  // keeps out the later pages of a list. With no match the result is an empty object.
  const url = requests.findLast(
    ({ pathname, searchParams }) => pathname === `/${path}` && searchParams.get("page") === "1",
  );
  return Object.fromEntries(url?.searchParams ?? []);
}

journey("a club's home shows without its recent games, and leads a member on", async ({ app }) => {
  await app.signIn();
  // Cut before the club opens, so the first fetch of the games fails. The home must still become
  // fully opaque, and the pull after reconnecting must bring the games in.
  await app.cut(`apiv2/clubs/${clubs.own}/games/recent`);
  await openClub(app, clubs.own);
  await expect.poll(() => opacityOf(app)).toBe("1");
  await app.see("모임 일정을 불러오지 못했습니다.");
  await app.reconnect();
  await pullDown(app);
  await home(app).getByTestId("game").first().waitFor();

  await app.seeNo(/볼은 빌려드립니다/);
  await app.press("클럽 소개");
  await app.see(/볼은 빌려드립니다/);

  const ranks = `apiv2/clubs/${clubs.own}/ranks/last`;
  // In place before the tab is pressed, as the press is what asks for this ranking; 289 can then
  // only come from the stub.
  await app.stub(ranks, [{ clubNickName: "한방", bestScore: 289 }]);
  await app.press("단게임");
  await home(app).getByText("289", { exact: true }).waitFor();
  expect((await app.sent(ranks)).at(-1)?.url()).toContain("type=one");

  await app.press("카카오톡으로 클럽원 초대하기");
  await expect
    .poll(async () => JSON.stringify(await app.asked("share")))
    .toMatch(/club\/detail\?club_idx=1&ref_code=\w/);
  await app.press("닫기", app.page.getByRole("dialog", { name: "카카오톡 메시지" }));

  await app.press("#우리 클럽 최고!! #HOF");
  await app.header.getByText("명예의전당").waitFor();
  await app.open(["ClubsNavigation", "Show"], { club_idx: clubs.own });
  await app.press("최근 정모 랭킹");
  await app.seeNo("우리클럽에버");
  expect(await app.sent(`apiv2/clubs/${clubs.own}/games/${games.yesterday}`)).not.toEqual([]);
});

journey("who may not create or open a game is told why", async ({ app }) => {
  await openClub(app, clubs.own);
  await app.see(/볼은 빌려드립니다/);
  await home(app).getByTestId("game").first().click();
  await app.see("클럽 가입 후 이용하세요.");
  for (const text of ["정모 만들기", "클럽원 초대하기", "참불"]) await app.seeNo(text);
  // Not even a request for the records may go out for a guest, beyond their being absent from the
  // screen.
  expect(await app.sent(`apiv2/clubs/${clubs.own}/records`)).toEqual([]);

  await app.signIn();
  await openClub(app, clubs.applied);
  await app.press("최근 정모 랭킹");
  await app.see("가입승인 후 이용할 수 있습니다.");

  // No second sign-in is needed: the restart restores the login, and the member now meets a club
  // that they have joined but don't manage.
  await app.start();
  await openClub(app, clubs.joined);
  await app.press("정모 만들기", home(app));
  await app.see("운영진만 가능합니다.");
  // This kind of game is open to a plain member: instead of a refusal, the home's text goes out of
  // view.
  await app.press("벙개", home(app));
  await app.seeNo("우리클럽에버");
});

journey("the games and records tabs ask anew for each filter", async ({ app }) => {
  const club = `apiv2/clubs/${clubs.own}`;
  await app.signIn();
  await openClub(app, clubs.own);
  await openTab(app, "모임");
  await app.settle();
  const kind = (name: string) => app.page.getByRole("radio", { name }).click();
  await kind("정모");
  await expect.poll(() => lastQuery(app, `${club}/games`)).toMatchObject({ type: "1" });
  await kind("전체");
  // The filter for all kinds leaves the parameter out instead of sending a value for it.
  await expect.poll(() => lastQuery(app, `${club}/games`)).not.toHaveProperty("type");

  await openTab(app, "기록");
  await app.settle();
  const rows = app.page.getByTestId("record");
  await app.page.getByRole("switch", { name: "통산기록" }).click();
  // Totals are first shortened to units of 10,000 and, once the summary is switched off, written
  // in full: 12,345 reads "1.2 만" and then "12,345".
  await rows
    .getByText(/^\d\.\d 만$/)
    .first()
    .waitFor();
  await app.settle();
  await app.press("총핀 요약");
  await rows
    .getByText(/^\d\d,\d{3}$/)
    .first()
    .waitFor();

  await app.page.getByRole("switch", { name: "통산기록" }).click();
  await kind("게임수");
  await app.page.getByRole("combobox", { name: "기간" }).click();
  await app.press("2분기");
  // The second quarter becomes the months 04 to 06; the year depends on the clock and is left
  // open. The comparison is exact, so a parameter left over from an earlier filter would fail it.
  await expect
    .poll(() => lastQuery(app, `${club}/records`))
    .toEqual({
      page: "1",
      limit: "20",
      isTotal: "false",
      orderBy: "gameCount",
      startedAt: expect.stringMatching(/^\d{4}-04$/),
      endedAt: expect.stringMatching(/^\d{4}-06$/),
    });
  await app.seeNo("총핀 요약");
});

journey(
  "a club's advertisement goes before the promotion, and each hides for a day",
  async ({ app }) => {
    const counts = async () =>
      (await app.server.rows("select views, clicks from banners where location = 'CPB'"))[0];
    // The restart matters: a popup is decided on afresh when the club opens, and only what was
    // stored for the day may hold it back.
    async function reopen() {
      await app.start();
      await openClub(app, clubs.advertising);
    }
    await app.start();
    await app.allowPromotions();
    await reopen();
    await app.see("볼링장 보기");
    await app.settle();
    await app.press("오늘하루보지않기");
    await app.seeNo("볼링장 보기");
    await app.settle();
    // The club's own advertisement adds no views to its banner, and the promotion waiting behind
    // it must not count as seen yet.
    expect(await app.server.rows("select id from banners where club_id and views > 0")).toEqual([]);
    expect(await counts()).toEqual({ views: 0, clicks: 0 });

    await reopen();
    await app.see("자세히 보기");
    await app.settle();
    await app.pressTwice("자세히 보기");
    await app.seeNo("자세히 보기");
    await app.settle();
    // Two quick presses count as a single click. Clicking doesn't hide the promotion for the day,
    // so the next visit shows it again and raises the views to 2.
    expect(await counts()).toEqual({ views: 1, clicks: 1 });
    expect(JSON.stringify(await app.asked("links"))).toContain("tovrin://mission");
    expect(JSON.stringify(await app.asked("analytics"))).toMatch(/banner_view.*banner_click/);

    await reopen();
    await app.press("오늘하루보지않기");
    await reopen();
    await app.see("우리클럽에버");
    await app.settle();
    await app.seeNo("창닫기");
    // The last visit showed neither popup, so the views stay at the 2 reached before the promotion
    // was hidden.
    expect(await counts()).toEqual({ views: 2, clicks: 1 });

    await app.start();
    const tomorrow = new Date(Date.now() + 24 * 3600_000).toISOString();
    // Set after the start and before the club opens, because a restart loads the page anew; the
    // later restart below therefore sets the clock again. A day on, the hidden advertisement is
    // back.
    await app.page.evaluate((time) => window.tovrin?.setClock?.(time), tomorrow);
    await openClub(app, clubs.advertising);
    await app.press("볼링장 보기");
    await app.seeNo("우리클럽에버");
    expect(JSON.stringify(await app.asked("links"))).toContain("tovrin://center/12");

    await app.stub(`apiv2/clubs/${clubs.advertising}/popup`, {
      imageUri: "drawn/banner/friends-poster.jpg",
      buttons: [{ id: 1, text: "없는 곳", backgroundColor: "#eee", buttonUri: "nowhere" }],
    });
    await app.start();
    await app.page.evaluate((time) => window.tovrin?.setClock?.(time), tomorrow);
    await openClub(app, clubs.advertising);
    // A button whose target the app doesn't know neither reports a bad route nor closes the popup,
    // which is why it still has to be closed by hand.
    await app.press("없는 곳");
    await app.settle();
    await app.seeNo("유효하지 않은 경로입니다");
    await app.press("창닫기");
    await app.seeNo("없는 곳");
  },
);

journey(
  "the tabs stay in place under hasty taps, and all but one clear the search",
  async ({ app }) => {
    await app.signIn();
    await openClub(app, clubs.own);
    await openTab(app, "클럽원");
    const search = app.field("멤버명 또는 닉네임 검색");
    await search.fill("아무도없음");
    await app.see("검색 결과가 없습니다.");
    // Pressing the tab that is already in front must keep the search text; leaving for other tabs,
    // as below, clears it.
    await openTab(app, "클럽원");
    expect(await search.inputValue()).toBe("아무도없음");

    await openTab(app, "홈");
    await openTab(app, "기록");
    // A click or a focus on a page that is still sliding in makes the browser scroll to it.
    const scrolledSideways = await app.page
      .getByTestId("record")
      .first()
      .evaluate((row) => {
        // Provokes the browser's own scrolling on purpose, by two scrolls into view and a focus on
        // pages beside the one in front, then counts the elements that ended up shifted sideways.
        row.scrollIntoView();
        document.querySelector("[data-testid=club-home] [role=button]")?.scrollIntoView();
        document.querySelector<HTMLElement>("input[aria-label^=멤버명]")?.focus();
        return [...document.querySelectorAll("*")].filter((one) => one.scrollLeft !== 0).length;
      });
    expect(scrolledSideways).toBe(0);

    await openTab(app, "클럽원");
    await expect.poll(() => search.inputValue()).toBe("");
  },
);

journey("the games tab is marked for tomorrow's game, not for today's", async ({ app }) => {
  const dot = app.page.getByRole("tab", { name: "모임" }).getByTestId("tab-mark");
  const recent = `apiv2/clubs/${clubs.own}/games/recent`;
  const gameIn = (days: number) => ({
    id: 1,
    gameType: 1,
    title: `${days}일 뒤의 정모`,
    gameDate: new Date(Date.now() + days * 24 * 3600_000).toLocaleDateString("sv", {
      timeZone: "Asia/Seoul",
    }),
  });
  await app.start();
  await app.stub(recent, [gameIn(0)]);
  await openClub(app, clubs.own);
  // The game must be on screen before the mark is counted, or a count of 0 would hold merely
  // because nothing had loaded.
  await app.see(/0일.뒤의.정모/);
  expect(await dot.count()).toBe(0);

  await app.stub(recent, [gameIn(0), { ...gameIn(1), id: 2 }]);
  await pullDown(app);
  await dot.waitFor();
});
