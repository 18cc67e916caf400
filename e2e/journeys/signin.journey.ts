/*
 * Journeys through signing in, and through logins that end while the app is in use. `expire` and
 * `expireLogin` end the login without the page being told, so the page finds out at its next
 * request. The checks then look at two things: that nothing of one member is left for a guest or
 * for the next member, and that the same member gets back what was typed. Session rows and counted
 * requests show that a double press or a restart doesn't sign in twice.
 */
import { expect } from "vitest";

import { demoMember, people, secondMember } from "../../server/auth/demo.ts";
import { journey } from "../support/journey.ts";
import { expireLogin, seeDuring } from "../support/steps.ts";

journey("a wrong password is told under the field, and what was typed stays", async ({ app }) => {
  await app.start();
  await app.press("로그인", app.header);
  await app.submitLogin({ email: demoMember.email, password: "wrong1234" });
  await app.see("이메일 또는 비밀번호가 일치하지 않습니다.");
  expect(await app.field("이메일을 입력하세요.").inputValue()).toBe(demoMember.email);
  expect(await app.field("비밀번호").inputValue()).toBe("wrong1234");

  // Editing the field has to clear the message by itself, before anything is submitted again.
  await app.field("비밀번호").fill(demoMember.password);
  await app.seeNo("이메일 또는 비밀번호가 일치하지 않습니다.");
  await app.pressTwice("로그인");
  await app.header.getByLabel("내 프로필").waitFor();
  // One request is the wrong password, the other stands for both presses of the button.
  expect(await app.sent("api/member/auth/signin")).toHaveLength(2);
});

journey("a member signs in once and is still there after a restart", async ({ app }) => {
  await app.start();
  await app.press("로그인", app.header);
  await app.submitLogin();
  await app.see("환영합니다 :)");
  await app.header.getByLabel("내 프로필").waitFor();

  await app.start();
  await app.header.getByLabel("내 프로필").waitFor();
  // A single row shows that the restart went on with the stored session and didn't open a second
  // one.
  expect(await app.server.rows("select member_id from sessions")).toEqual([
    { member_id: people.demo },
  ]);
});

journey(
  "a login that ends in the middle of use leaves a guest who can sign in again",
  async ({ app }) => {
    const token = await app.signIn();
    await app.header.getByLabel("내 프로필").waitFor();
    // The browser still holds its token here. The request behind the next tab is refused, and that
    // has to clear the token and turn the header back into a guest's.
    await app.server.expire(token);
    await app.press("랭킹");
    await app.header.getByLabel("로그인").waitFor();
    expect(await app.page.evaluate(() => localStorage.getItem("token"))).toBeNull();

    await app.press("로그인", app.header);
    await app.submitLogin();
    await app.header.getByLabel("내 프로필").waitFor();
  },
);

journey("whoever signs in next finds nothing of the member before", async ({ app }) => {
  const sql = "select email, phone from members where email = ?";
  const [first] = await app.server.rows<Record<string, string>>(sql, demoMember.email);
  const [second] = await app.server.rows<Record<string, string>>(sql, secondMember.email);
  // Returns those of the person's values that still occur in the app's memory, in `localStorage`
  // or in the page's HTML. The three are joined into one JSON string, so a single search covers
  // them.
  const found = (person = {}) =>
    app.page.evaluate((words) => {
      const places = [window.tovrin?.memory?.(), localStorage, document.body.innerHTML];
      const all = JSON.stringify(places);
      return words.filter((word) => all.includes(word));
    }, Object.values<string>(person));

  const token = await app.signIn(demoMember.email);
  await app.header.getByLabel("내 프로필").waitFor();
  // This check proves that the search can find a member's data at all. Without it, the empty
  // results further down would say nothing.
  expect(await found(first)).toContain(demoMember.email);

  await app.server.expire(token);
  await app.press("랭킹");
  await app.header.getByLabel("로그인").waitFor();
  expect(await found(first)).toEqual([]);

  await app.press("로그인", app.header);
  await app.submitLogin(secondMember);
  await app.header.getByLabel("내 프로필").waitFor();
  expect(await found(second)).toContain(secondMember.email);
  expect(await found(first)).toEqual([]);
});

journey("what was typed waits for a member whose data is late", async ({ app }) => {
  const token = await app.signIn();
  await app.open("MarketNotifications");
  await app.see("/ 10");
  const keyword = app.page.getByPlaceholder("알림받을 키워드");
  await keyword.fill("아대");
  await app.server.expire(token);
  await app.press("+ 추가");
  // The member's data is cut off before the login is submitted, so the login succeeds but the page
  // can't yet tell whose text it is keeping. Both presses of 기다리기 choose to stay: the first while
  // the line is down, the second once it is back.
  await app.cut("api/member/modify/info");
  await app.submitLogin();
  await app.press("뒤로");
  await app.press("기다리기");
  await app.settle();
  await app.press("뒤로");
  await app.reconnect();
  await app.press("기다리기");
  // The count is still 3, so the login hasn't sent the waiting keyword. It is only back in its
  // field.
  await app.see("3 / 10");
  expect(await keyword.inputValue()).toBe("아대");
});

journey("what was typed outlasts an expired login, but only for its author", async ({ app }) => {
  const keyword = app.page.getByPlaceholder("알림받을 키워드");
  const loadedPages = async () => (await app.sent("api")).length + (await app.sent("apiv2")).length;
  async function submitTooLate() {
    await app.open("MarketNotifications");
    await app.see("/ 10");
    await keyword.fill("아대");
    await expireLogin(app);
    // The press is handed over as a running promise, so the message is looked for while the press
    // is under way and not after it has passed.
    await seeDuring(app, "로그인이 만료되었습니다. 다시 로그인해주세요.", app.press("+ 추가"));
    await app.see("이메일찾기");
  }

  await app.signIn();
  // An older sign-in may lie beneath.
  await app.open(["AuthNavigation", "PasswordReset"]);
  await submitTooLate();
  // With the login gone, a return to the page must not send requests that can only be refused, so
  // the count has to stay the same.
  const before = await loadedPages();
  await app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  expect(await loadedPages()).toBe(before);
  // The link arrives while the sign-in is open. It has to survive a wrong password and another
  // expired login, and its page shows only after the login that holds.
  await app.openLink("tovrin://attendance");
  await app.submitLogin({ email: demoMember.email, password: "wrong1234" });
  await app.see("이메일 또는 비밀번호가 일치하지 않습니다.");
  // The next login expires as soon as it has begun.
  await app.page.route(
    "**/member/modify/info",
    async (route) => {
      // The order matters: the answer is fetched while the login is valid, then the login expires,
      // and only then does the page get the answer. It receives good member data for a login that
      // is already dead.
      const response = await route.fetch();
      await expireLogin(app);
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  await seeDuring(app, "로그인이 만료되었습니다. 다시 로그인해주세요.", app.submitLogin());
  await app.settle();
  await app.submitLogin();
  await app.see("출석체크");
  await app.press("뒤로");
  await app.see("3 / 10");
  expect(await keyword.inputValue()).toBe("아대");
  await app.press("+ 추가");
  await app.see("4 / 10");
  await app.press("뒤로");

  // Whoever leaves the sign-in goes on as a guest, and somebody else begins at the tabs.
  for (const next of [undefined, secondMember]) {
    await submitTooLate();
    if (next) await app.submitLogin(next);
    else await app.press("뒤로");
    await app.header.getByLabel(next ? "내 프로필" : "로그인").waitFor();
    await expect.poll(() => keyword.count()).toBe(0);
    const memory = await app.page.evaluate(() => JSON.stringify(window.tovrin?.memory?.()));
    expect(memory).not.toContain(demoMember.email);
    // The next round expires a login as well, so the guest has to sign in again first. After the
    // second member no round follows.
    if (!next) await app.signIn();
  }
});
