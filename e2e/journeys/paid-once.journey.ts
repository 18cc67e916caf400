/*
 * Lets the server take a purchase while its answer is lost, has the member buy again, and counts
 * the payments in the database. The helpers press through the dialogs of a vote or a draw, and
 * `purchases` joins them to the requests to be disturbed and the message of success. The count is
 * taken before a purchase and compared afterwards, so earlier payments of the same member don't
 * matter. A last journey holds answers back instead, and checks that the app doesn't report a lack
 * before it knows of one.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { festivalRounds, missions } from "../../server/missions/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { expireLogin, holdBack } from "../support/steps.ts";

const consent = "사용된 핀은 환불되지 않습니다. 이에 동의합니다.";
const dialog = (app: App) => app.page.getByRole("dialog");

async function vote(app: App, card: "vote-item" | "my-club") {
  await app.press("투표", app.page.getByTestId(card).first());
  await app.press(consent);
  await app.press("투표하기");
}

/**
 * The same label stands on the page and in the dialog it opens, so the second press is confined to
 * the dialog.
 */
async function enterDraw(app: App) {
  await app.press("응모하기");
  await app.press(consent);
  await app.press("응모하기", dialog(app));
}

/**
 * The answer to `write` is the one that gets lost, and `question` is the request that the troubled
 * variant makes fail. For the first vote both share one path.
 */
const purchases = [
  {
    mission: missions.vote,
    write: `apiv2/missions/${missions.vote}/votes`,
    question: `apiv2/missions/${missions.vote}/votes`,
    buy: (app: App) => vote(app, "vote-item"),
    success: "블루 오로라 펄에 투표가 완료되었습니다.",
  },
  {
    mission: missions.club,
    write: `apiv2/missions/${missions.club}/votes/clubs`,
    question: `apiv2/missions/${missions.club}/votes/myclubs`,
    buy: (app: App) => vote(app, "my-club"),
    success: /에 투표가 완료되었습니다./,
  },
  {
    mission: missions.draw,
    write: `apiv2/draw/${missions.draw}/apply`,
    question: `apiv2/draw/${missions.draw}/my`,
    buy: enterDraw,
    success: "(소모핀: 20개)",
  },
];

/**
 * Spent pins are the rows with a negative amount. The order by id keeps new payments at the end,
 * which lets a caller cut off the older ones with `slice`.
 */
const payments = (app: App) =>
  app.server.rows(
    "select amount from pins where member_id = ? and amount < 0 order by id",
    people.demo,
  );

/** The page is left, the login expires, and once the same member is back the server fails. */
async function meetTrouble(app: App, { mission, question, buy }: (typeof purchases)[number]) {
  await app.open(["Main", "Home"]);
  await expireLogin(app);
  await app.open(["Main", "Mission"]);
  await app.submitLogin();
  await app.see("매일 최대 25핀 받기");
  await app.open("MissionShow", { missionId: mission });
  await app.settle();
  // The failure starts after the mission's page has settled, so that it meets the purchase and not
  // the opening. The server recovers before the caller tries once more.
  await app.server.fail(question, { message: "점검 중입니다." });
  await buy(app);
  await app.see("점검 중입니다.");
  await app.server.recover();
}

// The first element fills the title, the second is the trouble to run between the two purchases;
// `undefined` skips it.
journey.for([
  ["stays", undefined],
  ["leaves, signs in anew and meets a failing server", meetTrouble],
] as const)(
  "a vote or an entry whose answer was lost is paid once by whoever %s",
  async ([, trouble], { app }) => {
    await app.signIn();
    for (const purchase of purchases) {
      const { mission, write, buy, success } = purchase;
      const paid = (await payments(app)).length;
      await app.open("MissionShow", { missionId: mission });
      await app.loseLine(write);
      await buy(app);
      await app.see("알 수 없는 오류가 발생했습니다.");
      await app.seeNo("알 수 없는 오류가 발생했습니다.");
      // One payment more, despite the error: the request did arrive, and just its answer was lost.
      // The same count after the repetition therefore means that nothing was charged twice.
      expect(await payments(app)).toHaveLength(paid + 1);

      // So late the server takes a repetition for another one.
      await app.server.control("clock/pass", { seconds: 60 });
      await app.reconnect();
      await trouble?.(app, purchase);
      await buy(app);
      await app.see(success);
      await app.settle();
      expect(await payments(app)).toHaveLength(paid + 1);
    }
  },
);

journey("after lost answers, votes are filled up to the number chosen last", async ({ app }) => {
  await app.signIn();
  const paid = (await payments(app)).length;
  await app.open("MissionShow", { missionId: missions.vote });
  for (const [count, isLost] of [
    ["1", true],
    ["3", true],
    ["4", false],
  ] as const) {
    if (isLost) await app.loseLine(`apiv2/missions/${missions.vote}/votes`);
    await app.press("투표", app.page.getByTestId("vote-item").first());
    await app.field("투표수").fill(count);
    await app.press(consent);
    await app.press("투표하기");
    await app.see(isLost ? "알 수 없는 오류가 발생했습니다." : /에 투표가 완료되었습니다./);
    // The message must be gone before the next round, which could otherwise take the old one for
    // its own.
    await app.seeNo("알 수 없는 오류가 발생했습니다.");
    await app.reconnect();
  }
  const votes = (await payments(app)).slice(paid);
  // The number chosen is a total, not an addition. One vote costs 10; raising the choice from 1 to
  // 3 adds two votes for 20, and from 3 to 4 one more for 10, which makes 40 for four votes.
  expect(votes).toEqual([10, 20, 10].map((price) => ({ amount: -price })));
});

journey("an entry in the festival's draw is paid once, too", async ({ app }) => {
  const entry = `apiv2/draw/${festivalRounds[0]}/apply`;
  // Resetting comes before the sign-in and the count, since both rely on the server's data as it
  // is from then on.
  await app.server.control("reset?at=2023-11-10 12:00:00");
  await app.signIn();
  await app.open("Festival", { tabIdx: 4 });
  await app.see(/\d+명 참가중/);
  await app.settle();
  const paid = (await payments(app)).length;

  await app.loseLine(entry);
  await app.press("응모하기");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.server.control("clock/pass", { seconds: 60 });
  await app.reconnect();
  await app.open("Main");
  await app.open("Festival", { tabIdx: 4 });
  await app.press("응모하기");
  await app.see("행운을 빌어요🍀");
  await app.press("확인");
  expect(await payments(app)).toHaveLength(paid + 1);

  // The previous entry was confirmed, so this press is a new purchase and must be paid, but once,
  // even though its first answer is lost as well.
  await app.server.control("clock/pass", { seconds: 60 });
  await app.loseAnswer(entry, 1);
  await app.press("응모하기");
  await app.see("행운을 빌어요🍀");
  expect(await payments(app)).toHaveLength(paid + 2);
});

journey("an entry in the contest is paid once, and leaves room for more", async ({ app }) => {
  async function enter() {
    await app.press("다음");
    await dialog(app).getByRole("checkbox").check();
    await app.press("참가하기", dialog(app));
  }
  await app.signIn();
  const paid = (await payments(app)).length;
  await app.open("MissionShow", { missionId: missions.solo });
  await app.press("참가하기");
  await app.page.getByRole("checkbox").filter({ visible: true }).first().click();
  let isLost = false;
  await app.page.route("**/solo/record*", async (route) => {
    // The list goes on showing the games as free.
    if (route.request().method() === "GET") return route.abort();
    if (isLost) return route.fallback();
    // The flag is set before the fetch is awaited, so that a further request in the meantime
    // passes through. `fetch` lets the server book the entry, and `abort` keeps its answer from
    // the app.
    isLost = true;
    await route.fetch();
    await route.abort();
  });
  await enter();
  await app.see("알 수 없는 오류가 발생했습니다.");
  await enter();
  await app.press("추가참여하기");
  await app.seeNo(/잔여/);
  expect(await payments(app)).toHaveLength(paid + 1);
});

// Each case names a request to hold back, a text that shows the screen is ready, and the text that
// would claim a lack. The latter must not appear while the answer is outstanding.
journey("what is not known yet is neither no pins, no clubs nor no entries", async ({ app }) => {
  const short = "핀이 부족합니다.";
  await app.signIn();
  await app.settle();
  for (const { mission, slow, open, ready, lacking } of [
    {
      mission: missions.vote,
      slow: "apiv2/bluepin/balances",
      open: () => app.press("투표", app.page.getByTestId("vote-item").first()),
      ready: "투표하시겠습니까?",
      lacking: short,
    },
    {
      mission: missions.draw,
      slow: "apiv2/bluepin/balances",
      open: () => app.press("응모하기"),
      ready: "응모수를 설정해주세요!",
      lacking: short,
    },
    {
      mission: missions.club,
      slow: `apiv2/missions/${missions.club}/votes/myclubs`,
      ready: "랭킹",
      lacking: "가입된 클럽이 없습니다.",
    },
    {
      mission: missions.solo,
      slow: `apiv2/missions/${missions.solo}/solo/myrecords`,
      ready: "나의참가현황",
      lacking: "참가기록이 없습니다.",
    },
  ]) {
    await app.start();
    const release = await holdBack(app, slow);
    await app.open("MissionShow", { missionId: mission });
    await open?.();
    await app.see(ready);
    await app.settle();
    // The text is passed as the message too, so that a failure tells which case of the loop it
    // belongs to.
    expect(await app.text(lacking).count(), lacking).toBe(0);
    release();
    await app.reconnect();
  }
});
