/*
 * Journeys through the sign-up wizard: consents, certification of the person, email and password,
 * confirmation, profile and handicap, with shorter ways for social accounts. The helpers at the
 * top each take the wizard on by a stage and rely on the stage before, so they have to be called
 * in the wizard's order. `newMember` and the request log then show what reached the server, apart
 * from what the page says. Most journeys disturb the way at one point, by going back, by a lost
 * answer or by a rival, and check that it can still be finished.
 */
import { expect } from "vitest";

import { demoMember } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { certifyAs, holdBack } from "../support/steps.ts";

const email = "newcomer@tovrin.example";
const confirmation = "비밀번호 재입력";
const password = "비밀번호(영문+숫자 8자 이상)";

async function certify(app: App, who = "새로운 회원") {
  await certifyAs(app, who);
}

async function openSignUp(app: App) {
  await app.press("로그인", app.header);
  await app.press("회원가입");
  await app.see("전체 약관 동의");
}

/**
 * `who` may be left out: `undefined` is passed on, and the default in `certify` takes its place.
 */
async function agreeAndCertify(app: App, who?: string) {
  await app.press("전체 약관 동의");
  await app.press("다음");
  await certify(app, who);
}

/**
 * Takes the place of the mailbox by reading the code from the database. An address without a code
 * gives an empty string.
 */
async function codeFor(app: App, address: string): Promise<string> {
  const sql = "select code from email_codes where email = ?";
  const [sent] = await app.server.rows<{ code: string }>(sql, address);
  return sent?.code ?? "";
}

async function verifyEmail(app: App) {
  await app.field("이메일을 입력하세요.").fill(email);
  await app.press("인증번호 보내기");
  // This wait has to come before the code is read, or `codeFor` could look before the request has
  // stored one.
  await app.see("이메일 인증 요청");
  await app.field("인증 코드").fill(await codeFor(app, email));
  await app.press("인증 완료하기");
  await app.see("계정정보");
}

async function choosePassword(app: App) {
  await app.field(password).fill("strike300");
  await app.field(confirmation).fill("strike300");
  await app.press("다음");
}

async function confirmPerson(app: App) {
  await app.see("회원 정보 확인");
  await app.press("다음");
  await app.see("프로필 설정");
}

/**
 * Gives one row for each member with the test's address, so an empty array means that no account
 * was made and the length shows duplicates. The picture is reduced to whether there is one, so its
 * path doesn't matter.
 */
const newMember = (app: App) =>
  app.server.rows<Record<string, string | number | null>>(
    "select nick_name, is_pro, referrer_id, picture <> '' as has_picture from members where email = ?",
    email,
  );

/** A provider's account with its token. */
async function accountAt(app: App, provider: string, name: string, id = "newcomer") {
  // The address is built from the id. The default gives the same address as `email`, so
  // `newMember` finds social accounts too, while an id such as `rival` gets an address of its own.
  const account = { id, name, email: `${id}@tovrin.example` };
  const response = await fetch(`${app.server.url}/apiv2/signin/${provider}/tokens`, {
    method: "POST",
    body: JSON.stringify(account),
  });
  const { token } = (await response.json()) as { token: string };
  return { ...account, token };
}

async function fillProfile(app: App) {
  // The photo has to be ready before the album is pressed, as the press is what asks for it.
  await app.answer({ photos: ["/images/profile.jpg"] });
  await app.press("프로필 사진");
  await app.press("앨범에서 선택");
  await app.field("닉네임").fill("새봄볼러");
  await app.press("핸디 설정하기");
}

journey(
  "a guest whom a member's link brought becomes a member, however slow the server",
  async ({ app }) => {
    const [friend] = await app.server.rows<{ ref_code: string }>(
      "select ref_code from members where id = 1",
    );
    // Everything after the first `?` is one query, so the value of `redirect` is
    // `/main?ref_code=…`, with the friend's code inside it. The code has to last through the whole
    // wizard, until `referrer_id` is 1.
    await app.start(`/share/receive?redirect=/main?ref_code=${friend?.ref_code}`);
    await openSignUp(app);
    await agreeAndCertify(app);
    await app.see("이메일 인증");
    await verifyEmail(app);
    await choosePassword(app);
    await confirmPerson(app);

    await fillProfile(app);
    await app.see("해당되는 핸디사항을 확인해주세요.");
    await app.press("프로");

    // Holding back the member's data keeps the notice on the screen long enough to be checked. The
    // row is read before the release, which shows that the account exists before the page has
    // loaded it.
    const release = await holdBack(app, "api/member/modify/info");
    await app.pressTwice("회원 가입하기");
    await app.see("가입이 완료되었습니다.");
    expect(await newMember(app)).toEqual([
      { nick_name: "새봄볼러", is_pro: 1, referrer_id: 1, has_picture: 1 },
    ]);

    // The notice closes with the wizard as soon as the member is loaded.
    release();
    await app.see("환영합니다 :)");
    await app.seeNo("가입이 완료되었습니다.");
    expect(await app.sent("api/member/auth/signup")).toHaveLength(1);
    await app.header.getByLabel("내 프로필").waitFor();
    // Once used, the code must be gone, or it would still be there for the next sign-up in this
    // browser.
    expect(await app.page.evaluate(() => localStorage.getItem("ref_code"))).toBeNull();
  },
);

journey("the phone's back and the header's both drop what the last steps own", async ({ app }) => {
  await app.start();
  await openSignUp(app);
  await app.press("(선택) 푸시알림 수신");
  await app.press("이용약관 동의 보기");
  await app.press("동의하기");
  const ticked = app.page.getByRole("checkbox", { checked: true });
  // The list has to match exactly: one consent was ticked directly, the other by agreeing on its
  // own page. With the terms agreed to, the refusal below names the privacy policy as what is
  // missing.
  await expect
    .poll(() => ticked.allInnerTexts())
    .toEqual(["(필수) 이용약관 동의", "(선택) 푸시알림 수신"]);
  await app.press("다음");
  await app.see("개인정보 처리방침을 동의하지 않았습니다.");

  // Two consents are already ticked here, so agreeing to all has to add the others without taking
  // those two away.
  await agreeAndCertify(app);
  await verifyEmail(app);
  await choosePassword(app);
  await confirmPerson(app);
  await fillProfile(app);
  await app.press("장애");

  const chosen = () => app.page.getByRole("radio", { checked: true }).allInnerTexts();
  // Takes `goBack` as a function so that the step starts here. It checks both sides of the move:
  // the heading of the earlier step is there, and the text of the step that was left is gone.
  const backTo = async (title: string, left: string, goBack: () => Promise<unknown>) => {
    await goBack();
    await app.page.getByRole("heading", { name: title }).waitFor();
    await app.seeNo(left);
  };
  const byPhone = () => app.page.goBack();
  const byHeader = () => app.press("뒤로");

  // Each round begins and ends on the handicap step, so the second way back meets the same state
  // as the first. Going back three steps keeps the password, which belongs to the step returned
  // to, but drops the nickname and the handicap of the later steps.
  for (const goBack of [byPhone, byHeader]) {
    await backTo("프로필 설정", "핸디설정", goBack);
    await backTo("회원 정보 확인", "프로필 설정", goBack);
    await backTo("계정정보", "회원 정보 확인", goBack);
    expect(await app.field(confirmation).inputValue()).toBe("strike300");
    await app.press("다음");
    await confirmPerson(app);
    expect(await app.field("닉네임").inputValue()).toBe("");
    await app.field("닉네임").fill("늦봄볼러");
    await app.press("핸디 설정하기");
    await app.see("핸디설정");
    expect(await chosen()).toEqual([]);
  }

  await app.press("회원 가입하기");
  await app.see("환영합니다 :)");
  const body: unknown = (await app.sent("api/member/auth/signup"))[0]?.postDataJSON();
  expect(body).toMatchObject({ nick_name: "늦봄볼러", birth: expect.stringMatching(/^\d{8}$/) });
  // A photo and a handicap were chosen before the first way back and never again. If one of these
  // fields were sent, a dropped step would have left something behind.
  for (const field of ["picture", "is_disabled_person", "player_type"])
    expect(body).not.toHaveProperty(field);
});

journey("a nickname that somebody took in the meantime can be changed", async ({ app }) => {
  await app.start();
  await openSignUp(app);
  await agreeAndCertify(app);
  await verifyEmail(app);
  await choosePassword(app);
  await confirmPerson(app);
  await app.field("닉네임").fill("볼링하늘");
  await app.see("이미 사용 중인 닉네임입니다.");
  await app.field("닉네임").fill("새봄볼러");
  await app.press("핸디 설정하기");
  await app.see("해당되는 핸디사항을 확인해주세요.");

  const consents = { terms: true, privacy: true, location: true };
  // The token is taken out of the account because the sign-up expects it under `sns_token`, and
  // the name is also sent as `member_name`.
  const { token, ...account } = await accountAt(app, "apple", "새봄볼러", "rival");
  const rival = { ...account, ...consents, member_name: account.name };
  const taken = await fetch(`${app.server.url}/api/member/auth/sns/signup`, {
    method: "POST",
    body: JSON.stringify({ ...rival, sns_type: "apple", sns_token: token }),
  });
  // If the rival's sign-up failed, the nickname would still be free and the rest would test
  // nothing, so the journey stops here.
  expect(taken.ok).toBe(true);

  await app.press("회원 가입하기");
  // The refusal comes at the last step but concerns an earlier one, so the wizard has to return to
  // the profile and show the message there.
  await app.see("프로필 설정");
  await app.see("이미 사용 중인 닉네임입니다.");
  await app.field("닉네임").fill("늦봄볼러");
  await app.press("핸디 설정하기");
  await app.press("회원 가입하기");
  await app.see("환영합니다 :)");
  expect(await newMember(app)).toMatchObject([{ nick_name: "늦봄볼러" }]);
});

journey(
  "an abandoned certification can be taken up again, and says who can't join",
  async ({ app }) => {
    await app.start();
    await openSignUp(app);
    await app.press("전체 약관 동의");
    await app.press("다음");
    await app.press("닫기");
    await app.see("휴대폰 본인확인 실패");
    await app.press("다음에 할게요");
    await app.seeNo("휴대폰 본인확인 실패");

    // The consents are still ticked after the failed attempt, so one press starts the
    // certification again.
    await app.press("다음");
    await certify(app, "차단된 회원");
    await app.see("이용이 제한된 회원입니다");
    await app.page.keyboard.press("Escape");
    await app.seeNo("이용이 제한된 회원입니다");

    await app.press("다음");
    await certify(app, "데모 회원");
    await app.see("이미 가입된 계정이 있습니다.");
    await app.press("로그인하러 가기");
    await app.submitLogin();
    await app.header.getByLabel("내 프로필").waitFor();
  },
);

journey("an address that has an account leads to the sign-in", async ({ app }) => {
  await app.start();
  await openSignUp(app);
  await agreeAndCertify(app);
  await app.field("이메일을 입력하세요.").fill(demoMember.email);
  await app.press("인증번호 보내기");
  await app.see("이메일 인증 요청");

  const code = await codeFor(app, demoMember.email);
  // The wrong code must differ from the real one: for `482913` it is `000000`, and only if the
  // real code is `000000` is it `111111`.
  await app.field("인증 코드").fill(code === "000000" ? "111111" : "000000");
  await app.press("인증 완료하기");
  await app.see("인증번호가 일치하지 않습니다.");
  await app.field("인증 코드").fill(code);
  await app.press("인증 완료하기");
  // The page tells that the address has an account only after the right code, not when the code is
  // sent or mistyped.
  await app.see("이미 가입된 이메일이 존재합니다.");
  await app.press("로그인하러 가기");
  // `getByLabel` also matches parts of a label, so without `exact` the password fields of the
  // sign-up would do as well.
  await app.page.getByLabel("비밀번호", { exact: true }).waitFor();
});

journey(
  "a social account signs up, and the app that asked for a login gets it",
  async ({ app }) => {
    await app.start(`/?link=${encodeURIComponent("tovrin://tovrinlogin/tovrinshop,login,cart")}`);
    await app.see("회원가입");
    await app.answer({ signin: await accountAt(app, "kakao", "박나래") });
    await app.press("카카오로 로그인");
    await agreeAndCertify(app);
    // The address comes from the social account, so this way has neither a code nor a password
    // step.
    await app.see(email);
    await app.press("다음");
    await confirmPerson(app);
    await app.field("닉네임").fill("새봄볼러");
    await app.press("핸디 설정하기");
    await app.press("회원 가입하기");
    await app.see("환영합니다 :)");
    await app.seeNo("회원가입");
    await app.answer({ links: { canOpen: true } });
    await app.press("인증하기");
    expect(await app.asked("links")).toContainEqual(
      expect.objectContaining({ url: expect.stringMatching(/^tovrinshop:\/\/login\/.+,cart$/) }),
    );
    // Ordering by the highest member id picks the account just made, without having to know its
    // id.
    const sql = "select provider, account from social_accounts order by member_id desc limit 1";
    expect(await app.server.rows(sql)).toEqual([{ provider: "kakao", account: "newcomer" }]);
  },
);

journey("an Apple account becomes a member in one step", async ({ app }) => {
  // The script has to be added before the page is opened, because it runs ahead of the page's own
  // scripts and they find the phone already set.
  await app.page.addInitScript(() => (window.tovrin = { script: { phone: "ios", askable: [] } }));
  await app.start();
  await app.press("로그인", app.header);
  await app.answer({ signin: await accountAt(app, "apple", "") });
  await app.press("애플로 로그인");
  await app.press("전체 약관 동의");
  const release = await holdBack(app, "api/member/modify/info");
  await app.pressTwice("가입완료");
  await app.see("가입이 완료되었습니다.");
  await app.press("확인");
  release();
  await app.header.getByLabel("내 프로필").waitFor();
  // The account came without a name. The nickname expected instead is `newcomer`, which is both
  // its id and the part of its address before the `@`.
  expect(await newMember(app)).toMatchObject([{ nick_name: "newcomer" }]);
  expect(await app.sent("api/member/auth/sns/signup")).toHaveLength(1);
});

journey("a new member is back on the page that asked for a login", async ({ app }) => {
  await app.page.addInitScript(() => (window.tovrin = { script: { phone: "ios", askable: [] } }));
  await app.open("MembersShow", { member_idx: 1 });
  // The name is seen here first, so that finding it again at the end shows a return to this page.
  await app.see("볼링하늘");
  await app.open("AuthNavigation");
  await app.answer({ signin: await accountAt(app, "apple", "새봄") });
  await app.press("애플로 로그인");
  await app.press("전체 약관 동의");
  await app.press("가입완료");
  await app.see("환영합니다 :)");
  await app.seeNo("회원가입");
  await app.see("볼링하늘");
});

journey(
  "the identity: no answer is a toast, any refusal the dialog, a bare one no crash",
  async ({ app }) => {
    const identity = "**/users/identity/**";
    await app.start();
    await openSignUp(app);
    // Only the first identity request is cut. It gets no answer, so the page shows the general
    // message and must not claim that an account exists.
    await app.cut("apiv2/users/identity", 1);
    await agreeAndCertify(app);
    await app.see("알 수 없는 오류가 발생했습니다.");
    await app.seeNo("이미 가입된 계정이 있습니다.");

    // The refusal has an empty body, so the dialog has to appear on the status alone, without any
    // field to read.
    await app.page.route(identity, (route) => route.fulfill({ status: 409, json: {} }), {
      times: 1,
    });
    await app.press("다음");
    await certify(app);
    await app.see("이미 가입된 계정이 있습니다.");
    await app.press("이메일 찾기");
    await app.see("가입하신 회원정보을 입력하세요.");
    await app.press("뒤로");

    // A missing birthday doesn't stop the certification. The wizard goes on to the confirmation of
    // the person and is refused there. This route has no `times`, so it holds for the rest of the
    // journey.
    const response = { name: "김새봄", birthday: null };
    await app.page.route(identity, (route) => route.fulfill({ json: { response } }));
    await app.press("다음");
    await certify(app);
    await verifyEmail(app);
    await choosePassword(app);
    await app.see("회원 정보 확인");
    await app.press("다음");
    await app.see("본인인증 정보가 올바르지 않습니다.");
  },
);

journey("a code and an account count although their answers are lost", async ({ app }) => {
  const noAnswer = "알 수 없는 오류가 발생했습니다.";
  await app.start();
  await openSignUp(app);
  await agreeAndCertify(app);
  await app.field("이메일을 입력하세요.").fill(email);
  await app.press("인증번호 보내기");
  await app.see("이메일 인증 요청");
  await app.field("인증 코드").fill(await codeFor(app, email));
  // The server does its work here and only the answer is lost. The code is therefore already used
  // when it is sent again, and the second try still has to lead on.
  await app.loseLine("apiv2/auth/email/verify");
  await app.press("인증 완료하기");
  await app.see(noAnswer);
  await app.reconnect();
  await app.press("인증 완료하기");
  await choosePassword(app);
  await confirmPerson(app);
  await fillProfile(app);
  await app.see("해당되는 핸디사항을 확인해주세요.");

  await app.cut("api/member/auth/signup", 1);
  await app.press("회원 가입하기");
  await app.see(noAnswer);
  // The first message has to be gone before the next attempt, or the check after it would be met
  // by the old one.
  await app.seeNo(noAnswer);
  await app.loseLine("api/member/auth/signup");
  await app.press("회원 가입하기");
  await app.see(noAnswer);
  // The page reported an error, yet the account exists. The last press therefore repeats a sign-up
  // that has already succeeded, and it has to end signed in.
  expect(await newMember(app)).toHaveLength(1);
  await app.reconnect();
  await app.press("회원 가입하기");
  await app.see("환영합니다 :)");
  await app.header.getByLabel("내 프로필").waitFor();
});
