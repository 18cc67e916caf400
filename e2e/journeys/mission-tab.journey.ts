/*
 * Exercises the mission tab, where members earn pins by watching advertisements and find winners,
 * missions, draws and the shop. openTab signs in and waits for the advertisement offer, so the
 * journeys that use it begin on a loaded tab. Guests and cold starts by link are handled without
 * it, since there the login itself is in question. Payments are checked in the pins table, and
 * other effects through recorded requests and the text shown.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { missions } from "../../server/missions/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { closeAdEarly, holdBack, seeDuring } from "../support/steps.ts";

const freePins = "매일 최대 25핀 받기";

async function openTab(app: App, email?: string) {
  await app.signIn(email);
  await app.open(["Main", "Mission"]);
  await app.see(freePins);
}

journey("a guest is sent to the sign-in, and no counter is read", async ({ app }) => {
  await seeDuring(app, "로그인 후 이용해주세요.", app.open(["Main", "Mission"]));
  await app.field("비밀번호").waitFor();
  // Read after the password field has appeared, when the tab has had its chance to ask for the
  // counters.
  expect(await app.sent("apiv2/admob")).toEqual([]);
  expect(await app.sent("apiv2/bluepin/attendance")).toEqual([]);

  // The sign-in stands in place of the tabs, and yet the browser's back stays in the app.
  await app.page.goBack();
  await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();
});

journey("the link opens the tab at a cold start, however slow the login", async ({ app }) => {
  await app.signIn();
  // With the profile's answer held, the login stays undecided. The tab may show its heading
  // meanwhile, but must neither offer pins nor treat the member as a guest until release is
  // called.
  const release = await holdBack(app, "api/member/modify/info");
  // Encoding turns the link into tovrin%3A%2F%2Fmission, which keeps its colon and slashes from
  // being read as part of the outer address.
  await app.start(`/?link=${encodeURIComponent("tovrin://mission")}`);
  await app.see("무료로 ‘핀’ 받아가세요!");
  await app.settle();
  release();

  await app.see(freePins);
  await app.seeNo("로그인 후 이용해주세요.");
});

journey("advertisements pay five times a day, and only when watched", async ({ app }) => {
  const paid = () =>
    app.server.rows(
      "select amount from pins where member_id = ? and title = '영상 광고 시청'",
      people.second,
    );
  async function watch() {
    await app.see("보상이 지급됩니다");
    await app.press("광고 닫기");
    await app.see(/핀 5개를 받았어요/);
  }
  await openTab(app, secondMember.email);

  // Two quick presses may ask for one advertisement only, and closing it early must leave the pins
  // table without a payment.
  await app.pressTwice("보상받기");
  await closeAdEarly(app);
  expect(await app.sent("apiv2/admob/reward/valid")).toHaveLength(1);
  await app.seeNo("핀 받기 완료!");
  expect(await paid()).toEqual([]);

  await app.press("보상받기");
  await watch();
  await app.see("1/5");

  // Three more on another phone.
  const token = await app.server.signIn({ memberId: people.second });
  // These views bypass the page, which still shows 1/5. With the next one watched here the sum is
  // 1 + 3 + 1 = 5, so the table holds five payments of 5 pins, the 25 that the offer names.
  for (let view = 0; view < 3; view++)
    await app.server.watchAd(token, people.second, { action: "adview" });
  await app.press("광고 또 보고 핀받기");
  await watch();
  expect(await paid()).toEqual(Array(5).fill({ amount: 5 }));

  // The list would greet with a dialog.
  await app.stub("apiv2/missions/new", []);
  await app.press("드로우 참여하기");
  await app.press("뒤로");
  await app.see("5/5");
  expect(await app.page.getByRole("button", { name: "보상받기" }).isDisabled()).toBe(true);
});

journey("the tab announces winners, and leads to missions, draws and the shop", async ({ app }) => {
  // The second winner has no phone, so the sentence must close up without brackets. The type
  // decides the word after the title: draw gives 드로우, solo gives 투표.
  await app.stub("apiv2/missions/winners/open", [
    { name: "김*늘", phone: "(1234)", missionTitle: "볼링공", missionType: "draw" },
    { name: "이*윤", phone: null, missionTitle: "가을 대회", missionType: "solo" },
  ]);
  await openTab(app);
  await app.see("김*늘(1234) 님, 볼링공 드로우 당첨을 축하드립니다!");
  await app.see("이*윤 님, 가을 대회 투표 당첨을 축하드립니다!");

  const titles = await app.server.rows<{ title: string }>(
    "select title from missions where id in (?, ?) order by id",
    missions.vote,
    missions.closedVote,
  );
  // Relies on the id of the running vote being lower than that of the closed one, because the rows
  // come ordered by id.
  const [running = "", closed = ""] = titles.map(({ title }) => title);
  await app.see(running);
  await app.seeNo(closed);

  await app.answer({ links: { canOpen: true } });
  await app.press("테사벤 바로가기");
  await app.settle();
  // An array in toMatchObject must have the same length, so exactly one address was opened. %252F
  // is a slash encoded twice: first to %2F, then its percent sign to %25.
  expect(await app.asked("links")).toMatchObject([
    { url: expect.stringMatching(/pcode=\w+.*goods%252Fm_bowling_main_page\.html$/) as string },
  ]);

  // Set while the tab is already open, so it takes effect when the member returns: the
  // advertisement offer goes and the attendance row stays.
  await app.stub("apiv2/admob/exposure", { valid: false });
  await app.press("카드뽑기");
  await app.press("뒤로");
  await app.see("출석체크하고");
  await app.seeNo(freePins);
});

journey("the demo's winners pass by, and the timer's row opens the challenge", async ({ app }) => {
  // The cut comes before the tab opens, so the first load has no goods. The connection is restored
  // before leaving, which lets the return fetch them.
  await app.cut("apiv2/tessavo/item");
  await openTab(app);
  await app.see(/님, 게임 쿠폰 10장 드로우 당첨을 축하드립니다!/);
  await app.settle();
  await app.reconnect();
  await app.press("도전하기");
  await app.see("7.77초");

  // The shop was out of reach before.
  await app.press("뒤로");
  await app.see("미드나잇 우레탄 볼링공 15파운드");
});
