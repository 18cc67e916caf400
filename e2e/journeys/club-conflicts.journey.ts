/*
 * Checks that forms neither overwrite what somebody else saved meanwhile nor repeat a write whose
 * answer was lost. For the first, a page loads its data, a second party saves through the API, the
 * page then saves a change of its own, and the stored row must hold both. For the second, the
 * first press ends in SILENCE, the form is often altered, and pressing again must settle on the
 * last words without a duplicate. The order is essential: an outside save has to fall between the
 * page's reading and its writing, and a failure has to be armed before the press it concerns.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { searchCenter, seeDuring, select } from "../support/steps.ts";

const SILENCE = "알 수 없는 오류가 발생했습니다.";

const dialog = (app: App) => app.page.getByRole("dialog").last();

/**
 * Without a place the administration stays on the screen it opens with, which is where the
 * journeys find the member list and the button for new members.
 */
async function openAdmin(app: App, place?: string) {
  await app.open("ClubsNavigation", { club_idx: clubs.own });
  await app.press("관리");
  if (place) await app.press(place);
}

/** Saves something as another manager of the demo member's club. */
async function otherManager(app: App) {
  const [manager] = await app.server.rows<{ member_id: number }>(
    "select member_id from club_members where club_id = ? and level = 95",
    clubs.own,
  );
  const token = await app.server.signIn({ memberId: manager?.member_id });
  // The returned function keeps one manager's token for all its calls. It insists on status 200
  // because a refused save would leave no conflict, and the journey would pass or fail for the
  // wrong reason.
  return async (path: string, body: object) => {
    const { status } = await app.server.api(path, { club_idx: clubs.own, ...body }, token);
    expect(status, path).toBe(200);
  };
}

journey("a manager's change leaves what another has changed meanwhile", async ({ app }) => {
  const save = await otherManager(app);
  await app.signIn();
  await app.answer({ position: "fail" });
  // Takes everything after `select` and gives back the first row, so that a poll can compare a few
  // columns as one object.
  const stored = async (what: string) => (await app.server.rows(`select ${what}`))[0];
  const club = `from clubs where id = ${clubs.own}`;
  const info = {
    club_name: "잠실 스트라이커즈",
    center_idx: places.managed,
    intro: "새로 쓴 소개",
    category: ["1"],
    display_avr_age: true,
    symbol: [],
  };

  await openAdmin(app, "클럽정보");
  await app.see("우리 클럽은?");
  // The page has already drawn the old intro and centre when these are replaced. Pressing the
  // switch may then save the switch alone: sending the whole form would bring the old values back.
  await save("club/admin/info/modify", info);
  await app.page.getByRole("switch", { name: "평균연령공개" }).click();
  await expect
    .poll(() => stored(`is_age_shown, intro, center_id ${club}`))
    .toEqual({ is_age_shown: 0, intro: info.intro, center_id: places.managed });
  await expect.poll(() => app.field("클럽을 소개해주세요.").inputValue()).toBe(info.intro);
  // Here a single column holds changes from both sides. The other manager adds 8 while this page
  // adds 6, and the stored list must contain both.
  await save("club/admin/info/modify", { ...info, category: ["1", "8"] });
  await app.press("시니어");
  await expect.poll(() => stored(`categories ${club}`)).toEqual({ categories: '["1","6","8"]' });
  // There is room for five: then the choice on this screen holds.
  await save("club/admin/info/modify", { ...info, category: ["1", "2", "3", "4", "8"] });
  // With 7 added, the other manager's five would become six. So this screen's own list, 1, 6 and
  // 8, is taken instead and gains the 7, while 2, 3 and 4 are dropped.
  await app.press("대학생");
  await expect
    .poll(() => stored(`categories ${club}`))
    .toEqual({ categories: '["1","6","7","8"]' });

  await app.press("게시판관리");
  const rights = `from boards where club_id = ${clubs.own} and name = '자유게시판'`;
  const cell = app.page.getByRole("checkbox", { name: "자유게시판 댓글 운영진", exact: true });
  // The table must have loaded the old rights before they are changed behind its back.
  await cell.waitFor();
  const [board] = await app.server.rows<{ id: number }>(`select id ${rights}`);
  await save("board/config/club/modify", {
    board: [{ board_idx: board?.id, able_read: 95, able_write: 95, able_comment: 10 }],
  });
  // One click alters the comment level alone. The read level of 95 in the stored row comes from
  // the other manager's save, which the page has not made itself.
  await cell.click();
  await expect
    .poll(() => stored(`read_level, comment_level ${rights}`))
    .toEqual({ read_level: 95, comment_level: 95 });

  await app.press("회원관리");
  // The names are put together as the list shows them, nickname and then name in brackets. A
  // member of level 20 who is no pro is needed, so that both the raised level and the new pro mark
  // show up as changes.
  const [member] = await app.server.rows<{ id: number; member_id: number; names: string }>(
    `select club_members.id, member_id, club_members.nick_name || '(' || name || ')' as names
    from club_members join members on members.id = member_id
    where club_id = ? and level = 20 and not members.is_pro order by names`,
    clubs.own,
  );
  await app.press(member?.names ?? "");
  await save("club/admin/member/pc/update", {
    clubmb_idx: member?.id,
    level_code: "95",
    is_disabled_person: "F",
    player_type: "A",
  });
  // The member takes a new nickname while the dialog is open, so the name the page knows no longer
  // finds the row. The change to pro must reach the same member all the same.
  const renamed = { club_idx: clubs.own, clubmb_idx: member?.id, club_nick_name: "새별명" };
  const token = await app.server.signIn({ memberId: member?.member_id });
  await app.server.api("club/member/update", renamed, token);
  await dialog(app).getByText("프로").click();
  await app.press("확인");
  await app.see("변경되었습니다.");
  await expect
    .poll(() => stored(`level, is_pro from club_members where id = ${member?.id}`))
    .toEqual({ level: 95, is_pro: 1 });

  // Whoever has left is looked for once, also on a server that sends its first page again and again.
  await app.text(/^새별명\(/).click();
  await app.server.api("club/member/out", { club_idx: clubs.own }, token);
  // A request for page 3 is turned into one for page 1, so the list never comes to an end. A
  // search that reads on until an empty page would go round forever; it has to notice the
  // repetition and report an error.
  await app.page.route(/\/members\?/, (route) => {
    const url = route.request().url();
    return route.continue({ url: url.replace(/page=\d+/, "page=1") });
  });
  await dialog(app).getByText("장애").click();
  await seeDuring(app, "오류가 발생했습니다.", app.press("확인"));
  await app.reconnect();

  const person = { new_member_name: "홍길순", new_birth: "", is_female: "T" };
  await save("club/admin/member/newjoin", { new_member: [person] });
  // The pattern fits the name both before and after the other manager changes it from 홍길순 to 홍길자.
  const created = "from club_members where nick_name like '홍길%'";
  const [entered] = await app.server.rows<{ id: number }>(`select id ${created}`);
  await app.field("멤버명 또는 닉네임 검색").fill("홍길");
  await app.text(/^홍길순/).click();
  // The later keys override the spread ones, so this save sets a new name and birth date while the
  // dialog still holds the old name and no date. Marking the disability must not write those stale
  // values back.
  await save("club/admin/member/update", {
    ...person,
    new_member_name: "홍길자",
    clubmb_idx: entered?.id,
    new_birth: "19800102",
    level_code: "1",
  });
  await dialog(app).getByText("장애").click();
  await app.press("확인");
  await expect
    .poll(() => stored(`nick_name as name, birth, is_disabled ${created}`))
    .toEqual({ name: "홍길자", birth: "19800102", is_disabled: 1 });

  await app.press("기준에버설정");
  await app.see("최근6개월");
  // Period and number of games are saved by the same call. Choosing one month on the page must
  // replace r3 by r1 and leave the other manager's 33 games alone.
  await save("club/admin/avr/update", { defalut_avr_date: "r3", default_avr_game: 33 });
  await app.press("최근1개월");
  await expect
    .poll(() => stored(`avr_period, avr_games ${club}`))
    .toEqual({
      avr_period: "r1",
      avr_games: 33,
    });
});

journey("a picked centre is saved once, not whenever the form is drawn again", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: "fail" });
  await openAdmin(app, "클럽정보");
  await app.press("잠실 스트라이크센터");
  await searchCenter(app, "한라");
  await app.press("제주 한라볼링장");
  expect(await app.sent("api/club/admin/info/modify")).toHaveLength(1);

  // New members start the administration afresh, with the parameters of its route.
  await app.press("회원관리");
  await app.press("신규회원생성");
  await app.field("이름").fill("홍길순");
  await app.press("저장하기");
  await app.press("클럽정보");
  await app.see("우리 클럽은?");
  // Coming back draws the form again with the picked centre in it. The count is still one, so
  // drawing it did not save a second time.
  expect(await app.sent("api/club/admin/info/modify")).toHaveLength(1);
});

journey("two managers of a centre keep each other's changes", async ({ app }) => {
  const center_idx = places.managed;
  const read = async () => {
    const token = await app.server.signIn({ memberId: people.operator });
    type Answer = { data: Record<string, string> & { managers: string[] } };
    return (await app.server.api<Answer>("center/detail", { center_idx }, token)).body.data;
  };
  // Saves as the centre's operator, a different member from the one on the page, and checks that
  // the save was accepted.
  const save = async (path: string, body: object) => {
    const token = await app.server.signIn({ memberId: people.operator });
    expect((await app.server.api(path, { center_idx, ...body }, token)).status).toBe(200);
  };
  const before = await read();
  await app.signIn();
  await app.open(["CentersNavigation", "Edit"], { center_idx });
  await app.field("전화번호 끝자리").fill("");
  await app.press("저장하기");
  await app.see("전화번호를 입력해주세요.");

  // The details are read under full_addr1 and full_addr2 but written as addr1 and addr2. All of
  // them are sent back unchanged, so that the opening hours are the one thing the operator alters.
  const { full_addr1: addr1, full_addr2: addr2, tel, charge, rental, latitude, longitude } = before;
  const { lane_cnt, lane_type, pinsetter, center_type } = before;
  const facilities = { lane_cnt, lane_type, pinsetter, center_type };
  const details = { tel, charge, rental, addr1, addr2, latitude, longitude, ...facilities };
  await save("center/update", { ...details, open_time: "새벽 2시까지" });
  await app.field("전화번호 끝자리").fill("7788");
  await app.loseAnswer("api/center/update", 1);
  await seeDuring(app, SILENCE, app.press("저장하기"));
  // The first press was stored without the page knowing. The second must succeed, keep the new
  // phone number and also take over the operator's opening hours, which the field then shows.
  await app.press("저장하기");
  await app.see("정보가 수정되었습니다.");
  expect(await app.field("영업시간").inputValue()).toBe("새벽 2시까지");
  const after = await read();
  expect([after.open_time, after.tel?.slice(-4)]).toEqual(["새벽 2시까지", "7788"]);

  await app.press("운영진관리");
  const [reporter] = await app.server.rows<{ email: string }>(
    "select email from members where id = ?",
    people.reporter,
  );
  // Both sides want the third place. The list saved first keeps it, and the page's own entry moves
  // to the fourth, in the field as well as in the stored order.
  await save("center/manager/insert", { managers: [...before.managers, reporter?.email] });
  await app.field("운영진 3").fill(secondMember.email);
  await app.press("저장하기");
  await app.see("저장되었습니다.");
  const managers = [...before.managers, reporter?.email, secondMember.email];
  expect((await read()).managers).toEqual(managers);
  expect(await app.field("운영진 4").inputValue()).toBe(secondMember.email);
});

journey("a centre's manager takes back what a lost answer hides", async ({ app }) => {
  // Hours, number of staff and number of photos are compared as one row, so whatever is left
  // behind by an undone change shows up.
  const stored = () =>
    app.server.rows<{ hours: string; staff: number; photos: number }>(
      `select hours, (select count(*) from center_staff where center_id = centers.id) as staff,
         (select count(*) from files where owner = 'center' and owner_id = centers.id) as photos
       from centers where id = ?`,
      places.managed,
    );
  const before = await stored();
  await app.signIn();
  await app.open(["CentersNavigation", "Edit"], { center_idx: places.managed });
  // Both tabs go through the same steps: a new text is stored but its answer is lost, the old text
  // is typed again, the first attempt to save that fails, and the second succeeds.
  for (const [tab, label, text, path, saved] of [
    ["볼링장 정보", "영업시간", "24시간", "api/center/update", "정보가 수정되었습니다."],
    ["운영진관리", "운영진 3", secondMember.email, "api/center/manager/insert", "저장되었습니다."],
  ] as const) {
    await app.press(tab);
    const field = app.field(label);
    const held = await field.inputValue();
    await field.fill(text);
    await app.loseAnswer(path, 1);
    await seeDuring(app, SILENCE, app.press("저장하기"));
    expect(await stored()).not.toEqual(before);
    // The field now equals what the page first loaded. A form that saves only differences from
    // that would find nothing to do and leave the unwanted text on the server.
    await field.fill(held);
    await app.cut(path, 1);
    await app.press("저장하기");
    await app.settle();
    await app.press("저장하기");
    await app.see(saved);
    expect(await stored()).toEqual(before);
  }

  await app.press("볼링장 정보");
  await app.answer({ photos: ["/images/drawn/banner/gift-tile.jpg"] });
  await app.page.getByLabel("사진 추가").first().click();
  // nth counts from zero, so with three photos stored before, index 3 is the fourth, the one just
  // added.
  const added = app.page.getByLabel("사진 삭제").nth(before[0]?.photos ?? 0);
  await app.settle();
  await app.loseAnswer("api/center/update", 1);
  await seeDuring(app, SILENCE, app.press("저장하기"));
  // The photo is on the server although the page showed an error, so taking it off the form must
  // also delete what was stored.
  expect(await stored()).not.toEqual(before);
  await added.click();
  await app.press("확인");
  await app.press("저장하기");
  await app.see("정보가 수정되었습니다.");
  await expect.poll(stored).toEqual(before);
});

/** The line dies with the answer to a write, and comes back before the second press. */
async function pressWithoutAnswer(app: App, button: string, write: string) {
  // Armed before the press, since the write goes out with it. Callers change the form afterwards
  // and press again on a working line.
  await app.loseLine(write);
  await seeDuring(app, SILENCE, app.press(button));
  await app.reconnect();
}

journey("what a lost answer hides is not created again, even with other words", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: "fail" });
  const rows = (what: string) => app.server.rows(`select ${what}`);

  await app.open("ClubsCreate");
  await app.field("클럽명").fill("새벽 스페어");
  await app.press("상주 볼링장 선택");
  await searchCenter(app, "별빛");
  await app.press("찾는 볼링장이 없나요?");
  await app.field("요청할 볼링장명").fill("별빛 볼링장");
  await select(app, "지역", "대구");
  await select(app, "상세 지역", "수성구");
  await app.press("볼링장 추가");
  await app.field("클럽을 소개해주세요.").fill("새벽에 칩니다");
  await app.press("다음 단계");
  await app.press("친목");
  await pressWithoutAnswer(app, "클럽 생성", "api/club/make/register");
  // The second press carries one more category than the first. A single row with both categories
  // shows that the club already made was updated and that no second one was opened.
  await app.press("가족");
  await app.press("클럽 생성");
  await app.see("클럽이 개설되었습니다.");
  expect(
    await rows(`categories, gugun from clubs join centers on centers.id = center_id
      where clubs.name = '새벽 스페어'`),
  ).toEqual([{ categories: '["1","8"]', gugun: "수성구" }]);

  await openAdmin(app);
  await app.press("신규회원생성");
  const names = app.page.getByPlaceholder("이름", { exact: true });
  // Filling without choosing a field works while there is just one; after another row is added,
  // last() picks the new one.
  await names.fill("홍길순");
  await app.press("추가");
  await names.last().fill("홍길순");
  await pressWithoutAnswer(app, "저장하기", "api/club/admin/member/newjoin");
  // Two people of the same name are entered, and both were stored by the first press. The retry
  // must rename the second and leave the first, giving two rows and not three or four.
  await names.last().fill("홍길남");
  await app.press("저장하기");
  await app.see("저장되었습니다.");
  expect(
    await rows("nick_name as name from club_members where nick_name like '홍길%' order by id"),
  ).toEqual([{ name: "홍길순" }, { name: "홍길남" }]);

  await app.open(["ClubsNavigation", "BoardsCreate"], { club_idx: clubs.own });
  await app.page.getByPlaceholder("제목(40자)").fill("이번 주 정모");
  const text = app.page.getByRole("textbox").filter({ visible: true }).last();
  await text.fill("일곱 시에 만나요");
  await app.answer({ photos: ["/images/drawn/banner/gift-tile.jpg"] });
  await app.press("사진 추가");
  await app.page.getByLabel("사진 삭제").waitFor();
  await pressWithoutAnswer(app, "등록", "api/board/club/insert");
  await text.fill("여덟 시에 만나요");
  // The photo reached the server with the unanswered press. Removing it before the retry must also
  // remove its file row, hence the count of nought.
  await app.press("사진 삭제");
  await app.press("확인");
  await app.press("등록");
  await app.see("등록되었습니다.");
  const photos = "select count(*) from files where owner = 'post' and owner_id = posts.id";
  expect(
    await rows(`content, (${photos}) as photos from posts where title = '이번 주 정모'`),
  ).toEqual([{ content: "여덟 시에 만나요", photos: 0 }]);

  // A deletion whose answer is lost closes the post all the same.
  await app.press("게시물 메뉴");
  await app.press("삭제하기");
  await app.loseAnswer("api/board/club/delete", 1);
  await app.press("확인");
  await app.see("삭제된 글 입니다.");
});

journey("a post whose answer is lost is found behind a page of notices", async ({ app }) => {
  const token = await app.signIn();
  const [board] = await app.server.rows<{ board_idx: number }>(
    "select id as board_idx from boards where club_id = ? and type = 'notice'",
    clubs.own,
  );
  // The spread row brings the board's id along under the name the insert call takes.
  const notice = { ...board, club_idx: clubs.own, content: "꼭 읽어주세요", is_notice: "T" };
  // Twenty notices stand ahead of the ordinary post in the list, so a search for the lost post
  // that looked at the first page alone would miss it and create it twice.
  for (let number = 1; number <= 20; number++)
    await app.server.api("board/club/insert", { ...notice, title: `공지 ${number}` }, token);
  await app.open(["ClubsNavigation", "BoardsCreate"], { club_idx: clubs.own });
  await app.field("제목(40자)").fill("이번 주 정모");
  const text = app.page.getByRole("textbox").filter({ visible: true }).last();
  await text.fill("일곱 시에 만나요");
  await pressWithoutAnswer(app, "등록", "api/board/club/insert");
  await text.fill("여덟 시에 만나요");
  await app.press("등록");
  await app.see("등록되었습니다.");
  expect(await app.server.rows("select content from posts where title = '이번 주 정모'")).toEqual([
    { content: "여덟 시에 만나요" },
  ]);
});

journey("an older club of the same name is not taken for the new one", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: "fail" });
  const read = () => app.server.rows("select name, intro from clubs where id = ?", clubs.own);
  const before = await read();
  // With this call cut while the form opens, the page can't learn beforehand that the member
  // already has a club of this name.
  await app.cut("api/my/info");
  await app.open("ClubsCreate");
  await app.field("클럽명").fill(String(before[0]?.name));
  await app.press("상주 볼링장 선택");
  await searchCenter(app, "한라");
  await app.press("제주 한라볼링장");
  await app.field("클럽을 소개해주세요.").fill("새벽에 칩니다");
  await app.press("다음 단계");
  await app.press("친목");
  await app.reconnect();
  // This time the request itself is cut, so no new club exists. The one of the same name is the
  // old club, and the retry must run into the server's refusal rather than change that club's
  // intro.
  await app.cut("api/club/make/register", 1);
  await seeDuring(app, SILENCE, app.press("클럽 생성"));
  await app.press("가족");
  await app.press("클럽 생성");
  await app.see("이미 사용 중인 클럽명입니다.");
  expect(await read()).toEqual(before);
});

journey(
  "joining, deciding and leaving succeed although their answers are lost",
  async ({ app, friend }) => {
    await friend.signIn(people.operator);
    await friend.open("ClubsNavigation", { club_idx: clubs.own });
    await friend.press("가입");
    await friend.field("클럽 닉네임").fill("새내기");
    await dialog(friend).getByRole("checkbox").click();
    // No second press follows in this journey: the page has to find out by itself that the request
    // was stored, and report success.
    await friend.loseAnswer("api/club/member/join", 1);
    // The form stays until the club shows the request, so nobody can ask again.
    await friend.server.delay(`apiv2/clubs/${clubs.own}`, 500);
    await friend.press("신청");
    await friend.see("가입 신청이 완료되었습니다.");
    await friend.server.recover();
    // The exact match keeps the label for a pending request, which begins with the same word, from
    // being counted as the button to join.
    expect(await friend.text("가입", { exact: true }).count()).toBe(0);
    await friend.see("가입대기");

    await app.signIn();
    await openAdmin(app);
    // The list shows the nickname followed by the name in brackets, so the opening bracket ties
    // the match to a member's row.
    await app.text(/^새내기\(/).click();
    await app.loseAnswer("api/club/admin/member/level", 1);
    await app.press("수락");
    await app.see("가입이 수락되었습니다.");

    // The notice of the decision leads back to the open page.
    await friend.openLink(`tovrin://club/${clubs.own}`);
    await friend.press("클럽 탈퇴하기");
    await friend.loseAnswer("api/club/member/out", 1);
    await friend.press("확인");
    await friend.see("클럽 탈퇴가 완료되었습니다.");
    // The button to join is back, so the page has also taken in that the membership is over.
    await friend.text("가입", { exact: true }).waitFor();
  },
);

journey("another's post of the same title is not taken for one's own", async ({ app }) => {
  const save = await otherManager(app);
  await app.signIn();
  const post = { title: "이번 주 정모", content: "일곱 시에 만나요" };
  // Counting by author as well as title leaves the other manager's post out.
  const posts = () =>
    app.server.rows(
      "select 1 from posts where title = ? and member_id = ?",
      post.title,
      people.demo,
    );

  await app.open(["ClubsNavigation", "BoardsCreate"], { club_idx: clubs.own });
  await app.page.getByPlaceholder("제목(40자)").fill(post.title);
  await app.page.getByRole("textbox").filter({ visible: true }).last().fill("저는 늦어요");
  await app.cut("api/board/club/insert", 1);
  await seeDuring(app, SILENCE, app.press("등록"));
  const [board] = await app.server.rows<{ id: number }>(
    "select id from boards where club_id = ? and name = '자유게시판'",
    clubs.own,
  );
  // The member's own first attempt never arrived, and now a post of the same title exists. If the
  // retry took that one for its own, it would create nothing and the count below would be nought.
  await save("board/club/insert", { ...post, board_idx: board?.id });
  await app.press("등록");
  await app.see("등록되었습니다.");
  expect(await posts()).toHaveLength(1);
});
