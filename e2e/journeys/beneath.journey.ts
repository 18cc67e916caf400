import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack } from "../support/steps.ts";

const FREE_BOARD = 2;
const title = "어제의 첫 퍼펙트";

/** A post of the free board that the demo member has written, or somebody else has. */
async function findPost(app: App, isOwn: boolean) {
  const [post] = await app.server.rows<{ id: number }>(
    `select id from posts where board_id = ? and member_id ${isOwn ? "=" : "<>"} ? limit 1`,
    FREE_BOARD,
    people.demo,
  );
  return post?.id;
}

const seePost = (app: App) =>
  app.page.getByLabel("게시물 메뉴").filter({ visible: true }).waitFor();

journey("what follows an answer waits until the screen that asked is in front", async ({ app }) => {
  await app.signIn();
  await app.open("PostsCreate", { board_idx: FREE_BOARD });
  await app.field("제목(40자이내)").fill(title);
  await app.field("내용").fill("열두 번 모두 스트라이크였습니다");
  const answer = await holdBack(app, "api/board/insert");
  await app.press("등록");
  await app.openLink("tovrin://attendance");
  await app.see("출석체크");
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
  expect(await shown()).toBe(0);
  await app.press("뒤로");
  await app.see("보상이 지급됩니다");
  await app.press("광고 닫기");
  expect(await shown()).toBe(1);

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
  const accepted = await app.server.api(
    "club/admin/member/level",
    request,
    await app.server.signIn(),
  );
  expect(accepted.status).toBe(200);
  await app.openLink(`tovrin://club/${clubs.own}`);
  await app.see("클럽 탈퇴하기");
});

journey("links leave the editor of a post alone", async ({ app }) => {
  const own = await findPost(app, true);
  const ids = { board_idx: FREE_BOARD, post_idx: own };
  await app.signIn();
  await app.open("PostsNavigation", ids);
  await app.open(["PostsNavigation", "Edit"], ids);
  await app.field("제목(40자이내)").fill(title);

  for (const id of [await findPost(app, false), own]) {
    await app.openLink(`tovrin://board/${FREE_BOARD}/${id}`);
    await seePost(app);
    await app.press("뒤로");
    expect(await app.field("제목(40자이내)").inputValue()).toBe(title);
  }
});
