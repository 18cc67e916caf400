/*
 * Checks the home tab for guests and members: where its tiles lead, what its banners report, how
 * its sections cope with failing answers, and in which order prompts, promotions and results
 * appear. Server state is prepared through the demo server's rows and controls, the phone's
 * answers through the app helper or scripts added before a page load. Most checks then read the
 * front route of the root stack, and goHome brings the journey back for its next tap.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { decideRequest } from "../../server/testing/decideRequest.ts";
import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";
import { askedLinks, holdBack, seeTab } from "../support/steps.ts";

const rankingBanner = "내 에버리지는 전국 몇 위일까?";
const prompt = "다음의 앱 권한을 허용해주세요.";

/** Waits until this route of the root stack is in front, and answers its parameters. */
async function arriveAt(app: App, name: string) {
  // Until the app has put its navigation state on the window the optional calls give undefined, so
  // the poll simply goes on.
  const front = () => app.page.evaluate(() => window.tovrin?.navigationState?.()?.routes.at(-1));
  await expect.poll(async () => (await front())?.name).toBe(name);
  return (await front())?.params;
}

/**
 * The root route can be in front with another of its tabs open, so both the route and the tab are
 * awaited.
 */
async function goHome(app: App) {
  await app.openLink("tovrin://main");
  await arriveAt(app, "Main");
  await seeTab(app, "홈");
}

/**
 * Pages count from 1, as in the indicator. The function climbs from the first banner to the
 * nearest ancestor that scrolls sideways and sets its offset: page 3 in a row 400 wide gives 2 *
 * 400 = 800. If no such ancestor is found nothing moves, and the wait for "3 / 5" fails.
 */
async function swipeTo(app: App, page: number, { firstBanner = rankingBanner, total = 5 } = {}) {
  const first = app.page.getByLabel(firstBanner);
  await first.evaluate((banner, index) => {
    let row = banner.parentElement;
    while (row && getComputedStyle(row).overflowX !== "auto") row = row.parentElement;
    if (row) row.scrollLeft = index * row.clientWidth;
  }, page - 1);
  await app.see(`${page} / ${total}`);
}

/**
 * Gives the bodies of the banner reports sent so far, in no checked shape: the cast is only a
 * promise to the compiler.
 */
async function statistics(app: App) {
  const requests = await app.sent("api/banner/stats");
  return requests.map((request) => request.postDataJSON() as { bnseq: number; type: string });
}

/** The demo member is accepted by a club, and gets a verdict on a partner application. */
async function sendResults({ server }: App, state: "T" | "F") {
  await decideRequest(server, "accept");
  // The row is picked while its application is still in state F. Its column is renamed so that it
  // can be spread into the control's body: id 7 with the verdict T becomes { auth_idx: 7, state:
  // "T" }.
  const [application] = await server.rows(
    "select id as auth_idx from center_applications where member_id = ? and state = 'F'",
    people.demo,
  );
  await server.control("centers/review", { ...application, state });
}

/**
 * An init script takes effect at the next page load, so this has to be called before the start
 * that should see these permissions.
 */
const withAskable = (app: App) =>
  app.page.addInitScript(() => {
    window.tovrin = { script: { permissions: { location: "blocked", camera: "denied" } } };
  });

journey(
  "shortcuts, section titles and the footer lead a guest to their screens",
  async ({ app }) => {
    await app.start();
    await app.answer({ links: { canOpen: true }, share: "done" });
    // Several titles share a route with a shortcut, and each is pressed in its own right. For a
    // guest the pin shop ends at the sign-in instead of the shop.
    for (const [name, route] of [
      ["자유게시판", "FreesIndex"],
      ["중고장터", "BuysIndex"],
      ["이벤트", "EventsIndex"],
      ["클럽홍보", "PublicitiesIndex"],
      ["대회소식", "CompetitionsIndex"],
      ["굿즈", "Goods"],
      ["볼링영상", "VideosIndex"],
      ["📢 대회소식 더보기", "CompetitionsIndex"],
      ["📮 볼링 자유게시판 더보기", "FreesIndex"],
      ["🌈 이벤트 게시판 더보기", "EventsIndex"],
      ["🙋🏻\u200D♀\uFE0F 함께해요! 클럽홍보 게시판 더보기", "PublicitiesIndex"],
      ["🎤 토브린에서 알려드려요! 공지게시판 더보기", "NoticesIndex"],
      ["자주묻는질문", "FaqIndex"],
      ["핀상점", "AuthNavigation"],
    ] as const) {
      await app.press(name);
      await arriveAt(app, route);
      await goHome(app);
    }
    await app.press("사용설명서");
    // The manual opens the same route as the frequent questions, so only this parameter tells them
    // apart.
    expect(await arriveAt(app, "FaqIndex")).toEqual({ guide: true });
    await goHome(app);

    await app.press("테사벤");
    await app.press(rankingBanner);
    await seeTab(app, "랭킹");
    expect(await askedLinks(app)).toEqual([
      expect.stringMatching(/\/tessavo\/page\/index\?tpl=goods%2Fm_bowling_main_page\.html$/),
      "tovrin://ranking",
    ]);
    // The array has to match in length too: the one report is a view, although the guest has also
    // pressed the ranking banner.
    expect(await statistics(app)).toMatchObject([{ type: "view" }]);
  },
);

journey("banners count views and clicks; the shop's links the account", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.answer({ links: { canOpen: true } });
  await app.header.getByLabel("내 프로필").waitFor();
  // The first banner's view has to be reported before the row moves on, or it might not be
  // counted.
  await expect.poll(() => statistics(app)).toHaveLength(1);
  await swipeTo(app, 3);
  await app.press("퇴근길 한 게임, 어디서 칠까?");
  await seeTab(app, "볼링장");
  await app.press("홈");
  await app.press("쑥쑥 오르는 내 기록 한눈에");
  await seeTab(app, "마이볼링");
  await app.press("홈");

  await swipeTo(app, 5);
  await app.press("새 볼 들일 타이밍, 볼링용품 기획전");
  await app.press("동의하고 연동하기");
  // The first two links belong to the two banners pressed before; what remains must be the account
  // link alone.
  await expect
    .poll(async () => (await askedLinks(app)).slice(2))
    .toEqual([expect.stringMatching(/isAccount.*return_url=http/)]);
  // The ranking banner was seen at the start, and the centre's was seen and pressed. The shop's
  // was seen, but its press led to the account question and counts no click. The dashboard's was
  // pressed without a swipe to it, hence 0 views and 1 click. Pages jumped over by the scroll are
  // missing here, so they counted nothing.
  expect(
    await app.server.rows(
      "select link, views, clicks from banners where views + clicks > 0 order by id",
    ),
  ).toEqual([
    { link: "tovrin://ranking", views: 1, clicks: 0 },
    { link: "tovrin://center", views: 1, clicks: 1 },
    { link: expect.stringContaining("tessavo"), views: 1, clicks: 0 },
    { link: "tovrin://dashboard", views: 0, clicks: 1 },
  ]);
});

journey("a new post shows on return, and a pull refreshes the boards only", async ({ app }) => {
  await app.signIn();
  await app.header.getByLabel("내 프로필").waitFor();
  await app.press("글쓰기");
  await app.field("제목(40자이내)").fill("첫 200점 기념");
  await app.field("내용").fill("드디어 넘었습니다");
  await app.press("등록");
  await app.see(/조회수/);
  await app.rest();
  // Home is returned to by a link and not by a restart, so the post has to appear in the app that
  // is already running.
  await goHome(app);
  await app.see("첫 200점 기념");

  // Reads how often each of the three paths was requested up to now, in the order main, notices,
  // banners.
  const counts = async () => {
    const paths = ["api/home/main", "apiv2/posts/notice/home", "api/banner/info"];
    return Promise.all(paths.map(async (path) => (await app.sent(path)).length));
  };
  const [main = 0, notices = 0, banners] = await counts();
  await pullDown(app);
  // If the counts were 2, 2 and 1, they have to be 3, 3 and 1 now. They are read once without
  // polling, so the requests must be out when pullDown resolves.
  expect(await counts()).toEqual([main + 1, notices + 1, banners]);
});

// Two requests fail and two succeed with nothing in them, null for the events and an object
// without fields for the banners. The events keep their title, while the club promotion
// disappears. All four are arranged before the start, since home loads at once.
journey("a section that fails or is empty leaves the others", async ({ app }) => {
  await app.cut("api/home/main");
  await app.cut("apiv2/posts/publicity/home");
  await app.stub("apiv2/posts/events/home", null);
  await app.stub("api/banner/info", {});
  await app.start();
  await app.see("다시 시도");
  for (const text of ["이벤트 게시판", "공지게시판", "대회소식"]) await app.see(text);
  for (const text of ["클럽홍보 게시판", "핀상점", "글쓰기"]) await app.seeNo(text);

  await app.reconnect();
  await app.press("다시 시도");
  await app.see("글쓰기");
});

journey("the pin card and the footer follow the member", async ({ app }) => {
  await app.stub("apiv2/bluepin/balances/detail", { balance: 1200, rewardBalance: 35 });
  await app.stub("apiv2/inquiry/unread/answer", true);
  const answer = await holdBack(app, "apiv2/bluepin/balances/detail");
  await app.signIn();
  await app.see("무료획득");
  // While the balance is still on its way the card must not claim that it is zero.
  expect(await app.text("0핀").count()).toBe(0);
  answer();
  await app.see("1200핀");
  await app.page.getByLabel("새 답변").waitFor();
  await app.press("카카오톡 초대하기");
  // The code is read from the database, so the check does not depend on a fixed demo value.
  const [member] = await app.server.rows("select ref_code from members where id = ?", people.demo);
  await expect
    .poll(async () => JSON.stringify(await app.asked("share")))
    .toContain(`/?ref_code=${String(member?.ref_code)}`);

  // This answer leaves out rewardBalance. On return 900 has to replace 1200, while the 35 of the
  // first answer stays on the card.
  await app.stub("apiv2/bluepin/balances/detail", { balance: 900 });
  await app.stub("apiv2/inquiry/unread/answer", false);
  await app.open("FaqIndex");
  await goHome(app);
  await app.see("900핀");
  await app.see("35핀");
  await app.page.getByLabel("새 답변").waitFor({ state: "detached" });
});

// The first start shows that the promotion appears when nothing competes with it. The second has a
// promotion, results and a permission to ask for, and they must not overlap: the prompt comes
// first, then the club's result, then the partner verdict.
journey(
  "the permission prompt replaces the promotion and precedes the results",
  async ({ app }) => {
    await app.signIn();
    await app.allowPromotions();
    await app.start();
    await app.see("오늘하루보지않기");
    await app.settle();

    await sendResults(app, "F");
    await withAskable(app);
    await app.start();
    await app.see("카메라(선택)");
    await app.settle();
    // The blocked location is not offered, only the denied camera. The promotion and the results
    // are absent after settling, so they are held back and not just slow.
    for (const text of ["위치정보(선택)", "오늘하루보지않기", "축하합니다!"]) await app.seeNo(text);
    await app.press("다음");

    await app.see("축하합니다!");
    await expect.poll(() => app.asked("permissions")).toHaveLength(3);
    await app.press("닫기");
    await app.see("보류되었습니다.");
    await app.press("자세히보기");
    expect(await arriveAt(app, "CentersAppliesIndex")).toHaveProperty("center_idx");
    // No link closes its form.
    await app.press("뒤로");
    await arriveAt(app, "Main");
    await app.settle();
    // Coming back to home must not bring up again what has already been answered, nor the
    // promotion that the prompt replaced.
    for (const text of [prompt, "오늘하루보지않기", "보류되었습니다."]) await app.seeNo(text);
  },
);

// The permission is reported as undecided and the position callback is never called, so anything
// that waits for the position would wait for good. The results arise while another screen is open
// and have to be picked up on return.
journey("results reach whoever is there, whatever the phone still asks", async ({ app }) => {
  await app.page.addInitScript(() => {
    window.tovrin = { script: { permissions: { photo: "denied" } } };
    // The phone's question about the position stays open.
    navigator.permissions.query = () => Promise.resolve({ state: "prompt" } as PermissionStatus);
    navigator.geolocation.getCurrentPosition = () => undefined;
  });
  await app.signIn();
  await app.press("다음");
  await app.settle();

  await app.open("FaqIndex");
  await sendResults(app, "T");
  // The first return finds the request for results cut and shows nothing. The second, after the
  // reconnection, has to ask again instead of taking the failure for an empty answer.
  await app.cut("api/home/push");
  await app.press("뒤로");
  await app.settle();
  await app.seeNo("가입인사를 남겨보세요!");
  await app.open("FaqIndex");
  await app.reconnect();
  await app.press("뒤로");
  await app.see("가입인사를 남겨보세요!");

  await app.press("닫기");
  await app.press("볼링장관리 바로가기");
});

journey("a result is shown although the marking of the next one fails", async ({ app }) => {
  await sendResults(app, "T");
  // sendResults settles the club request before the partner application, so the highest id is that
  // of the partner verdict.
  const [center] = await app.server.rows("select max(id) as id from pushes");
  // Only the marking of that one push is aborted. The quotes around the id keep 4 from matching
  // inside 42.
  await app.page.route("**/home/exec/push", (route) =>
    route
      .request()
      .postData()
      ?.includes(`"${String(center?.id)}"`)
      ? route.abort()
      : route.continue(),
  );
  await app.signIn();
  await app.see("가입인사를 남겨보세요!");
  // The user record changes once more after a start: the answer to that must not close the notice.
  await app.settle();
  await app.press("클럽홈 이동하기");
  await arriveAt(app, "ClubsNavigation");

  await app.reconnect();
  // The aborted marking never reached the server, so the second result is still unread and this
  // start has to show it.
  await app.start();
  await app.press("볼링장관리 바로가기");
  await arriveAt(app, "CentersNavigation");
});

journey("results are told although the server refuses to mark them", async ({ app }) => {
  await sendResults(app, "T");
  // Unlike an aborted request this is an answer, and it refuses each marking. Both results still
  // have to be told within the same run, the second on the return to home.
  await app.server.fail("api/home/exec/push", { status: 400, message: "없는 알림입니다." });
  await app.signIn();
  await app.see("가입인사를 남겨보세요!");
  // The user record changes once more after a start: the answer to that must not close the notice.
  await app.settle();
  await app.press("클럽홈 이동하기");
  await arriveAt(app, "ClubsNavigation");
  await goHome(app);
  await app.press("볼링장관리 바로가기");
  await arriveAt(app, "CentersNavigation");
});

journey("a refused join request is told once, after the promotion", async ({ app }) => {
  await app.signIn();
  await app.settle();
  await app.allowPromotions();
  await decideRequest(app.server, "refuse");
  await app.start();
  await app.see("오늘하루보지않기");
  await app.settle();
  await app.seeNo("아쉽네요!");
  await app.press("오늘하루보지않기");
  await app.see("가입이 거절되었습니다.");
  await app.seeNo("클럽홈 이동하기");
  await app.press("닫기");
  await app.seeNo("아쉽네요!");
  // A further start shows that closing the notice was remembered and the refusal is not told
  // twice.
  await app.start();
  await app.settle();
  await app.seeNo("아쉽네요!");
});

journey("tiles lead a member to leagues, rewards, lessons and inquiries", async ({ app }) => {
  await app.signIn();
  await app.header.getByLabel("내 프로필").waitFor();
  const home = app.page.getByTestId("home");
  await home.getByText("모집중", { exact: true }).first().click();
  expect(await arriveAt(app, "LeagueNavigation")).toMatchObject({ screen: "Show" });
  for (const [name, route] of [
    ["도장 꾹 찍고 오늘의 핀 받기", "Attendance"],
    ["내 주변 강사님께 제대로 배워요", "LessonNavigator"],
    ["핀상점", "PointShop"],
    ["1:1문의", "QaNavigation"],
  ] as const) {
    await goHome(app);
    await app.press(name);
    await arriveAt(app, route);
  }
  await goHome(app);
  await swipeTo(app, 2);
  await app.press("볼링도 치고 핀도 모으고!");
  await seeTab(app, "미션");
  // The mission tab has its own row of two banners, so its first label and its total replace the
  // defaults.
  await swipeTo(app, 2, { firstBanner: "하루 한 번 출석하고 매일 핀 받기", total: 2 });
  await app.press("차곡차곡 모은 핀 얼마나 될까?");
  await arriveAt(app, "BluepinHistory");
});

journey("a guest's tap on a league's tile opens its post", async ({ app }) => {
  await app.start();
  // The same tile takes a signed-in member to LeagueNavigation instead.
  await app.page.getByTestId("home").getByText("모집중", { exact: true }).first().click();
  await arriveAt(app, "PostsNavigation");
});

journey("the header leads to my page, and its menu to every screen", async ({ app }) => {
  await app.signIn();
  await app.press("내 프로필");
  await app.page.context().grantPermissions(["clipboard-write"]);
  await app.press("복사");
  await app.see("복사되었습니다.");
  await app.press("진동");
  await expect.poll(() => app.page.evaluate(() => localStorage["disableHaptic"])).toBe("true");
  // A row without parameters yields undefined here, so its route must carry none. The profile is
  // opened anew in each round, whatever screen the last one ended on.
  for (const [name, route, params] of [
    ["공지사항", "NoticesIndex"],
    ["중고장터 알림 설정", "MarketNotifications"],
    ["1:1문의", "QaNavigation"],
    ["자주 묻는 질문", "FaqIndex"],
    ["이용약관", "Terms", { type: "use", accept: false }],
    ["개인정보 처리방침", "Terms", { type: "privacy", accept: false }],
    ["위치정보 이용약관", "Terms", { type: "location", accept: false }],
    ["제휴 볼링장 신청", "CentersAppliesIndex"],
  ] as const) {
    await app.press(name);
    expect(await arriveAt(app, route)).toEqual(params);
    await app.open("Profile");
    await arriveAt(app, "Profile");
  }
});
