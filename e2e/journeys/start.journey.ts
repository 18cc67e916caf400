/*
 * Covers what happens between opening the app and using it: a guest's round of the tabs, a login
 * still being restored, the notices that block the app, and a start without a server. The server's
 * settings, held answers or routes are put in place before the app starts, since they have to act
 * on its first requests. The two notice journeys share `tryToLeave`, and expect the notice to
 * outlast it.
 */
import { expect } from "vitest";

import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack, seeTab, setVisibility } from "../support/steps.ts";

const tabs = ["홈", "마이볼링", "랭킹", "미션", "볼링장"];

/** Whatever a user may try to get past a notice, and then a minute of waiting. */
async function tryToLeave(app: App) {
  await app.page.goBack();
  await app.page.keyboard.press("Escape");
  await app.page.mouse.click(20, 20);
  // Moves the page's clock on by a minute without really waiting. It needs the clock to be
  // installed beforehand, which both callers do before the start.
  await app.page.clock.runFor("01:00");
}

journey("a guest looks into the open tabs and finds the way to sign in", async ({ app }) => {
  await app.start();
  for (const tab of tabs.filter((name) => name !== "미션")) {
    await app.press(tab);
    await seeTab(app, tab);
  }
  await app.press("로그인", app.header);
  await app.field("비밀번호").waitFor();
});

journey("while a login is being restored, no tab takes the member for a guest", async ({ app }) => {
  // Held back before signing in, so the member's data is still missing during the whole round of
  // the tabs.
  const release = await holdBack(app, "api/member/modify/info");
  await app.signIn();
  for (const tab of tabs) {
    await app.press(tab);
    await seeTab(app, tab);
    // Looks for the word both as text and as a label. `count` does not wait, so the tab must have
    // been seen first, or an empty page would pass.
    expect(await app.page.getByText("로그인").or(app.page.getByLabel("로그인")).count()).toBe(0);
  }
  release();
  await app.header.getByLabel("내 프로필").waitFor();
});

journey("under maintenance there is only the notice, and no way past it", async ({ app }) => {
  // Both notices are set at once, and maintenance has to win: the way to the update must not
  // appear.
  await app.server.setting("notices", {
    inspection: 1,
    inspectionText: "새벽 4시까지 점검합니다.",
    force_update: 1,
    forceUpdateVersion: "3.10.0",
  });
  await app.page.clock.install();
  await app.start();
  await app.see("새벽 4시까지 점검합니다.");
  await tryToLeave(app);
  await app.see("새벽 4시까지 점검합니다.");
  await app.seeNo("홈");
  await app.seeNo("업데이트 하러가기");
});

journey("version 3.9.0 must update to 3.10.0 before anything else", async ({ app }) => {
  // Compared as text, "3.10.0" comes before "3.9.0", because 1 sorts before 9. The notice appears
  // only if the parts are compared as numbers.
  await app.server.setting("notices", { force_update: 1, forceUpdateVersion: "3.10.0" });
  await app.page.clock.install();
  await app.start();
  await app.see("v3.10.0 으로 업데이트해주세요😊");
  await tryToLeave(app);
  await app.press("업데이트 하러가기");
  expect(await app.asked("links")).toMatchObject([{ call: "openStore" }]);
  // Going to the store is not an update, so the notice has to be there still.
  await app.see("v3.10.0 으로 업데이트해주세요😊");
  await app.seeNo("홈");
});

journey(
  "with the server away the app opens, says so, and goes on once it is back",
  async ({ app }) => {
    // Cuts off both API paths and leaves the rest alone, so the app itself can load.
    await app.page.route(/\/(api|apiv2)\//, (request) => request.abort());
    await app.signIn();
    await app.press("로그인", app.header);
    await app.submitLogin();
    await app.see("알 수 없는 오류가 발생했습니다.");

    // The login that is kept on the phone is tried again when the app returns.
    await app.page.unrouteAll();
    // Becoming visible is a change only after having been hidden, so both steps are needed.
    await setVisibility(app, "hidden");
    await setVisibility(app, "visible");
    await app.header.getByLabel("내 프로필").waitFor();
  },
);
