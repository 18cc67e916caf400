/*
 * Walks a member through the lesson screens: finding a lesson, liking it, ordering a package and
 * asking its teacher. Each journey sets the device's answers or the server's failures before the
 * press that meets them, then checks both the page and the requests that went out. The expected
 * texts and prices come from the seeded demo data, so a change there has to be followed here.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { lessons, productId } from "../../server/lessons/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const position = { latitude: 37.511, longitude: 127.088 };
const classic = "흔들림 없는 클래식 자세 교정";
const openLesson = (app: App, id: number) =>
  app.open(["LessonNavigator", "Show"], { lesson: { id } });

journey(
  "the lesson home opens without a position, and not while lessons are off",
  async ({ app }) => {
    await app.start();
    // The failing position has to be set before the link opens the lesson home, which must then
    // show a count of 0 instead of waiting.
    await app.answer({ position: "fail" });
    await app.openLink("tovrin://lesson");
    await app.see("0 곳이 있어요");
    await app.see("현재 진행중인 레슨이 없습니다.");
    // Checked after both texts are on the page: the count of 0 comes without any request for
    // teachers or students.
    expect(await app.sent("lesson/teachers")).toEqual([]);
    expect(await app.sent("lesson/students")).toEqual([]);
    await app.press("내주변");
    await app.see("주변 볼링장에 등록된 레슨이 없습니다.");
    await app.press("홈");
    // The device now gives a position, and returning to the tab is enough to list the lesson. An
    // earlier failure must not stick.
    await app.answer({ position });
    await app.press("내주변");
    await app.see(classic);

    await app.stub("lesson/setting", { useLesson: false });
    await app.open(["LessonNavigator", "List"]);
    await app.page.getByTestId("home").waitFor();
  },
);

journey("a search keeps its latest answer, and a like reaches the card", async ({ app }) => {
  await app.signIn();
  await app.answer({ position });
  await app.open("LessonNavigator");
  await app.see("12 곳이 있어요");
  await app.press("털어치기");
  await app.see("회전수를 올리는 털어치기 클리닉");
  await app.seeNo(classic);
  await app.press("털어치기 지우기");
  await app.see(classic);

  await app.press("레슨이름");
  // Holds back one answer, so that the reply to the first keyword arrives after the second keyword
  // is typed.
  await app.server.delay("lesson/teachers", 1500, 1);
  const slow = app.page.waitForRequest(/classKeyword/);
  await app.field("레슨이름").fill("투핸드");
  // The second keyword waits until the first request is out, otherwise there might be no late
  // answer to drop.
  const request = await slow;
  await app.field("레슨이름").fill("푸시어웨이");
  await request.response();
  await app.settle();
  await app.see(classic);
  // The count is read once, without retrying, so the late answer must have arrived and settled
  // before it.
  expect(await app.page.getByRole("article").count()).toBe(1);

  // The request for Sunday fails and the list keeps its earlier answer, but Sunday stays chosen:
  // the last request carries SUNDAY,FRIDAY.
  await app.server.fail("lesson/teachers", { times: 1 });
  await app.press("요일");
  await app.page.getByRole("checkbox", { name: "일" }).click();
  await app.settle();
  await app.see(classic);
  await app.page.getByRole("checkbox", { name: "금" }).click();
  await app.press("가까운 순");
  await app.press("금액 낮은 순");
  const last = new URL((await app.sent("lesson/teachers")).at(-1)?.url() ?? "");
  // Leaves the first two parameters open and compares the rest as ordered pairs, so their order
  // counts too.
  expect([...last.searchParams].slice(2)).toEqual([
    ["week", "SUNDAY,FRIDAY"],
    ["classKeyword", "푸시어웨이"],
    ["sort", "lowPrice"],
  ]);

  const heart = app.page.getByRole("article").getByRole("checkbox");
  // Read from the card beforehand, so the journey holds for any seeded count: 3 must become 4
  // after the like and 3 again after the second click.
  const likes = Number(await heart.textContent());
  await app.press(classic);
  await app.settle();
  await app.loseAnswer("lesson/classes/", 1);
  await app.press("좋아요", app.page.getByRole("toolbar"));
  await app.page.getByRole("toolbar").getByRole("checkbox", { checked: true }).waitFor();
  await app.press("뒤로");
  await heart.getByText(String(likes + 1)).waitFor();
  await heart.click();
  await heart.getByText(String(likes)).waitFor();
});

journey("a package is confirmed at the price that applies, and requested once", async ({ app }) => {
  await app.signIn();
  await openLesson(app, lessons.open);
  await app.press("신청하기", app.page.getByRole("toolbar"));
  const row = (name: string) => app.page.getByRole("dialog").getByRole("group", { name });
  // Two prices stand side by side where a reduced one applies. The 12 row runs from 600,000원
  // straight into the next label, which proves that it has no second price.
  expect(await row("8회").textContent()).toContain("400,000원360,000원");
  expect(await row("12회").textContent()).toContain("12회600,000원게임비");
  await app.pressTwice("신청하기", row("12회"));
  await app.see("레슨 신청이 완료되었습니다.");
  const sent = await app.sent(`lesson/classes/${lessons.open}/regist`);
  // One entry in the list also proves that the double press sent a single request.
  expect(sent.map((request) => request.postDataJSON())).toEqual([
    { classProductId: productId(lessons.open, 12), classId: lessons.open, centerId: 1 },
  ]);
  await openLesson(app, lessons.open);
  await app.see("신청내역");
});

journey("a question survives a failure and opens the chat with the teacher", async ({ app }) => {
  await app.signIn();
  await openLesson(app, lessons.open);
  await app.press("채팅문의");
  await app.field("문의 내용").fill("왼손잡이도 되나요?");
  await app.server.fail("api/chat/invite", { times: 1, message: "점검 중입니다." });
  await app.press("문의하기");
  await app.see("점검 중입니다.");
  await app.loseAnswer("api/chat/invite", 1);
  await app.press("문의하기");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.pressTwice("문의하기");
  await app.seeNo("강사님께 채팅 요청 메시지가 발송됩니다.");
  await app.seeNo("가격표");
  await app.see("왼손잡이도 되나요?");
  // One refused, one whose answer was lost, and one from the double press make three.
  expect(await app.sent("api/chat/invite")).toHaveLength(3);
});

journey("a teacher is led to the teachers' app", async ({ app }) => {
  await app.signIn(people.teacher);
  await app.answer({ links: { canOpen: true } });
  await openLesson(app, lessons.basics);
  await app.press("관리자 앱 바로가기");
  await app.seeNo(/신청하기|채팅문의/);
  expect(JSON.stringify(await app.asked("links"))).toContain("tovrinlesson://home");
});

journey("a paid voucher opens no lesson status", async ({ app }) => {
  await app.signIn();
  await app.answer({ position });
  // The order is found but names no registration, so there is no status to open and none may be
  // requested.
  await app.stub("lesson/orders/code", { classRegistId: null });
  await app.open(["LessonNavigator", "Main", "Home"], {
    paymentResult: { success: "true", merchant_uid: "7" },
  });
  expect(await app.sent("lesson/orders/code/7")).toHaveLength(1);
  await app.see("이런 스타일을 배워보고싶어요");
  expect(await app.sent("lesson/students/regist")).toEqual([]);
});

journey("a question that cannot be written opens the room and is kept", async ({ app }) => {
  await app.signIn();
  await openLesson(app, lessons.open);
  await app.press("채팅문의");
  await app.field("문의 내용").fill("왼손잡이도 되나요?");
  // The document store refuses a write into a room that the member is not in.
  await app.stub("api/chat/invite", {
    data: { room_id: "not-mine", cr_idx: 1 },
    params: { member_idx: people.demo, nick_name: "나" },
  });
  await app.press("문의하기");
  await app.seeNo("가격표");
  await app.press("뒤로", app.header);
  await app.press("채팅문의");
  // The member left the room and opened the form anew, so the text must have been kept outside the
  // closed dialog.
  expect(await app.field("문의 내용").inputValue()).toBe("왼손잡이도 되나요?");
});
