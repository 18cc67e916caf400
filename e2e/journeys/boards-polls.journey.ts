/*
 * Fills in two forms, a survey and a reporter application, and compares the request bodies with
 * what was chosen and typed. Failures are set between filling in and sending, so the same answers
 * must survive until an attempt succeeds. Both journeys then open the form a second time, after it
 * has been accepted, to see the member turned away.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";
import { seeDuring } from "../support/steps.ts";

journey(
  "a survey keeps its answers through a failure and silence, and counts once",
  async ({ app }) => {
    await app.signIn();
    await app.open("SurveyIndex", { pg_idx: 1 });
    await app.see("제출하기 (0/2)");
    await app.press("주 1~2회");
    await app.press("랭킹");
    await app.press("점수 기록");
    await app.page.getByPlaceholder("그 밖의 기능").fill("채팅");
    await app.press("볼링장 안내문");
    await app.page.getByPlaceholder("그 밖의 경로").fill("검색");

    await app.server.fail("api/poll/apply", { times: 1, message: "점검 중입니다." });
    await app.press("제출하기 (2/2)");
    await app.see("점검 중입니다.");
    // The double press must lead to one request; a second would show up as a fourth body below.
    await app.loseLine("api/poll/apply");
    await app.pressTwice("제출하기 (2/2)");
    await app.see("알 수 없는 오류가 발생했습니다.");
    await app.reconnect();
    await app.press("제출하기 (2/2)");
    await app.see("설문에 참여해주셔서 감사합니다.");
    const sent = await app.sent("api/poll/apply");
    // Question 12 holds both choices in the order pressed, then the typed text. Question 13 holds
    // just the typed text, although an option was pressed before it. Question 14 was left alone
    // and goes out as an empty string. The three bodies are the refused attempt, the unanswered
    // one and the accepted one.
    const body = { 11: [111], 12: [122, 120, "채팅"], 13: ["검색"], 14: "" };
    expect(sent.map((request) => request.postDataJSON())).toEqual([body, body, body]);

    await app.press("확인");
    await app.seeNo("토브린 이용 만족도 조사");
    // The opening is passed as a promise already under way, so the notice can be caught while the
    // route is still loading.
    await seeDuring(app, "이미 참여한 설문입니다.", app.open("SurveyIndex", { pg_idx: 1 }));
    await app.seeNo("설문조사");
  },
);

journey("an application keeps its answers on the way to the centre picker", async ({ app }) => {
  await app.signIn();
  // Puts a screen beneath the form, so there is somewhere to land when the form closes.
  await app.open("VideosIndex");
  await app.open("ReportersApply");
  await app.press("3년 이상");
  await app.press("기타(직접입력)");
  // Text goes to whatever has the focus, so this works only if pressing the option moved the focus
  // to its input.
  await app.page.keyboard.insertText("장비");
  await app.press("제출하기");
  await app.see("답변을 작성해주세요.");
  await app.see("질문에 답변해주세요.");
  await app.field("기타(직접입력)").fill("장비 이야기");
  await app.page.getByRole("textbox", { name: "지원 동기를 적어주세요." }).fill("네");

  await app.page.getByRole("button", { name: "볼링장을 선택해주세요." }).click();
  await app.page.getByPlaceholder("볼링장 검색").fill("잠실");
  await app.page.keyboard.press("Enter");
  await app.press("잠실 스트라이크센터");
  await app.see("토브린리포터 지원하기");

  // One ticked box is not enough: no request goes out until the last one is ticked as well.
  await app.page.getByRole("checkbox").first().click();
  await app.press("제출하기");
  expect(await app.sent("api/reporter/apply")).toHaveLength(0);
  await app.page.getByRole("checkbox").last().click();
  await app.pressTwice("제출하기");
  await app.see("제출 완료되었습니다.");
  const sent = await app.sent("api/reporter/apply");
  expect(sent.map((request) => request.postDataJSON())).toEqual([
    {
      center_idx: "1",
      center_name: "잠실 스트라이크센터",
      isETC: { 21: false, 22: true, 23: false, 24: false },
      accept: true,
      accept2: true,
      21: 212,
      22: "장비 이야기",
      23: "네",
    },
  ]);
  await app.page.keyboard.press("Escape");
  await app.see("레인 위의 코치");

  // Whoever has applied is turned back.
  await app.open("ReportersApply");
  // One read for each opening of the form; the trip to the centre picker and back added none.
  expect(await app.sent("api/reporter/detail")).toHaveLength(2);
  await app.see("레인 위의 코치");
});
