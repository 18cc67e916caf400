/*
 * Follows pins from the daily check-in and its doubling by an advertisement to the history, the
 * pin shop and the goods. Most journeys begin with `arrive`, which fixes the date, because days,
 * monthly pages and amounts are checked as exact values. The screens tell what the member sees,
 * while `paidToday`, the sent requests and the links asked for tell what really happened.
 * Simulated advertisements are chosen through `app.answer` before the press that shows them.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { firstPostIds } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack } from "../support/steps.ts";

const attended = "오늘 출석이 완료되었습니다.";

async function arrive(app: App, email?: string) {
  // Server and browser are set to the same noon, the browser's with an explicit offset. This
  // precedes the sign-in, so that the login belongs to the data after the reset.
  await app.server.control("reset?at=2026-03-25 12:00:00");
  await app.page.clock.setSystemTime("2026-03-25T12:00:00+09:00");
  await app.signIn(email);
}

/**
 * The pattern takes the whole text, so 5 doesn't match 15개. Hidden copies are filtered out, since
 * a covered screen may still hold an older amount.
 */
const holds = (app: App, pins: number) =>
  app.page
    .getByTestId("held-pins")
    .filter({ visible: true, hasText: new RegExp(`^${pins}개$`) })
    .first()
    .waitFor();

/**
 * There is no upper limit of time, so after the clock has moved on the next day's titles are in
 * the list as well.
 */
const paidToday = async (app: App) =>
  (
    await app.server.rows<{ title: string }>(
      "select title from pins where member_id = ? and made_at >= '2026-03-25 12' order by id",
      people.demo,
    )
  ).map(({ title }) => title);

journey("a check-in pays once, and only a watched advertisement doubles it", async ({ app }) => {
  await arrive(app);
  await app.openLink("tovrin://bluepin/history/free");
  await holds(app, 340);
  await app.press("충전하기", app.page.getByTestId("history-Free"));
  await app.press("출석체크");
  await app.page.getByLabel("13일차 오늘").waitFor();
  await app.pressTwice("핀받기");
  await app.see("핀 5개를 받았습니다");

  // None of these may mark the doubling as done.
  await app.cut("apiv2/admob/reward/valid", 1);
  await app.press("광고보기");
  await app.see("알 수 없는 오류가 발생했습니다.");
  for (const advertisement of ["fail", "close"] as const) {
    await app.answer({ advertisement });
    // Holding the request back makes it visible that the button goes away while the attempt runs.
    // After the release it must return, as the advertisement failed or was closed early.
    const release = await holdBack(app, "apiv2/admob/reward/valid");
    await app.press("광고보기");
    await app.seeNo("광고보기");
    release();
    await app.see("광고보기");
  }
  expect(await paidToday(app)).toEqual(["출석체크 13일차"]);

  await app.answer({ advertisement: "watch" });
  await app.pressTwice("광고보기");
  await app.see("적립이 완료되었습니다.");
  await app.see("적립완료");
  await app.press("닫기");
  await app.see(attended);
  const sent = await app.sent("apiv2/bluepin/attendance");
  // Two quick presses on the button may send one check-in. The next line asks the same of the
  // advertisement's reward.
  expect(sent.filter((request) => request.method() === "POST")).toHaveLength(1);
  expect(await app.sent("apiv2/admob/ssv")).toHaveLength(1);
  await app.seeNo("이미 받았습니다.");

  await app.press("뒤로");
  await app.seeNo(attended);
  // From 340 pins, the check-in adds 5 and its doubling another 5.
  await holds(app, 350);
  await app.press("뒤로");
  await app.see("출석체크 2배 적립");

  await app.openLink("tovrin://attendance");
  await app.see("pin 5개를 이미 받았습니다.");
  await app.see("적립완료");
  await app.press("미션 보러가기", app.page.getByRole("dialog"));
  await app.seeNo(attended);

  // The clock moves just past midnight, so the next opening must offer the 14th day anew, with 10
  // pins, although yesterday's is done.
  await app.server.control("clock", { at: "2026-03-26 00:00:01" });
  await app.open("Attendance");
  await app.press("핀받기");
  await app.see("핀 10개를 받았습니다");
  await app.see("광고보기");
});

journey("a check-in survives a failing advertisement and a lost answer", async ({ app }) => {
  await arrive(app);
  await app.server.setting("attendance-advertisement", true);
  await app.server.setting("attendance-doubling", false);
  await app.open("Attendance");
  await app.answer({ advertisement: "fail" });

  // The refusal comes once and before the advertisement, so nothing may be paid. On the next press
  // the advertisement itself fails, and the check-in is paid all the same.
  await app.server.fail("apiv2/admob/reward/valid", {
    status: 400,
    message: "광고 점검",
    times: 1,
  });
  await app.press("핀받기");
  await app.see("광고 점검");
  expect(await paidToday(app)).toEqual([]);

  await app.press("핀받기");
  await app.see("핀 5개를 받았습니다");
  await app.seeNo("광고보고 2배로 받으세요!");

  await app.server.control("clock", { at: "2026-03-26 00:00:01" });
  await app.start();
  await app.open("Attendance");
  await app.page.getByLabel("14일차 오늘").waitFor();
  await app.answer({ advertisement: "close" });
  // The server books the 14th day but its answer is lost. The app must find out that the pins were
  // received, and the list below shows that the day was paid once.
  await app.loseAnswer("apiv2/bluepin/attendance", 1);
  await app.press("핀받기");
  await app.see("pin 10개를 이미 받았습니다.");
  expect(await paidToday(app)).toEqual(["출석체크 13일차", "출석체크 14일차"]);

  // A screen that opens while the last one closes waits for its own card: that one may be of yesterday.
  await app.neverAnswer("apiv2/bluepin/attendance");
  // Waiting for the request starts together with the reset of the navigation; begun afterwards, it
  // could miss a request that had already gone out.
  await Promise.all([
    app.page.waitForRequest(/bluepin\/attendance/),
    app.page.evaluate(() => window.tovrin?.resetNavigation?.({ routes: [{ name: "Attendance" }] })),
  ]);
  await app.seeNo(attended);
});

// One refusal carries a code, the other just a message; both must end the offer as done.
for (const refusal of [
  { code: "REWARDED", message: "이미 적립되었습니다." },
  { message: "오늘 시청 가능한 횟수를 초과하였습니다." },
])
  journey(`the refusal "${refusal.message}" closes the doubling`, async ({ app }) => {
    await arrive(app);
    await app.open("Attendance");
    await app.press("핀받기");
    await app.see("광고보기");
    await app.page.route(/admob\/reward\/valid/, (route) =>
      route.fulfill({ status: 400, json: { statusCode: 400, ...refusal } }),
    );
    await app.press("광고보기");
    await app.see(refusal.message);
    await app.see("적립완료");
  });

journey("the history tells what became of the pins, and skips no page", async ({ app }) => {
  await arrive(app);
  await app.open("BluepinHistory");
  await app.see("환불완료");
  await app.see("11,000원");
  await app.page.getByTestId("lapsing-pins").filter({ hasText: "15개" }).first().waitFor();
  await app.press("무료핀");
  await app.see("회수");

  const asked: string[] = [];
  let isDown = true;
  // Pages 1 and 2 hold a row each and page 3 is empty, which ends the list. Page 2 fails until
  // `isDown` is cleared.
  await app.page.route(/usage\/statements.*month=1$/, (route) => {
    const page = new URL(route.request().url()).searchParams.get("page") ?? "";
    asked.push(page);
    if (page === "2" && isDown) return route.fulfill({ status: 400, json: { statusCode: 400 } });
    const row = { usageDate: "2026-01-05T10:00:00+09:00", missionTitle: `${page}쪽`, usagePin: 1 };
    return route.fulfill({ json: Number(page) < 3 ? [row] : [] });
  });
  await app.press("사용내역");
  await app.page.getByTestId("history-Paid").getByRole("combobox", { name: "월" }).click();
  await app.press("1월");
  await app.see("2026.01.05 10:00");
  await app.settle();
  // A set ignores repeated requests for page 2 but would reveal a request for page 3, which would
  // mean that the failed page had been skipped.
  expect(new Set(asked)).toEqual(new Set(["1", "2"]));
  isDown = false;
  await app.press("다시 시도");
  await app.see("2쪽");

  await app.page.getByTestId("history-Paid").getByRole("combobox", { name: "연도" }).click();
  await app.press("2023년");
  await app.page.getByTestId("history-Paid").getByRole("combobox", { name: "월" }).click();
  await app.press("12월");
  await app.see("사용내역이 없습니다.");
  await app.press("미션 보러가기");
  await app.seeNo("사용내역이 없습니다.");
});

journey("the pin shop leads back to the purchase that lacked pins", async ({ app }) => {
  const consent = "사용된 핀은 환불되지 않습니다. 이에 동의합니다.";
  await app.signIn(secondMember.email);
  await app.press("포인트샵");
  await holds(app, 25);
  await app.press("뒤로");
  await app.page.getByRole("tab", { name: "마이볼링" }).waitFor();

  // The post is opened with its purchase in view, so that the way through the shop has a purchase
  // to return to.
  const post = { board_idx: "4", post_idx: firstPostIds.market + 1 };
  await app.open("PostsNavigation", { screen: "Show", params: { ...post, navigate: "PointShop" } });
  await app.press("충전하기");
  await app.press("출석체크");
  await app.press("핀받기");
  await app.press("닫기");
  await app.seeNo("광고보고 2배로 받으세요!");
  await app.press("뒤로");
  await app.seeNo(attended);
  await app.press("내역보기");
  await app.press("충전하기", app.page.getByTestId("history-Charge"));
  await app.seeNo("충전내역");
  // A single back from the history must reach the purchase, past the shop that lay between.
  await app.press("뒤로");
  await app.see(consent);
  // Of the 50 that it costs, 25 were lacking before.
  await app.see(/^20개$/);
  await app.seeNo("핀상점");
});

journey("goods are filtered by a chip, and open once their hit is counted", async ({ app }) => {
  await app.open("Goods");
  await app.see("32,000원");
  await app.see("20%");
  await app.press("생활");
  await app.seeNo("스트라이크 티셔츠 블루");
  await app.answer({ links: { canOpen: true } });

  // The first hit fails, so no link may be opened. The double press that follows must count one
  // hit and open one link.
  await app.cut("apiv2/goods/hit", 1);
  await app.press("토브린 머그컵");
  await app.settle();
  expect(await app.asked("links")).toEqual([]);
  await app.pressTwice("토브린 머그컵");
  await app.settle();
  expect(await app.asked("links")).toHaveLength(1);
  expect(await app.server.rows("select id, hits from goods where hits")).toEqual([
    { id: 2, hits: 1 },
  ]);
  // The link itself is followed, and the missing filter chip shows that it leads to the article
  // and not back to the list.
  await app.page.goto(String((await app.asked("links"))[0]?.url));
  await app.see("토브린 머그컵");
  await app.seeNo("생활");
});
