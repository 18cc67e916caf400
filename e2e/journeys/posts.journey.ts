/*
 * Follows posts from the reader's side: writing, liking, commenting, reporting, sharing, searching
 * and deleting, in one or two running apps. The first journey uses two phones whose steps
 * interleave, so each sees what the other has done since its last look. Small helpers at the top
 * open a post, pick a row of its menu, write a comment or fill the report sheet, and the journeys
 * combine them with armed failures. What the screens show is checked together with the requests
 * that were sent.
 */
import { expect } from "vitest";

import { secondMember } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { firstPostIds, freePosts } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { firstId } from "../support/screen.ts";
import { seeDuring } from "../support/steps.ts";

/**
 * Matches the whole label and drops elements that are in the page but hidden, so counts refer to
 * what can be seen.
 */
const labelled = (app: App, label: string | RegExp) =>
  app.page.getByLabel(label, { exact: true }).filter({ visible: true });

const openPost = (app: App, board_idx: number, post_idx: number) =>
  app.open("PostsNavigation", { board_idx, post_idx });

async function choose(app: App, row: string) {
  await app.press("게시물 메뉴");
  await app.press(row);
}

/**
 * The typed text also stands in the comment box, so the wait leaves out the textarea and ends when
 * the comment itself appears on the page.
 */
async function comment(app: App, text: string) {
  await app.page.getByPlaceholder("댓글을 남겨주세요!").fill(text);
  await app.press("등록");
  await app.page.getByText(text).and(app.page.locator(":not(textarea)")).waitFor();
}

/**
 * Fills the sheet without sending it, which lets callers choose a single or a double press, or arm
 * a failure first.
 */
async function fillReport(app: App, text: string) {
  await app.page.getByRole("combobox", { name: "신고사유" }).click();
  await app.press("중복 내용(도배)");
  await app.field("신고 내용").fill(text);
}

journey("a post lives its whole life between two members", async ({ app, friend }) => {
  const title = "새 볼 자랑합니다";
  // Takes the phone as an argument because each of the two has its own page.
  const row = (phone: App) => phone.page.getByRole("button").filter({ hasText: title });
  await Promise.all([app.signIn(), friend.signIn(secondMember.email)]);

  await app.open("FreesIndex");
  await app.press("글쓰기");
  await app.field("제목(40자이내)").fill(title);
  await app.field("내용").fill("어제 지공했어요\n훅이 잘 걸립니다");
  await app.answer({ photos: [4, 5].map((key) => `/images/drawn/center/lanes-${key}.jpg`) });
  await app.press("사진 추가");
  await expect.poll(() => labelled(app, "사진 삭제").count()).toBe(2);
  await app.press("등록");
  await labelled(app, "사진 2 크게 보기").waitFor();
  await app.press("뒤로", app.header);
  await row(app).waitFor();

  await friend.open("FreesIndex");
  await friend.press(title);
  // The like button shows twice on the page, as the count of 2 below confirms, so the press is
  // limited to the one in the header.
  await friend.press("좋아요 0", friend.header);
  await expect.poll(() => labelled(friend, "좋아요 취소 1").count()).toBe(2);
  await comment(friend, "몇 파운드인가요?");
  await labelled(friend, "댓글 1").waitFor();

  await app.press(title);
  await app.press("두번째공님에게 답글 쓰기");
  await comment(app, "15파운드입니다");
  await labelled(app, "댓글 2").waitFor();
  // The author sees the plain like count, not the label for taking a like back, because the like
  // belongs to the friend.
  await expect.poll(() => labelled(app, "좋아요 1").count()).toBe(2);
  await app.press("뒤로", app.header);
  // One view, two comments.
  await expect.poll(() => row(app).innerText()).toMatch(/\n1\n2$/);

  await app.press(title);
  await choose(app, "수정하기");
  await app.field("내용").fill("다음 주에 지공해요");
  await app.press("등록");
  await app.press("확인");
  await labelled(app, "댓글 2").waitFor();
  await app.see("다음 주에 지공해요");

  // The friend's phone still has the post open as it was before the change. After the report it
  // has to show the new text and both comments without being opened again.
  await choose(friend, "신고하기");
  await fillReport(friend, "같은 글이 또 올라왔어요");
  await friend.pressTwice("신고하기");
  await friend.see("신고 접수되었습니다.");
  await friend.press("확인");
  await friend.see("신고가 접수된 게시물입니다.");
  await friend.see("다음 주에 지공해요");
  await labelled(friend, "댓글 2").waitFor();
  const reports = await friend.sent("api/board/report/insert");
  // Expects one list of keys, so the double press sent one report. Sorting makes the order of the
  // fields irrelevant, while a missing or extra field would fail.
  expect(reports.map((request) => Object.keys(request.postDataJSON() as object).sort())).toEqual([
    ["board_idx", "contents", "gubun", "post_idx"],
  ]);

  await choose(app, "삭제하기");
  // Armed before the confirmation that it should refuse. The dialog stays open after the message,
  // so the next double press confirms the same deletion again.
  await app.server.fail("api/board/delete", { times: 1, message: "점검 중입니다." });
  await app.press("확인");
  await app.see("점검 중입니다.");
  await app.pressTwice("확인");
  await app.see("삭제되었습니다.");
  // Waiting for another post first proves that the list has loaded. Otherwise the missing title
  // could just mean an empty screen.
  await app.see("드디어 첫 200 넘겼습니다!!");
  await app.seeNo(title);
  // The refused request plus one from the double press.
  expect(await app.sent("api/board/delete")).toHaveLength(2);

  await friend.press("뒤로", friend.header);
  await friend.see("드디어 첫 200 넘겼습니다!!");
  await friend.seeNo(title);
});

journey("the report sheet checks, forgets when closed, and keeps what failed", async ({ app }) => {
  await app.signIn();
  await openPost(app, 2, freePosts.bySecond);
  await choose(app, "신고하기");
  // Text without a reason brings up the message about the reason. A lone space then counts as no
  // content at all.
  await app.field("신고 내용").fill("광고");
  await app.press("신고하기");
  await app.see("신고 사유를 선택 해주세요.");
  await app.field("신고 내용").fill(" ");
  await app.see("내용을 입력해주세요.");
  await app.press("취소");
  await app.seeNo("신고사유");

  await choose(app, "신고하기");
  // Closing the sheet drops both the draft and its messages, in contrast to a refused report
  // further down, which keeps the text.
  expect(await app.field("신고 내용").inputValue()).toBe("");
  await app.seeNo("신고 사유를 선택 해주세요.");
  await fillReport(app, "광고 글입니다");
  await app.server.fail("api/board/report/insert", { times: 1, message: "점검 중입니다." });
  await app.press("신고하기");
  await app.see("점검 중입니다.");
  expect(await app.field("신고 내용").inputValue()).toBe("광고 글입니다");
  // The attempts that failed the form's own checks never reached the server, so the refused one is
  // the sole request.
  expect(await app.sent("api/board/report/insert")).toHaveLength(1);
});

journey("a guest reads and shares, and is turned away where they must be", async ({ app }) => {
  await seeDuring(app, /1회의 본인인증 필요합니다/, openPost(app, 4, firstPostIds.market));
  await app.seeNo("장터 스탠딩 스팟");
  // Opens the app directly at an address instead of through a screen name. The message has to be
  // caught while the app starts.
  const report = `/board/detail?board_idx=10772&post_idx=${firstPostIds.reporter}`;
  await seeDuring(app, "접근 권한이 없습니다.", app.start(report));
  await app.header.getByLabel("뒤로").waitFor({ state: "hidden" });

  await openPost(app, 1, firstPostIds.notice);
  await app.see(/조회수/);
  // The view count was awaited first, so the post is on screen by now. A notice neither asks for
  // comments nor offers a box to write one.
  expect(await app.sent("api/comment/list")).toEqual([]);
  expect(await app.page.getByPlaceholder("댓글을 남겨주세요!").count()).toBe(0);

  await openPost(app, 2, freePosts.blinded);
  await app.see(/수익 보장/);
  // A blinded post still shows its text to this guest but has no share button, while the removed
  // one below shows no text either.
  await labelled(app, "공유").waitFor({ state: "hidden" });

  await seeDuring(app, "삭제된 게시물입니다.", openPost(app, 2, freePosts.removedByOperator));
  await app.seeNo(/수익 보장/);

  await openPost(app, 2, freePosts.bySecond);
  await choose(app, "신고하기");
  await app.see("로그인 한 회원만 사용 가능 합니다.");
  await app.pressTwice("카카오톡으로 공유");
  // What was asked of the share function is turned into text, so the check finds the post's number
  // wherever it is nested.
  await expect
    .poll(async () => JSON.stringify(await app.asked("share")))
    .toContain(`post_idx=${freePosts.bySecond}`);
  await app.see("카카오톡 메시지");
  await app.page.keyboard.press("Escape");
  await app.seeNo("카카오톡 메시지");

  // Each post took the place of the one before it.
  await app.press("뒤로", app.header);
  await app.seeNo(/조회수|삭제된 게시물/);
});

journey("a bare post with hostile HTML is drawn, and runs nothing", async ({ app }) => {
  // Four separate ways to run a script: a click handler, a script element, an image that fails to
  // load and a javascript link. Each would set `window.hit`.
  const content =
    '<p onclick="window.hit=1">안녕하세요</p><script>window.hit=1</script>' +
    '<img src="x" onerror="window.hit=1"><a href="javascript:window.hit=1">누르세요</a>';
  const post = { board_idx: 2, post_idx: 7, title: "맨몸", reg_date: "2025-01-02 03:04:05" };
  await app.stub("api/board/detail", { data: { ...post, content } });
  await app.stub("api/comment/list", { data: [] });
  await openPost(app, 2, 7);
  await app.see("2025. 01. 02 03:04");
  // The click handler and the link do nothing until they are used, so both are clicked before the
  // check. The post's date above loses its seconds: 03:04:05 is shown as 03:04.
  await app.text("안녕하세요").click();
  await app.text("누르세요").click();
  expect(await app.page.evaluate(() => "hit" in window)).toBe(false);
  expect(await app.asked("links")).toEqual([]);

  // Neither the post nor a guest has an e-mail: that makes nobody its author.
  await app.press("게시물 메뉴");
  await app.see("신고하기");
});

journey("a center's post returns to the center after a report, or stays", async ({ app }) => {
  const center_idx = places.home;
  const board_idx = await firstId(
    app.server,
    "select id from boards where center_id = ?",
    center_idx,
  );
  const post = { center_idx, board_idx, post_idx: firstPostIds.center };
  // Used twice with the same steps, so the difference in outcome comes from how the post was
  // opened.
  async function report() {
    await choose(app, "신고하기");
    await fillReport(app, "지난 공지입니다");
    await app.press("신고하기");
    await app.see("신고 접수되었습니다.");
    await app.press("확인");
  }

  await app.signIn(secondMember.email);
  // Opens the post's screen directly inside the center's navigation, and the report leaves the
  // reader on the post. The second time the center itself is opened first, so there is a screen to
  // return to.
  await app.open(["CentersNavigation", "PostsShow"], post);
  await report();
  await app.see("신고가 접수된 게시물입니다.");

  await app.open("CentersNavigation", { center_idx });
  await app.seeNo("신고가 접수된 게시물입니다.");
  await app.open(["CentersNavigation", "PostsShow"], post);
  await report();
  await app.seeNo("신고가 접수된 게시물입니다.");
  await app.see("잠실 스트라이크센터");
});

journey("a deleted post leaves the search that it was opened from", async ({ app }) => {
  // Reading the title from the database keeps the search in step with the sample post. It has to
  // be unique there, since exactly one result is expected.
  const [post] = await app.server.rows<{ title: string }>(
    "select title from posts where id = ?",
    freePosts.byDemo,
  );
  const title = post?.title ?? "";
  await app.signIn();
  await app.open("FreesSearch");
  await app.field("검색어를 입력하세요.").fill(title);
  await app.field("검색어를 입력하세요.").press("Enter");
  await app.see("검색결과 1개");
  await app.page.getByRole("button").filter({ hasText: title }).click();
  await choose(app, "삭제하기");
  await app.press("확인");
  // The count drops from 1 to 0 without a new search, so the deletion has to reach the results
  // that were already loaded.
  await app.see("검색결과 0개");
});
