/*
 * Covers what a member receives and sends: friends, notifications and inquiries. The journeys act
 * through the screens and then compare them with the database, often after a request was refused,
 * cut, held back or robbed of its answer. The point is that list, counter and server agree in the
 * end, and that a repeated tap does not repeat the change. Faults are set just before the tap they
 * should hit, as many of them apply to a limited number of requests.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";
import { holdBack } from "../support/steps.ts";

/**
 * Leaves out elements that are in the page but hidden, which would otherwise upset the counts and
 * the positions given to nth.
 */
const visible = { visible: true };
const friends = (app: App) => app.page.getByTestId("friend").filter(visible);
const notifications = (app: App) => app.page.getByTestId("notification").filter(visible);
const tab = (app: App, name: string) => app.page.getByRole("tab", { name }).filter(visible);

/**
 * The text goes into the query as it stands, so a caller passes a table together with its
 * conditions, as in "follows where member_id = 1". The 0 satisfies the type, as a count gives a
 * row even when nothing matches.
 */
async function count(app: App, from: string): Promise<number> {
  const [row] = await app.server.rows<{ n: number }>(`select count(*) as n from ${from}`);
  return row?.n ?? 0;
}

journey("following and unfollowing keep the lists and counts right", async ({ app }) => {
  const follows = `follows where member_id = ${people.demo}`;
  await app.signIn();
  await app.open("MembersShow", { member_idx: people.demo });
  await app.press("친구");
  await app.press("친구 관리");
  await app.see("팔로잉 (15명)");

  const favorite = friends(app).first();
  // The refusal must leave the friend followed, so the same button can be pressed again below.
  await app.server.fail("api/follow/update", { message: "점검 중입니다.", times: 1 });
  await app.press("팔로우취소", favorite);
  await app.see("점검 중입니다.");
  // The two lost answers are the one to this unfollowing and the one to the star further down. The
  // screen has to show both changes all the same.
  await app.loseAnswer("api/follow/update", 2);
  await app.pressTwice("팔로우취소", favorite);
  await app.see("팔로잉 (14명)");
  await favorite.getByRole("checkbox", { checked: false }).waitFor();
  // One request was refused and one went through, so the second tap of the pair sent nothing.
  expect(await app.sent("api/follow/update")).toHaveLength(2);

  await app.press("즐겨찾기", friends(app).nth(4));
  await friends(app).nth(4).getByRole("checkbox", { checked: true }).waitFor();
  expect(await count(app, `${follows} and is_favorite`)).toBe(4);

  // The answer arrives when its card has gone with the tab.
  await tab(app, "추천").click();
  // Held before the tap, so that the tab can be changed while the request is under way. The late
  // answer must still raise the count from 14 to 15.
  const release = await holdBack(app, "api/follow/update");
  await app.press("팔로우", friends(app).first());
  await tab(app, "팔로워").click();
  await app.see("나를 팔로우한 사람");
  release();
  await app.see("팔로잉 (15명)");
  expect(await count(app, follows)).toBe(15);

  await tab(app, "추천").click();
  await friends(app).first().getByText("팔로우취소").waitFor();
  // A section folded here has to be folded still after its tab was left and opened again.
  await app.page.getByRole("button", { expanded: true }).first().click();
  await tab(app, "팔로잉").click();
  await tab(app, "추천").click();
  await app.page.getByRole("button", { expanded: false }).waitFor();
  // Once for the screen, and once for the star whose answer was lost.
  expect(await app.sent("api/follow/list")).toHaveLength(2);
});

journey("a member without friends searches, and refuses followers", async ({ app }) => {
  // The answer holds recommendations only; the lists of followed friends and followers are missing
  // from it, and the screen has to treat them as empty.
  await app.stub("api/follow/list", {
    data: { recommend: [{ member_idx: 20, nick_name: "나비" }] },
  });
  await app.signIn();
  await app.open("FriendsIndex");
  await app.see("아직 팔로우한 친구가 없습니다.");
  await app.see("님을 위한 추천친구!");
  await app.text("팔로우해보세요!").click();
  await friends(app).getByText("나비").waitFor();

  await tab(app, "팔로잉").click();
  await app.press("친구를 찾아보세요!");
  await app.press("검색");
  await app.see("검색어를 입력해주세요.");
  const search = async (keyword: string) => {
    await app.field("이름 or 대표닉네임을 검색하세요.").fill(keyword);
    await app.press("검색");
  };
  await search("없는사람");
  await app.see("검색된 친구가 없습니다.");
  await search("조용히");
  await app.press("팔로우", friends(app).filter({ hasText: "조용히볼링" }));
  await app.see("팔로우를 거부한 회원입니다.");
  // Two searches had a word. The empty one was stopped in the app, and so was the attempt to
  // follow someone who refuses it, which is why no update was sent.
  expect(await app.sent("api/follow/search")).toHaveLength(2);
  expect(await app.sent("api/follow/update")).toHaveLength(0);

  await app.press("뒤로");
  await app.press("친구 설정");
  await app.server.fail("api/my/follow/update", { message: "점검 중입니다.", times: 1 });
  await app.page.getByRole("switch").click();
  await app.see("점검 중입니다.");
  // After a refusal the switch has to return to the state the server still holds.
  await app.page.getByRole("switch", { checked: true }).waitFor();
  await app.loseAnswer("api/my/follow/update", 1);
  await app.text("팔로우 허용", { exact: true }).click();
  await app.see("팔로우를 거부했습니다.");
  expect(await count(app, `members where id = ${people.demo} and is_followable`)).toBe(0);
});

// Opens the general notifications one by one, then deletes single ones and the rest, and ends with
// the keyword alerts. The bell's number is compared with the unread pushes, chat left out.
journey("every notification opens its target, and the bell follows", async ({ app }) => {
  const own = `pushes where member_id = ${people.demo} and kind <> 'chat'`;
  const place = () =>
    app.page.evaluate(() => window.tovrin?.navigationState?.()?.routes.at(-1)?.name);
  await app.signIn();
  const all = await count(app, `${own} and read_at is null`);
  await app.press(`알림 ${all}개`);

  const general = await count(app, `${own} and kind <> 'keyword'`);
  // Each round takes the next position, which works because a notification keeps its place in the
  // list once it is read.
  for (let index = 0; index < general; index++) {
    await app.open("PushesIndex");
    await notifications(app).nth(index).getByRole("button").first().click();
    await expect.poll(place).not.toBe("PushesIndex");
  }
  await app.open(["Main", "Home"]);
  // Only keyword alerts are left unread: of 12 with 9 general ones the bell shows 3. The
  // subtraction relies on the demo pushes being unread at first.
  await app.press(`알림 ${all - general}개`);

  await app.pressTwice("알림 삭제", notifications(app).first());
  await app.see("삭제되었습니다.");
  await app.settle();
  // Two quick taps delete one notification, not the one that moves up into its place as well.
  expect(await count(app, own)).toBe(all - 1);
  // For the mouse this is still the second click of a double one.
  await notifications(app).first().getByLabel("알림 삭제").hover();
  // A deliberate click on the next card has to count, even if the browser numbers it as the second
  // of a pair. Ignoring clicks by that number would leave the total at one less instead of two.
  await app.page.mouse.down({ clickCount: 2 });
  await app.page.mouse.up({ clickCount: 2 });
  await expect.poll(() => count(app, own)).toBe(all - 2);
  await app.press("전체삭제");
  // The refusal has to leave the question open, as the same button is pressed again right after
  // the message.
  await app.server.fail("api/my/push/status", { message: "점검 중입니다.", times: 1 });
  await app.press("확인");
  await app.see("점검 중입니다.");
  await app.press("확인");
  await app.see("수신된 알림이 없습니다.");

  await app.press("키워드알림");
  const alert = notifications(app).getByText("중고장터 알림").first();
  await app.server.fail("apiv2/notifications/keywords/read", { message: "x", times: 1 });
  await app.press("전체읽기");
  await app.press("확인");
  await app.see("오류가 발생했습니다");
  await app.press("취소");
  await alert.click();
  await expect.poll(place).toBe("PostsNavigation");
  await app.open(["Main", "Home"]);
  await app.press("알림");
});

// In both tabs the answer to a single deletion is lost, then the answer to deleting the rest. The
// cards have to go regardless.
journey("notifications leave the list although nobody heard of their deletion", async ({ app }) => {
  await app.signIn();
  await app.open("PushesIndex");
  for (const [name, path] of [
    ["일반알림", "api/my/push/status"],
    ["키워드알림", "apiv2/notifications/keywords"],
  ] as const) {
    await tab(app, name).click();
    await notifications(app).first().waitFor();
    const shown = await notifications(app).count();
    await app.loseAnswer(path, 1);
    await app.press("알림 삭제", notifications(app).first());
    await expect.poll(() => notifications(app).count()).toBe(shown - 1);

    await app.press("전체삭제");
    await app.loseAnswer(path, 1);
    await app.press("확인");
    await expect.poll(() => notifications(app).count()).toBe(0);
    // The question is still open after the lost answer and has to be closed before the next tab
    // can be used.
    await app.press("취소");
  }
});

// Follows one inquiry from a refused empty form to its deletion. The first sending is cut and the
// next is pressed twice, yet the database must hold a single row.
journey("an inquiry with photos is sent, edited, answered, seen and deleted", async ({ app }) => {
  const photos = app.page.getByLabel("사진 삭제").filter(visible);
  const dot = app.page.getByLabel("새 답변");
  await app.signIn(secondMember.email);
  await app.open("QaNavigation");
  await app.press("나의 문의 내역");
  await app.see("문의한 내역이 없습니다.");
  await app.press("1:1문의하기");
  await app.rest();
  await app.field("제목(40자)").fill("사진이 안 보여요");
  await app.press("문의하기");
  await app.see("내용이나 사진을 입력해주세요.");
  await app.press("일반문의");
  await app.press("오류문의");
  await app.answer({ photos: [1, 2, 3].map((key) => `/images/drawn/monitor/${key}.jpg`) });
  await app.press("사진 추가");
  await expect.poll(() => photos.count()).toBe(3);
  await app.cut("apiv2/inquiry", 1);
  await app.press("문의하기");
  await app.settle();
  await app.pressTwice("문의하기");
  await app.see("문의가 등록되었습니다.");

  await app.press("사진이 안 보여요");
  await app.see("답변 대기중입니다.");
  await app.press("문의 메뉴");
  await app.press("수정하기");
  // The count is awaited after each removal, because the first photo is a different one as soon as
  // the list has moved up.
  for (const left of [2, 1]) {
    await photos.first().click();
    await app.press("확인");
    await expect.poll(() => photos.count()).toBe(left);
  }
  await app.field("제목(40자)").fill("사진 한 장만 보여요");
  await app.loseAnswer("apiv2/inquiry", 1);
  await app.press("문의하기");
  await app.see("문의사항이 변경되었습니다.");
  await app.see("사진 한 장만 보여요");
  const rows = await app.server.rows<{ id: number }>(
    "select id, category from inquiries where member_id = ?",
    people.second,
  );
  expect(rows).toMatchObject([{ category: "오류문의" }]);
  const id = rows[0]?.id;
  // Three photos were sent and two removed in the edit, so one file may remain with the inquiry.
  expect(await count(app, `files where owner = 'inquiry' and owner_id = ${id}`)).toBe(1);

  await app.server.control("inquiries/answer", { qa_idx: id, answer: "바로 고치겠습니다." });
  await app.start();
  await dot.waitFor();
  await app.openLink(`tovrin://qa/${id}`);
  await app.see("바로 고치겠습니다.");
  // Opening the answered inquiry by its link counts as reading it, so the dot has to go without
  // another start.
  await app.press("뒤로");
  await dot.waitFor({ state: "detached" });

  await app.openLink(`tovrin://qa/${id}`);
  await app.see("바로 고치겠습니다.");
  await app.openLink(`tovrin://qa/${id}`);
  await app.press("문의 메뉴");
  await app.see("삭제하기");
  // Once answered, an inquiry can be deleted but no longer edited.
  await app.seeNo("수정하기");
  await app.press("삭제하기");
  await app.press("확인");
  await app.see("삭제가 완료되었습니다.");
  await app.see("1:1문의하기");
  await app.openLink(`tovrin://qa/${id}`);
  await app.see("삭제된 글 입니다.");
});

journey("a crafted link aims no request, and a failed load shows no edit form", async ({ app }) => {
  await app.signIn();
  await app.open("FaqIndex");
  // Decoded, this id reads ../users, which in a request path would point outside the inquiries.
  await app.openLink("tovrin://qa/..%2Fusers");
  await app.press("나의 문의 내역");
  await app.see("답변완료");
  const paths = (await app.sent("apiv2/inquiry/")).map((request) => request.url());
  // Apart from the check for unread answers no inquiry request may have gone out. This is read
  // before a real inquiry is opened, as that would add one.
  expect(paths.filter((path) => !path.endsWith("unread/answer"))).toEqual([]);

  await app.press("모니터 점수와 앱의 기록이 달라요");
  await app.press("문의 메뉴");
  // Cut only after the inquiry is on screen, so that it is the form's own loading that fails. The
  // anchors in the pattern below keep longer labels that contain the word from matching.
  await app.cut("apiv2/inquiry/");
  await app.press("수정하기");
  await app.see("다시 시도");
  await app.seeNo(/^문의하기$/);
});

journey("reading all and deleting keyword alerts empty the bell", async ({ app }) => {
  const own = `pushes where member_id = ${people.demo} and kind <> 'chat'`;
  const alerts = await count(app, `${own} and kind = 'keyword'`);
  await app.signIn();
  await app.open("PushesIndex");
  await app.see("이번 달 랭킹이 공개되었습니다.");
  await app.press("전체읽기");
  await app.press("확인");
  await app.see("완료되었습니다.");
  await app.seeNo("전체읽기 처리하시겠습니까?");
  // Reading all in the general tab must not touch the keyword alerts, so exactly these are still
  // unread.
  expect(await count(app, `${own} and read_at is null`)).toBe(alerts);

  await app.press("키워드알림");
  await app.see(/\] 중고장터 알림/);
  await app.press("전체읽기");
  await app.press("확인");
  await app.seeNo("전체읽기 처리하시겠습니까?");
  expect(await count(app, `${own} and read_at is null`)).toBe(0);
  await app.press("알림 삭제", notifications(app).first());
  await expect.poll(() => notifications(app).count()).toBe(alerts - 1);
  await app.press("전체삭제");
  await app.press("확인");
  await app.see("삭제되었습니다.");
  await app.see("수신된 알림이 없습니다.");
  expect(await count(app, `${own} and kind = 'keyword'`)).toBe(0);
  await app.open(["Main", "Home"]);
  // The exact label has no number in it, which means that nothing is left to count.
  await app.header.getByLabel("알림", { exact: true }).waitFor();
});

journey("the inbox pages to its end, and a pull begins at the first page", async ({ app }) => {
  const asked: number[] = [];
  // Pages 1 and 2 are full with 20 rows, later ones are empty. The ids stay distinct across pages:
  // row 3 of page 1 is 103, row 19 of page 2 is 219.
  await app.page.route("**/my/push/list", (route) => {
    const { page } = route.request().postDataJSON() as { page: number };
    asked.push(page);
    const data = Array.from({ length: page > 2 ? 0 : 20 }, (_, row) => ({
      pm_idx: page * 100 + row,
      push_contents: `소식 ${page}-${row}`,
      reg_date: "2024-03-05 10:00:00",
      is_read: "F",
    }));
    return route.fulfill({ json: { data } });
  });
  // Turns the wheel again at each poll until the condition holds, since one turn may come before
  // the next rows are there.
  const scrollUntil = (distance: number, isThere: () => boolean | Promise<boolean>) =>
    expect.poll(() => app.page.mouse.wheel(0, distance).then(isThere)).toBe(true);
  await app.signIn();
  await app.open("PushesIndex");
  // The wheel acts on what lies under the mouse, so it is placed over the list first.
  await app.text("소식 1-3").hover();
  await scrollUntil(1500, () => asked.includes(3));
  await scrollUntil(1500, () => app.page.getByText("소식 2-19").isVisible());
  await scrollUntil(-9000, () => app.page.getByText("소식 1-0").isVisible());
  await app.settle();
  // The empty third page marks the end: scrolling on and back again must not ask for a fourth.
  expect(asked).toEqual([1, 2, 3]);
  await pullDown(app);
  await app.settle();
  await scrollUntil(1500, () => asked.length > 4);
  // After the pull the list starts over with page 1 and asks for page 2 only on scrolling, instead
  // of reloading what it had.
  expect(asked.slice(3, 5)).toEqual([1, 2]);
});

journey("an inquiry whose answer was lost is changed, not sent twice", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.open("QaNavigation");
  await app.field("제목(40자)").fill("사진이 안 보여요");
  await app.page.getByRole("textbox").last().fill("어제부터요");
  await app.answer({ photos: ["/images/drawn/monitor/1.jpg"] });
  await app.press("사진 추가");
  await app.page.getByLabel("사진 삭제").waitFor();
  // Here the member does see an error, so the form stays open and can be changed before it is sent
  // again.
  await app.loseLine("apiv2/inquiry");
  await app.press("문의하기");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.reconnect();
  await app.field("제목(40자)").fill("사진이 하나도 안 보여요");
  await app.press("사진 삭제");
  await app.press("확인");
  await app.press("문의하기");
  await app.see("문의가 등록되었습니다.");
  // One row with the new title and no photo shows that the second sending changed the first
  // inquiry. A repeated one would leave two rows.
  expect(
    await app.server.rows(
      `select title, (select count(*) from files where owner = 'inquiry' and owner_id = inquiries.id)
         as photos from inquiries where member_id = ?`,
      people.second,
    ),
  ).toEqual([{ title: "사진이 하나도 안 보여요", photos: 0 }]);
});
