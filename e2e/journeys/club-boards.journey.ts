/*
 * Follows members, managers and guests through a club's boards and the list of clubs. Posts are
 * reached in two ways, by the screens through openBoards or by an app link through followLink, and
 * rights are checked on both. Server failures are armed for a single request just before the press
 * that meets it, so that the next press shows whether the form has kept its contents. Where the
 * screen can't prove the outcome, the journeys look at the requests sent or the rows stored.
 */
import { expect } from "vitest";

import { places } from "../../server/centers/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { levels } from "../../server/clubs/rules.ts";
import { clubPosts, firstPostIds } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { isInWindow } from "../support/layout.ts";
import { firstId } from "../support/screen.ts";

const jamsil = { latitude: 37.51, longitude: 127.09 };
const drawn = (name: string) => `/images/drawn/banner/${name}-tile.jpg`;
const menu = (app: App) => app.page.getByLabel("게시물 메뉴");

async function openBoards(app: App) {
  await app.open("ClubsNavigation", { club_idx: clubs.own });
  await app.press("게시판");
  await app.see("회비 납부 안내");
}

async function followLink(app: App, post: number) {
  // The link names the board as well as the post, so the board is looked up and callers need to
  // know the post alone.
  const board = await firstId(app.server, "select board_id as id from posts where id = ?", post);
  await app.openLink(`tovrin://club/${clubs.own}/board/${board}/${post}`);
}

journey("a notice is written, changed and deleted, and no failure loses it", async ({ app }) => {
  // These locators are looked up at each use, so they can be made before the form exists and serve
  // again in the edit form.
  const photos = app.page.getByLabel("사진 삭제");
  const title = app.field("제목(40자)");
  // Eight characters five times make exactly the 40 allowed, without a space to break the line at.
  // The menu button is later checked to be inside the window beside this title.
  const oneWord = "정모장소변경안내".repeat(5);
  await app.signIn();
  await openBoards(app);
  await app.press("글쓰기");
  await title.fill("공");
  await app.press("등록");
  await app.see("제목값이 2글자보다 적습니다.");
  await app.see("내용이나 사진을 입력해주세요.");
  await title.fill(oneWord);
  await app.press("공지");
  await app.press("공지로 등록하기");

  await app.answer({ photos: [drawn("gift"), drawn("strike")] });
  // The failed upload must leave the counter at nought, so that the second attempt ends with two
  // photos and not four.
  await app.server.fail("apiv2/uploads/images", { message: "잠시 후 올려주세요.", times: 1 });
  await app.press("사진 추가");
  await app.see("잠시 후 올려주세요.");
  await app.see("0/10");
  await app.press("사진 추가");
  await expect.poll(() => photos.count()).toBe(2);
  await app.server.fail("api/board/club/insert", { message: "점검 중입니다.", times: 1 });
  await app.press("등록");
  await app.see("점검 중입니다.");
  await app.pressTwice("등록");
  await app.see("조회수 0");
  // One request was refused and the double press made one more; a third would mean that both
  // presses had gone out.
  expect(await app.sent("api/board/club/insert")).toHaveLength(2);
  expect(await isInWindow(menu(app))).toBe(true);
  const post = await firstId(
    app.server,
    "select id from posts where title = ? and is_notice",
    oneWord,
  );

  // Editing reads the post first. When that fails the member stays on the post, and the menu has
  // to work a second time.
  await app.server.fail("api/board/club/detail", {
    message: "글을 읽지 못했습니다.",
    status: 400,
    times: 1,
  });
  await app.press("게시물 메뉴");
  await app.press("수정하기");
  await app.see("글을 읽지 못했습니다.");
  await app.settle();
  await app.press("게시물 메뉴");
  await app.press("수정하기");
  await title.fill("정모 시간 변경");
  // The typed markup must come out as the plain words `8시 시작`, and no element carrying the handler
  // may be on the page.
  await app.field("내용").fill('<b>8시</b> 시작<img src="x" onerror="document.title=`!`">');
  await photos.first().click();
  await app.press("확인");
  await app.see("1/10");
  await app.loseAnswer("api/board/club/update", 1);
  await app.press("등록");
  await app.see("수정이 완료되었습니다.");
  await app.press("확인");
  await app.see(/^8시 시작$/);
  expect(await app.page.locator("[onerror]").count()).toBe(0);
  // Two photos were stored with the post and one was taken off, so one file row is left even
  // though the update's answer was lost.
  expect(
    await app.server.rows("select 1 from files where owner = 'post' and owner_id = ?", post),
  ).toHaveLength(1);

  await app.page.goBack();
  await app.press("정모 시간 변경");
  await app.press("게시물 메뉴");
  await app.press("삭제하기");
  await app.press("확인");
  await app.see("삭제되었습니다.");
  await app.see("회비 납부 안내");
  await app.seeNo("정모 시간 변경");
});

journey("a member reads and answers what the level allows, also by link", async ({ app }) => {
  // The author of the discussed post is left out of the search, because an author's own rights
  // could bring up the menu that is expected to be missing below.
  const [member] = await app.server.rows<{ email: string }>(
    `select email from members join club_members on member_id = members.id
      where club_id = ? and level = ? and members.id <> (select member_id from posts where id = ?)`,
    clubs.own,
    levels.regular,
    clubPosts.discussed,
  );
  await app.signIn(member?.email);
  await openBoards(app);
  await app.page.getByRole("radio", { name: "운영진" }).click();
  await app.see("해당 게시판에 권한이 없습니다.");
  await app.press("이번 분기 회비 정산 확인 부탁드려요");
  await app.see(/^권한이 없습니다/);
  await app.press("공지");
  await app.see("교류전 선수 모집합니다");
  await app.seeNo("글쓰기");

  await followLink(app, clubPosts.ofManagers);
  await app.see("접근 권한이 없습니다.");
  await followLink(app, clubPosts.removedByManager);
  await app.see("삭제된 글 입니다.");
  await followLink(app, clubPosts.discussed);
  await app.see("뒤풀이 못 가서 아쉽습니다");
  expect(await menu(app).count()).toBe(0);

  // A server need not say what became of a like.
  const heart = app.page.getByLabel(/^좋아요/);
  const before = await heart.innerText();
  await app.stub("api/board/like/update", { code: 200 });
  await heart.click();
  // The member may or may not have liked the post before, so 4 may become 5 or 3. The stubbed
  // answer holds no number, so the page has to work the new one out itself.
  await expect.poll(async () => Math.abs(Number(await heart.innerText()) - Number(before))).toBe(1);
});

journey("a manager may delete another's post but not edit it", async ({ app }) => {
  await app.signIn();
  await openBoards(app);
  await app.press("지난 정모 단체 사진 올립니다");
  await app.press("게시물 메뉴");
  await app.see("삭제하기");
  await app.seeNo("수정하기");
  await app.press("삭제하기");
  await app.press("확인");
  await app.seeNo("지난 정모 단체 사진 올립니다");
  // The deleted post leaves a line in the list in place of its title.
  await app.see("클럽 운영진에 의해 삭제된 글입니다.");
});

journey("a guest browses and searches the clubs", async ({ app }) => {
  await app.start();
  await app.answer({ position: jamsil });
  await app.open("ClubsIndex");
  await app.see(/\dkm/);
  await app.see("송파동");
  await app.press("경기");
  await app.see("분당 골든레인");
  await app.seeNo("잠실 스트라이커즈");
  // If no request was sent, the empty string makes the URL constructor throw, and the journey
  // fails here.
  const last = new URL((await app.sent("apiv2/clubs")).at(-1)?.url() ?? "").searchParams;
  expect(Object.fromEntries(last)).toMatchObject({
    type: "all",
    sort: "games",
    order: "desc",
    latitude: "37.51",
  });

  await app.press("클럽 검색");
  const field = app.field("클럽명으로 검색하세요.");
  await field.press("Enter");
  await app.see("검색어를 입력해주세요.");
  await field.fill("컬링");
  await field.press("Enter");
  await app.see("컬링에 대한 클럽 결과가 없습니다.");
  await field.fill("송파");
  await field.press("Enter");
  await app.see(/^지역$/);
  await app.press("잠실 스트라이커즈");
  await app.see("최근 정모 랭킹");

  await app.open("ClubsIndex");
  await app.press("클럽만들기");
  await app.field("이메일을 입력하세요.").waitFor();
});

journey(
  "a club's post is shared, and the cards of posts and centres open a club",
  async ({ app }) => {
    await app.signIn();
    await openBoards(app);
    await app.press("지난 정모 단체 사진 올립니다");
    await app.see("뒤풀이 못 가서 아쉽습니다");
    await app.press("공유");
    await app.press("카카오톡");
    // The shared content is turned into one string, so the link is found in whichever field it was
    // passed.
    await expect
      .poll(async () => JSON.stringify(await app.asked("share")))
      .toMatch(new RegExp(`board/club/notice/detail.*post_idx=${clubPosts.discussed}`));
    await app.see("카카오톡 메시지");
    await app.page.keyboard.press("Escape");

    await app.open("CentersNavigation", { center_idx: places.home });
    await app.see(/^상주클럽/);
    await app.page
      .getByRole("button", { name: /잠실 스트라이커즈.*#/ })
      .last()
      .click();
    await app.see("최근 정모 랭킹");

    const post_idx = firstPostIds.publicity;
    await app.open("PostsNavigation", { board_idx: 4861, post_idx });
    await app.see(/새 식구를/);
    await app.page.getByRole("button", { name: /avg/ }).last().click();
    await app.see("클럽원");
  },
);

journey("an empty club list waits for the position, and can ask again", async ({ app }) => {
  // The first lookup never ends; later ones find nothing.
  await app.page.addInitScript(() => {
    // The counter is raised after the comparison: the first call sees 0 and calls nothing back,
    // the second sees 1 and reports code 2, position unavailable. The script has to be added
    // before the start, as it runs on pages loaded afterwards.
    let lookups = 0;
    navigator.geolocation.getCurrentPosition = (_, fail) => {
      if (lookups++ > 0) fail?.({ code: 2 } as GeolocationPositionError);
    };
  });
  await app.start();
  await app.stub("apiv2/clubs", []);
  await app.open("ClubsIndex");
  await app.see("위치 정보를 가져오지 못했습니다.");
  await app.press("다시 시도하기");
  await app.see("검색 결과가 없습니다.");
});
