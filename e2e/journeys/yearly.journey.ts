/*
 * Follows the yearly bowling summary in the browser, against a server whose data and clock are set
 * anew for each case. Every journey begins with `arrive`, then opens the summary by link or by
 * screen name and checks what that day and that member are allowed to see. The expected figures
 * are worked out from the server's own rows. Payments are likewise checked in the `pins` table as
 * well as on the screen.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack } from "../support/steps.ts";

/** Signs a member in on a day around the turn of a year; the community is that of its last week. */
async function arrive(app: App, day: string, email?: string) {
  await app.server.control("reset?at=2025-12-26 12:00:00");
  await app.server.control("clock", { at: `${day} 09:00:00` });
  // Signing in comes last, so that it happens on the day of the case and not on that of the reset.
  await app.signIn(email);
}

/**
 * The inner address isn't encoded: for member 7 the link ends in `url=/record/summary?memberId=7`,
 * with a second `?`.
 */
const link = (memberId: number) =>
  `kakaolocal://kakaolink?url=/record/summary?memberId=${memberId}`;

journey("a shared link brings up a year, card by card", async ({ app, friend }) => {
  await arrive(app, "2026-01-09");
  await app.openLink("tovrin://record/summary");
  await app.see("2025’ 볼링 다이어리(feat. tovrin)");

  // Every figure again, from the games themselves.
  const games = await app.server.rows<{ month: number; score: number; kind: number }>(
    `select cast(substr(played_on, 6, 2) as integer) as month, score, kind from bowled
     where member_id = ? and played_on like '2025-%'`,
    people.demo,
  );
  // One decimal, as text: 180, 201 and 190 give "190.3". Without games it would be "NaN".
  const average = (some: typeof games) =>
    (some.reduce((sum, { score }) => sum + score, 0) / some.length).toFixed(1);
  // The query names no order and groups keep that of their first game, so the months are sorted by
  // number.
  const months = [...Map.groupBy(games, ({ month }) => month)].sort(([a], [b]) => a - b);
  const count = (test: (game: (typeof games)[0]) => boolean) => String(games.filter(test).length);
  const expected = [
    "볼링하늘",
    "2025.1.1~12.31",
    "토브린 회원평균",
    average(games),
    `Avg / ${games.length}Game`,
    "전체 ",
    "명중 ",
    "상위 ",
    "2025 월간에버 / 게임수",
    ...months.flatMap(([month, its]) => [`${month}월`, average(its), `${its.length}G`]),
    count(({ score }) => score >= 200),
    "200-up",
    "300",
    "Best",
    count(({ kind }) => kind === 1),
    "정모게임수",
    count(({ kind }) => kind === 3),
    "연습게임수",
    "볼링하늘 명예의 전당",
    "2025년 12월 3일 (수)",
    "잠실 스트라이크센터",
    "300",
  ];
  const title = (text: string) => app.page.getByText(text, { exact: true });
  // The three stand further and further down, so the page is scrolled through before its text is
  // read.
  for (const below of ["2025 월간에버 / 게임수", "연습게임수", "볼링하늘 명예의 전당"])
    await title(below).scrollIntoViewIfNeeded();
  // Three levels above the date is the element whose text is compared; other nesting would change
  // what is read.
  const diary = title("2025.1.1~12.31").locator("xpath=../../..");
  await expect
    .poll(async () => {
      const text = await diary.innerText();
      // Each part is sought behind the one found before it, so order counts and "300" must appear
      // twice. A missing part leaves `end` alone: in "a b c", the parts a, x, c leave just x,
      // which the failure then names.
      let end = 0;
      return expected.filter((part) => {
        const found = text.indexOf(part, end);
        if (found >= 0) end = found + part.length;
        return found < 0;
      });
    })
    .toEqual([]);

  // The shared link names the owner.
  await app.press("공유", app.header);
  await app.press("카카오톡");
  // Until something is shared, `at(-1)` is undefined and the check fails, so the poll asks again.
  await expect
    .poll(async () => JSON.stringify((await app.asked("share")).at(-1)))
    .toContain(`/record/summary?memberId=${people.demo}`);

  await friend.signIn("second@tovrin.app");
  await friend.openLink(link(people.demo));
  await friend.see("볼링하늘 명예의 전당");
  // This count doesn't wait, so it has to follow the line that waits for the page.
  expect(await friend.header.getByLabel("공유").count()).toBe(0);
});

journey("before New Year's Day there is only a date, and for others nothing", async ({ app }) => {
  await arrive(app, "2025-12-31");
  await app.open("MyRecordSummary");
  await app.see("🎳 기록이 집계중입니다.");
  await app.see(/김하늘님의\s2025 볼링 기록 통계는\s2026년 1월 1일에 공개됩니다.😎/);
  await app.press("확인");
  await app.seeNo("🎳 기록이 집계중입니다.");
  await app.seeNo("2025’ 볼링 다이어리(feat. tovrin)");

  await app.openLink(link(people.second));
  await app.see("기록이 공개되지 않았습니다.");
  await app.seeNo("2025’ 볼링 다이어리(feat. tovrin)");
});

journey("whoever rarely came by looks in a week early for ten pins", async ({ app }) => {
  await arrive(app, "2026-01-02", "second@tovrin.app");
  // Rows rather than a sum, so that paying twice would show as two entries.
  const pins = () =>
    app.server.rows("select amount from pins where member_id = ? and amount < 0", people.second);

  await app.open("MembersShow", { member_idx: people.demo });
  await app.open("MyRecordSummary");
  await app.see("2026년 1월 8일에 공개됩니다.");
  await app.see("(12월 출석 참가횟수: 2회)");
  // The payment, and the question that follows a fault, fail when its member has gone back already.
  await app.server.fail("apiv2/records/summary/paid", { times: 2, message: "점검 중" });
  // The refusal is held until the dialog has been closed, and so arrives on the screen behind it.
  const release = await holdBack(app, "apiv2/records/summary/paid");
  await app.press("10pin 으로 바로보기");
  await app.press("닫기");
  await app.seeNo("😥 아쉬워요.");
  release();
  await app.see("점검 중");
  await app.see("김하늘(볼링하늘)");
  expect(await pins()).toEqual([]);

  await app.open("MyRecordSummary");
  // The delay keeps the first request under way while the second press comes.
  await app.server.delay("apiv2/records/summary/paid", 300);
  // Paid, though the answer is lost.
  await app.loseAnswer("apiv2/records/summary/paid");
  await app.pressTwice("10pin 으로 바로보기");
  await app.see("기록이 공개되었습니다.");
  await app.see("2025.1.1~12.31");
  await app.seeNo("😥 아쉬워요.");
  // The path may be asked by other methods too, so just POSTs count; a second press that got
  // through would make three.
  const requests = await app.sent("apiv2/records/summary/paid");
  // The failed purchase and this one.
  expect(requests.filter((request) => request.method() === "POST")).toHaveLength(2);
  expect(await pins()).toEqual([{ amount: -10 }]);
});

journey(
  "cards wait for a server that is out of reach; a guest is sent to sign in",
  async ({ app }) => {
    await arrive(app, "2026-01-09");
    await app.server.fail("apiv2/records/summary/years");
    await app.open("MyRecordSummary");
    await app.see("기록을 조회중입니다.");
    await app.see("토브린 회원평균");
    await app.server.recover();
    await app.see(/^Avg \/ \d+Game$/);

    // The token goes before the restart, so that the app comes up as a guest and meets the link as
    // one.
    await app.page.evaluate(() => localStorage.removeItem("token"));
    await app.start();
    await app.openLink(link(people.demo));
    await app.see("로그인 후 이용해주세요.");
    await app.field("비밀번호").waitFor();
  },
);
