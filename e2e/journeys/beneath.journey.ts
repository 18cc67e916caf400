/*
 * Checks what becomes of a screen while something else lies above it: answers, advertisements,
 * drafts, dialogs and requests. The journeys open a screen, cover it with a link, a sign-in or
 * another screen, then go back and look at what was kept or has happened since. Where nothing
 * should happen, they let the app settle before looking, as a check made at once would pass too
 * early.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import {
  commentField,
  expireLogin,
  holdBack,
  seeTab,
  select,
  setVisibility,
} from "../support/steps.ts";

const FREE_BOARD = 2;
const title = "어제의 첫 퍼펙트";

/** A post of the free board that the demo member has written, or somebody else has. */
async function findPost(app: App, isOwn: boolean) {
  // Without an order, whichever matching row the database returns first will do; with no match the
  // result is undefined.
  const [post] = await app.server.rows<{ id: number }>(
    `select id from posts where board_id = ? and member_id ${isOwn ? "=" : "<>"} ? limit 1`,
    FREE_BOARD,
    people.demo,
  );
  return post?.id;
}

/**
 * The menu button stands for a loaded post. The filter matters because covered screens may still
 * hold a button of the same name.
 */
const seePost = (app: App) =>
  app.page.getByLabel("게시물 메뉴").filter({ visible: true }).waitFor();

journey("what follows an answer waits until the screen that asked is in front", async ({ app }) => {
  await app.signIn();
  await app.open("PostsCreate", { board_idx: FREE_BOARD });
  await app.field("제목(40자이내)").fill(title);
  await app.field("내용").fill("열두 번 모두 스트라이크였습니다");
  // Set up before the press, so that the answer cannot arrive until `answer()` lets it go.
  const answer = await holdBack(app, "api/board/insert");
  await app.press("등록");
  await app.openLink("tovrin://attendance");
  await app.see("출석체크");
  // The post is saved while attendance is in front. The app must stay there, and move on to the
  // new post once the user comes back.
  answer();
  await app.settle();
  await app.see("출석체크");

  await app.press("뒤로");
  await seePost(app);
  await app.see("열두 번 모두 스트라이크였습니다");
});

journey("an advertisement shows only on the screen that asked for it", async ({ app }) => {
  const shown = async () =>
    (await app.asked("advertisements")).filter(({ call }) => call === "show").length;
  await app.signIn();
  await app.open("Gallery", { section: "media" });
  await app.press("보상 광고");
  await app.openLink("tovrin://attendance");
  await app.see("출석체크");
  await app.settle();
  // The link covered the gallery before the advertisement was shown, so it has to wait until the
  // way back.
  expect(await shown()).toBe(0);
  await app.press("뒤로");
  await app.see("보상이 지급됩니다");
  await app.press("광고 닫기");
  expect(await shown()).toBe(1);

  // Here the gallery is left for good instead of covered, so the second advertisement must never
  // appear and the count stays at 1.
  await app.press("보상 광고");
  await app.page.goBack();
  await app.settle();
  await app.page.getByRole("tab", { name: "홈", selected: true }).waitFor();
  expect(await shown()).toBe(1);
});

journey("a link shows an open club as it is by now", async ({ app }) => {
  const where = "club_id = ? and level = 5";
  const [applicant] = await app.server.rows<{ id: number; member_id: number }>(
    `select id, member_id from club_members where ${where}`,
    clubs.own,
  );
  if (!applicant) throw new Error("Nobody has applied.");
  await app.signIn(applicant.member_id);
  await app.open("ClubsNavigation", { club_idx: clubs.own });
  await app.see("가입대기");

  const request = { club_idx: clubs.own, clubmb_idx: applicant.id, level_code: "20" };
  // The applicant is accepted by a direct call under another sign-in, so the open club screen
  // still holds the state of waiting.
  const accepted = await app.server.api(
    "club/admin/member/level",
    request,
    await app.server.signIn(),
  );
  expect(accepted.status).toBe(200);
  // The link names the club that is already open; only a member's fresh view offers to leave the
  // club.
  await app.openLink(`tovrin://club/${clubs.own}`);
  await app.see("클럽 탈퇴하기");
});

journey("links leave a comment, the editor of a post and an inquiry alone", async ({ app }) => {
  const own = await findPost(app, true);
  const ids = { board_idx: FREE_BOARD, post_idx: own };
  await app.signIn();
  await app.open("PostsNavigation", ids);
  await commentField(app).fill("다음 주에도 칩니다");
  await app.openLink(`tovrin://board/${FREE_BOARD}/${await findPost(app, false)}`);
  await app.press("뒤로");
  expect(await commentField(app).inputValue()).toBe("다음 주에도 칩니다");

  await app.open(["PostsNavigation", "Edit"], ids);
  await app.field("제목(40자이내)").fill(title);

  // The second round links to the very post being edited. It too must open above the editor, and
  // going back must find the typed title.
  for (const id of [await findPost(app, false), own]) {
    await app.openLink(`tovrin://board/${FREE_BOARD}/${id}`);
    await seePost(app);
    await app.press("뒤로");
    expect(await app.field("제목(40자이내)").inputValue()).toBe(title);
  }
  // The ranking link must not push the editor aside. It takes effect beneath it, which shows once
  // the editor and the post are closed.
  await app.openLink("tovrin://ranking");
  await app.settle();
  expect(await app.field("제목(40자이내)").inputValue()).toBe(title);
  await app.press("뒤로");
  await seePost(app);
  await app.press("뒤로");
  await seeTab(app, "랭킹");

  await app.open("QaNavigation");
  // The photo picker's answer has to be in place before the button asks for it.
  await app.answer({ photos: ["/images/drawn/emblem/3.jpg"] });
  await app.press("사진 추가");
  await app.page.getByLabel("사진 삭제").waitFor();
  // A chosen photo alone must already protect the form; had the link closed it, the title field
  // below could not be filled.
  await app.openLink("tovrin://ranking");
  await app.settle();
  await app.field("제목(40자)").fill(title);
  await app.openLink("tovrin://ranking");
  await app.settle();
  expect(await app.field("제목(40자)").inputValue()).toBe(title);
});

journey(
  "a link and an open dialog wait until the sign-in above them has ended",
  async ({ app }) => {
    const post = await findPost(app, false);
    await app.signIn();
    await app.open("PostsNavigation", { board_idx: FREE_BOARD, post_idx: post });
    await commentField(app).fill("몇 파운드인가요?");
    // With the login expired, sending the comment brings up the sign-in screen instead of posting.
    await expireLogin(app);
    await app.press("등록");
    await app.see("이메일찾기");
    // The link arrives while the sign-in is in front, and the post is awaited after the login. The
    // unsent comment must survive both.
    await app.openLink(`tovrin://board/${FREE_BOARD}/${post}`);
    await app.submitLogin();
    await seePost(app);
    expect(await commentField(app).inputValue()).toBe("몇 파운드인가요?");

    await app.press("게시물 메뉴");
    await app.press("신고하기");
    await select(app, "신고사유", "중복 내용(도배)");
    await app.field("신고 내용").fill("같은 글이 또 올라왔어요");
    // The same with a dialog: after the login it is still open with its text, and a second press
    // sends the report.
    await expireLogin(app);
    await app.press("신고하기");
    await app.see("이메일찾기");
    await app.submitLogin();
    expect(await app.field("신고 내용").inputValue()).toBe("같은 글이 또 올라왔어요");
    await app.press("신고하기");
    await app.see("신고 접수되었습니다.");
  },
);

journey(
  "a return asks anew for what is in front, and later for what was covered",
  async ({ app }) => {
    // Hiding and showing the page stands in for leaving the app and coming back.
    const returnToApp = async () => {
      await setVisibility(app, "hidden");
      await setVisibility(app, "visible");
    };
    const clubRequests = async () => (await app.sent(`apiv2/clubs/${clubs.own}`)).length;
    await app.signIn();
    await app.open("ClubsNavigation", { club_idx: clubs.own });
    const opened = await clubRequests();
    await returnToApp();
    const returned = await clubRequests();
    expect(returned).toBeGreaterThan(opened);

    await app.open("Attendance");
    await app.see("출석체크");
    await returnToApp();
    // The club is covered by attendance now, so the return must not ask for it; its request
    // follows when it is in front again.
    expect(await clubRequests()).toBe(returned);
    await app.press("뒤로");
    expect(await clubRequests()).toBeGreaterThan(returned);
  },
);
