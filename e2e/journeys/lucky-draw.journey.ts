/*
 * Plays the daily card draw from the first press to the payment, with an advertisement between the
 * two. `openHome` decides how the advertisement ends before the event opens, and `drawFirstCard`
 * leads up to it. `paid` and `draws` read the server's tables, so that what was really granted can
 * be held against what the page claims.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { shift, today } from "../../server/clock.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const event = "apiv2/missions/daily/lucky-draw/1";
/**
 * Counts only pins whose `once` value starts with "card:", so the member's other pins don't
 * disturb the numbers. Ordering by id puts the first payment first.
 */
const paid = (app: App) =>
  app.server.rows<{ amount: number }>(
    "select amount from pins where member_id = ? and once like 'card:%' order by id",
    people.demo,
  );
const draws = (app: App) =>
  app.server.rows("select uid from card_draws where member_id = ?", people.demo);

async function openHome(app: App, advertisement: "watch" | "close" | "fail") {
  await app.signIn();
  await app.answer({ advertisement });
  await app.openLink("tovrin://luckydraw/1");
  await app.see("뽑기 시작하기");
}

async function drawFirstCard(app: App) {
  await app.press("뽑기 시작하기");
  // The second tap must not draw again; the counts of draws and payments would show it.
  await app.pressTwice("2번 카드");
  await app.see("광고가 곧 나와요.");
}

journey("both draws of a day are paid, and then the event rests", async ({ app }) => {
  await openHome(app, "watch");
  await app.page.getByRole("img", { name: /님 1,000핀 뽑기 당첨/ }).waitFor();

  await drawFirstCard(app);
  await app.see("축하드려요!");
  const [first] = await paid(app);
  // The paid amount comes from the server, written the Korean way: 1000 reads 1,000.
  await app.see(`토브린 ${first?.amount.toLocaleString("ko")}핀 지급 완료`);

  await app.press("광고보고 핀 더 받기");
  await app.press("1번 카드");
  await app.see("광고 시청하고 핀을 더 받았어요!");
  await app.seeNo("광고보고 핀 더 받기");
  expect(await paid(app)).toHaveLength(2);
  expect(await draws(app)).toHaveLength(2);

  await app.press("뒤로");
  await app.see("새로운 뽑기는 다음날 열려요!");
  expect(await app.page.getByRole("button", { name: "이미 참여 완료했어요" }).isDisabled()).toBe(
    true,
  );

  await app.press("공유");
  expect(JSON.stringify(await app.asked("share"))).toContain('{"key":"luckydraw","value":"1"}');
});

journey("midnight takes no prize away, and brings a new first draw", async ({ app }) => {
  await app.server.control("clock", { at: `${today()} 23:50:00` });
  await openHome(app, "watch");
  // The reward request is cut off, so the card is drawn but still unpaid when the clock passes
  // midnight.
  await app.cut(`${event}/reward`, 1);
  await drawFirstCard(app);
  await app.see("돌아가기");

  await app.server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  // Now the payment is booked and only its answer is lost. The poll waits for the row, and the
  // next retry must report it as paid without adding a second.
  await app.loseAnswer(`${event}/reward`, 1);
  await app.press("다시 시도");
  await expect.poll(() => paid(app)).toHaveLength(1);
  await app.press("다시 시도");
  await app.see(/지급 완료/);
  expect(await paid(app)).toHaveLength(1);

  await app.press("광고보고 핀 더 받기");
  await app.press("3번 카드");
  await app.see("광고가 곧 나와요.");
  await app.see(/지급 완료/);
  expect(await paid(app)).toHaveLength(2);

  await app.press("혜택 홈으로 가기");
  await app.seeNo(/지급 완료/);
  await app.press("카드뽑기");
  // The draw made after midnight counted as the first of the new day, so one more is still open.
  await app.see("광고보고 한번 더 뽑기");
});

journey("an advertisement that is closed early or fails pays nothing", async ({ app }) => {
  await openHome(app, "close");
  await drawFirstCard(app);
  await app.see("핀 지급 실패");
  await app.press("확인");
  // The draw itself is taken back, which lets the member start again.
  await expect.poll(() => draws(app)).toEqual([]);

  await app.press("뽑기 시작하기");
  await app.see("오늘의 행운은?");
  await app.press("뒤로");
  await app.press("나가기");

  await app.answer({ advertisement: "fail" });
  await drawFirstCard(app);
  await app.see("앗! 광고를 불러오지 못했어요.");
  await app.press("확인");
  await app.see("뽑기 시작하기");
  await app.seeNo("핀 지급 실패");
  expect(await paid(app)).toEqual([]);
});

journey(
  "the reveal claims no payment that failed, and never locks the member in",
  async ({ app }) => {
    await openHome(app, "watch");
    await app.press("뽑기 시작하기");
    await app.see("오늘의 행운은?");
    // Lets the requests of the opening screen finish, so that the single failure set next hits the
    // draw.
    await app.settle();
    await app.server.fail(event, { times: 1, message: "뽑기 점검 중입니다." });
    await app.press("2번 카드");
    await app.see("뽑기 점검 중입니다.");

    await app.server.fail("apiv2/admob/reward/valid", { times: 1, message: "광고 점검 중입니다." });
    await app.press("2번 카드");
    await app.see("광고가 곧 나와요.");
    await app.see("광고 점검 중입니다.");
    await app.press("돌아가기");

    await app.server.fail(`${event}/reward`, { times: 1, message: "지급 점검 중입니다." });
    await drawFirstCard(app);
    await app.see("지급 점검 중입니다.");
    // The way out must be there while the payment is still open, and no text may claim that it was
    // made.
    await app.see("돌아가기");
    await app.seeNo(/지급 완료/);
    expect(await paid(app)).toEqual([]);
    await app.press("다시 시도");
    await app.see(/지급 완료/);
    expect(await paid(app)).toHaveLength(1);

    await app.answer({ advertisement: "close" });
    await app.press("광고보고 핀 더 받기");
    await app.see("재도전 실패");
  },
);
