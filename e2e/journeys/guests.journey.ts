/*
 * Walks the app as someone signed out, or whose login is not confirmed yet, and checks where
 * signing in leaves them. The journeys tap or follow what needs a member, then compare the route
 * in front or the text on screen. Where timing matters, the member request is cut or held back
 * before the login, so the app has to act without knowing who is there.
 */
import { expect } from "vitest";

import { leagues } from "../../server/leagues/demo.ts";
import { journey } from "../support/journey.ts";
import { arriveAt, holdBack, seeTab } from "../support/steps.ts";

const noAnswer = "알 수 없는 오류가 발생했습니다.";

/** Links to what only members may see. */
const membersPages = [
  "attendance",
  "record/summary",
  "bluepin/history",
  "settings/locations",
  "qa/1",
];

// Each link is followed twice, so a second sign-in piled on the first would still be there after
// the single step back. The last part asks the same after a login: one step back from the inquiry
// reaches the home tab.
journey("the sign-in lies once on top of what a guest's link wants", async ({ app }) => {
  await app.start();
  async function follow(link: string) {
    await app.openLink(`tovrin://${link}`);
    await app.rest();
    await app.field("비밀번호").waitFor();
  }
  for (const link of membersPages) {
    await follow(link);
    await follow(link);
    await app.page.goBack();
    await seeTab(app, "홈");
    await arriveAt(app, "Main/Home", link);
  }

  await follow("qa/1");
  await follow("qa/1");
  await app.submitLogin();
  await app.see("기록은 클럽별로 따로 집계됩니다.");
  await app.page.goBack();
  await arriveAt(app, "Main/Home", "after the sign-in");
});

journey("the mission tab asks a guest to sign in at each visit", async ({ app }) => {
  await app.start();
  for (const leave of [() => app.page.goBack(), () => app.press("뒤로")]) {
    await app.press("미션");
    await app.field("비밀번호").waitFor();
    await leave();
    await seeTab(app, "홈");
  }
});

journey("the friends' ranking waits for whoever signs in after a look at it", async ({ app }) => {
  // The observer runs in the page, so the text comes in as an argument. Its note in sessionStorage
  // also catches a message that was on screen only briefly.
  await app.page.addInitScript((text) => {
    new MutationObserver(() => {
      if (document.body?.innerText.includes(text)) sessionStorage.setItem("failed", "yes");
    }).observe(document, { childList: true, subtree: true });
  }, noAnswer);
  await app.start();
  await app.press("랭킹");
  await app.press("친구");
  await app.press("로그인", app.header);
  await app.submitLogin();
  await expect.poll(() => app.page.getByTestId("dot").count()).toBe(16);
  await app.settle();
  expect(await app.page.evaluate(() => sessionStorage.getItem("failed"))).toBeNull();
});

journey("a login that got no answer at the start is found when one comes", async ({ app }) => {
  await app.cut("api/member/modify/info");
  await app.signIn();
  await app.header.getByLabel("로그인").waitFor();
  await app.reconnect();
  // Nothing is tapped or restarted after the reconnection: this event has to make the app ask
  // again.
  await app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await app.header.getByLabel("내 프로필").waitFor();
});

journey("a tap on what needs a member waits while the login is restored", async ({ app }) => {
  for (const [screen, button, path] of [
    ["FreesIndex", "글쓰기", "PostsCreate"],
    ["Main", "채팅", "ChatsIndex"],
    ["Main", "알림", "PushesIndex"],
    ["Main", "핀상점", "PointShop/Main/Show"],
  ] as const) {
    // Held before the login starts, so that the button is pressed while the answer is still out.
    const release = await holdBack(app, "api/member/modify/info");
    await app.signIn();
    await app.open(screen);
    await app.press(button);
    release();
    await arriveAt(app, path, button);
    await app.reconnect();
  }
});

journey("what a guest was shown is read again for whoever signs in above it", async ({ app }) => {
  for (const { route, params, guest, member } of [
    {
      route: ["LeagueNavigation", "Show"],
      params: { leagueId: leagues.organised },
      guest: "참가신청하기",
      member: "대회관리",
    },
    {
      route: ["LessonNavigator", "Main", "Home"],
      guest: "신청한 레슨이 없습니다.",
      member: "신청한 레슨이 있어요",
    },
  ]) {
    await app.start();
    await app.answer({ position: "fail" });
    await app.open(route, params);
    await app.see(guest);
    // Settling first shows that the member's text is absent and not merely late.
    await app.settle();
    await app.seeNo(member);
    await app.open("AuthNavigation");
    await app.submitLogin();
    await app.see(member);
    // Without a token the next round starts as a guest again.
    await app.page.evaluate(() => localStorage.removeItem("token"));
  }
});
