/*
 * Journeys through a club's member administration in a real browser page, with the outcome read
 * from the screen, the recorded requests and the database. They cover accepting, refusing,
 * editing, expelling and adding members, handing the club over, and searching a long list. The
 * helpers take a member's level and display name straight from the tables, so the steps press a
 * row by the text the list shows. Failures are armed on the server just before the press that must
 * meet them, and the requests are counted afterwards to prove that a double press was sent once.
 * Later steps build on what earlier ones stored, so the order within a journey matters.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/**
 * The page's general failure text, expected below where a failure is armed without a message of
 * its own.
 */
const FAILED = "오류가 발생했습니다.";
const SEARCH = "멤버명 또는 닉네임 검색";
/**
 * Nested route that opens the administration directly, without pressing 관리 on the club page first.
 */
const admin = ["ClubsNavigation", "AdminNavigation"];

/**
 * A dialog can lie above another one, and the last in the document is the one to act on.
 */
const dialog = (app: App) => app.page.getByRole("dialog").last();

/**
 * Gives undefined without a membership row, which differs from 0: a refused or expelled member
 * keeps the row at level 0.
 */
const levelOf = async (app: App, memberId: number, clubId: number) =>
  (
    await app.server.rows<{ level: number }>(
      "select level from club_members where member_id = ? and club_id = ?",
      memberId,
      clubId,
    )
  )[0]?.level;

/**
 * Finds somebody other than the demo member at a level. The names column is built as
 * nickname(name), the text by which the row is pressed, and ordering by it makes the pick
 * repeatable. Throws when nobody fits, so callers need no check.
 */
async function memberAt(app: App, level: number, clubId: number) {
  const [member] = await app.server.rows<{ id: number; email: string; names: string }>(
    `select members.id, email, club_members.nick_name || '(' || name || ')' as names
    from club_members join members on members.id = member_id
    where level = ? and club_id = ? and members.id <> ${people.demo} order by names`,
    level,
    clubId,
  );
  if (!member) throw new Error(`Club ${clubId} has nobody of level ${level}.`);
  return member;
}

/**
 * Presses the first 확인 and stops there. A hand-over or an expulsion raises a second question,
 * which the caller has to answer.
 */
async function setLevel(app: App, names: string, level: string) {
  await app.press(names);
  await app.press(level, dialog(app));
  await app.press("확인");
}

journey(
  "one applicant is accepted and another refused, and the master hands the club over",
  async ({ app, friend }) => {
    const club_idx = clubs.lonely;
    // Must be read before the hand-over: afterwards level 99 belongs to the demo member, whom
    // memberAt leaves out.
    const master = await memberAt(app, 99, club_idx);
    // This applicant joins through the server alone; the friend's application goes through the
    // form. Together they make the two waiting below.
    const third = await app.server.signIn({ memberId: people.withoutGames });
    await app.server.api(
      "club/member/join",
      { club_idx, club_nick_name: "셋째", terms: true },
      third,
    );

    await friend.signIn();
    await friend.open("ClubsNavigation", { club_idx });
    await friend.press("클럽원");
    await friend.page.getByRole("button", { name: "클럽 가입", exact: true }).last().click();
    await friend.field("클럽 닉네임").fill("새내기");
    await friend.field("가입 메세지").fill("잘 부탁드립니다\n주말에 가능해요");
    await dialog(friend).getByRole("checkbox").click();
    await dialog(friend).getByRole("button").last().click();
    await friend.see("클럽 가입신청이 완료되었습니다.");
    await friend.press("확인");

    await app.signIn(master.email);
    await app.open("ClubsNavigation", { club_idx });
    await app.press("관리");
    await app.see("가입대기 2명");
    await app.text(/^셋째\(/).click();
    await app.see("클럽에 가입 신청해요!");
    await app.press("거절");
    await app.see("가입이 거절되었습니다.");
    // Level 0, not undefined: the refusal keeps the applicant's row.
    expect(await levelOf(app, people.withoutGames, club_idx)).toBe(0);

    await app.press("새내기(김하늘)");
    await app.press("1:1채팅");
    // The chat button has to close the question about accepting. The 취소 after it leaves what the
    // button brought up, so that the row can be pressed again.
    await app.seeNo("가입을 수락하시겠습니까?");
    await app.press("취소");

    await app.server.fail("api/club/admin/member/level", { times: 1 });
    await app.press("새내기(김하늘)");
    await app.see(/잘 부탁드립니다\n주말에 가능해요/);
    await app.press("수락");
    await app.see(FAILED);
    await app.seeNo("가입을 수락하시겠습니까?");
    await app.press("새내기(김하늘)");
    // Searched within the dialog, so that the same word elsewhere on the page is not pressed. The
    // choice becomes level_code 20 in the notice below.
    await app.press("정회원", dialog(app));
    await app.pressTwice("수락");
    await app.see("가입이 수락되었습니다.");
    await app.see("가입대기 회원이 없습니다.");
    await app.see("클럽 회원 2명");
    // One refusal, one acceptance that failed and one that succeeded; the double press on 수락 adds
    // a single request.
    expect(await app.sent("api/club/admin/member/level")).toHaveLength(3);

    // The room's messages lie in the collection named after its id, for example room-7 for room 7.
    const notices = await app.server.rows<{ member: string }>(
      `select body ->> 'member' as member from documents
      where collection = (select 'room-' || id from chat_rooms where club_id = ?)
        and body ->> 'notify' = 'register'`,
      club_idx,
    );
    // The member field is text that itself holds JSON, hence the parse. Comparing the whole list
    // also proves that the acceptance left one notice, not two.
    expect(notices.map(({ member }): unknown => JSON.parse(member))).toEqual([
      {
        member_idx: String(people.demo),
        nick_name: "볼링하늘",
        club_nick_name: "새내기",
        member_name: "김하늘",
        level_code: "20",
      },
    ]);

    for (const phone of [app, friend]) {
      await phone.open(["Main", "Dashboard"]);
      await phone.see("혼자라도 볼링");
      await phone.open("ChatsIndex");
      await phone.see("새내기(김하늘) 회원이 가입하였습니다.");
    }

    await app.open("ClubsNavigation", { club_idx });
    await app.press("관리");
    await app.server.fail("api/club/admin/member/pc/update", { times: 1 });
    await app.field(SEARCH).fill("새내기");
    // The armed failure lasts for one request, so the first pass is refused and the second, with
    // the same steps, goes through.
    for (const outcome of [FAILED, "변경되었습니다."]) {
      // A refused hand-over leaves the administration as it was.
      expect(await app.field(SEARCH).inputValue()).toBe("새내기");
      await setLevel(app, "새내기(김하늘)", "클럽장양도");
      await app.see("양도 후에는 복구가 불가합니다.");
      await app.press("확인");
      await app.see(outcome);
    }
    // The former master drops to level 20, so the administration closes and leaving is offered.
    // The anchored pattern keeps longer texts that contain 관리 from matching.
    await app.seeNo("클럽 관리");
    await app.see("클럽 탈퇴하기");
    await app.seeNo(/^관리$/);
    expect(await levelOf(app, people.demo, club_idx)).toBe(99);
    expect(await levelOf(app, master.id, club_idx)).toBe(20);
  },
);

journey("a manager edits the members below, and a link lets nobody else in", async ({ app }) => {
  const club_idx = clubs.managed;
  const master = await memberAt(app, 99, club_idx);
  const regular = await memberAt(app, 20, club_idx);
  await app.signIn();
  await app.open(admin, { club_idx: clubs.joined });
  await app.see("클럽원");
  await app.seeNo("클럽 관리");
  // An ordinary member's page must not even ask for the applicants, let alone show them.
  expect(await app.sent(`apiv2/clubs/${clubs.joined}/members/requests`)).toEqual([]);

  // The id is text here and a number above; the screen has to take both, and must not show the
  // club opened before.
  await app.open(admin, { club_idx: String(club_idx) });
  await app.seeNo("한강 볼러스");
  // The master's row must not get in the way of the next press, which goes straight to another
  // row.
  await app.press(master.names);
  await app.press(regular.names);
  await app.see("강제탈퇴");
  await app.seeNo("클럽장양도");
  await app.press("프로");
  // The save that carries the 프로 choice fails. The dialog closes all the same, and the member
  // stays at level 20.
  await app.server.fail("api/club/admin/member/pc/update", { times: 1 });
  await app.press("확인");
  await app.see(FAILED);
  await app.seeNo("강제탈퇴");

  // The first round backs out and must send nothing; the second expels with a double press.
  for (const answer of ["취소", "확인"]) {
    await setLevel(app, regular.names, "강제탈퇴");
    await app.see("회원을 탈퇴시키겠습니까?");
    await app.pressTwice(answer);
    await app.seeNo("회원을 탈퇴시키겠습니까?");
  }
  await app.see("변경되었습니다.");
  await app.see(master.names);
  await app.seeNo(regular.names);
  const sent = await app.sent("api/club/admin/member/pc/update");
  // The list's length counts too: the failed edit and one expulsion, with nothing from the
  // cancelled round.
  expect(sent.map((request): unknown => request.postDataJSON())).toMatchObject([
    { level_code: "20", player_type: "P" },
    { level_code: "0" },
  ]);
  expect(
    await app.server.rows(
      "select body ->> 'notify' as notify from documents where body ->> 'msg' = ?",
      `${regular.names} 회원이 탈퇴하였습니다.`,
    ),
  ).toEqual([{ notify: "out" }]);

  await app.press("뒤로", app.header);
  await app.see("송파 핀클럽");
});

journey("people without an account are entered, edited and put out", async ({ app }) => {
  await app.signIn();
  await app.open("ClubsNavigation", { club_idx: clubs.own, created: true });
  await app.press("관리");
  await app.see("클럽 개설을 축하합니다.");
  await app.page.keyboard.press("Escape");
  await app.seeNo("클럽원");
  await app.press("신규회원생성");
  // Two presses give three forms, since one is there from the start.
  await app.press("추가");
  await app.press("추가");
  const names = app.field("이름");
  for (const [index, name] of ["홍길순", "지울사람", "바보"].entries())
    await names.nth(index).fill(name);
  // The first delete button belongs to the second form, as the first has none. So 지울사람 goes, and
  // 홍길순 stays in front for the checkbox and birth date that follow.
  await app.page.getByLabel("삭제").first().click();
  await app.page.getByRole("checkbox", { name: "여성" }).first().click();
  // Four digits are too few. Together with the forbidden name this keeps the first save from being
  // sent.
  await app.field("생년월일 8자리").first().fill("1980");
  await app.press("저장하기");
  await app.see("사용할 수 없는 단어가 포함되어 있습니다.");
  await app.see("생년월일 8자리");

  await names.last().fill("홍길동");
  await app.field("생년월일 8자리").first().fill("19800102");
  await app.server.fail("api/club/admin/member/newjoin", { times: 1, message: "점검 중입니다." });
  await app.press("저장하기");
  await app.see("점검 중입니다.");
  await app.pressTwice("저장하기");
  await app.see("저장되었습니다.");
  await app.see("클럽 관리");
  // The failure and one request for the double press; the attempt with 바보 never left the page.
  expect(await app.sent("api/club/admin/member/newjoin")).toHaveLength(2);

  // The congratulation hangs on the created parameter, and must not come back on returning from
  // the form.
  await app.seeNo("클럽 개설을 축하합니다.");
  await app.field(SEARCH).fill("홍길");
  await app.press("홍길순(홍길순)");
  await app.field("이름").fill("홍");
  await app.press("확인");
  await app.see("이름이 2글자보다 적습니다.");
  await app.field("이름").fill("홍길자");
  await app.press("확인");
  await app.see("홍길자(홍길자)");

  await setLevel(app, "홍길동(홍길동)", "강제탈퇴");
  await app.see("회원을 탈퇴시키겠습니까?");
  await app.press("확인");
  await app.seeNo("홍길동(홍길동)");
  // 지울사람 has no row at all, whereas the expelled 홍길동 keeps one at level 0. People entered without
  // an account stand at level 1, and a birth date left open is stored as empty text.
  expect(
    await app.server.rows(
      `select nick_name, level, birth, is_female from club_members
      where nick_name in ('홍길자', '홍길동', '지울사람') order by id`,
    ),
  ).toEqual([
    { nick_name: "홍길자", level: 1, birth: "19800102", is_female: 1 },
    { nick_name: "홍길동", level: 0, birth: "", is_female: 0 },
  ]);

  // The join requests are cached under this word.
  await app.field(SEARCH).fill("requests");
  // Finding nothing while the waiting count still stands shows that the search result and the join
  // requests are kept apart.
  await app.see("검색 결과가 없습니다.");
  await app.see("가입대기 1명");
});

journey("a club of 300 members scrolls and searches, and one renames oneself", async ({ app }) => {
  const club_idx = clubs.lonely;
  const token = await app.signIn((await memberAt(app, 99, club_idx)).email);
  // Names run from 회원101 to 회원398. With three digits throughout, none is the beginning of another,
  // so a search for 회원250 finds one. With the master they make 299.
  const new_member = Array.from({ length: 298 }, (_, index) => ({
    new_member_name: `회원${index + 101}`,
  }));
  await app.server.api("club/admin/member/newjoin", { club_idx, new_member }, token);
  await app.open("ClubsNavigation", { club_idx });
  await app.press("클럽원");
  await app.see("클럽 회원 299명");
  await app.press("신규회원생성");
  await app.field("이름").fill("회원399");
  await app.press("저장하기");
  await app.see("클럽 회원 300명");

  await app.press("클럽닉네임 변경");
  await app.field("클럽닉네임").fill("일곱글자닉네임");
  await app.press("저장");
  await app.see("클럽닉네임이 6글자보다 많습니다.");
  await app.field("클럽닉네임").fill("대장");
  await app.server.fail("api/club/member/update", { times: 1 });
  await app.press("저장");
  await app.see("변경하지 못했습니다.");
  // This time the answer goes missing instead of being a refusal, yet the new nickname has to
  // appear and the form has to close.
  await app.loseAnswer("api/club/member/update", 1);
  await app.press("저장");
  await app.see(/^대장\(/);
  await app.seeNo("최대6자리");

  // Typed key by key, so that shorter words are searched on the way and the last one must win.
  await app.field(SEARCH).pressSequentially("회원250");
  await app.see("회원250(회원250)");
  await app.seeNo("회원251(회원251)");
  await app.press("지우기");
  await app.see(/^대장\(/);

  // The wheel acts on what lies under the pointer, so the pointer goes over the list first.
  await app.page.mouse.move(200, 600);
  await expect
    .poll(
      async () => {
        await app.page.mouse.wheel(0, 3000);
        return app.page.getByText("회원399(회원399)").isVisible();
      },
      { timeout: 40_000 },
    )
    .toBe(true);
  // Nearly 300 people carry this mark; far fewer rows may be in the document, because those out of
  // sight are not drawn.
  expect(await app.page.getByText("미가입회원").count()).toBeLessThan(60);
  const requests = await app.sent(`apiv2/clubs/${club_idx}/members`);
  const pages = requests.map((request) => new URL(request.url()).searchParams.get("page"));
  // Pages 3 to 16, once each and in rising order. Lower pages are left out of this comparison.
  expect(pages.filter((page) => Number(page) > 2)).toEqual(
    Array.from({ length: 14 }, (_, index) => String(index + 3)),
  );
});

journey("a search outlasts the screen that is still closing", async ({ app }) => {
  const params = { club_idx: clubs.own };
  await app.signIn();
  await app.open(["ClubsNavigation", "Show", "Members"], params);
  await app.open(admin, params);
  await app.see("신규회원생성");
  // Runs as one piece inside the page, so the typing falls into the moment when the upper screen
  // has begun to close. Separate steps from outside could come too late.
  await app.header.getByLabel("뒤로").evaluate((back: HTMLElement, label) => {
    back.click();
    const beneath = document.querySelector<HTMLInputElement>(`[aria-label="${label}"]`);
    // Takes the setter from the prototype, because a UI library may put its own on the element to
    // track values and then overlook the change. The event that follows passes for real typing.
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, "value") ?? {};
    set?.call(beneath, "하늘");
    beneath?.dispatchEvent(new Event("input", { bubbles: true }));
  }, SEARCH);
  await app.seeNo("클럽 관리");
  await app.settle();
  expect(await app.page.getByLabel(SEARCH).inputValue()).toBe("하늘");
});
