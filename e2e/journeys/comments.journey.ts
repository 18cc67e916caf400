/*
 * Drives the comment section of a post in a browser against the test server: writing, replying,
 * editing, deleting, reporting and loading further pages. A journey arranges a failure or a
 * stubbed answer first, then presses what a member would press, because a failure set after the
 * press could come too late. Results are compared from up to three sides: the text on screen, the
 * requests listed by `app.sent`, and the rows stored in the database. Labels such as "댓글 3" carry
 * the comment count, so waiting for one also checks the count.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { now, shift } from "../../server/clock.ts";
import { freePosts } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import {
  chooseOnComment,
  commentField,
  commentRow,
  expireLogin,
  holdBack,
  seeDuring,
} from "../support/steps.ts";

/**
 * Expected when no answer came back at all; a refusal by the server is shown with the server's own
 * message instead.
 */
const SILENCE = "알 수 없는 오류가 발생했습니다.";

/**
 * Route parameters travel as strings, hence the conversion. The board is fixed, so pass a post
 * from `freePosts`.
 */
const openPost = (app: App, post_idx: number) =>
  app.open("PostsNavigation", { board_idx: "2", post_idx: String(post_idx) });

// The steps build on one another: the reply written first is the comment edited next and deleted
// last. Counts follow from that, 3 once it is stored and 2 again after its deletion.
journey(
  "a comment is written, edited and deleted, and no failure loses a word",
  async ({ app }) => {
    const post = freePosts.bySecond + 1;
    // Asks the database anew at each call. Deleted comments are selected too, so a deletion
    // appears as `is_deleted: 1` and not as a missing row.
    const written = () =>
      app.server.rows(
        `select content, parent_id is not null as is_reply, deleted_at is not null as is_deleted,
         (select count(*) from files where owner = 'comment' and owner_id = comments.id) as pictures
       from comments where post_id = ? and member_id = ?`,
        post,
        people.demo,
      );
    await app.signIn();
    // The hold must be in place before the post opens, or the first list request could slip past
    // it. Until `answer()` is called the label has to be the bare "댓글", without a number.
    const answer = await holdBack(app, "api/comment/list");
    await openPost(app, post);
    // Not yet known is not none.
    await app.page.getByLabel("댓글", { exact: true }).waitFor();
    answer();

    // A reply with a picture, which fails at first.
    const answerFirst = () =>
      commentRow(app, "8시 반도")
        .getByLabel(/답글 쓰기/)
        .click();
    await answerFirst();
    // The line break is part of the test: it must come through the refusal and be stored
    // unchanged.
    await commentField(app).fill("저도\n갈게요");
    // What the album will return is set before the album is asked for it.
    await app.answer({ photos: ["/images/drawn/center/lanes-4.jpg"] });
    await app.press("사진 첨부");
    await app.press("앨범에서 선택");
    await app.page.getByLabel("첨부한 사진 삭제").waitFor();
    // Fails a single time, so pressing the same button again is the retry.
    await app.server.fail("api/comment/reply/insert", { times: 1, message: "점검 중입니다." });
    await app.press("등록");
    await app.see("점검 중입니다.");
    expect(await commentField(app).inputValue()).toBe("저도\n갈게요");
    // Two quick presses must still store one reply; the exact list with one row below would show a
    // second.
    await app.pressTwice("등록");
    await app.see("등록되었습니다.");
    await commentRow(app, "저도").getByLabel("사진 1 크게 보기").waitFor();
    await app.page.getByLabel("댓글 3", { exact: true }).waitFor();
    expect(await written()).toEqual([
      { content: "저도\n갈게요", is_reply: 1, is_deleted: 0, pictures: 1 },
    ]);

    // The edit goes to the edited comment, whichever name is tapped meanwhile.
    await chooseOnComment(app, "저도", "수정하기");
    await app.see("수정 중");
    expect(await commentField(app).inputValue()).toBe("저도\n갈게요");
    await app.press("첨부한 사진 삭제");
    // Tapping reply on another comment in the middle of an edit must not redirect the edit or drop
    // it.
    await answerFirst();
    await commentField(app).fill("저는 9시에요");
    await app.server.fail("api/comment/update", { times: 1, message: "다시 시도해주세요." });
    await app.press("등록");
    await app.see("다시 시도해주세요.");
    await app.press("등록");
    await app.see("수정되었습니다.");
    await app.seeNo("수정 중");
    await commentRow(app, "저는 9시에요").waitFor();
    // The comment tapped during the edit keeps its own text.
    await app.see("8시 반도");
    // The last update request is the retry after the refusal. It must still carry the removal of
    // the picture: no new image, and the number of the file to delete.
    expect((await app.sent("api/comment/update")).at(-1)?.postDataJSON()).toMatchObject({
      image: "",
      delFile: expect.stringMatching(/^\d+$/) as string,
    });
    expect(await written()).toMatchObject([{ content: "저는 9시에요", pictures: 0 }]);

    await chooseOnComment(app, "저는 9시에요", "삭제하기");
    // The confirmation is pressed twice as well, yet one delete request may leave.
    await app.pressTwice("확인");
    await app.see("삭제되었습니다.");
    await app.seeNo("저는 9시에요");
    await app.page.getByLabel("댓글 2", { exact: true }).waitFor();
    expect(await app.sent("api/comment/delete")).toHaveLength(1);
    expect(await written()).toMatchObject([{ is_deleted: 1 }]);
  },
);

// The first half runs without a login and the second half as a member, so the place of `signIn`
// decides which rules apply.
journey("a guest only reads; a member reports, and opens the writer's card", async ({ app }) => {
  await openPost(app, freePosts.bySecond + 1);
  await chooseOnComment(app, "8시 반도", "신고하기");
  await app.see("로그인 한 회원만 사용 가능 합니다.");
  await commentField(app).fill("손님입니다");
  await app.press("등록");
  await app.see("로그인 후 이용할 수 있습니다.");
  expect(await commentField(app).inputValue()).toBe("손님입니다");

  await app.signIn();
  // This post refuses comments from members too, with a message of its own.
  await openPost(app, freePosts.blinded);
  await commentField(app).fill("광고네요");
  await app.press("등록");
  await app.see("댓글을 등록할 수 없습니다.");
  // One request in total: the guest's attempt was stopped before anything was sent, so this one is
  // the member's.
  expect(await app.sent("api/comment/insert")).toHaveLength(1);

  await openPost(app, freePosts.bySecond + 1);
  await commentRow(app, "8시 반도")
    .getByLabel(/프로필/)
    .click();
  await app.see("차단하기");
  // Closes the writer's card, which would otherwise cover the comment's menu.
  await app.page.keyboard.press("Escape");
  await chooseOnComment(app, "8시 반도", "신고하기");
  await app.field("신고 내용").waitFor();
});

journey("of 300 bare comments few are drawn, and markup in them stays text", async ({ app }) => {
  // Comments with few fields. The first one, at index 0, holds markup and a script address; the
  // others read "댓글 1" to "댓글 299".
  const data = Array.from({ length: 300 }, (_, index) => ({
    comment_idx: index + 1,
    member_idx: 30,
    email: "someone",
    nick_name: "핀",
    content: index ? `댓글 ${index}` : '<img src=x onerror="throw 1"><br>javascript:alert(1)',
    reg_date: "2025-06-18 19:30:00",
  }));
  await app.stub("api/comment/list", { data, length: "300" });
  await openPost(app, freePosts.bySecond + 1);
  // Finding the tag as visible text shows that it was not turned into an element.
  await app.see("<img src=x");
  await app.settle();
  const rows = app.page.getByRole("article");
  // Rows outside the view are left undrawn, so far fewer than 300 articles may exist once the page
  // has settled.
  expect(await rows.count()).toBeLessThan(40);
  expect(await rows.getByRole("link").count()).toBe(0);
});

journey(
  "a later page that failed is asked for again, and doubles no new comment",
  async ({ app }) => {
    await app.signIn();
    await openPost(app, freePosts.popular);
    // A count of two digits means the first page has arrived. The failure is set after this point,
    // so that it hits a later list request.
    await app.page.getByLabel(/^댓글 \d\d$/).waitFor();
    await app.server.fail("api/comment/list", { times: 1, status: 400, message: "점검 중입니다." });
    await commentField(app).fill("저도 축하드려요");
    await app.press("등록");
    await app.press("다시 시도");
    await app.see("늦었지만 축하드려요!");
    await app.settle();
    // The new comment could come in twice, once from being written and once from the page asked
    // for again.
    expect(await commentRow(app, "저도 축하드려요").count()).toBe(1);
  },
);

journey("an empty page, whatever count it names, leaves the count as it is", async ({ app }) => {
  // The first page goes through to the server; later ones are answered as empty with a count of 0.
  await app.page.route(/comment\/list/, (route) => {
    const { page } = route.request().postDataJSON() as { page: number };
    return page > 1 ? route.fulfill({ json: { data: [], length: 0 } }) : route.continue();
  });
  await openPost(app, freePosts.bySecond + 1);
  await commentRow(app, "8시 반도").waitFor();
  // Bringing the last row into view is what makes the app ask for page 2.
  await app.page.getByRole("article").last().scrollIntoViewIfNeeded();
  await expect.poll(() => app.sent("api/comment/list")).toHaveLength(2);
  // Needs a count that does not begin with 0, so "댓글 2" passes and "댓글 0" does not.
  await app.page.getByLabel(/^댓글 [1-9]\d*$/).waitFor();
});

journey("a page of comments that leaves nothing to show is passed over", async ({ app }) => {
  // Page 1 holds two deleted comments without replies, which leave nothing to draw. Page 2 holds
  // two ordinary ones, numbered 200 and 201, and from page 3 on there are none.
  const pageOf = (page: number) =>
    Array.from({ length: page > 2 ? 0 : 2 }, (_, index) => ({
      comment_idx: page * 100 + index,
      member_idx: 30,
      email: "someone",
      nick_name: "핀",
      content: `${page}쪽의 ${index}번째`,
      reg_date: "2025-06-18 19:30:00",
      ...(page === 1 && { is_del: "T", whodel: "someone", replyCount: 0 }),
    }));
  await app.page.route(/comment\/list/, (route) => {
    const { page } = route.request().postDataJSON() as { page: number };
    return route.fulfill({ json: { data: pageOf(page), length: 2 } });
  });
  await openPost(app, freePosts.bySecond + 1);
  // Nothing is scrolled here: the app has to move on to page 2 by itself.
  await app.see("2쪽의 1번째");
});

journey("a comment that arrived in silence outlives an expired login", async ({ app, server }) => {
  await app.signIn();
  await openPost(app, freePosts.bySecond + 1);
  await commentField(app).fill("저도 갈게요");
  // The server stores the comment, but its answer does not reach the app.
  await app.loseLine("api/comment/insert");
  await app.press("등록");
  await app.see(SILENCE);

  // So late the server takes a repetition for another one.
  await server.control("clock", { at: shift(now(), { minutes: 5 }) });
  await expireLogin(app);
  await app.reconnect();
  await app.press("등록");
  await app.see("이메일찾기");
  await app.submitLogin();
  await app.seeNo("이메일찾기");
  await app.press("등록");
  await app.see("등록되었습니다.");
  // The last press reports success without a second insert, so the app must have found the comment
  // already stored.
  expect(await app.sent("api/comment/insert")).toHaveLength(1);
  expect(await commentRow(app, "저도 갈게요").count()).toBe(1);
});

journey("in a long thread an earlier comment is not taken for an equal one", async ({ app }) => {
  const post = { board_idx: "2", post_idx: String(freePosts.popular) };
  const other = await app.server.signIn({ memberId: people.operator });
  // Sixty comments by another member make the thread longer than one page.
  for (let number = 1; number <= 60; number++)
    await app.server.api("comment/insert", { ...post, content: `${number}번째` }, other);
  await app.signIn();
  await openPost(app, freePosts.popular);
  const say = async (text: string, answer: string) => {
    await commentField(app).fill(text);
    await seeDuring(app, answer, app.press("등록"));
    // Waiting until the notice is gone keeps it from being mistaken for the next one, which may
    // have the same text.
    await app.seeNo(answer);
  };
  const stored = "등록되었습니다.";
  for (const text of ["축하해요", "멋져요"]) await say(text, stored);

  // The thread is loaded anew after the first failure, and no longer reaches to its end.
  await app.cut("api/comment/insert", 2);
  for (const answer of [SILENCE, SILENCE, stored]) await say("축하해요", answer);
  // Three rows are expected, the first and last alike. Had the app taken the earlier "축하해요" for
  // the one that was cut off, there would be two.
  expect(
    await app.server.rows(
      "select content from comments where post_id = ? and member_id = ? order by id",
      freePosts.popular,
      people.demo,
    ),
  ).toEqual(["축하해요", "멋져요", "축하해요"].map((content) => ({ content })));
});
