/*
 * Plays the Festival screen as a member, an uncertified member, a member short of pins and a
 * guest. Failures, canned answers and the server's time are set before the press that meets them.
 * What the screen then shows is held against the coupons in the database and the list of spins
 * sent; where no spin may happen, an empty list shows that the refusal came before the request.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { shift, today } from "../../server/clock.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const spin = "apiv2/roulette/1/spin";

/** Which of the wheel's six fields is under the pointer. */
const fieldOnTop = (app: App) =>
  app.page.getByTestId("wheel").evaluate((wheel) => {
    const { a, b } = new DOMMatrix(getComputedStyle(wheel).transform);
    // A turn of 60° gives an angle of π/3, which is one field, and 6 - 1 = 5; a turn of -60° gives
    // 7 % 6 = 1. Starting from 6 keeps the sum between 3 and 9, so the remainder is not negative.
    return Math.round(6 - (Math.atan2(b, a) * 3) / Math.PI) % 6;
  });

journey("the wheel stops on the prize, once a day", async ({ app }) => {
  await app.signIn();
  await app.openLink("tovrin://festival/2");
  await app.see("쿠폰이 없습니다.");
  await app.settle();

  // The refused spin comes first, so that the win after it shows that a refusal does not use up
  // the day.
  await app.server.fail(spin, { times: 1, status: 400, message: "soldout" });
  await app.press("START");
  await app.see("😥 죄송합니다.");
  await app.press("확인");
  await app.seeNo("😥 죄송합니다.");

  await app.pressTwice("START");
  await app.see("🎁 축하합니다.");
  // The key of the prize with the coupon's title is its place on the wheel, to be compared with
  // where the wheel stops.
  const [coupon] = await app.server.rows<{ title: string; code: string; field: number }>(
    `select title, code, field.key as field from coupons, roulettes, json_each(prizes) as field
     where member_id = ? and once like 'roulette:%' and field.value ->> 'title' = title`,
    people.demo,
  );
  await app.see(new RegExp(`${coupon?.title}상품에`));
  await expect.poll(() => fieldOnTop(app)).toBe(coupon?.field);
  await app.press("확인");

  await app.press("복사");
  expect(JSON.stringify(await app.asked("clipboard"))).toContain(`"${coupon?.code}"`);
  await app.press("START");
  await app.see(/오늘은 이미 참여하셨군요!/);
  // The refused spin and one for the double press make two; the third press was answered without a
  // request.
  expect(await app.sent(spin)).toHaveLength(2);

  // One second past midnight is enough for a new day. The event stands for a return to the page,
  // which makes it drop yesterday's coupon.
  await app.server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  await app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await app.see("쿠폰이 없습니다.");
  await app.press("START");
  await app.see("🎁 축하합니다.");
});

journey("a prize without a place on the wheel is told by the card alone", async ({ app }) => {
  await app.signIn();
  await app.open("Festival", { tabIdx: 2 });
  await app.settle();
  await app.stub(spin, { item: { title: "볼 타월" }, coupon: "AB-12" });
  await app.press("START");
  await app.see(/볼 타월상품에/);
  // An unturned wheel has field 0 on top, so the unknown prize has not moved it to some other
  // field.
  await expect.poll(() => fieldOnTop(app)).toBe(0);
  await app.press("확인");
  await app.see("AB-12");
});

journey("a balance that could not be read is not called too small", async ({ app }) => {
  await app.signIn();
  // Set before the screen opens, so that its first reading of the balance already fails.
  await app.server.fail("apiv2/bluepin/balances", { status: 400 });
  await app.open("Festival", { tabIdx: 2 });
  await app.see("쿠폰이 없습니다.");
  await app.settle();
  await app.press("START");
  await app.see("보유핀을 불러오지 못했습니다.");
  await app.seeNo("🎳 핀이 부족합니다.");
  expect(await app.sent(spin)).toEqual([]);
});

journey("too few pins lead to the pin shop, and nothing is spun", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.open("Festival", { tabIdx: 2 });
  await app.settle();
  await app.press("START");
  await app.see("🎳 핀이 부족합니다.");
  await app.press("핀상점 바로가기");
  await app.see("이번주 소멸예정");
  await app.seeNo("🎳 핀이 부족합니다.");
  await app.press("뒤로");
  await app.see("쿠폰이 없습니다.");
  expect(await app.sent(spin)).toEqual([]);
});

journey("an uncertified member is asked to certify on every tab", async ({ app }) => {
  await app.server.control("reset?at=2023-11-10 12:00:00");
  await app.signIn(people.uncertified);
  // A link to a tab that does not exist shows the draw.
  for (const [tab, button] of [
    [2, "START"],
    [0, "출석하러가기"],
    [9, "응모하기"],
    [1, "나의 기록보기"],
  ] as const) {
    await app.openLink(`tovrin://festival/${tab}`);
    await app.see(button);
    await app.settle();
    await app.press(button);
    const sheet = app.page.getByRole("dialog").filter({ hasText: /인증/ });
    await sheet.press("Escape");
    // A sheet still open from one tab would pass for the sheet of the next.
    await sheet.waitFor({ state: "hidden" });
  }
  expect(await app.sent(spin)).toEqual([]);
});

journey("a coupon whose answer was lost is shown all the same", async ({ app }) => {
  await app.signIn();
  await app.open("Festival", { tabIdx: 2 });
  await app.settle();
  // The member presses once: the coupon must turn up without a second spin being asked for.
  await app.loseAnswer(spin, 1);
  await app.press("START");
  await app.see("복사");
});

journey("a guest browses tabs and goods, and signs in to take part", async ({ app }) => {
  await app.open("Festival");
  await app.answer({ links: { canOpen: true } });
  await app.see("출석하러가기");
  await app.openLink("tovrin://festival/3");
  await app.see("구매하러가기");
  await app.settle();
  await app.page.getByText("구매하러가기").first().click();
  expect(JSON.stringify(await app.asked("links"))).toContain("/tessavo/");

  await app.page.getByRole("radio").nth(1).click();
  const pages = await app.sent("apiv2/goods/list");
  // Choosing another keyword starts again at the first page; the "&" after the 1 keeps page 10
  // from matching.
  expect(pages.map((request) => request.url()).join()).toMatch(/page=1&keyword_id=[1-9]/);

  await app.press("공유");
  await app.press("카카오톡");
  // The shared link must carry the tab that is open, here 3, and not just the screen.
  await expect
    .poll(async () => JSON.stringify(await app.asked("share")))
    .toContain('{"key":"festival","value":"3"}');
  await app.page.getByRole("dialog", { name: "카카오톡 메시지" }).press("Escape");

  await app.press("행운 룰렛");
  await app.press("START");
  await app.see("로그인 후에 이용 가능합니다.");
  expect(await app.sent(spin)).toEqual([]);
});
