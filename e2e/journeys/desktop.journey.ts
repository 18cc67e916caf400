/*
 * Checks the app as used on a computer: inside a frame when the window is wide, and by keyboard
 * alone. In the wide window the outer page only hosts the frame, so the form is looked up inside
 * the `iframe`.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";
import { seeTab } from "../support/steps.ts";

journey("a wide window shows the app once, in a phone's frame", async ({ app: { page } }) => {
  await page.setViewportSize({ width: 1200, height: 900 });
  await page.goto("/?link=tovrin://auth/login");
  const phone = page.frameLocator("iframe");
  await phone.getByLabel("이메일을 입력하세요.").waitFor();
  // The outer page must not run an app of its own, or there would be two at once.
  expect(await page.evaluate(() => window.tovrin?.navigate)).toBeUndefined();

  // The link has to lead to the login form after a reload too.
  await page.reload();
  await phone.getByLabel("이메일을 입력하세요.").waitFor();
});

journey(
  "the keyboard alone does: Space ticks, Enter opens, Escape closes one thing at a time",
  async ({ app }) => {
    const { keyboard } = app.page;
    await app.start();
    await app.open(["AuthNavigation", "Register"]);
    const consent = app.page.getByRole("checkbox", { name: "전체 약관 동의" });
    await consent.focus();
    await keyboard.press("Space");
    await app.page.getByRole("checkbox", { name: "전체 약관 동의", checked: true }).waitFor();

    await app.signIn();
    for (const tab of ["랭킹", "홈"]) {
      await app.page.getByRole("tab", { name: tab, exact: true }).press("Enter");
      await seeTab(app, tab);
    }
    await app.press("채팅, 새 메시지 있음", app.header);
    await app.press("두번째공");
    await app.press("회원 목록");
    await app.press("채팅방 나가기");
    await app.see("채팅방을 나가시겠습니까?");
    await keyboard.press("Escape");
    await app.seeNo("채팅방을 나가시겠습니까?");

    // The drawer behind the question is still open.
    await app.settle();
    // Pressing this again works only if Escape closed the question and left the drawer open.
    await app.press("채팅방 나가기");
    await app.see("채팅방을 나가시겠습니까?");
  },
);
