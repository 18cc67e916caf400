/*
 * Journeys around a person's standing in a club: what guests, applicants, members and masters are
 * shown, how one joins and leaves, and how the page keeps up with changes made elsewhere. The
 * shared helpers sign in by level and look only at visible text, since screens that lie beneath
 * stay in the document. Many steps hold back or cut a request to place a tap inside a short
 * moment, then let it go and count what was sent. A claim about the page is often checked against
 * the server as well, by a direct request or a query.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack, seeDuring } from "../support/steps.ts";

const outsideNotice = "클럽 회원만 확인 할 수 있습니다.";
const forbidden = "사용할 수 없는 단어가 포함되어 있습니다.";
const joinQuestion = "클럽 가입신청을 하시겠습니까?";
const consentMissing = "정보제공을 동의하지 않았습니다.";

/**
 * The condition becomes part of the query text and the values are bound to it. If several members
 * match, the first is taken; the result of signIn is the token for direct requests.
 */
async function signInAs(app: App, where: string, ...values: number[]) {
  const [member] = await app.server.rows<{ email: string }>(
    `select email from members where id in (${where})`,
    ...values,
  );
  if (!member) throw new Error("The demo data has no such member.");
  return app.signIn(member.email);
}

/**
 * The operator belongs to no club at the start: after joining, one journey finds the new row as
 * this member's only one.
 */
const signInAsStranger = (app: App) => app.signIn(people.operator);

const signInAt = (app: App, clubId: number, level: number) =>
  signInAs(
    app,
    "select member_id from club_members where club_id = ? and level = ?",
    clubId,
    level,
  );

/**
 * Takes text as well as numbers, since an id from a link is text and may be no number at all.
 */
const openClub = (app: App, club_idx: number | string) => app.open("ClubsNavigation", { club_idx });

/**
 * Exact, so that 가입 does not match 가입대기, and limited to what is visible, so that covered screens
 * do not count.
 */
const shown = (app: App, text: string) =>
  app.page.getByText(text, { exact: true }).filter({ visible: true });

/** All tab pages are drawn side by side; those out of sight are hidden from screen readers. */
const noticeInFront = (app: App) =>
  app.page.getByText(outsideNotice).and(app.page.locator(":not([aria-hidden=true] *)"));

const chatButton = (app: App) => app.header.getByLabel("클럽 채팅");
const consent = (app: App) => app.page.getByRole("dialog").getByRole("checkbox");

/**
 * Notices of the demo member's departure in the club's chat room. The id is compared as text, the
 * way the message holds it.
 */
const notices = (app: App, clubId: number) =>
  app.server.rows(
    `select json_extract(body, '$.msg') as msg from documents
      where collection = (select 'room-' || id from chat_rooms where club_id = ?)
        and json_extract(body, '$.notify') = 'out' and json_extract(body, '$.mb_idx') = ?`,
    clubId,
    String(people.demo),
  );

/**
 * The order counts: the lists in the table below are compared with this one after filtering, so
 * they have to name their controls in the same sequence.
 */
const controls = ["가입", "가입대기", "관리", "클럽 탈퇴하기", "클럽 폐쇄하기"];

/**
 * An undefined level means nobody is signed in; 0 means signed in without belonging to the club.
 */
const standings: [who: string, level: number | undefined, controls: string[]][] = [
  ["guest", undefined, ["가입"]],
  ["stranger", 0, ["가입"]],
  ["applicant", 5, ["가입대기"]],
  ["associate", 10, ["클럽 탈퇴하기"]],
  ["regular", 20, ["클럽 탈퇴하기"]],
  ["manager", 95, ["관리", "클럽 탈퇴하기"]],
  ["master", 99, ["관리", "클럽 폐쇄하기"]],
];

for (const [who, level, expected] of standings) {
  journey(`the same club gives its ${who} just what is theirs`, async ({ app }) => {
    // Membership begins at 10 and management at 95. An applicant with 5 is thus neither, and a
    // guest counts as 0.
    const isMember = (level ?? 0) >= 10;
    const isManager = (level ?? 0) >= 95;
    let token: string | undefined;
    // Level 0 is falsy and so leads to the stranger, not to a search for a member of level 0. A
    // guest gets no token.
    if (level === undefined) await app.start();
    else token = await (level ? signInAt(app, clubs.own, level) : signInAsStranger(app));

    await openClub(app, clubs.own);
    // Counting does not wait for anything, so the first expected control has to appear before the
    // others are counted.
    await shown(app, expected[0] ?? "")
      .first()
      .waitFor();
    const counts = await Promise.all(controls.map((text) => shown(app, text).count()));
    // For the applicant the counts are nonzero at 가입대기 alone, which leaves that one word. A
    // control too many fails as surely as a missing one.
    expect(controls.filter((_, index) => counts[index])).toEqual(expected);
    expect(await chatButton(app).count()).toBe(isMember ? 1 : 0);

    for (const tab of ["기록", "게시판", "클럽원"]) {
      await app.press(tab, app.page.getByRole("tablist"));
      await expect.poll(() => noticeInFront(app).count()).toBe(isMember ? 0 : 1);
    }
    if (isMember) await app.field("멤버명 또는 닉네임 검색").waitFor();

    // Asks the server directly with the same token, because hiding something on the page does not
    // prove that it is refused.
    const isAnswered = async (path: string) =>
      (await app.server.apiv2("GET", `clubs/${clubs.own}/${path}`, undefined, token)).status ===
      200;
    expect(await isAnswered("members?page=1")).toBe(isMember);
    expect(await isAnswered("members/requests")).toBe(isManager);

    await app.openLink(`tovrin://club/${clubs.own}/admin`);
    if (isManager) await app.see("회원관리");
    else {
      // Before the link has taken effect the words are missing anyway, so their absence means
      // something only after settling.
      await app.settle();
      await app.seeNo("회원관리");
    }
  });
}

journey("two clubs open one above the other never mix", async ({ app }) => {
  await app.signIn();
  await openClub(app, String(clubs.own));
  await app.see("클럽 폐쇄하기");
  await app.openLink(`tovrin://club/${clubs.applied}`);
  await app.header.getByText("강남 퍼펙트").waitFor();
  await app.see("가입대기");
  await app.seeNo("클럽 폐쇄하기");
  await app.seeNo(/잠실에서 매달/);
  // Having applied is not enough for the chat; the button belongs to members.
  expect(await chatButton(app).count()).toBe(0);

  await app.press("뒤로");
  await app.header.getByText("잠실 스트라이커즈").waitFor();
  await app.see("클럽 폐쇄하기");
  await app.seeNo("가입대기");

  // The notice is watched for while the club is being opened, since the page moves on to 마이볼링 by
  // itself.
  await seeDuring(app, "클럽을 찾을 수 없습니다.", openClub(app, "abc"));
  await app.see("마이볼링");
});

journey("a guest who wants to join signs in, and is then known to the club", async ({ app }) => {
  await openClub(app, clubs.own);
  await app.press("가입");
  await app.open(["AuthNavigation", "Login"]);
  await app.submitLogin();
  // The login is the master's, so the page beneath must change from joining to closing the club.
  await app.see("클럽 폐쇄하기");
  expect(await shown(app, "가입").count()).toBe(0);
});

journey("the home tab's join form informs, and the server decides", async ({ app }) => {
  await signInAsStranger(app);
  await openClub(app, clubs.own);
  await app.press("가입");
  // Seven characters where six are allowed; the form says so while one types.
  await app.field("클럽 닉네임").fill("일곱글자닉네임");
  await app.see("클럽 닉네임이 6글자보다 많습니다.");
  await app.field("클럽 닉네임").fill("바보");
  await app.see(forbidden);
  await app.press("신청");
  await app.see(consentMissing);
  await consent(app).click();
  await app.seeNo(consentMissing);

  // With the consent given, the forbidden nickname does go to the server. The form closes, the
  // refusal is shown, and reopening brings back what was typed.
  await app.press("신청");
  await app.seeNo(joinQuestion);
  await app.see(forbidden);
  await app.press("가입");
  expect(await app.field("클럽 닉네임").inputValue()).toBe("바보");
  await app.field("클럽 닉네임").fill("새내기");
  await app.pressTwice("신청");
  await app.see("가입 신청이 완료되었습니다.");
  await app.see("가입대기");

  const sent = await app.sent("api/club/member/join");
  // The refused 바보 and the accepted 새내기, whose double press was sent once.
  expect(sent).toHaveLength(2);
  // This form was given no message, and the memo goes out as empty text.
  expect(sent[1]?.postDataJSON()).toMatchObject({ club_idx: clubs.own, memo: "", terms: true });
});

journey("the members tab's join form sends only what is valid", async ({ app }) => {
  await signInAsStranger(app);
  await app.open(["ClubsNavigation", "Show", "Members"], { club_idx: clubs.own });
  const open = () => shown(app, "클럽 가입").last().click();
  // A quick member is at the message before the form has come to rest.
  await shown(app, "클럽 가입")
    .last()
    .evaluate((button: HTMLElement) => {
      button.click();
      return new Promise<void>((end) => {
        // Looks again on each animation frame until the field exists, then focuses it at once. The
        // promise ends there, so the step continues with the form still moving.
        const find = () => {
          const field = document.querySelector<HTMLElement>("[aria-label='가입 메세지']");
          if (!field) return requestAnimationFrame(find);
          field.focus();
          end();
        };
        find();
      });
    });
  const message = app.field("가입 메세지");
  await app.settle();
  // Once the form has come to rest, it must not have moved the focus elsewhere.
  expect(await message.evaluate((field) => field === document.activeElement)).toBe(true);
  const nickName = app.field("클럽 닉네임");
  // The form starts with a nickname of its own. Cancelling drops what was typed, so this value is
  // back on reopening.
  const ownName = await nickName.inputValue();
  await nickName.fill("일곱글자닉네임");
  // This field cuts the text at six characters, whereas the form on the home tab accepts the
  // seventh and complains.
  expect(await nickName.inputValue()).toBe("일곱글자닉네");
  await app.press("신청");
  await app.see(consentMissing);
  await app.press("취소");
  await app.seeNo(joinQuestion);

  await open();
  expect(await nickName.inputValue()).toBe(ownName);
  await nickName.fill("바보");
  await consent(app).click();
  await app.press("신청");
  await app.see(forbidden);
  // Here the nickname is checked before the request, so the forbidden word never reaches the join
  // call.
  expect(await app.sent("api/club/member/join")).toEqual([]);

  await nickName.fill("새내기");
  await message.fill("잘 부탁드립니다");
  // A tap beside the form takes the press back while the nickname is still being checked.
  const release = await holdBack(app, "api/member/forbidden");
  await app.press("신청");
  await app.page.mouse.click(10, 10);
  // The form has to be gone before the check is let go; its answer then belongs to a press taken
  // back and must send nothing.
  await app.seeNo("클럽 가입신청을 하시겠습니까?");
  release();
  expect(await app.sent("api/club/member/join")).toEqual([]);
  await open();
  await app.server.fail("api/club/member/join", { times: 1, message: "점검 중입니다." });
  await app.press("신청");
  await app.see("점검 중입니다.");
  await app.pressTwice("신청");
  await app.see("가입대기");
  // The failed request and one for the double press, both from the same open form.
  expect(await app.sent("api/club/member/join")).toHaveLength(2);
  await app.see("클럽 가입신청이 완료되었습니다.");
  await app.press("확인");
  // Level 5 is an applicant's. Comparing the whole result also rules out a second row.
  expect(
    await app.server.rows(
      "select level, nick_name, memo from club_members where member_id = ?",
      people.operator,
    ),
  ).toEqual([{ level: 5, nick_name: "새내기", memo: "잘 부탁드립니다" }]);
});

journey("a member leaves with one notice; a master must hand over first", async ({ app }) => {
  await app.signIn();
  await openClub(app, clubs.own);
  await app.settle();
  await app.press("클럽 폐쇄하기");
  await app.see("클럽장을 양도한 후에 탈퇴하실 수 있습니다.");
  await app.press("뒤로");

  await app.press("마이볼링");
  await app.page.getByRole("button").filter({ hasText: "한강 볼러스" }).first().click();
  await app.server.fail("api/club/member/out", { times: 1, message: "점검 중입니다." });
  await app.press("클럽 탈퇴하기");
  await app.press("확인");
  // The page shows its own general text here, not the message armed on the server.
  await app.see("오류가 발생했습니다. 다시 시도해주세요.");
  await app.seeNo("클럽을 탈퇴하시겠습니까?");
  await app.press("클럽 탈퇴하기");
  await app.pressTwice("확인");
  await app.see("클럽 탈퇴가 완료되었습니다.");
  await shown(app, "가입").waitFor();
  // Polled, because the notice may be stored a moment after the page reports success. Exactly one
  // is allowed, despite the double press.
  await expect
    .poll(() => notices(app, clubs.joined))
    .toEqual([{ msg: "하늘(김하늘) 회원이 탈퇴하였습니다." }]);
  expect(await app.sent("api/club/member/out")).toHaveLength(2);
});

journey("the last member closes the club, although its room is out of reach", async ({ app }) => {
  await signInAt(app, clubs.lonely, 99);
  await openClub(app, clubs.lonely);
  await app.settle();
  // Cuts off the chat server, so closing the club must not depend on a farewell in the room.
  await app.server.control("chats/cut", { isCut: true });
  await app.press("클럽 폐쇄하기");
  await app.press("확인");
  await app.see("클럽 탈퇴가 완료되었습니다.");
  await app.see("마이볼링");
  await app.server.control("chats/cut", { isCut: false });

  // The club no longer opens, and the notice is caught while the attempt runs.
  await seeDuring(app, "폐쇄된 클럽입니다.", openClub(app, clubs.lonely));
});

journey(
  "the chat button counts unread messages, and the share link names the club",
  async ({ app }) => {
    const [room] = await app.server.rows<{ id: number }>(
      "select id from chat_rooms where club_id = ?",
      clubs.own,
    );
    // Speaks as another member through the server, so no second phone is needed.
    const say = (msg: string) =>
      app.server.control("chats/say", { room: room?.id, member: people.second, msg });
    const badge = () => chatButton(app).innerText();

    await app.signIn();
    await openClub(app, clubs.own);
    await say("오늘 정모 몇 시죠?");
    // Not compared with a number, as the room may hold unread messages from before.
    await expect.poll(badge).not.toBe("");
    await app.press("클럽 채팅");
    await app.see("오늘 정모 몇 시죠?");
    const readAt = Date.now();
    await app.settle();
    await app.press("뒤로");
    await expect.poll(badge).toBe("");

    // Messages are stamped in whole seconds: one in the second of the last would count as read.
    await expect.poll(() => Date.now() - readAt).toBeGreaterThan(1000);
    await say("일곱 시 반입니다");
    // Just the new message: those seen in the chat must not be counted again.
    await expect.poll(badge).toBe("1");

    await app.press("공유");
    await app.press("카카오톡");
    // The value after ref_code is left open; what matters is that the link names this club.
    await expect
      .poll(async () => JSON.stringify(await app.asked("share")))
      .toContain(`/club/detail?club_idx=${clubs.own}&ref_code=`);
  },
);

journey("a tap beside the join form cancels, and one request is all there is", async ({ app }) => {
  await signInAsStranger(app);
  await app.open(["ClubsNavigation", "Show", "Members"], { club_idx: clubs.own });
  await shown(app, "클럽 가입").last().click();
  await app.field("클럽 닉네임").fill("새내기");
  await consent(app).click();
  // A check that cannot be made is reported as an error, and must not be mistaken for a forbidden
  // nickname.
  await app.cut("api/member/forbidden");
  await app.press("신청");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.seeNo(forbidden);
  await app.reconnect();

  // The tap beside the form falls while the check is under way; its late answer must not send the
  // application.
  const letCheck = await holdBack(app, "api/member/forbidden");
  await app.press("신청");
  await app.page.mouse.click(20, 400);
  await app.seeNo(joinQuestion);
  letCheck();
  expect(await app.sent("api/club/member/join")).toEqual([]);

  await app.press("홈");
  await app.press("가입");
  await app.field("클럽 닉네임").fill("새내기");
  await consent(app).click();
  // Holds the fresh reading of the club, so that for a while the join is accepted but the page
  // does not know it yet.
  const letRead = await holdBack(app, `apiv2/clubs/${clubs.own}`);
  // Set up before the press, or a quick answer could be missed.
  const joined = app.page.waitForResponse(/club\/member\/join/);
  await app.press("신청");
  await joined;
  // A press in that interval must not apply a second time. The form stays until the club has been
  // read, then gives way to 가입대기.
  await app.press("신청");
  await app.see(joinQuestion);
  letRead();
  await app.see("가입대기");
  await app.seeNo(joinQuestion);
  expect(await app.sent("api/club/member/join")).toHaveLength(1);
});

journey("the page follows what was done on another phone", async ({ app }) => {
  const token = await signInAsStranger(app);
  // Acts as the same member on another phone unless a different token is passed, so the open page
  // learns nothing of it.
  const elsewhere = (path: string, body: object, by = token) =>
    app.server.api(path, { club_idx: clubs.own, ...body }, by);
  await openClub(app, clubs.own);
  await app.press("가입");
  await consent(app).click();
  // Applies while the form is already open here, so the page's own attempt comes second and is
  // refused.
  const { body } = await elsewhere("club/member/join", { club_nick_name: "새내기", terms: true });
  await app.press("신청");
  await app.see("이미 가입 신청한 클럽입니다.");
  await app.see("가입대기");

  // The membership's id comes from the answer to the join; the master's two requests need it to
  // name whom they change.
  const change = { clubmb_idx: (body as { data: { clubmb_idx: string } }).data.clubmb_idx };
  const master = await app.server.signIn({ memberId: people.demo });
  await elsewhere("club/admin/member/level", { ...change, level_code: "10" }, master);
  // Started afresh so that the page knows of the membership and offers to leave.
  await app.start();
  await openClub(app, clubs.own);
  await app.press("클럽 탈퇴하기");
  const standing = { level_code: "0", is_disabled_person: "F", player_type: "A" };
  // Put out by the master while the question about leaving is open: confirming then fails, and the
  // page has to fall back to 가입.
  await elsewhere("club/admin/member/pc/update", { ...change, ...standing }, master);
  await app.press("확인");
  await app.see("오류가 발생했습니다. 다시 시도해주세요.");
  await shown(app, "가입").waitFor();
});
