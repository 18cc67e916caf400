/*
 * Checks that a write whose answer never came is neither lost nor done twice. The lists of `Write`
 * records describe how each screen is filled, sent and sent again, and one loop takes them all
 * through the same silence, a later server clock and, for forms, a refusal and an expired login.
 * Success is read from the database, row for row, and not from the message alone. Within a list
 * the order counts, because records run on the same data and some build on earlier ones. The last
 * journeys treat cases outside this pattern, such as likes, changed text and lists that have to
 * catch up.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { now, shift } from "../../server/clock.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { firstPostIds, freePosts } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import {
  chooseOnComment,
  commentField,
  commentRow,
  expireLogin,
  pickToday,
  searchCenter,
  seeDuring,
} from "../support/steps.ts";

const outage = "알 수 없는 오류가 발생했습니다.";
const talk = freePosts.bySecond + 1;
const offer = firstPostIds.market + 5;

const openPost = (app: App, post_idx: number) =>
  app.open("PostsNavigation", { board_idx: "2", post_idx: String(post_idx) });

async function say(app: App, text: string) {
  await commentField(app).fill(text);
  await app.press("등록");
}

async function choose(app: App, row: string) {
  await app.press("게시물 메뉴");
  await app.press(row);
}

/**
 * The loop runs `open`, then `press` without a line, then `again` with the line back. `stored` is
 * compared whole, so a duplicate fails as well as a missing row.
 */
interface Write {
  path: string;
  open: (app: App) => Promise<unknown>;
  press: (app: App) => Promise<unknown>;
  /** What the member does once the line is back; the same again when left out. */
  again?: (app: App) => Promise<unknown>;
  /** Its screen outlives a refusal and a sign-in. */
  isForm?: true;
  /** Says that it has ended well. */
  shows: string | RegExp;
  /** What the server must then hold. */
  stored: { sql: string; rows: object[] };
}

const posts: Write[] = [
  {
    path: "api/board/insert",
    async open(app) {
      await app.open("PostsCreate", { board_idx: "2" });
      await app.field("제목(40자이내)").fill("수요일 번개 어때요");
      await app.field("내용").fill("저녁 여덟 시");
    },
    press: (app) => app.press("등록"),
    // The text changes between the two presses. The one row must hold the later text, so the first
    // post may neither stay beside it nor win over it.
    async again(app) {
      await app.field("내용").fill("저녁 아홉 시");
      await app.press("등록");
    },
    isForm: true,
    shows: "등록되었습니다.",
    stored: {
      sql: "select content from posts where title = '수요일 번개 어때요'",
      rows: [{ content: "저녁 아홉 시" }],
    },
  },
  {
    path: "api/board/insert",
    async open(app) {
      const center = { center_idx: places.home, center_name: "잠실 스트라이크센터" };
      await app.open("PostsCreate", { board_idx: "8902", center });
      await app.field("제목(40자이내)").fill("금요일 정기전 모집");
      await app.field("내용").fill("선착순입니다");
    },
    press: (app) => app.press("등록"),
    // The post moves to another board and gets another title. The pattern in the query matches
    // both titles, so a first post left alive on the event board would show up as a second row.
    async again(app) {
      await app.press("이벤트게시판");
      await app.press("자유게시판");
      await app.field("제목(40자이내)").fill("금요일 정기전 함께해요");
      await app.field("내용").fill("선착순입니다");
      await app.press("등록");
    },
    isForm: true,
    shows: "등록되었습니다.",
    stored: {
      sql: "select board_id from posts where title like '금요일 정기전%' and deleted_at is null",
      rows: [{ board_id: 2 }],
    },
  },
];

const comments: Write[] = [
  {
    path: "api/comment/insert",
    open: (app) => openPost(app, talk),
    press: (app) => say(app, "저도 갈게요"),
    // The query's pattern fits the first wording and the corrected one, so a comment that was
    // stored twice could not hide.
    async again(app) {
      await say(app, "저도 꼭 갈게요");
      await commentRow(app, "저도 꼭 갈게요").waitFor();
    },
    isForm: true,
    shows: "등록되었습니다.",
    stored: {
      sql: "select content from comments where content like '저도%갈게요'",
      rows: [{ content: "저도 꼭 갈게요" }],
    },
  },
  {
    // The end of this thread is not loaded.
    path: "api/comment/insert",
    // The app cannot find its own comment among those already on the screen here, so it must learn
    // in another way whether the first one arrived.
    open: (app) => openPost(app, freePosts.popular),
    press: (app) => say(app, "축하해요"),
    async again(app) {
      await say(app, "정말 축하해요");
      await commentRow(app, "정말 축하해요").waitFor();
    },
    isForm: true,
    shows: "등록되었습니다.",
    stored: {
      sql: `select content from comments
        where content like '%축하해요' and post_id = ${freePosts.popular} and member_id = ${people.demo}`,
      rows: [{ content: "정말 축하해요" }],
    },
  },
  {
    path: "api/comment/delete",
    // Deletes the comment that the first record of this list has left behind, so the two must keep
    // their order.
    async open(app) {
      await openPost(app, talk);
      await chooseOnComment(app, "저도 꼭 갈게요", "삭제하기");
    },
    press: (app) => app.press("확인"),
    shows: "삭제되었습니다.",
    stored: { sql: "select 1 from comments where content = '저도 꼭 갈게요'", rows: [] },
  },
  {
    path: "api/board/delete",
    async open(app) {
      await openPost(app, freePosts.byDemo);
      await choose(app, "삭제하기");
    },
    press: (app) => app.press("확인"),
    shows: "삭제되었습니다.",
    stored: {
      sql: `select 1 from posts where id = ${freePosts.byDemo} and deleted_at is null`,
      rows: [],
    },
  },
];

/**
 * The keyword serves both in the query and as the expected row: two alerts for the same word would
 * give two rows and fail.
 */
const oneAlertFor = (keyword: string) => ({
  sql: `select keyword from market_keywords where keyword = '${keyword}' and member_id = ${people.demo}`,
  rows: [{ keyword }],
});

/**
 * The counters go on from one record to the next: 4 of 10 after the first keyword, 5 of 10 after
 * the second. A keyword stored twice would push them further.
 */
const market: Write[] = [
  {
    path: "apiv2/markets/keywords",
    async open(app) {
      await app.open("MarketNotifications");
      await app.field("알림받을 키워드 (20자이내)").fill("아대");
    },
    press: (app) => app.press("+ 추가"),
    shows: "4 / 10",
    stored: oneAlertFor("아대"),
  },
  {
    path: "apiv2/markets/keywords",
    async open(app) {
      await app.open("BuysSearch");
      await app.field("검색어를 입력하세요.").fill("볼가방");
      await app.field("검색어를 입력하세요.").press("Enter");
    },
    press: (app) => app.press("볼가방 알림 받기"),
    shows: "5 / 10",
    stored: oneAlertFor("볼가방"),
  },
  {
    path: "apiv2/posts/highlight",
    // The price has to be on the screen before consent is given. The record then expects a single
    // payment of 50 pins, stored as -50.
    async open(app) {
      const params = { board_idx: "4", post_idx: offer, navigate: "PointShop" };
      await app.open("PostsNavigation", { screen: "Show", params });
      await app.see("50개");
      await app.press("사용된 핀은 환불되지 않습니다. 이에 동의합니다.");
    },
    press: (app) => app.press("확인"),
    shows: "(소모핀: 50pin)",
    stored: {
      sql: `select amount from pins where member_id = ${people.demo} and title like '형광펜%'`,
      rows: [{ amount: -50 }],
    },
  },
];

/**
 * Stands alone because the journey about changes after silence uses it too.
 */
const meetup: Write = {
  path: "api/club/game/register",
  async open(app) {
    await app.open("MeetupCreate", { club_idx: clubs.own });
    await app.press("벙개의 최근 정보 불러오기");
    // The recent details arrive some time after the press. Typing before that would let them
    // overwrite the new name.
    await expect.poll(() => app.field("모임 이름").inputValue()).not.toBe("");
    await pickToday(app);
    await app.field("모임 이름").fill("토요일 벙개");
  },
  press: (app) => app.press("만들기"),
  isForm: true,
  shows: "등록되었습니다.",
  stored: {
    sql: "select club_id from games where title = '토요일 벙개'",
    rows: [{ club_id: clubs.own }],
  },
};

const games: Write[] = [
  {
    path: "api/my/practice/insert",
    async open(app) {
      await app.open("PracticesCreate");
      await app.press("간편기록");
      await app.field("G1").fill("187");
      await app.field("메모를 입력해주세요.(200자)").fill("왼쪽이 말랐다");
    },
    press: (app) => app.press("저장"),
    isForm: true,
    shows: "기록이 등록되었습니다.",
    stored: {
      sql: "select memo from practices where memo = '왼쪽이 말랐다'",
      rows: [{ memo: "왼쪽이 말랐다" }],
    },
  },
  meetup,
];

/**
 * One category is chosen here. The journey about changes adds a second one, and so expects two in
 * the database.
 */
const club: Write = {
  path: "api/club/make/register",
  async open(app) {
    await app.open("ClubsCreate");
    await app.field("클럽명").fill("토요일 스페어");
    await app.press("상주 볼링장 선택");
    await searchCenter(app, "잠실");
    await app.text("잠실 스트라이크센터").click();
    await app.field("클럽을 소개해주세요.").fill("토요일에 칩니다");
    await app.press("다음 단계");
    await app.press("친목");
  },
  press: (app) => app.press("클럽 생성"),
  isForm: true,
  shows: /클럽이 개설되었습니다./,
  stored: {
    sql: "select center_id from clubs where name = '토요일 스페어'",
    rows: [{ center_id: places.home }],
  },
};

const clubWrites: Write[] = [
  {
    path: "api/board/club/insert",
    async open(app) {
      await app.open(["ClubsNavigation", "BoardsCreate"], { club_idx: clubs.own });
      await app.page.getByPlaceholder("제목(40자)").fill("토요일 정모");
      const text = app.page.getByRole("textbox").filter({ visible: true });
      await text.last().fill("일곱 시에 만나요");
    },
    press: (app) => app.press("등록"),
    isForm: true,
    shows: "등록되었습니다.",
    stored: {
      sql: "select content from posts where title = '토요일 정모'",
      rows: [{ content: "일곱 시에 만나요" }],
    },
  },
  club,
  {
    path: "apiv2/inquiry",
    async open(app) {
      await app.open("QaNavigation");
      await app.field("제목(40자)").fill("토요일에도 답하나요");
      await app.page.getByRole("textbox").last().fill("급해요");
    },
    press: (app) => app.press("문의하기"),
    isForm: true,
    shows: "문의가 등록되었습니다.",
    stored: {
      sql: "select member_id from inquiries where title = '토요일에도 답하나요'",
      rows: [{ member_id: people.demo }],
    },
  },
];

/** The server fails, and then the login has expired, when the app asks what has become of a write. */
async function askInVain(app: App, press: Write["press"]) {
  // Both troubles meet a form whose first sending got no answer. The typed text has to survive the
  // refusal and the sign-in, because the caller goes on in the same form.
  const fault = "점검 중입니다.";
  await app.server.fail("api", { message: fault });
  // The press has already begun when `seeDuring` gets its promise, so the message can be caught
  // while the press is still under way.
  await seeDuring(app, fault, press(app));
  await app.server.recover();

  // What is still asked anew would open the sign-in before the press.
  await app.settle();
  await expireLogin(app);
  await press(app);
  await app.see("이메일찾기");
  await app.submitLogin();
  await app.seeNo("이메일찾기");
}

journey.for([
  ["posts", posts],
  ["comments", comments],
  ["market", market],
  ["games", games],
  ["clubs", clubWrites],
] as const)("what got no answer is done once: %s", async ([, writes], { app, server }) => {
  await app.signIn();
  for (const [index, write] of writes.entries()) {
    // Without an `again` of its own, a record simply repeats its press.
    const { path, open, press, again = press, isForm, shows, stored } = write;
    await open(app);
    await app.settle();
    await app.loseLine(path);
    await press(app);
    await app.see(outage);

    // So late the server takes a repetition for another one.
    await server.control("clock", { at: shift(now(), { minutes: (index + 1) * 5 }) });
    await app.reconnect();
    // Other screens are left out, since they would not be there any more after a refusal or a
    // sign-in.
    if (isForm) await askInVain(app, press);
    await again(app);
    await app.see(shows);
    await app.settle();
    // The path goes along as the message, so a failure in the middle of a list names its write.
    expect(await server.rows(stored.sql), path).toEqual(stored.rows);
    // A fresh start keeps the screens of one write from reaching into the next.
    await app.start();
  }
});

journey("a change after silence is not called stored before it is", async ({ app, server }) => {
  await app.signIn();
  for (const [write, update, change, stored] of [
    [
      meetup,
      "api/club/game/modify",
      () => app.page.getByPlaceholder("(선택)상세 안내").fill("늦어도 됩니다"),
      "select 1 from games where title = '토요일 벙개' and content = '늦어도 됩니다'",
    ],
    [
      club,
      "api/club/admin/info/modify",
      () => app.press("가족"),
      "select 1 from clubs where name = '토요일 스페어' and json_array_length(categories) = 2",
    ],
  ] as const) {
    await write.open(app);
    await app.settle();
    await app.loseLine(write.path);
    await write.press(app);
    await app.see(outage);
    // The first message must have gone, or the next look for the same words would find the old
    // one.
    await app.seeNo(outage);
    await app.reconnect();
    await change();
    // The first sending has reached the server, so the changed form has to go out as an update.
    // That update is cut off once: the app must report the failure, and only the next press may be
    // called a success.
    await app.cut(update, 1);
    await seeDuring(app, outage, write.press(app));
    await write.press(app);
    await app.see(write.shows);
    expect(await server.rows(stored)).toHaveLength(1);
    await app.start();
  }
});

journey("a like without an answer is not taken back by the next tap", async ({ app, server }) => {
  await app.signIn();
  await openPost(app, talk);
  // The pattern fits the label before and after liking, so the same locator finds the heart in
  // both states.
  const heart = app.header.getByLabel(/^좋아요/);
  const likes = () =>
    server.rows(
      "select 1 from likes where kind = 'post' and target_id = ? and member_id = ?",
      talk,
      people.demo,
    );
  await app.loseLine("api/board/like/update");
  await heart.click();
  await app.settle();
  await app.reconnect();
  // The first tap has arrived, though the app heard nothing. Simply switching over would take the
  // like away, but the member still sees an unliked heart and means to like.
  await heart.click();
  await app.header.getByLabel(/^좋아요 취소/).waitFor();
  await app.settle();
  expect(await likes()).toHaveLength(1);
  await heart.click();
  // The digit after the word tells the unliked heart from the one that offers to cancel.
  await app.header.getByLabel(/^좋아요 \d/).waitFor();
  expect(await likes()).toHaveLength(0);
});

journey("a comment that arrived in silence is not replaced by the next", async ({ app }) => {
  await app.signIn();
  await openPost(app, talk);
  await app.loseLine("api/comment/insert");
  await say(app, "저도 갈게요");
  await app.see(outage);
  await app.reconnect();
  // Emptying the field ends the first comment for the member. What follows is a new one and not a
  // correction, so both must be in the thread.
  await commentField(app).fill("");
  await say(app, "주차는 어디에 하나요?");
  await app.see("등록되었습니다.");
  for (const words of ["저도 갈게요", "주차는 어디에 하나요?"])
    await commentRow(app, words).waitFor();
});

journey("what was done in silence shows in the lists beneath", async ({ app }) => {
  await app.signIn();
  const unlike = () => app.header.getByLabel(/^좋아요 취소/).click();
  async function remove() {
    await choose(app, "삭제하기");
    await app.press("확인");
    await app.settle();
    await app.page.keyboard.press("Escape");
  }
  for (const [tab, title, path, act] of [
    ["게시물", "새 식구를 찾습니다, 초보도 환영!", "api/board/delete", remove],
    ["관심글", "부산 파도배 전국 동호인 대회", "api/board/like/update", unlike],
  ] as const) {
    await app.open("UsersPosts");
    await app.press(tab);
    await app.text(title).first().click();
    // The server carries out the action while the app hears nothing of it. The list beneath must
    // be right all the same, after one step back and without a restart.
    await app.loseAnswer(path, 1);
    await act();
    await app.settle();
    await app.press("뒤로");
    await app.seeNo(title);
  }

  await app.open("ClubsNavigation", { club_idx: clubs.joined });
  // Inside this journey the name stands for the row in the club's list and hides the record of the
  // same name above. A locator searches anew each time it is used, so it also finds the row after
  // the return.
  const meetup = app.page.getByRole("button").filter({ hasText: "시험 끝! 벙개", visible: true });
  await meetup.click();
  await app.loseAnswer("api/club/game/join", 1);
  await app.press("참석");
  await app.settle();
  await app.press("뒤로");
  await meetup.getByText("참석").waitFor();
});
