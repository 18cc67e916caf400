/*
 * Opens posts whose pages the app draws itself, and checks their tabs, buttons and shared text.
 * The raw marker `__special-post` must never reach the reader, neither on such a page nor when the
 * post falls back to plain text. For the recruiting post the server's answer decides which of the
 * two is shown.
 */
import { expect } from "vitest";

import { firstPostIds } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/**
 * The number counts on from the first special post's id, so 1 is the post after it.
 */
const openSpecial = (app: App, number: number) =>
  app.open("PostsNavigation", {
    board_idx: "8902",
    post_idx: String(firstPostIds.special + number),
  });

journey("special posts show their own pages, with tabs and buttons", async ({ app }) => {
  await openSpecial(app, 1);
  await app.see("오늘 친 점수, 남겨보세요");
  await app.seeNo("__special-post");
  await app.press("#클럽토브린");
  await app.see("우리 클럽도 토브린으로");

  await openSpecial(app, 3);
  await app.press("경기, 인천");
  await app.see("분당 골든핀");
  expect(await app.page.getByRole("listitem").count()).toBe(74);

  await openSpecial(app, 7);
  await app.press("모집 소식을 카카오톡으로 공유");
  // The share call is recorded some time after the press, so the check is repeated until the text
  // is there.
  await expect
    .poll(async () => JSON.stringify(await app.asked("share")))
    .toContain("#토브린리포터 2기 모집!");

  await app.start();
  await openSpecial(app, 6);
  await app.press("신청 방법 보기");
  await app.see("제휴볼링장 신청안내");
  await app.press("확인");
  await app.press("제휴볼링장 신청하기");
  await app.see("로그인 후에 이용 가능합니다.");
});

journey("the second recruiting is closed, and shows only if the server agrees", async ({ app }) => {
  // A single refusal makes the post appear as plain text, without the button to apply. The count
  // of one shows that the app did not ask again by itself.
  await app.server.fail("api/reporter/detail", { times: 1, status: 400, message: "마감" });
  await openSpecial(app, 7);
  await app.see("토브린 리포터 2기를 모집합니다");
  expect(await app.sent("api/reporter/detail")).toHaveLength(1);
  await app.seeNo(/리포터 지원하기|__special-post/);

  // After a restart the refusal is used up, so the same post brings its button. Pressing it still
  // leads only to the news that the time is over.
  await app.start();
  await openSpecial(app, 7);
  await app.press("리포터 지원하기");
  await app.see("리포터 접수 기간이 종료되었습니다.");
});
