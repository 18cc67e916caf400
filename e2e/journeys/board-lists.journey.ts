/*
 * Walks through the boards' lists and searches: failed pages, deleted rows, rights to write, late
 * answers and alerts. Expected titles come from the server's database or from stubbed rows, and
 * several journeys also read the requests the app sent, because a right screen can hide a needless
 * or repeated request. Delays and failures are set before the action they are meant to hit.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { firstId } from "../support/screen.ts";
import { holdBack } from "../support/steps.ts";

/**
 * Bodies keep the order of sending, so the first and the last can be picked out by position.
 */
const bodies = async (app: App, path = "api/board/list") =>
  (await app.sent(path)).map((request) => request.postDataJSON() as Record<string, unknown>);

/** Scrolls down until a text is there. */
async function scrollTo(app: App, text: string) {
  // The wheel scrolls what lies under the mouse, so it is first placed over the list.
  await app.page.mouse.move(190, 500);
  const found = app.page.getByText(text).filter({ visible: true });
  // Each try scrolls another 400 pixels and then counts, which gives the list time to load more on
  // the way down.
  await expect
    .poll(() => app.page.mouse.wheel(0, 400).then(() => found.count()))
    .toBeGreaterThan(0);
}

async function search(app: App, word: string) {
  await app.field("검색어를 입력하세요.").fill(word);
  await app.field("검색어를 입력하세요.").press("Enter");
}

/** A row as bare as a server may send it. */
const row = (post_idx: number, title: string, more: object = {}) => ({
  board_idx: 2,
  post_idx,
  title,
  email: "writer@example.com",
  nick_name: "글쓴이",
  reg_date: "2024-03-02 10:00:00",
  ...more,
});

journey("the free board asks again for a page that failed", async ({ app }) => {
  // Repeats the order the list is expected to have, notices first and then the newest, so that an
  // index here matches a place on the screen.
  const posts = await app.server.rows<{ title: string }>(
    `select title from posts where board_id = 2 and deleted_at is null and not is_blind
     order by is_notice desc, written_at desc`,
  );
  await app.open("FreesIndex");
  await app.see(posts[0]?.title ?? "");

  // The first page is already there, so the failure strikes a later one.
  await app.server.fail("api/board/list", { status: 400 });
  await scrollTo(app, "다시 시도");
  await app.server.recover();
  await app.press("다시 시도");
  await scrollTo(app, posts[24]?.title ?? "");

  const asked = await bodies(app);
  expect(asked[0]).toEqual({ board_idx: 2, page: 1 });
  // Page 2 is asked for at least twice: once in vain and once after the retry.
  expect(asked.filter(({ page }) => page === 2).length).toBeGreaterThan(1);
});

journey("deleted and blinded posts, and what a guest may not do", async ({ app }) => {
  // `whodel` equal to the row's own email means the writer deleted it, and the row disappears.
  // Another address leaves a notice of deletion, and `is_blind` leaves a notice of blinding.
  await app.stub("api/board/list", {
    data: [
      row(1, "스스로 지운 글", { whodel: "writer@example.com" }),
      row(2, "운영자가 지운 글", { whodel: "operator@example.com" }),
      row(3, "가려진 글", { is_blind: "T" }),
      row(4, "남아 있는 글", { hit: "1234" }),
    ],
  });
  await app.open("FreesIndex");
  await app.see("1,234");
  await app.see("토브린운영자에 의해 블라인드 처리된 글 입니다.");
  // Exactly one, from row 2; row 1 must leave no trace.
  expect(await app.page.getByText("관리자에 의해 삭제된 글입니다.").count()).toBe(1);
  await app.seeNo(/지운 글|가려진 글/);

  await app.press("남아 있는 글");
  await app.see("로그인 후 이용 가능합니다.");
  await app.field("비밀번호").waitFor();
  await app.open("FreesIndex");
  await app.press("글쓰기");
  await app.see("토브린 가입 후 이용해주세요.");
});

async function openCenterBoard(app: App, center: number) {
  const boardId = await firstId(app.server, "select id from boards where center_id = ?", center);
  // The managers passed along decide who may write: the demo member is listed for
  // `places.managed`, while elsewhere user 101 stands in the list and the button is missing.
  await app.open(["CentersNavigation", "Posts"], {
    center_idx: center,
    centerId: center,
    boardId,
    centerManagers: center === places.managed ? [{ userId: people.demo }] : [{ userId: 101 }],
  });
}

journey("a center's board is written by its managers and read by members", async ({ app }) => {
  await app.signIn();
  await openCenterBoard(app, places.home);
  await app.see("볼링장 게시판");
  await app.see("휴게 공간을 새로 단장했어요");
  await app.seeNo("글쓰기");
  await app.press("검은색 아대 두고 가신 분 찾습니다");
  await app.see(/8번 레인 의자 밑/);

  await openCenterBoard(app, places.managed);
  await app.press("글쓰기");
  await app.page.getByPlaceholder(/제목/).fill("내일은 정기 휴무입니다");
  await app.page.getByPlaceholder(/내용/).fill("레인 정비로 하루 쉽니다.");
  await app.press("등록");
  await app.press("확인");
  await app.see("조회수");
  await app.press("뒤로", app.header);
  await app.see("올림픽 볼링홀 이용 수칙");
  await app.see("내일은 정기 휴무입니다");
});

journey("a search keeps to its last word, whatever is typed or comes late", async ({ app }) => {
  await openCenterBoard(app, places.home);
  await app.press("검색어를 입력하세요.");
  await app.press("내용");
  await app.see("휴게 공간을 새로 단장했어요");
  await app.settle();

  // Slows the first search, so that its answer comes after that of the second.
  await app.server.delay("api/board/list", 1500, 1);
  // The wait is set up before the search, or the answer could be missed. It is recognised by the
  // word in its request.
  const late = app.page.waitForResponse((answer) => /소파/.test(answer.request().postData() ?? ""));
  await search(app, "소파");
  await search(app, "카운터");
  await app.see("검색결과 2개");
  // Only after the outdated answer has arrived does the repeated check mean something: the count
  // must still be that of the second word.
  await late;
  await app.settle();
  await app.see("검색결과 2개");
  await app.seeNo("휴게 공간을 새로 단장했어요");

  // A failed search shows the message and leaves the earlier results in place.
  await app.server.fail("api/board/list", { status: 400, message: "점검 중입니다.", times: 1 });
  await search(app, "락커");
  await app.see("점검 중입니다.");
  await app.see("검은색 아대 두고 가신 분 찾습니다");

  // An empty word is refused with a message, and the plain list takes the place of the results.
  await search(app, "");
  await app.see("검색어를 입력해주세요.");
  await app.seeNo("검색결과");
  await app.see("검은색 아대 두고 가신 분 찾습니다");

  await search(app, "카운터");
  await app.see("검색결과 2개");
  // The new word is typed but not submitted, so the chip must search titles for the earlier one,
  // as the text of the empty result shows.
  await app.field("검색어를 입력하세요.").fill("락커");
  await app.press("제목");
  await app.see("카운터에 대한 게시판 결과가 없습니다.");
  await app.see("검색결과 0개");
});

journey("a search asks for each page once, however long the answers take", async ({ app }) => {
  await app.open("FreesSearch");
  await search(app, " ");
  await app.see("검색결과");
  const [third] = await app.server.rows<{ title: string }>(
    `select title from posts where board_id = 2 and deleted_at is null and not is_blind
     order by is_notice desc, written_at desc limit 1 offset 42`,
  );
  // Slow answers keep a page pending while the scrolling goes on, which would tempt the list to
  // ask for it again.
  await app.server.delay("api/board/list", 700);
  await scrollTo(app, third?.title ?? "");
  const pages = (await bodies(app)).map(({ page }) => page);
  // The pages must run 1, 2, 3 and so on; a repeated page such as 1, 2, 2 differs from the
  // expected 1, 2, 3.
  expect(pages).toEqual(pages.map((_, index) => index + 1));
});

journey("the market's search offers an alert for a word that has none", async ({ app }) => {
  const word = "왼손잡이용 열네 파운드 대칭 코어 볼";
  // The word has 20 characters; the label keeps the first 16, up to the space after the fourth
  // word, and adds three dots.
  const label = `${word.slice(0, 16)}...`;
  await app.signIn();
  await app.open("BuysSearch");
  await search(app, word);
  await app.see(label);
  // The offer belongs to the submitted word, so it hides as soon as the field says something else.
  await app.field("검색어를 입력하세요.").fill("왼손");
  await app.page.getByLabel(/알림 받기/).waitFor({ state: "hidden" });

  await search(app, word);
  // Two quick presses must register the alert once, as the count of POST requests below confirms.
  await app.pressTwice(label);
  await app.seeNo("검색결과");
  await app.see(word);
  const sent = await app.sent("apiv2/markets/keywords");
  expect(sent.filter((request) => request.method() === "POST")).toHaveLength(1);

  await app.press("뒤로", app.header);
  await search(app, word);
  await app.settle();
  // The word has its alert now, so the same search offers none.
  await app.seeNo(label);
});

journey("the clubs that may be advertised are those of who is signed in now", async ({ app }) => {
  const writeable = "api/board/publicity/writeable";
  await app.open("PublicitiesIndex");
  await app.press("글쓰기");
  await app.see("토브린 가입 후 이용해주세요.");
  await app.server.fail(writeable, { status: 400 });
  // Recovery waits for this refusal; otherwise the request after the login might succeed, and the
  // journey would not show that the next press asks anew.
  const refused = app.page.waitForResponse((answer) => answer.url().includes(writeable));
  await app.submitLogin();
  await refused;
  await app.server.recover();

  await app.press("글쓰기");
  await app.see("등록");
  await app.seeNo("등록된 클럽이 없습니다.");
});

journey("without a club there is no publicity to write", async ({ app }) => {
  await app.stub("api/board/publicity/writeable", { data: [] });
  await app.stub("apiv2/members/locations", {});
  await app.signIn(secondMember.email);
  await app.open("PublicitiesIndex");
  await app.press("글쓰기");
  await app.see("등록된 클럽이 없습니다.");
  await app.press("확인");
  await app.seeNo("등록된 클럽이 없습니다.");
});

journey("the competition board marks registrations and explains its pushes", async ({ app }) => {
  const competition = (id: number, progress: string) =>
    row(id, `${id}회 대회`, {
      file_path: "drawn/center/lanes-1.jpg",
      collabo: { competitionId: id, progress },
    });
  await app.stub("apiv2/posts/competition", [
    competition(1, "open"),
    competition(2, "yet"),
    competition(3, "close"),
  ]);
  await app.open("CompetitionsIndex");
  await app.see("3회 대회");
  // The pattern matches whole texts only. Three competitions give two marks, because the one with
  // progress "yet" has none.
  const pills = app.page.getByText(/^(모집중|마감)$/).filter({ visible: true });
  expect(await pills.allTextContents()).toEqual(["모집중", "마감"]);

  // One failure only: the first press falls back to a short message, and the second must ask again
  // and get the explanation.
  await app.server.fail("apiv2/notifications/notice-posts", { times: 1 });
  await app.press("타겟팅 푸시 서비스");
  await app.press("푸시 서비스 더보기");
  await app.see("준비중입니다.");
  await app.press("타겟팅 푸시 서비스");
  await app.press("푸시 서비스 더보기");
  await app.see(/참가자 모으기가 어려우셨나요/);
});

journey("a chip repeats the word that was submitted last, answered or not", async ({ app }) => {
  await app.open("FreesSearch");
  await search(app, "볼");
  await app.see(/^검색결과 \d+개$/);
  // Holds the second search open, so the chip is pressed before its word has been answered; the
  // last request must still carry that word.
  const release = await holdBack(app, "api/board/list");
  await search(app, "퍼펙트");
  await app.press("제목");
  release();
  await expect
    .poll(async () => (await bodies(app)).at(-1))
    .toMatchObject({ search: "퍼펙트", search_type: "title" });
});
