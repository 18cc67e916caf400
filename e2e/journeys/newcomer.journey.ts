/*
 * Follows a new member from an empty account to a club and first pins, and then checks that a
 * logout removes one member's data before another signs in on the same page. The first journey
 * needs two apps at once, since a friend who manages the club must accept the request. The second
 * gathers private values from the database, proves that they can be found while signed in, and
 * searches for them again after the logout and after the newcomer's login.
 */
import { expect } from "vitest";

import { newcomer, people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { seeTab } from "../support/steps.ts";

const club = "잠실 스트라이커즈";
const noClub = "아직 소속된 클럽이 없네요.";

async function signInAsNewcomer(app: App) {
  await app.press("로그인", app.header);
  await app.submitLogin(newcomer);
  await app.header.getByLabel("내 프로필").waitFor();
}

journey(
  "a newcomer taps their way to a first score, a club and their first pins",
  async ({ app, friend }) => {
    await app.start();
    await signInAsNewcomer(app);
    await app.press("마이볼링");
    await app.see(noClub);

    await app.press("연습게임기록");
    for (const [game, score] of Object.entries({ G1: "150", G2: "171", G3: "204" }))
      await app.field(game).fill(score);
    await app.press("저장");
    // The average of the three games: (150 + 171 + 204) / 3 = 525 / 3 = 175.
    await app.see("175.0");

    await app.press("클럽찾기");
    await app.press(club);
    await app.press("가입");
    await app.field("클럽 닉네임").fill("새얼굴");
    await app.text("클럽운영진에 출생년도").click();
    await app.press("신청");
    await app.see("가입대기");

    await friend.signIn();
    await friend.press("마이볼링");
    await friend.text(club).first().click();
    await friend.press("관리");
    await friend.text("새얼굴").click();
    await friend.press("수락");
    await friend.see("가입이 수락되었습니다.");

    // The member's page lay beneath all the while.
    await app.press("뒤로");
    await app.see("클럽만들기");
    await app.page.goBack();
    await seeTab(app, "마이볼링");
    await app.see(club);
    await app.seeNo(noClub);

    await app.press("미션");
    await app.press("출석하기");
    await app.press("핀받기");
    await app.press("미션 보러가기");
    await app.press("내 프로필");
    // The anchors matter: without them 15개 or 25개 would pass for the 5 pins of the check-in.
    await app.see(/^5개$/);
  },
);

journey("after a logout nothing of the member is left on any tab", async ({ app }) => {
  const [first] = await app.server.rows<Record<string, string>>(
    "select email, phone, birth, ref_code from members where id = ?",
    people.demo,
  );
  const token = await app.signIn();
  // The name stands under public posts, too; these are seen by nobody else.
  const secrets = [...Object.values(first ?? {}), token, "볼링장별 나의 기록"];
  // Returns those secrets that occur in the app's memory, local storage or the page's markup, in
  // the order of `secrets`, which lets the result be compared with the whole list.
  const found = () =>
    app.page.evaluate((words) => {
      const all = JSON.stringify([
        window.tovrin?.memory?.(),
        localStorage,
        document.body.innerHTML,
      ]);
      return words.filter((word) => all.includes(word));
    }, secrets);
  const cachedProfiles = () =>
    app.page.evaluate(() => JSON.stringify(window.tovrin?.memory?.()).includes('"my_club"'));

  await app.press("마이볼링");
  await app.see("볼링장별 나의 기록");
  await app.press("미션");
  await app.see("출석체크하고");
  await app.press("랭킹");
  await app.press("친구");
  await app.see("친구관리");
  await app.press("내 프로필");
  await app.press("프로필 수정");
  await app.see("로그아웃");
  // Finding every secret here gives the empty result after the logout its meaning; a search that
  // looked in the wrong place would fail at this point.
  expect(await found()).toEqual(secrets);

  await app.press("로그아웃");
  await app.press("확인");
  await app.header.getByLabel("로그인").waitFor();
  await app.settle();
  await expect.poll(found).toEqual([]);
  expect(await cachedProfiles()).toBe(false);

  // The rankings begin anew beneath the sign-in, and must show the page that their menu marks.
  await app.press("랭킹");
  await signInAsNewcomer(app);
  await app.see("게임수 0/9");
  // The row may exist on a page that stands off to the side, so its left edge is checked as well.
  // Without a box `x` is undefined, both comparisons are false, and polling goes on.
  const ownRow = app.page.getByRole("button", { name: /첫볼링 0.0/ });
  await expect
    .poll(async () => (await ownRow.boundingBox())?.x)
    .toSatisfy((x) => x >= 0 && x < 390);

  await app.press("마이볼링");
  await app.see(noClub);
  await app.header.getByLabel("채팅", { exact: true }).waitFor();
  await app.press("내 프로필");
  await app.see(newcomer.email);
  await app.see(/^0개$/);
  expect(await found()).toEqual([]);
});
