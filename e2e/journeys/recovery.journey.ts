/*
 * Walks the ways back into an account: a new password after a certification, a mail to the account
 * when somebody else is certified, and the search for a forgotten e-mail. The reset journeys begin
 * with openReset, which leaves the address filled in, and go on with certify; the form for the new
 * password comes after that. They end with a login using the changed password, which proves that
 * the server has stored it. Certification results are picked inside a frame, so the page around it
 * has to react to them.
 */
import { expect } from "vitest";

import { demoMember, people } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { certifyAs } from "../support/steps.ts";

/**
 * The labels of the two password fields. The second one also fits the form behind the link in the
 * mail, whose first field is named differently.
 */
const first = "비밀번호(영문+숫자 8자 이상)";
const second = "비밀번호 재입력";
/**
 * The demo member with another password. A login with it can succeed only after the change.
 */
const changed = { ...demoMember, password: "newball300" };

/** A page of the server that the app shows inside a frame. */
const page = (app: App) => app.page.frameLocator("iframe");

async function openReset(app: App) {
  await app.start();
  await app.press("로그인", app.header);
  await app.press("비밀번호 찾기");
  // Waits for the login page to go before the address is typed, so that the text lands in the form
  // of the reset.
  await app.seeNo("회원가입");
  await app.field("이메일을 입력하세요.").fill(demoMember.email);
}

/**
 * Sends the address and passes the certification as the given person. The address has to be filled
 * in beforehand, as openReset does.
 */
async function certify(app: App, who: string) {
  await app.press("다음");
  await certifyAs(app, who);
}

journey("the owner of an account, once certified, sets a new password", async ({ app }) => {
  await openReset(app);
  await app.field("이메일을 입력하세요.").fill("nobody?@tovrin.app");
  await app.press("다음");
  await app.see("가입되지 않은 이메일입니다.");
  await app.field("이메일을 입력하세요.").fill(demoMember.email);

  // Neither failure may leave the form: "다음" is pressed again right after each message, with the
  // address still in place.
  for (const [result, message] of [
    ["명의 불일치", "본인 명의의 휴대폰이 아닙니다."],
    ["시간 초과", "인증 시간이 지났습니다. 다시 시도해주세요."],
  ] as const) {
    await app.press("다음");
    await page(app).getByRole("button", { name: result }).click();
    await app.see(message);
  }

  await certify(app, "데모 회원");
  await app.see(demoMember.email);
  await app.field(first).fill(changed.password);
  // Types key by key with pauses, so that the app can react to each half-finished value. The field
  // must still hold all nine characters afterwards. They are one short of the password, which
  // brings the message about different values.
  await app.field(second).pressSequentially("newball30", { delay: 80 });
  expect(await app.field(second).inputValue()).toBe("newball30");
  await app.press("변경");
  await app.see("비밀번호와 비밀번호 확인 값이 서로 다릅니다.");
  await app.field(second).fill(changed.password);
  await app.pressTwice("변경");
  await app.see("비밀번호가 변경되었습니다.");
  // The attempt with different values must not be sent, and the double press counts once.
  expect(await app.sent("apiv2/auth/newpassword")).toHaveLength(1);
  await app.submitLogin(changed);
  await app.header.getByLabel("내 프로필").waitFor();
});

journey("whoever is certified as somebody else gets a mail to the account", async ({ app }) => {
  await openReset(app);
  // The certification itself succeeds, but for a person who does not own the account. The form for
  // a new password must not open; a mail goes to the account instead.
  await certify(app, "새로운 회원");
  await app.see("비밀번호 재설정 메일이");
  await app.press("로그인하러 가기");
  await app.field("비밀번호").waitFor();

  // A second tab beside the app, which stays on its login page and is used again once the password
  // is changed.
  const mailbox = await app.page.context().newPage();
  await mailbox.goto("/mailbox");
  await mailbox.getByRole("link", { name: "바로가기" }).click();
  await mailbox.getByLabel("새 비밀번호").fill(changed.password);
  await mailbox.getByLabel(second).fill(changed.password);
  await mailbox.getByRole("button", { name: "변경" }).click();
  await mailbox.getByText("비밀번호가 변경되었습니다.").waitFor();

  await app.submitLogin(changed);
  await app.header.getByLabel("내 프로필").waitFor();
});

journey("a forgotten e-mail is found by what the account says of its owner", async ({ app }) => {
  // The search has to match the account's own data, so they are read from the row and not written
  // down here.
  const [member] = await app.server.rows<Record<string, string>>(
    "select name, gender, birth, phone from members where id = ?",
    people.withFewGames,
  );
  const { name = "", gender, birth = "", phone = "" } = member ?? {};
  const choose = async (field: string, value: string) => {
    await app.page.getByRole("combobox", { name: field }).click();
    await app.press(value);
  };

  await app.start();
  await app.press("로그인", app.header);
  await app.press("이메일찾기");
  // Pressed with nothing filled in, to see the first message of the form.
  await app.press("확인");
  await app.see("생년월일을 선택해주세요.");
  await app.field("이름").fill(name);
  await choose("성별", gender === "male" ? "남자" : "여자");
  await choose("년", birth.slice(0, 4));
  // The birth date is year, month and day without separators. "19900305" gives "1990", "3" and
  // "5": turning the parts into numbers drops the leading zeros, which the choices do not have.
  await choose("월", String(Number(birth.slice(4, 6))));
  await choose("일", String(Number(birth.slice(6))));
  // Closes the message and waits until it is gone, so that the next round cannot take the old one
  // for a new one.
  const isNotFound = async () => {
    await app.press("확인");
    await app.see("등록된 회원정보가 없습니다.");
    await app.press("확인", app.page.getByRole("dialog"));
    await app.seeNo("등록된 회원정보가 없습니다.");
  };
  await app.field("휴대폰번호(-제외)").fill("01000000000");
  await isNotFound();

  // A refusal without a message, and an answer without a body.
  await app.field("휴대폰번호(-제외)").fill(phone.replaceAll("-", ""));
  // Both answers are given in the browser, since the server would find the member with these data.
  // An empty refusal and a success without content have to read as "not found", not as a crash.
  for (const answer of [{ status: 404, json: {} }, { status: 200 }]) {
    await app.page.route("**/emailfind", (route) => route.fulfill(answer), { times: 1 });
    await isNotFound();
  }

  // Being offline has to bring another message than an unknown member. The form keeps its values,
  // so the same press finds the address once the line is back.
  await app.page.context().setOffline(true);
  await app.press("확인");
  await app.see("오류가 발생했습니다.");
  await app.page.context().setOffline(false);
  await app.press("확인");
  await app.see("me***@tovrin.app");
  await app.see("카카오 간편가입회원 입니다.");
  await app.press("확인", app.page.getByRole("dialog"));
  await app.see("회원가입");
  await app.seeNo("이메일 찾기");
});

journey("a new password holds although its answer is lost", async ({ app }) => {
  await openReset(app);
  await certify(app, "데모 회원");
  await app.field(first).fill(changed.password);
  await app.field(second).fill(changed.password);
  // The first attempt is cut, and its message has to vanish before the second attempt, which fails
  // with the same words.
  await app.cut("apiv2/auth/newpassword", 1);
  await app.press("변경");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.seeNo("알 수 없는 오류가 발생했습니다.");
  await app.loseLine("apiv2/auth/newpassword");
  await app.press("변경");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.reconnect();
  // The server may hold the new password already, so repeating the change has to end as a success
  // and not as a refusal.
  await app.press("변경");
  await app.see("비밀번호가 변경되었습니다.");
  await app.submitLogin(changed);
  await app.header.getByLabel("내 프로필").waitFor();
});
