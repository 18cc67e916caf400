/*
 * Opens screens over one another, leaves them, or breaks them by an aborted request or unfit data,
 * and checks which screen and state come back. The journeys share just the `scripts` pattern and
 * set up the rest through the `app` handle they receive. The recovery journeys have one shape:
 * cause the fault, wait for its message, lift the fault, then repeat a gesture of the user and
 * wait for what was missing. Lifting has to precede the gesture, or the same fault would meet it
 * again.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { journey } from "../support/journey.ts";
import { seeDuring } from "../support/steps.ts";

journey(
  "an open screen is returned to as it was left, with new parameters over its own",
  async ({ app }) => {
    await app.start();
    // Another tab than home is chosen first, so that the home tab at the end proves where back led
    // and isn't simply the tab that was left.
    await app.press("랭킹");
    await app.open("AuthNavigation", { backToHome: true });
    await app.field("이메일을 입력하세요.").fill("half@");
    await app.press("이메일찾기");
    await app.open("Terms");
    await app.see("이용약관");

    // This opening passes `ref` alone. The typed text shows that the same screen returned, local
    // storage that the new parameter arrived, and the home tab after back that `backToHome` from
    // the first opening still held.
    await app.open(["AuthNavigation", "Login"], { ref: "AB12" });
    expect(await app.field("이메일을 입력하세요.").inputValue()).toBe("half@");
    expect(await app.page.evaluate(() => localStorage.getItem("ref"))).toBe("AB12");
    await app.press("뒤로");
    await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();
  },
);

journey("a screen takes the back button only while it is in front", async ({ app }) => {
  await app.open("Gallery", { section: "steps" });
  await app.press("다음 단계");
  await app.open("Terms");
  await app.see("이용약관");
  // The terms lie in front, so this back may close nothing but them. Had the covered gallery
  // reacted too, step 1 would show instead of step 2.
  await app.page.goBack();
  await app.seeNo("이용약관");
  await app.see("2단계");

  await app.page.goBack();
  await app.see("1단계");
  await app.page.goBack();
  await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();
});

journey("a members' screen waits for the login, then sends a guest away", async ({ app }) => {
  // As long as this promise is open, the member's information is neither delivered nor refused.
  // That is the span in which a hasty check would already take the member for a guest.
  const answer = Promise.withResolvers<void>();
  await app.page.route("**/member/modify/info", async (route) => {
    await answer.promise;
    await route.abort();
  });
  await app.signIn();
  await app.open("ChatsNavigation", { cr_idx: 1 });
  await app.settle();
  // `count()` looks once without waiting, so the app must have settled before it; otherwise a
  // password field that comes late would go unnoticed.
  expect(await app.field("비밀번호").count()).toBe(0);

  answer.resolve();
  await app.see("로그인 후에 이용 가능합니다.");
  await app.field("비밀번호").waitFor();
});

journey("a screen that is opened without its parameter closes again", async ({ app }) => {
  await app.open(["LessonNavigator", "Main"]);
  await app.see("이런 스타일을 배워보고싶어요");
  // The opening is handed over as a running promise, so that the message can be watched for while
  // the screen opens and closes.
  await seeDuring(app, "잘못된 접근입니다.", app.open(["LessonNavigator", "Show"]));
  await app.see("이런 스타일을 배워보고싶어요");
});

journey("a change of the user refreshes their summary and information", async ({ app }) => {
  await app.signIn();
  await app.header.getByLabel("내 프로필").waitFor();
  const requests = async () =>
    Promise.all(
      ["api/my/info", "apiv2/records/summary"].map(async (p) => (await app.sent(p)).length),
    );
  const before = await requests();
  await app.page.evaluate(() =>
    window.tovrin?.dispatch?.({ type: "auth/UPDATE_USER", payload: { nick_name: "새이름" } }),
  );
  // Exactly one more request per path is expected: counts of [2, 1] must become [3, 2], so both a
  // missing and a doubled refresh fail.
  expect(await requests()).toEqual(before.map((count) => count + 1));
});

journey("a screen that threw on a cached answer recovers by a retry", async ({ app }) => {
  // The name is an object where the screen expects text, which makes it throw while the rest of
  // the server's answer stays genuine.
  const broken = { center_idx: "1", center_name: { not: "text" }, my_center_game_cnt: 3 };
  await app.signIn();
  await app.page.route("**/center/my/list", async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), my_center: [broken] } });
  });
  await app.open("CentersRecordsIndex", { member_idx: people.demo });
  await app.see("예상하지 못한 문제가 생겼어요.");

  await app.reconnect();
  await app.press("다시 시도");
  await app.see("볼링장 에버");
});

journey("a throw outside any screen shows a page whose retry starts the app", async ({ app }) => {
  // This has to be set before the start, so that the app meets the unfit text while it starts.
  await app.server.setting("notices", { inspection: 1, inspectionText: { not: "text" } });
  await app.start();
  await app.see("예상하지 못한 문제가 생겼어요.");

  await app.server.setting("notices", { inspection: 0 });
  await app.press("다시 시도");
  await app.press("로그인", app.header);
  await app.field("비밀번호").waitFor();
});

const scripts = /\.js$/;

journey("a screen whose script didn't load does so when it opens again", async ({ app }) => {
  await app.start();
  // The scripts needed for the start must be in before the route below aborts whatever is
  // requested later.
  await app.settle();
  await app.page.route(scripts, (route) => route.abort());
  await app.open("AuthNavigation");
  await app.see("연결 상태를 확인하고 다시 시도해주세요.");
  await app.press("뒤로");

  await app.reconnect();
  await app.press("로그인", app.header);
  await app.field("비밀번호").waitFor();
});

journey("the photo viewer loads again after a failure, and its screen stays", async ({ app }) => {
  await app.open("Gallery", { section: "media" });
  await app.page.getByLabel("사진 1 크게 보기").first().waitFor();
  await app.page.route(scripts, (route) => route.abort());
  await app.page.getByLabel("사진 1 크게 보기").first().click();
  const viewer = app.page.getByRole("dialog");
  await viewer.getByText("연결 상태를 확인하고").waitFor();

  await app.reconnect();
  await app.press("다시 시도", viewer);
  await viewer.getByLabel("닫기").waitFor();
});

journey(
  "a provider's page that didn't load says so, and loads at the next tap",
  async ({ app }) => {
    await app.open("AuthNavigation");
    // Waiting for the field makes sure that the login screen itself has loaded, so that the cut
    // hits what the tap asks for.
    await app.field("비밀번호").waitFor();
    await app.page.route(scripts, (route) => route.abort());
    await app.press("카카오로 로그인");
    await app.see("연결 상태를 확인하고 다시 시도해주세요.");

    await app.reconnect();
    await app.press("카카오로 로그인");
    await app.page.frameLocator("iframe").getByRole("button", { name: "취소" }).waitFor();
  },
);
