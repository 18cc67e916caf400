/*
 * Drives the profile pages through a browser page and checks what they leave behind on the server.
 * A journey signs a demo member in, acts by the labels on the page, and then compares messages on
 * screen with database rows, mostly through stored. Disturbances such as a refused request, a held
 * answer or a lost line are set up before the press that sends the request, since they could not
 * touch it afterwards. The withdrawal journeys also look at the club rooms' messages and at what
 * stays in the browser's storage.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { missions } from "../../server/missions/demo.ts";
import { type App, inFront } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { certifyAs, holdBack } from "../support/steps.ts";

/**
 * Reads the row from the database itself, so that a check rests on what was saved and not on what
 * the page claims. Without such a row the result is an empty object, whose fields are undefined.
 */
async function stored(app: App, id: number = people.demo) {
  const [member = {}] = await app.server.rows("select * from members where id = ?", id);
  return member;
}

/**
 * The state is part of the query, so this waits until the control has it and fails if it never
 * does. The exact name matters: "장애" is also contained in "비장애".
 */
const control = (app: App, role: "radio" | "switch", name: string, checked: boolean) =>
  app.page.getByRole(role, { name, exact: true, checked }).filter({ visible: true }).waitFor();

/**
 * Returns without looking at the outcome, because callers expect different ones: a refusal, an
 * error, a success or a logout.
 */
async function certify(app: App, who: string) {
  await app.press("본인인증");
  await certifyAs(app, who);
}

journey("my page saves picture and push consent, and leads to the own posts", async ({ app }) => {
  await app.signIn();
  await app.press("내 프로필", app.header);
  await app.press("프로필 사진");
  await app.press("사진 삭제");
  await app.press("삭제하기");
  await app.see("프로필 사진이 변경되었습니다.");
  // The second removal goes without the question "삭제하기": with no picture left, the app says so at
  // once. This proves that the first removal took effect.
  await app.press("프로필 사진");
  await app.press("사진 삭제");
  await app.see("등록된 사진이 없습니다.");
  // The photo has to be ready before the press below asks for one.
  await app.answer({ photos: ["/images/drawn/center/lanes-4.jpg"] });
  await app.press("앨범에서 선택");
  // Polled, because the upload goes on after the press has returned and no message is awaited
  // here.
  await expect.poll(async () => (await stored(app)).picture).toMatch(/^profile/);

  // One refusal, so the first press fails and the second passes. In between the switch has to
  // stand on again, or the page would show a choice that was not saved.
  await app.server.fail("api/my/push/update", { message: "잠시 후 다시", times: 1 });
  await app.press("푸시알림 수신");
  await app.see("잠시 후 다시");
  await control(app, "switch", "푸시알림 수신", true);
  await app.press("푸시알림 수신");
  await app.see(/푸시 알림을 거부하였습니다.\s수신거부 : \d+월 \d+일 \d\d:\d\d:\d\d/);
  expect((await stored(app)).is_push).toBe(0);

  await app.press("관심글");
  await app.page.getByRole("tab", { name: "관심글", selected: true }).waitFor();
  await app.press("게시물");
  await app.settle();
  await app.page.getByRole("radio", { name: "자유" }).first().click();
  // Asks for the own posts on board 2 that are not deleted, newest first, so the first row names a
  // post that has to be on the first page of the list.
  const [post] = await app.server.rows<{ title: string }>(
    `select title from posts where member_id = ? and board_id = 2 and deleted_at is null
      order by written_at desc`,
    people.demo,
  );
  // The last request counts, as earlier ones may have been sent before the board was chosen.
  expect((await app.sent("apiv2/users/posts")).at(-1)?.url()).toContain("board_id=2");
  await app.page.getByRole("button", { name: post?.title }).first().click();
  await app.seeNo("관심글");

  // The header of another page has to show the new picture too, found by the path that the row now
  // holds.
  await app.open("Main");
  await app.header.locator(`img[src*="${String((await stored(app)).picture)}"]`).waitFor();
});

journey(
  "nickname and handicap are saved, failures undone, and the logout is whole",
  async ({ app }) => {
    await app.signIn();
    await app.open("Profile");
    // With the regions' answer held back, the edit page is seen while it still loads. The hint
    // that asks for a main region must not show yet, as nobody knows whether one is missing. It is
    // counted once, without waiting, so that a later state cannot satisfy the check.
    const answer = await holdBack(app, "apiv2/members/locations");
    await app.press("프로필 수정");
    await app.see("활동지역");
    expect(await app.text("주 활동지역을 알려주세요.").count()).toBe(0);
    answer();
    // One character is below the range of 2 to 6, and the message comes while typing, before any
    // press on "확인".
    await app.field("닉네임").fill("가");
    await app.see("2~6글자로 입력해주세요.");
    await app.field("닉네임").fill("첫볼링");
    await app.press("확인");
    await app.see("이미 사용 중인 닉네임입니다.");
    // An ampersand separates fields in a form body and starts an entity in HTML, so this name
    // shows whether it comes through unchanged.
    await app.field("닉네임").fill("새&이름");
    await app.pressTwice("확인");
    await app.see("닉네임이 변경되었습니다.");
    const changes = await app.sent("apiv2/users/nickname");
    // Counts the changes alone, since the same path may be requested with other methods. Two
    // presses have to make one PATCH.
    expect(changes.filter((sent) => sent.method() === "PATCH")).toHaveLength(1);
    // Two changes are made while the answer is held back, the second one returning to the name
    // already stored. The row must end with the last choice, not with "새이름".
    const answerChange = await holdBack(app, "apiv2/users/nickname");
    for (const name of ["새이름", "새&이름"]) {
      await app.field("닉네임").fill(name);
      await app.press("확인");
    }
    answerChange();
    await app.settle();
    expect(await stored(app)).toMatchObject({ nick_name: "새&이름" });

    // One cut request makes the press on "장애" fail, so the radio has to return to "비장애". The next
    // press gets through, and the row then holds is_pro 1 while is_disabled is still 0 and the
    // nickname is untouched.
    await app.cut("apiv2/users", 1);
    await app.press("장애");
    await control(app, "radio", "비장애", true);
    await app.press("프로");
    await app.see("핸디설정이 변경되었습니다.");
    expect(await stored(app)).toMatchObject({ nick_name: "새&이름", is_disabled: 0, is_pro: 1 });

    await app.open(["Main", "Dashboard"]);
    await app.see("김하늘(새&이름)");

    await app.open("Profile");
    await app.see("새&이름");
    await app.press("프로필 수정");
    // The second click is none on the backdrop of the question that the first one opens.
    await app.page.getByRole("button", { name: "로그아웃" }).dblclick({ delay: 50 });
    await app.press("확인");
    await app.header.getByLabel("로그인").waitFor();
    // The logout has two more sides than the header: the push service is told of it, and the token
    // is gone from the browser's storage.
    expect((await app.asked("push")).at(-1)?.call).toBe("logout");
    expect(await app.page.evaluate(() => localStorage.getItem("token"))).toBeNull();
  },
);

journey("a certification counts once it is saved, and then opens the gates", async ({ app }) => {
  await app.signIn(people.uncertified);
  // Waits for the finished login, so that the mission opens for the member and not for a guest.
  await app.page.getByLabel("내 프로필").waitFor();
  const vote = () => app.press("투표", inFront(app.page.getByTestId("vote-item")).first());
  await app.open("MissionShow", { missionId: missions.vote });
  await vote();
  await app.press("본인인증하러가기");

  // Answered in the browser, so the server does not get this request and saves nothing. It holds
  // for one request; the next certification reaches the server.
  await app.page.route(
    "**/users/identity",
    (route) => route.fulfill({ status: 400, json: { message: "저장 실패" } }),
    { times: 1 },
  );
  await certify(app, "새로운 회원");
  await app.see("저장 실패");
  await app.see("본인인증전입니다.");
  // Nobody hears that this one is saved, until the page opens again.
  await app.loseLine("apiv2/users/identity");
  await certify(app, "새로운 회원");
  await app.see("알 수 없는 오류가 발생했습니다.");
  // The page is opened anew after the line is back, so it has to load the member again. It then
  // shows the phone number from the row and no longer calls the member uncertified.
  await app.reconnect();
  await app.press("뒤로");
  await app.open("ProfileEdit");
  await app.seeNo("본인인증전입니다.");
  await app.see(String((await stored(app, people.uncertified)).phone));

  // The same press that led to the certification before now has to bring the question about the
  // vote.
  await app.open("MissionShow", { missionId: missions.vote });
  await vote();
  await app.see("투표하시겠습니까?");
});

journey("whoever is certified as a barred person is logged out", async ({ app }) => {
  await app.signIn(people.uncertified);
  await app.open("ProfileEdit");
  await certify(app, "차단된 회원");
  await app.see("이용이 제한된 회원입니다.");
  await app.press("확인");
  await app.header.getByLabel("로그인").waitFor();
});

journey("only a withdrawal that the server accepts is told to the club rooms", async ({ app }) => {
  // Picks the member with the most rooms at level 10 or above who has no club membership of level
  // 99. The member must also own a collection in documents, named by the id as text; otherwise the
  // later check that it is emptied would prove nothing.
  const [{ id, rooms } = { id: 0, rooms: 0 }] = await app.server.rows<{
    id: number;
    rooms: number;
  }>(
    `select member_id as id, count(*) as rooms from room_members where level >= 10 and state = 'T'
      and member_id not in (select member_id from club_members where level = 99)
      and cast(member_id as text) in (select collection from documents)
      group by member_id order by rooms desc`,
  );
  // Finds the messages about this member's leaving. The id is bound as a string to match the text
  // in the JSON body.
  const notices = () =>
    app.server.rows(
      `select body ->> 'msg' as msg from documents
        where body ->> 'notify' = 'out' and body ->> 'mb_idx' = ? and body ->> 'msg' like '%탈퇴%'`,
      String(id),
    );
  const marks = () => app.server.rows("select doc from documents where collection = ?", String(id));
  // The name and the token are taken before the withdrawal: the name is needed for the expected
  // notice, and the token is tried again at the end.
  const { name } = await stored(app, id);
  const token = await app.signIn(id);
  await app.open("ProfileEdit");
  await app.press("회원탈퇴");
  await app.press("위 내용에 동의하여 계정을 삭제합니다.");

  await app.server.fail("api/member/modify/out", { message: "지금은 안 됩니다.", times: 1 });
  await app.press("탈퇴하기");
  await app.see("지금은 안 됩니다.");
  // A notice sent too early could still be under way, so the app has to come to rest before none
  // is counted.
  await app.settle();
  expect(await notices()).toEqual([]);
  expect(await marks()).not.toEqual([]);

  await app.pressTwice("탈퇴하기");
  await app.see("회원탈퇴가 정상적으로 처리되었습니다.");
  await app.press("취소");
  await app.header.getByLabel("로그인").waitFor();
  // One request for the refused attempt and one for the double press. The club requests come to
  // two per room over both attempts, so 3 rooms would give 6.
  expect(await app.sent("api/member/modify/out")).toHaveLength(2);
  expect(await app.sent("api/club/info")).toHaveLength(2 * rooms);
  const notice = { msg: expect.stringContaining(`(${String(name)}) 회원이 탈퇴하였습니다.`) };
  // One notice per room, no more and no fewer, as the length of the array is compared too.
  expect(await notices()).toEqual(Array.from({ length: rooms }, () => notice));
  expect(await marks()).toEqual([]);
  expect(
    await app.server.rows("select 1 from room_members where member_id = ? and state <> 'F'", id),
  ).toEqual([]);
  // The old token has to be refused after the withdrawal, even though it was valid when the
  // journey began.
  expect((await app.server.api("member/modify/info", {}, token)).status).toBe(401);
});

journey("a change of the own record counts although its answer is lost", async ({ app }) => {
  await app.signIn(people.uncertified);
  await app.open("ProfileEdit");
  await app.field("닉네임").fill("새이름");
  // One answer is lost here and the line stays up, so the app has to find out for itself that the
  // change was saved and report success, without an error or a second press. The certification
  // below is put to the same test.
  await app.loseAnswer("apiv2/users/nickname", 1);
  await app.press("확인");
  await app.see("닉네임이 변경되었습니다.");
  await app.loseAnswer("apiv2/users/identity", 1);
  await certify(app, "새로운 회원");
  await app.see("본인인증 및 정보수정이 완료되었습니다.");
  await app.seeNo("본인인증전입니다.");
});

// Runs once per entry. Without a refusal the app meets the server's own reply to the ended login;
// with one, the request for the member's data is answered by a 404 and this message.
journey.for([
  { who: "whose login has ended", refusal: undefined },
  { who: "whom the server does not know", refusal: "존재하지 않는 회원입니다." },
])("a withdrawal whose answer is lost is finished for a member $who", async (one, { app }) => {
  const [{ id } = { id: 0 }] = await app.server.rows<{ id: number }>(
    `select member_id as id from room_members where level >= 10 and state = 'T'
      and member_id not in (select member_id from club_members where level = 99)`,
  );
  const notices = () =>
    app.server.rows(
      `select 1 from documents
        where body ->> 'notify' = 'out' and body ->> 'mb_idx' = ? and body ->> 'msg' like '%탈퇴%'`,
      String(id),
    );
  await app.signIn(id);
  // A message that was never sent.
  await app.page.evaluate((key) => localStorage.setItem(key, "[]"), `unsent/chats/${id}`);
  await app.open("ProfileEdit");
  await app.press("회원탈퇴");
  await app.press("위 내용에 동의하여 계정을 삭제합니다.");
  await app.loseLine("api/member/modify/out");
  await app.press("탈퇴하기");
  await app.see("알 수 없는 오류가 발생했습니다.");
  // The app could not learn whether the withdrawal was accepted, so the rooms must not have been
  // told yet.
  expect(await notices()).toEqual([]);

  await app.reconnect();
  if (one.refusal) {
    await app.server.fail("api/member/modify/info", { status: 404, message: one.refusal });
  }
  // This press has to finish what the first one began: success is reported, the rooms get their
  // notices and the member is logged out.
  await app.press("탈퇴하기");
  await app.see("회원탈퇴가 정상적으로 처리되었습니다.");
  await app.press("확인");
  await app.header.getByLabel("로그인").waitFor();
  await app.settle();
  // The member has to land on a page for guests and not on a form that asks for the password.
  await app.seeNo("비밀번호");
  expect(await notices()).not.toEqual([]);
  // The keys are joined into one text, so a leftover under any name with "unsent" in it is found.
  expect(await app.page.evaluate(() => Object.keys(localStorage).join())).not.toContain("unsent");
});
