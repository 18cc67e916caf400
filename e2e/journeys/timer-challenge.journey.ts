/*
 * Plays the challenge of stopping a timer at 7.77 seconds, with its advertisements, gift boxes,
 * pins and coupons. `openHome` prepares the reward and brings the member to the start, `play`
 * makes one try, and the journeys then disturb what follows with refusals, lost answers, a new day
 * or an expired login. Two clocks are involved, the page's for the time on the timer and the
 * server's for the day and the length of a try. The tables of tries, pins and coupons decide in
 * the end whether a hit was kept and paid once.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { shift, today } from "../../server/clock.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { expireLogin } from "../support/steps.ts";

const event = "apiv2/missions/daily/second-challenge/2";
const register = "+ 테사벤 할인쿠폰 등록";

/**
 * Counts only rewards whose `once` key begins with `timer:`, so pins or coupons from elsewhere do
 * not disturb the result.
 */
const won = (app: App, table: "pins" | "coupons", memberId: number = people.demo) =>
  app.server.rows(`select id from ${table} where member_id = ? and once like 'timer:%'`, memberId);

async function openHome(app: App, rewardType: "pin" | "coupon", email?: string) {
  // The kind of reward is set before the member signs in and opens the challenge, so it is settled
  // before any try.
  await app.server.control("rewards/timer", { rewardType });
  await app.page.clock.setSystemTime(Date.now());
  await app.signIn(email);
  await app.answer({ advertisement: "watch", links: { canOpen: true } });
  await app.openLink("tovrin://secondchallenge/2");
  await app.see("7.77초");
  await app.press("도전하기");
  // Waits until the first screen has gone, because the callers go straight on to START or to the
  // way back.
  await app.seeNo("푸짐한 선물받을 주인공은?");
}

/** One try on a clock that stands still: STOP is touched so many milliseconds after START, or never. */
async function play(app: App, stopAt?: number) {
  const { clock, mouse } = app.page;
  // A trial click checks that START can be clicked, without clicking it. So the clock is not
  // stopped before the button is ready.
  await app.page.getByRole("button", { name: "START" }).click({ trial: true });
  // A slide takes its time from the clock, too, and would never end.
  await app.rest();
  // The server refuses a try that ends before it can have been played.
  await app.server.control("clock/pass", { seconds: 9 });
  const start = Date.now();
  await clock.setFixedTime(start);
  await app.press("START");
  // The mouse is already over STOP before the time is set, so pressing needs no further movement.
  await app.page.getByRole("button", { name: /STOP/ }).hover();
  if (stopAt !== undefined) {
    await clock.setFixedTime(start + stopAt);
    await mouse.down();
    // The finger goes up 300 ms after it came down. For 7770 that is 8.07 seconds, which would be
    // a miss, so a hit shows that the touch counts and not the release.
    await clock.setFixedTime(start + stopAt + 300);
    await mouse.up();
  }
  // Lets the clock run again from 9 seconds after START. Without a touch this is past the end of a
  // try, which is stored as 877, so the time-out follows.
  await clock.setSystemTime(start + 9000);
}

/**
 * Goes as far as the coupon that has been won but not registered yet, so the callers can decide
 * what happens to the claim.
 */
async function winCoupon(app: App, email?: string) {
  await openHome(app, "coupon", email);
  await play(app, 7770);
  await app.see("선물은 광고 시청 후 지급돼요.");
  await app.press("확인");
  await app.press("빨간 선물 상자");
  await app.see("테사벤 7천원 쿠폰 당첨");
}

journey(
  "five tries: misses, a time-out, a hit that is paid once, and the last",
  async ({ app }) => {
    await openHome(app, "pin");
    await app.press("뒤로");
    await app.press("나가기");
    await app.press("도전하기");

    await play(app, 7775);
    await app.see("도전 실패");
    // The doubled press must not use up two tries; the list of stored tries at the end would show
    // it.
    await app.pressTwice("광고보고 재도전");
    await play(app);
    await app.see("시간 초과");
    // An advertisement that is closed early gives no new try. The count still stands at 2 of 5
    // afterwards.
    await app.answer({ advertisement: "close" });
    await app.press("광고보고 재도전");
    await app.see("재도전 실패");
    await app.press("확인");

    await app.answer({ advertisement: "watch" });
    await app.press("광고보고 재도전 하기 (2/5)");
    // 7765 ms rounds up to 777 hundredths and is a hit, while 7775 became 778 and 7764 below
    // becomes 776. The winning range is thus 7765 to 7774.
    await play(app, 7765);
    await app.see("지금 바로 선물을 받으세요.");
    await app.server.fail(`${event}/reward`, { times: 1, message: "지급 점검 중입니다." });
    await app.press("확인");
    await app.pressTwice("파란 선물 상자");
    await app.see("지급 점검 중입니다.");
    await app.seeNo("적립된 핀은");
    await app.pressTwice("다시 시도");
    await app.see("토브린 100핀 당첨");
    // The box and the retry were both pressed twice, but only two requests went out: the refused
    // one and the one that paid.
    expect(await app.sent(`${event}/reward`)).toHaveLength(2);
    expect(await won(app, "pins")).toHaveLength(1);

    await app.press("혜택 홈으로 가기");
    await app.seeNo("토브린 100핀 당첨");
    await app.openLink("tovrin://secondchallenge/2");
    await app.press("광고보고 재도전 하기 (3/5)");
    await play(app, 7764);
    await app.press("광고보고 재도전");
    await play(app);
    await app.see("5회 도전 완료");
    await app.press("확인");
    await app.see("다음날 다시 참여할 수 있어요!");
    // The five tries in order: 7775 ms gives 778, the time-outs give 877, 7765 gives 777 and 7764
    // gives 776. Equality also rules out a sixth row.
    expect(
      await app.server.rows(
        "select stopped from timer_tries where member_id = ? order by id",
        people.demo,
      ),
    ).toEqual([778, 877, 777, 776, 877].map((stopped) => ({ stopped })));

    await app.press("공유");
    expect(JSON.stringify(await app.asked("share"))).toContain("토브린 - 7.77초 맞추기 도전");
  },
);

journey("a hit outlasts a failed reload and check, a lost answer and midnight", async ({ app }) => {
  await app.server.control("clock", { at: `${today()} 23:50:00` });
  await openHome(app, "pin");
  // Waits for the first reading of the event, so that it is not cut off by the route below.
  await app.settle();
  // Only reading the event fails. The try itself is sent with another method and goes on to the
  // server.
  await app.page.route(`**/${event}`, (route) =>
    route.request().method() === "GET" ? route.abort() : route.fallback(),
  );
  await play(app, 7770);
  await app.see("선물은 광고 시청 후 지급돼요.");
  await app.reconnect();

  // The day changes between the hit and its payment, so the reward belongs to yesterday's try when
  // it is claimed.
  await app.server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:01` });
  await app.loseAnswer(`${event}/reward`, 1);
  await app.server.fail("apiv2/admob/reward/valid", { times: 1, message: "광고 점검 중입니다." });
  await app.press("확인");
  await app.see("광고 점검 중입니다.");
  // The first retry follows the failed check of the advertisement, the second the lost answer to
  // the claim. One row of pins must be the result of both.
  await app.press("다시 시도");
  await app.press("파란 선물 상자");
  await app.press("다시 시도");
  await app.see("토브린 100핀 당첨");
  expect(await won(app, "pins")).toHaveLength(1);

  await app.press("혜택 홈으로 가기");
  await app.seeNo("토브린 100핀 당첨");
  await app.press("도전하기");
  await app.see("7.77초");
  await app.seeNo("무료로 ‘핀’ 받아가세요!");
  await app.press("도전하기");
  await play(app, 3000);
  await app.press("다음에");
  // The new day counts one try, the one just played; the hit from before midnight is not among
  // them.
  await app.see("광고보고 재도전 하기 (1/5)");
});

journey("failed tries and advertisements pay nothing and lead back home", async ({ app }) => {
  await openHome(app, "pin");
  await app.settle();
  // The event has been read already, so the one failure falls on the try that is sent after STOP.
  await app.server.fail(event, { times: 1, message: "도전 점검 중입니다." });
  await play(app, 7770);
  await app.see("도전 점검 중입니다.");
  await app.press("뒤로");
  await app.press("나가기");

  await app.press("도전하기");
  // 7774 ms is the last moment that still rounds to 777. It is a hit, and yet closing the
  // advertisement leaves it unpaid.
  await play(app, 7774);
  await app.answer({ advertisement: "close" });
  await app.press("확인");
  await app.see("보상 지급 실패");
  await app.press("확인");

  await app.answer({ advertisement: "watch" });
  // The try that the server refused is not counted, so this says 1 of 5 and not 2.
  await app.press("광고보고 재도전 하기 (1/5)");
  await play(app, 3000);
  await app.answer({ advertisement: "fail" });
  await app.press("광고보고 재도전");
  await app.see("앗! 광고를 불러오지 못했어요.");
  await app.press("확인");
  await app.see("광고보고 재도전 하기 (2/5)");
  await app.seeNo("보상 지급 실패");
  expect(await won(app, "pins")).toEqual([]);
});

journey("a coupon is called registered only once the server has issued it", async ({ app }) => {
  await winCoupon(app);
  await app.server.fail(`${event}/reward`, { times: 1, message: "쿠폰 점검 중입니다." });
  await app.press(register);
  await app.see("쿠폰 점검 중입니다.");
  // A failed claim must not leave the coupon called registered. The way from the home screen then
  // leads back to the same coupon.
  expect(await app.page.getByText("자동등록").count()).toBe(0);
  await app.press("혜택 홈으로 가기");
  await app.press("등록하러 가기");

  await app.pressTwice(register);
  await app.see("쿠폰이 자동등록되었어요.");
  // The refused claim and one more, in spite of the doubled press.
  expect(await app.sent(`${event}/reward`)).toHaveLength(2);
  expect(await won(app, "coupons")).toHaveLength(1);
  expect(await app.page.getByRole("button", { name: register }).isDisabled()).toBe(true);

  await app.press("테사벤 바로가기");
  expect((await app.asked("links")).map(({ url }) => url)).toEqual([
    expect.stringMatching(/pcode=\w{32}&apiKey=\w+$/),
  ]);
  await app.press("혜택 홈으로 가기");
  await app.seeNo("테사벤 7천원 쿠폰 당첨");
});

journey("a coupon is claimed only after the account is known to be linked", async ({ app }) => {
  // As long as it is open whether the account is linked, pressing the button must not claim the
  // coupon. The empty list of requests shows that it waits.
  await app.neverAnswer("apiv2/tessavo/userCheck");
  await winCoupon(app, secondMember.email);
  await app.press(register);
  expect(await app.sent(`${event}/reward`)).toEqual([]);

  // Now the check ends in failure instead of silence. The app asks for consent, but has still
  // claimed nothing.
  await app.cut("apiv2/tessavo/userCheck");
  await app.press(register);
  await app.see("동의하고 쿠폰받기");
  expect(await app.sent(`${event}/reward`)).toEqual([]);

  await app.reconnect();
  await app.press("동의하고 쿠폰받기");
  await app.see("동의 완료!");
  expect(await won(app, "coupons", people.second)).toHaveLength(1);
  expect((await app.asked("links")).map(({ url }) => url)).toEqual([
    expect.stringMatching(/pcode=\w{32}&apiKey=\w+&return_url=$/),
  ]);
});

journey("a hit of the last minute outlasts a lost answer, and is paid once", async ({ app }) => {
  await app.server.control("clock", { at: `${today()} 23:50:00` });
  await openHome(app, "pin");
  await app.settle();
  // Half a minute before midnight, so the try is played in the old day and its answer would arrive
  // in the new one.
  await app.server.control("clock", { at: `${today()} 23:59:30` });
  let tries = 0;
  await app.page.route(`**/${event}`, async (route) => {
    // Reading passes, and so does each later try, because the counter goes up only for requests
    // that are not GET. The first try alone takes the path below.
    if (route.request().method() === "GET" || tries++ > 0) return route.fallback();
    // The server gets and stores the try before its clock is moved. The other way round it would
    // belong to the new day.
    await route.fetch();
    // The event is read again in the new day, whose count of tries is 0.
    await app.server.control("clock", { at: `${shift(today(), { days: 1 })} 00:00:05` });
    await route.abort();
  });
  await play(app, 7770);
  await app.see("선물은 광고 시청 후 지급돼요.");
  // Sending the try again must not have stored it a second time.
  expect(
    await app.server.rows("select 1 from timer_tries where member_id = ?", people.demo),
  ).toHaveLength(1);
  await app.press("확인");
  await app.press("파란 선물 상자");
  await app.see("토브린 100핀 당첨");

  // Leaving for another screen and coming back must bring the finished result, without a second
  // claim.
  await app.open("FaqIndex");
  await app.press("뒤로");
  await app.see("토브린 100핀 당첨");
  expect(await app.sent(`${event}/reward`)).toHaveLength(1);
});

journey("a hit outlasts a dead line at STOP, and a login that expires then", async ({ app }) => {
  await openHome(app, "pin");
  await app.settle();
  // The settling above matters here: the home screen's own reading of the event would otherwise
  // use up one of the two cuts.
  await app.cut(event, 2);
  await play(app, 7770);
  await app.see("다시 시도");
  // The login ends while the hit still waits to be sent, so the retry leads through the sign-in
  // first.
  await expireLogin(app);
  await app.press("다시 시도");
  await app.submitLogin();
  await app.pressTwice("다시 시도");
  await app.see("선물은 광고 시청 후 지급돼요.");
  // What is stored is the time of STOP, 7770 ms as 777, however much later the retry arrived. One
  // row also means that none of the retries counted as a new try.
  expect(
    await app.server.rows("select stopped from timer_tries where member_id = ?", people.demo),
  ).toEqual([{ stopped: 777 }]);
});

journey("a guest hears before the challenge that it needs a login", async ({ app }) => {
  await app.start();
  for (const [link, start] of [
    ["secondchallenge/2", "도전하기"],
    ["luckydraw/1", "뽑기 시작하기"],
  ] as const) {
    await app.openLink(`tovrin://${link}`);
    await app.press(start);
    await app.see("로그인 후에 이용 가능합니다.");
    await app.field("비밀번호").waitFor();
  }
});

journey(
  "a linked member without a shop key gets the coupon and the plain shop",
  async ({ app }) => {
    // The account is linked, but there is no data for the shop. The coupon must be issued all the
    // same, and the link then ends at the plain page, with nothing added behind it.
    await app.stub("apiv2/tessavo/userCheck", { result: true, data: null });
    await winCoupon(app);
    await app.press(register);
    await app.see("쿠폰이 자동등록되었어요.");
    expect(await won(app, "coupons")).toHaveLength(1);
    await app.press("테사벤 바로가기");
    expect((await app.asked("links")).map(({ url }) => url)).toEqual([
      expect.stringMatching(/m_bowling_main_page\.html$/),
    ]);
  },
);
