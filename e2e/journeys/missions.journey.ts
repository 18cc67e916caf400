/*
 * Follows missions from the list through item votes, club votes, draws, contests and quizzes,
 * often with a second phone or direct API calls acting beside the page. The central concern is
 * order: answers are held with promises so that a vote falls between the making and the arrival of
 * a ranking. watchSockets supplies the counterpart for live updates by counting, cutting and
 * restoring the connections. Pin charges and request counts show that double presses and refusals
 * cost nothing extra.
 */
import type { WebSocketRoute } from "playwright-core";
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { missions } from "../../server/missions/demo.ts";
import type { VoteClubRow } from "../../src/features/missions/types.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { expireLogin, seeDuring } from "../support/steps.ts";

const consent = "사용된 핀은 환불되지 않습니다. 이에 동의합니다.";

/** Lets a journey count and cut the mission sockets of an app that is not started yet. */
async function watchSockets(app: App) {
  // Must be called before the app opens its connections, because a route applies to sockets
  // created afterwards. While no outage is set, awaiting it lets a connection through at once.
  const open = new Set<WebSocketRoute>();
  let outage: PromiseWithResolvers<void> | undefined;
  await app.page.routeWebSocket(/socket\.io/, async (socket) => {
    // An attempt waits: closed without an error, it would cost the client its whole time-out.
    await outage?.promise;
    const server = socket.connectToServer();
    open.add(socket);
    // Once an onClose handler is set, Playwright no longer passes the closing on by itself.
    // Without the explicit close, the server would keep a connection whose page has gone.
    socket.onClose(() => {
      open.delete(socket);
      void server.close();
    });
  });
  return {
    count: () => open.size,
    async cut() {
      // The outage is set before the sockets are closed, so that a client that reconnects
      // immediately already finds it and waits.
      outage = Promise.withResolvers();
      await Promise.all([...open].map((socket) => socket.close()));
      open.clear();
    },
    // The promise stays in place after being resolved, so later connections pass without delay
    // until the next cut.
    restore: () => outage?.resolve(),
  };
}

journey("the list offers new missions in turn, filters, and counts views live", async ({ app }) => {
  await app.signIn();
  await app.allowPromotions("newMission");
  await app.server.fail("apiv2/missions", { message: "점검 중입니다." });
  await app.open("MissionMain");
  await app.see("미션을 불러오지 못했습니다.");
  await app.server.recover();
  await app.press("다시 시도");
  await app.see("다음 시즌 유니폼 색상 투표");
  await app.press("진행중");
  await app.see("가장 얄미운 스플릿은?");
  await app.seeNo("다음 시즌 유니폼 색상 투표");

  await app.settle();
  // This view is made through the API and not by the page, so the 99 has to arrive on the open
  // list without a reload.
  await app.server.apiv2(
    "PATCH",
    `missions/views/${missions.voteEndingToday}`,
    {},
    await app.server.signIn(),
  );
  await app.text("99", { exact: true }).waitFor();

  await app.text("우리 클럽 인기 대항전").click();
  await app.see("랭킹");
  // The single request belongs to the mission just opened in the page; the view made through the
  // API is not among them.
  expect(await app.sent("apiv2/missions/views")).toHaveLength(1);
  await app.press("뒤로");
  await app.see("✨[신규미션] 올해의 볼링공을 뽑아주세요");
  await app.press("미션참여하기");
  await app.see("블루 오로라 펄");
  await app.press("뒤로");
  await app.see("✨[신규미션] 볼링 상식 퀴즈");
  await app.press("오늘하루보지않기");

  // Taken after the promotions were dismissed for the day. Visiting a mission and coming back must
  // leave the number as it is.
  const asked = (await app.sent("apiv2/missions/new")).length;
  await app.text("가장 얄미운 스플릿은?").click();
  await app.see("7-10 스네이크 아이");
  await app.press("뒤로");
  expect(await app.sent("apiv2/missions/new")).toHaveLength(asked);
});

journey("a mission's link waits for a stored login, and sends a guest away", async ({ app }) => {
  await app.start(`/?link=tovrin://mission/${missions.vote}`);
  // Looked for in every frame: the mission tab, where the guest lands, soon shows a toast of its own.
  await app.page.waitForFunction(() =>
    document.body.innerText.includes("로그인 후 이용 가능합니다."),
  );
  await app.field("비밀번호").waitFor();
  await app.seeNo("블루 오로라 펄");

  await app.signIn();
  // The delay keeps the stored login unconfirmed when the link is handled. The mission must wait
  // for it instead of turning the member away like the guest above.
  await app.server.delay("api/member/modify/info", 1500);
  await app.start(`/?link=tovrin://mission/${missions.vote}`);
  await app.see("블루 오로라 펄");

  await app.press("뒤로");
  await app.settle();
  // With the login expired, the link leads to the sign-in first, and the quiz it named must open
  // once that is done.
  await expireLogin(app);
  await app.openLink(`tovrin://mission/${missions.quiz}`);
  await app.see("이메일찾기");
  await app.submitLogin();
  await app.see("정답입력하기");
});

journey("an item vote, from its gates to the certificate", async ({ app, friend }) => {
  const path = `apiv2/missions/${missions.vote}/votes`;
  const card = (phone: App) => phone.page.getByTestId("vote-item").first();
  await friend.signIn(people.uncertified);
  await friend.open("MissionShow", { missionId: missions.comingVote });
  await friend.press("투표", card(friend));
  await friend.see(/본인인증/);

  await app.signIn();
  await app.open("MissionShow", { missionId: missions.vote });
  await app.see("블루 오로라 펄");
  // Shares stay hidden until the member has voted; the same pattern is expected after the
  // successful vote below.
  await app.seeNo(/\d+%/);
  await app.press("투표", card(app));
  const submit = app.page.getByRole("button", { name: "투표하기" });
  expect(await submit.isDisabled()).toBe(true);
  await app.press(consent);
  await app.field("투표수").fill("9999");
  await app.see("핀이 부족합니다.");
  expect(await submit.isDisabled()).toBe(true);
  // The two limits act differently. 9999 is more than the pins allow and disables the button,
  // while 6 can be submitted and is answered with a message, as 5 votes a day are allowed.
  await app.field("투표수").fill("6");
  await app.press("투표하기");
  await app.see("투표가능 횟수를 초과하였습니다.");

  await app.field("투표수").fill("5");
  await app.press("충전하기");
  await app.seeNo("투표하시겠습니까?");
  // Leaving to charge pins must not lose the vote: on return the dialog is back with the 5 that
  // was typed.
  await app.press("뒤로");
  await app.see("투표하시겠습니까?");
  expect(await app.field("투표수").inputValue()).toBe("5");

  // First the count of earlier votes is refused, then the vote itself.
  for (const [refused, message] of [
    ["GET", "집계 점검 중"],
    ["POST", "투표 점검 중"],
  ] as const) {
    // Refuses one method on the path and hands the other on with fallback, so each round fails at
    // a different stage of the same press.
    await app.page.route(`**/${path}`, (route) =>
      route.request().method() === refused
        ? route.fulfill({ status: 500, json: { message } })
        : route.fallback(),
    );
    await app.press("투표하기");
    await app.see(message);
    await app.seeNo("투표하시겠습니까?");
    // The refusal must be gone before the next round: with GET still failing, the POST of the
    // second round would never be sent.
    await app.reconnect();

    // A refusal closes the dialog, so it is filled in again. That prepares the next round and,
    // after the last, the vote that succeeds.
    await app.press("투표", card(app));
    await app.field("투표수").fill("5");
    await app.press(consent);
  }
  await app.pressTwice("투표하기");
  await app.see("블루 오로라 펄에 투표가 완료되었습니다.");
  await app.see(/\d+%/);
  const sent = await app.sent(path);
  // One POST is the refused one, the other comes from the double press. Just one charge is stored:
  // 5 votes for 50 pins, 10 each.
  expect(sent.filter((request) => request.method() === "POST")).toHaveLength(2);
  expect(await app.server.rows("select amount from pins where title like '올해의%'")).toEqual([
    { amount: -50 },
  ]);

  await app.press("투표", card(app));
  await app.see("하루에 5회만 투표할 수 있습니다.");
  await app.press("인증서", card(app));
  await app.see("김하늘(볼링하늘)");
  await app.see("50 개");
});

journey("a club vote moves the ranking on another phone", async ({ app, friend }) => {
  const sockets = await watchSockets(friend);
  const rankingPath = `apiv2/missions/${missions.club}/votes/clubs`;
  const ownClub = app.page.getByTestId("my-club").first();
  const ranked = friend.page.getByTestId("ranked-club").filter({ hasText: "잠실 스트라이커즈" });
  // A row reads rank, club name, votes, so only the digits at its very end are the votes.
  const shownVotes = async () => Number(/\d+$/.exec(await ranked.innerText())?.[0]);
  // Distance from the top of the window, so a smaller number means a higher place. A row without a
  // box gives NaN, which fails the comparison and keeps the poll going.
  const shownPlace = async () => (await ranked.boundingBox())?.y ?? NaN;
  async function vote(count: number) {
    await app.press("투표", ownClub);
    await app.field("투표수").fill(String(count));
    await app.press(consent);
    await app.press("투표하기");
    await app.seeNo("투표하시겠습니까?");
  }

  await app.signIn();
  await app.open("MissionShow", { missionId: missions.club });
  await app.press("인증서", ownClub);
  await app.see("대상에게 투표하신 후에 인증서 확인이 가능합니다.");
  // Positions are measured from the window's edge. A tall window holds more of the ranking without
  // scrolling, which would shift them.
  await friend.page.setViewportSize({ width: 390, height: 2400 });
  await friend.signIn(secondMember.email);
  await friend.open("MissionShow", { missionId: missions.club });
  const before = await shownVotes();
  await friend.settle();

  const placeBefore = await shownPlace();
  await vote(40);
  await expect.poll(shownVotes).toBe(before + 40);
  await expect.poll(shownPlace).toBeLessThan(placeBefore);

  // A search whose answer was made before the vote and arrives after it.
  const [answered, voted] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  // The handler fetches the ranking first, reports it through answered, and delivers it only after
  // voted. The body therefore counts 40 new votes while the page already knows of 43, and the late
  // answer must not set it back.
  await friend.page.route(
    /votes\/clubs\?page=1/,
    async (route) => {
      const { pathname, search } = new URL(route.request().url());
      const token = await app.server.signIn();
      // The helper expects the path without its prefix, so /apiv2/missions/... is passed on as
      // missions/... with the search text attached.
      const { body } = await app.server.apiv2(
        "GET",
        pathname.slice("/apiv2/".length) + search,
        undefined,
        token,
      );
      answered.resolve();
      await voted.promise;
      await route.fulfill({ json: body });
    },
    { times: 1 },
  );
  await friend.field("클럽명을 검색해주세요.").fill("잠실");
  await answered.promise;
  await vote(3);
  voted.resolve();
  await expect.poll(shownVotes).toBe(before + 43);

  await sockets.cut();
  await vote(4);
  // Nothing may arrive during the outage, so the count stays at 43. After the restore it must
  // reach 43 + 4 = 47 although no message was received for those votes.
  expect(await shownVotes()).toBe(before + 43);
  sockets.restore();
  await expect.poll(shownVotes).toBe(before + 47);
  // Both connections have to be back and the page at rest before the next vote, so that the step
  // to 48 tests live updates again and not the catching up.
  await expect.poll(sockets.count).toBe(2);
  await friend.settle();
  await vote(1);
  await expect.poll(shownVotes).toBe(before + 48);
  expect(
    (await app.sent(rankingPath)).findLast((sent) => sent.method() === "POST")?.postDataJSON(),
  ).toEqual({ clubId: clubs.own, votes: 1, needBluepin: 5 });

  await friend.field("클럽명을 검색해주세요.").fill("없는 클럽");
  await friend.see("검색 결과가 없습니다.");
  await friend.press("뒤로");
  // Leaving the mission has to close its connections, otherwise they would go on listening for a
  // page that is gone.
  await expect.poll(sockets.count).toBe(0);
});

journey("a later page of the ranking takes the votes cast on its way", async ({ app }) => {
  const path = `missions/${missions.club}/votes/clubs`;
  const token = await app.server.signIn();
  const ranking = async () =>
    (await app.server.apiv2<VoteClubRow[]>("GET", `${path}?page=1`, undefined, token)).body;
  const before = await ranking();
  // The first page ends just above the club that is voted for.
  const split = before.findIndex(({ clubId }) => clubId === clubs.own);
  // Both pages are cut from the ranking before the vote, with the voted club as the first row of
  // the second page.
  const pages = [before.slice(0, split), before.slice(split)];
  const [asked, voted] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()];
  await app.page.route(/votes\/clubs\?page=/, async (route) => {
    const page = Number(new URL(route.request().url()).searchParams.get("page"));
    if (page === 2) {
      // Tells the journey that the second page is on its way, then holds it until the vote is
      // cast, so the row it brings is out of date on arrival.
      asked.resolve();
      await voted.promise;
    }
    await route.fulfill({ json: pages[page - 1] ?? [] });
  });
  // Counts the outgoing frames that ask to watch a mission. The listener is added before the
  // sign-in because it hears of newly opened sockets, not of existing ones.
  let watching = 0;
  app.page.on("websocket", (socket) =>
    socket.on("framesent", ({ payload }) => (watching += Number(payload.includes("watchMission")))),
  );
  await app.page.setViewportSize({ width: 390, height: 2400 });
  await app.signIn(secondMember.email);
  await app.open("MissionShow", { missionId: missions.club });
  await asked.promise;
  // A vote cast before the page is watching would send no update to it, so both requests to watch
  // are awaited first.
  await expect.poll(() => watching).toBeGreaterThanOrEqual(2);

  // 40 votes at 5 pins each make the 200 that the server is told.
  await app.server.apiv2("POST", path, { clubId: clubs.own, votes: 40, needBluepin: 200 }, token);
  voted.resolve();
  const after = await ranking();
  // Confirms the case under test: the club has moved above the cut, while the prepared pages still
  // place it on the second.
  expect(after.findIndex(({ clubId }) => clubId === clubs.own)).toBeLessThan(split);
  // Both sides are sorted as text, so the comparison ignores the order on screen. It still finds a
  // missing or doubled club and a stale rank or count.
  await expect
    .poll(() =>
      app.page
        .getByTestId("ranked-club")
        .allTextContents()
        .then((rows) => rows.sort()),
    )
    .toEqual(after.map(({ rank, clubName, votes }) => `${rank}${clubName}${votes}`).sort());
});

journey("draw, contest and quiz send a guest away, and ask for certification", async ({ app }) => {
  await seeDuring(
    app,
    "로그인 후 이용 가능합니다.",
    app.open("MissionShow", { missionId: missions.draw }),
  );
  await app.seeNo("응모하기");

  await app.signIn(people.uncertified);
  for (const [missionId, button] of [
    [missions.draw, "응모하기"],
    [missions.solo, "참가하기"],
    [missions.quiz, "정답입력하기"],
  ] as const) {
    await app.open("MissionShow", { missionId });
    await app.press(button);
    await app.see(/본인인증/);
    // One pattern covers the dialogs of all three missions, none of which may open for an
    // uncertified member.
    await app.seeNo(/응모수를 설정해주세요|기록을 선택해주세요|정답은\?/);
    await app.page.keyboard.press("Escape");
    // The notice must be gone before the next mission, or the one left over would satisfy that
    // round's check.
    await app.seeNo(/본인인증/);
  }
});
