/*
 * Drives the FAQ board and two member-only entrances through the running app, then judges them by
 * the visible text, the requests sent and the page title. Both journeys start the app first and
 * open a route by name afterwards. Server failures and stubbed lists apply to requests made after
 * they are set, so they stand just before the press that asks.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";

journey("the FAQ is searched letter for letter, and its answers are harmless", async ({ app }) => {
  await app.start();
  await app.open("FaqIndex", { guide: true });
  await app.press("처음 시작하기");
  await app.see("이메일이나 소셜 계정으로 가입합니다.");
  await app.press("자주묻는질문");

  const field = app.field("제목을 검색하세요.");
  // An opening bracket is special in a regular expression. Taken literally, it leaves the title
  // with "닉네임(별명)" and drops the one about 본인인증.
  await field.fill("(");
  await field.press("Enter");
  await app.seeNo("본인인증은 꼭 해야 하나요?");
  await app.see("닉네임(별명)을 바꾸고 싶어요.");
  await field.fill("비밀번호");
  await field.press("Enter");
  await app.press("비밀번호를 잊어버렸어요. 비밀번호는 어떻게 다시 정하나요?");
  expect(await app.page.getByText("비밀번호", { exact: true }).count()).toBe(2);

  // The refused load leaves the old results on screen, and a second press on the same category
  // asks again. Changing category also empties the search field, as checked below.
  await app.server.fail("api/board/faq/list", { times: 1, message: "점검 중입니다." });
  await app.press("클럽");
  expect(await app.sent("api/board/faq/list")).toHaveLength(5);
  await app.see(/비밀번호를 잊어버렸어요/);
  await app.press("클럽");
  await app.see("클럽에 가입하고 싶어요.");
  expect(await field.inputValue()).toBe("");
  // In an SQL LIKE pattern "%" matches every title; as a plain character it matches none here.
  await field.fill("%");
  await field.press("Enter");
  await app.see("검색결과가 없습니다.");

  // The broken image and the javascript link would both set the title to "hit", so one look at the
  // title covers both. Settling first gives a late handler time to run.
  const content = `<img src=x onerror="document.title='hit'"><a href="javascript:document.title='hit'">여기</a>`;
  await app.stub("api/board/faq/list", { data: [{ post_idx: 1, title: "수상한 답", content }] });
  await app.press("기타");
  await app.press("수상한 답");
  await app.see("여기");
  await app.text("여기", { exact: true }).click();
  await app.settle();
  expect(await app.page.title()).not.toBe("hit");
});

journey("a guest is sent to sign in by what is for members only", async ({ app }) => {
  const post = { reg_date: "2020-03-04 10:00:00", nick_name: "누구", hit: "1234" };
  await app.start();
  // Ids arrive as a number in one row and as strings in the others, and the rows must open either
  // way.
  await app.stub("api/board/hotissue/list", {
    data: [
      { ...post, board_idx: 4, post_idx: 500, title: "장터 글" },
      { ...post, board_idx: "3", post_idx: "400", title: "영상 글" },
      {
        ...post,
        board_idx: "8902",
        post_idx: "900",
        title: "행사 글",
        sido: "서울",
        gugun: "송파구",
        center_name: "잠실 스트라이크센터",
      },
    ],
  });
  await app.open("IssuesIndex");
  await app.see("서울 송파구");
  await app.press("영상 글");
  await app.see("10번 핀 스페어, 서는 자리만 바꿔도 잡힙니다");
  await app.open("IssuesIndex");
  await app.press("장터 글");
  await app.see("로그인 후 이용 가능합니다.");

  await app.open("ReporterIndex");
  await app.press("글쓰기");
  await app.see("토브린 가입 후 이용해주세요.");
});
