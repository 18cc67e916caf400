/*
 * Drives sign-in through another company's account, and the handing over of a member's login to
 * another app. The first three journeys end by reading the sessions table, because what the screen
 * shows does not prove whether the server let somebody in. The last two read the recorded link
 * calls instead, since a login would leave the app inside an opened address. Each of these two
 * lets the phone open links, so an empty list there comes from the app's own decision.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/** The company's page, which the app shows inside a frame. */
const company = (app: App) => app.page.frameLocator("iframe");

journey("an account of another company signs its member in", async ({ app }) => {
  await app.start();
  await app.press("로그인", app.header);
  await app.press("카카오로 로그인");
  const waiting = app.page.getByLabel("로그인 중", { exact: true });
  await waiting.waitFor();
  // The user comes back to the app, and the company has said nothing.
  await app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await waiting.waitFor({ state: "hidden" });
  await app.press("닫기");

  await app.press("카카오로 로그인");
  await company(app).getByRole("button", { name: "취소" }).click();
  await app.page.locator("iframe").waitFor({ state: "detached" });

  await app.server.delay("api/member/auth/sns/signin", 800);
  await app.press("네이버로 로그인");
  await company(app).getByRole("button", { name: "김하늘" }).click();
  await app.see("환영합니다 :)");
  await app.header.getByLabel("내 프로필").waitFor();
  // The comparison covers the whole table. A session left by the unanswered or the cancelled try
  // would add a row and fail here.
  expect(await app.server.rows("select member_id from sessions")).toEqual([
    { member_id: people.demo },
  ]);
});

journey("an account that nobody owns leads to the sign-up, and back", async ({ app }) => {
  await app.start();
  await app.press("로그인", app.header);
  await app.press("구글로 로그인");
  await company(app).getByRole("button", { name: "박나래" }).click();
  await app.see("전체 약관 동의");
  await app.press("뒤로");
  await app.field("비밀번호").waitFor();
  expect(await app.server.rows("select * from sessions")).toEqual([]);
});

journey("an account without the company's proof signs nobody in", async ({ app }) => {
  await app.start();
  await app.press("로그인", app.header);
  // The answer names an account, but its token is made up, so a session here would mean that the
  // id alone had been believed.
  await app.answer({ signin: { id: "google-demo", name: "김하늘", token: "made up" } });
  await app.press("구글로 로그인");
  await app.see("구글 로그인을 확인할 수 없습니다.");
  expect(await app.server.rows("select * from sessions")).toEqual([]);
});

const opened = async (app: App) =>
  (await app.asked("links")).filter(({ call }) => call === "open").map(({ url }) => url);

journey("another app gets the login of a member who agrees, and only then", async ({ app }) => {
  // The link holds slashes and commas, so it is encoded to stay one query value. It arrives with
  // the start, before anybody has signed in.
  await app.start(
    `/?link=${encodeURIComponent("tovrin://tovrinlogin/tovrinshop,login,cart,more")}`,
  );
  await app.answer({ links: { canOpen: true } });
  await app.submitLogin();
  await app.see("토브린 아이디로 인증을 진행합니다.");
  // The login alone must open nothing; the member has not agreed yet.
  expect(await opened(app)).toEqual([]);

  await app.page.getByRole("button", { name: "인증하기" }).dblclick({ delay: 50 });
  const token = await app.page.evaluate(() => localStorage.getItem("token"));
  expect(await opened(app)).toEqual([`tovrinshop://login/${token},cart`]);
});

journey("an app that we do not know gets nothing", async ({ app }) => {
  await app.signIn();
  await app.header.getByLabel("내 프로필").waitFor();
  await app.answer({ links: { canOpen: true } });
  await app.openLink("tovrin://tovrinlogin/https,evil.example,x");
  await app.press("인증하기");
  await app.see("인증할 수 없는 앱입니다.");
  expect(await opened(app)).toEqual([]);
});
