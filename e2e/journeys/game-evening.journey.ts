/*
 * Plays a club's game evening in the browser, from making a game to attaching the lane machine's
 * record. The long first journey passes the ids from createGame on from step to step, so its later
 * steps need the rows that earlier ones stored. The journeys after it open a seeded game and look
 * at refused answers, requests that overtake each other, lanes dealt by hand and typing speed.
 * Failures are armed before the tap that meets them, and results are checked on screen, in the
 * requests sent and in the database.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { drag } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";
import { openLastNightsRecords, seeDuring, select } from "../support/steps.ts";

const club_idx = clubs.own;
const toAnswer = { club_idx, game_idx: games.toAnswer };
const v2 = (gameId: number) => `apiv2/clubs/${club_idx}/games/${gameId}`;
const down = { times: 1, message: "점검 중입니다." };

const dialog = (app: App) => app.page.getByRole("dialog");
const group = (app: App, name: string) => app.page.getByRole("group", { name, exact: true });
const card = (app: App, text: string) =>
  app.page.getByRole("checkbox").filter({ hasText: text, visible: true });

/**
 * Waiting until the dialog is hidden keeps the next press from landing while it still covers the
 * page.
 */
async function confirm(app: App) {
  await app.press("확인", dialog(app));
  await dialog(app).waitFor({ state: "hidden" });
}

/** The lane machines of the club's centre have the demo member's games of that night. */
async function lastNight(app: App) {
  // This seeded night gives createGame the date and centre for its new game, and later the lane to
  // look up. Without a row the journey stops here with a plain reason instead of failing later on
  // an undefined night.
  const [night] = await app.server.rows<{ game_date: string; center_idx: number; lane: number }>(
    `select games.played_on as game_date, games.center_id as center_idx, lane
     from games join game_entries on game_id = games.id
       join club_members on club_members.id = club_member_id
     where games.id = ? and member_id = ?`,
    games.yesterday,
    people.demo,
  );
  if (!night) throw new Error("The demo member did not bowl last night.");
  return night;
}

/** Two games for four bowlers. It is then moved to last night, for the lane machines' sake. */
async function createGame(app: App, token: string) {
  await app.open("GamesCreate", { club_idx });
  await app.press("정모의 최근 정보 불러오기");
  await app.see("19:30");
  await app.press("년 / 월 / 일");
  await confirm(app);
  await app.field("모임 이름").fill("별빛 정모");
  await app.press("다음단계");
  for (const [name, choice] of Object.entries({ 게임: "2게임", 참석인원: "4명" }))
    await select(app, name, choice);
  await app.press("모임 등록");
  await app.see("모임에 참여하세요!");

  const [game] = await app.server.rows<{ id: number }>(
    "select id from games where title = '별빛 정모'",
  );
  const { game_date, center_idx } = await lastNight(app);
  const form = { title: "별빛 정모", game_type: 1, game_time: "19:30", game_date, center_idx };
  const ids = { club_idx, game_idx: game?.id ?? 0 };
  expect((await app.server.api("club/game/modify", { ...ids, ...form }, token)).status).toBe(200);
  return ids;
}

journey(
  "a regular game from its creation to the final scoreboard",
  { timeout: 180_000 },
  async ({ app }) => {
    const token = await app.signIn();
    const ids = await createGame(app, token);
    const [{ me } = { me: "" }] = await app.server.rows<{ me: string }>(
      "select nick_name as me from club_members where club_id = ? and member_id = ?",
      club_idx,
      people.demo,
    );

    // Attendance: oneself, two without an account, and the limit of four.
    await app.press("참석");
    await group(app, "참석").getByText(me).waitFor();
    await app.press("참석자 변경");
    await app.press("신규회원생성");
    await app.field("이름").fill("가람");
    await app.press("+ 추가");
    await app.field("이름").nth(1).fill("나래");
    await card(app, "여성").nth(1).click();
    await app.pressTwice("저장하기");
    await app.see("참석인원 3명");
    expect(await app.sent(`${v2(ids.game_idx)}/admin/members`)).toHaveLength(1);
    // A locator is looked up anew at each use: once the first undecided member is ticked, first()
    // means the next one. So the second click below is a fifth attendance, which the limit of four
    // refuses.
    const undecided = app.page.getByRole("checkbox", { checked: false }).filter({ visible: true });
    const fourth = await undecided.first().innerText();
    await undecided.first().click();
    await app.see("참석인원 4명");
    await app.settle();
    await undecided.first().click();
    await app.see("참석 인원이 모두 찼습니다.");
    await app.see("참석인원 4명");
    // The last line of the card's text, read before the tick, finds the fourth member again now
    // that the card has left the undecided ones. Unticking it leaves oneself, 가람 and 나래.
    await card(app, fourth.split("\n").at(-1) ?? "").click();
    await app.press("뒤로");
    await app.see("참석 3명");

    await app.press("참불요청 알림(1회)");
    await app.pressTwice("확인");
    await app.see("클럽원에게 알림을 보내고 있어요!");
    await app.see("알림을 모두 보냈습니다");
    expect(await app.sent("api/club/game/remind")).toHaveLength(1);
    expect(await app.page.getByRole("button", { name: "참불요청" }).isDisabled()).toBe(true);

    // Lanes: dealt, then a guest added and dragged to the first seat.
    await app.press("레인배치");
    // Lane 10 is tapped before lane 2, yet the deploy request must carry "2,10": sorted by number,
    // neither by tap nor as text.
    await app.press("10레인");
    await app.press("2레인");
    await app.press("시드별 배치");
    await app.press("2레인 선수 추가");
    await app.press("게스트 등록 / 수정");
    await app.field("게스트 닉네임").fill("라온");
    await app.field("게스트 에버").fill("120.5");
    await app.press("확인", dialog(app));
    await app.press("라온(게스트)", group(app, "참석자"));
    await confirm(app);
    await drag(app, app.page.getByText("라온 (게스트)"), group(app, "2레인").getByText(me));
    await app.cut("api/club/game/lane/save", 1);
    await app.press("배치 완료");
    await app.settle();
    await app.press("배치 완료");
    await app.press("등록 / 수정");
    const [dealt] = await app.sent("api/club/game/lane/deploy");
    expect(dealt?.postDataJSON()).toMatchObject({ type: "S", lane_number: "2,10" });

    // Everybody's scores; a change of lanes and a refused save keep them.
    await app.press("전체 수정");
    await app.see("1 / 2");
    // 301 lies above 300, the highest score in bowling. It is replaced by 131 before the final
    // submission, and 131 is what must be stored.
    const scores = { 라온: ["150", "301"], [me]: ["210", "190"], 가람: ["180", "170"] };
    async function type(name: string) {
      for (const [index, score] of (scores[name] ?? []).entries())
        await app.field(`${name} G${index + 1}`).fill(score);
    }
    await type("라온");
    await type(me);
    // Between the two presses of this switch, a tap on a cell marks the game as all-cover; the
    // stored line shows it as 210A.
    await app.press("올커버 입력");
    await app.press(`${me} G1 올커버`);
    await app.press("올커버 입력");
    await app.press("선수/레인변경");
    await app.press("가람 빼기");
    await app.press("2레인 선수 추가");
    await app.press("가람(가람)", group(app, "참석자"));
    await confirm(app);
    await app.press("배치 완료");
    await type("가람");
    await app.server.fail("api/record/insert", down);
    await app.press("저장");
    await app.see(down.message);
    await app.pressTwice("저장");
    await app.press("등록 / 수정");
    // The refused save made one request and the double press after it may add just one more, hence
    // two.
    expect(await app.sent("api/record/insert")).toHaveLength(2);

    await app.press("나의 기록");
    await expect.poll(() => app.field("게임 2").inputValue()).toBe("190");
    await app.field("게임 2").fill("201");
    await app.press("저장");
    await app.press("등록 / 수정");
    await app.press("전체 수정");
    await expect.poll(() => app.field(`${me} G2`).inputValue()).toBe("201");
    await app.field("라온 G2").fill("131");
    // Meanwhile a score is corrected on another phone.
    const score = await app.server.rows(
      `select id as clubmb_idx, 171 as game2_input_score from club_members
       where club_id = ? and nick_name = '가람'`,
      club_idx,
    );
    // The page still holds 170 for 가람 and an unsaved 131 for 라온. The stored lines must show 171
    // and 131, so the final submission has to send what was changed here without writing its older
    // copy over the other phone's score.
    await app.server.api("record/insert", { ...ids, is_complete: "R", score }, token);
    await app.press("최종완료");
    await app.press("클럽원에게 푸시를 발송합니다.");
    // Armed before the confirmation sends the request. Though the answer is lost, the scoreboard
    // must appear, with 210 + 201 = 411 for oneself.
    await app.loseAnswer("api/record/insert", 1);
    await confirm(app);
    await app.page.getByRole("listitem").filter({ hasText: me }).getByText("411").waitFor();

    // Builds one line per seated bowler from lane, seat, nickname and the scores in game order,
    // with an A after an all-cover game. The left join keeps 나래, for whom no score was typed, and
    // coalesce turns the missing list into "-".
    const stored = await app.server.rows<{ id: number; line: string }>(
      `select game_entries.id, lane || '-' || game_entries.seat || ' ' || nick_name || ' '
       || coalesce(group_concat(score || iif(is_allcover, 'A', ''), ' ' order by game_no), '-') as line
     from game_entries join club_members on club_members.id = club_member_id
       left join scores on entry_id = game_entries.id
     where game_id = ? and lane is not null group by 1 order by lane, game_entries.seat`,
      ids.game_idx,
    );
    expect(stored.map(({ line }) => line)).toEqual([
      "2-1 라온 150 131",
      `2-2 ${me} 210A 201`,
      "2-3 가람 180 171",
      "10-1 나래 -",
    ]);
    const told = "select 1 from pushes where text like '%별빛 정모%점수가 등록%'";
    expect(await app.server.rows(told)).not.toEqual([]);

    // The lane machine's games are attached, and the typed ones stay.
    await app.open("GamesLpsCreate", { record_idx: stored[1]?.id });
    await app.field("이름").fill("김하늘");
    await app.press(`${(await lastNight(app)).lane}레인`);
    await card(app, "김하늘").first().click();
    await app.press("저장(1)");
    await app.see("자동기록이 등록되었습니다.");
    await app.open("GamesNavigation", ids);
    await app.page.getByTestId("scoreboard").getByLabel("자동기록", { exact: true }).waitFor();
    await openLastNightsRecords(app);
    // The average of 210 and 201 is 205.5, so the typed scores still count once the machine's
    // games are attached. The s flag lets the dot cross line breaks between title and average.
    await app.page
      .getByRole("button")
      .filter({ hasText: /별빛 정모.*205\.5/s })
      .waitFor();
  },
);

journey("a refused answer leaves the member where the server has them", async ({ app }) => {
  await app.signIn();
  await app.open("GamesNavigation", toAnswer);
  await app.press("불참");
  const isAbsent = () => group(app, "불참").getByRole("button", { name: "취소" }).waitFor();
  await isAbsent();
  await app.server.fail(`${v2(games.toAnswer)}/choice`, down);
  await app.press("참석");
  await app.see(down.message);
  await isAbsent();

  await app.press("취소");
  await app.see("불참을 취소하시겠습니까?");
  await confirm(app);
  await group(app, "불참").getByRole("button", { name: "불참" }).waitFor();
  const sent = await app.sent(`${v2(games.toAnswer)}/choice`);
  // The refused request counts as sent too: F declines, T is the change that the server refused,
  // and W takes the answer back.
  expect(sent.map((request) => request.postDataJSON())).toEqual(
    ["F", "T", "W"].map((choice) => ({ choice })),
  );

  await app.press("참석자 변경");
  await app.press("신규회원생성");
  await app.press("저장하기");
  await app.see("이름을 입력해주세요.");
  // The name is typed one character at a time, so the field holds 가 before 가람. The delayed 400
  // arrives when the name is already complete and must not block the save. The wait for it is set
  // up before typing, as it would miss an answer that came earlier.
  await app.server.delay(`${v2(games.toAnswer)}/members/valid`, 1000, 1);
  const late = app.page.waitForResponse((answer) => answer.status() === 400);
  await app.field("이름").pressSequentially("가람");
  await late;
  await app.settle();
  await app.press("저장하기");
  await card(app, "가람").getByText("미가입").waitFor();
});

journey("an attendance that is corrected at once stays corrected", async ({ app }) => {
  await app.signIn();
  const entries = () =>
    app.server.rows<{ name: string; choice: string }>(
      `select nick_name as name, choice from club_members
         left join game_entries on club_member_id = club_members.id and game_id = ?
       where club_id = ? and member_id = ?`,
      games.toAnswer,
      club_idx,
      people.demo,
    );
  const [me] = await entries();
  const path = `${v2(games.toAnswer)}/admin/choice`;
  const isAttending = () => card(app, me?.name ?? "").isChecked();

  // The first request is slow to reach the server, and the second answer to come back.
  const first = Promise.withResolvers<void>();
  const second = Promise.withResolvers<void>();
  let requests = 0;
  await app.page.route(`**/${path}`, async (route) => {
    // The counter rises before anything is awaited, so requests are numbered in the order they
    // arrive here. The first is held before it reaches the server, a later one only on its way
    // back. If both are under way, the server therefore handles the untick before the tick.
    const isFirst = ++requests === 1;
    if (isFirst) await first.promise;
    const response = await route.fetch();
    if (!isFirst) await second.promise;
    await route.fulfill({ response });
  });
  await app.open(["GamesNavigation", "EditWaitMember"], {
    clubId: club_idx,
    gameId: games.toAnswer,
  });
  await card(app, me?.name ?? "").click();
  await expect.poll(isAttending).toBe(true);
  await card(app, me?.name ?? "").click();
  await app.settle();
  for (const { resolve } of [first, second]) {
    // The wait starts before the gate opens, so that a quick answer is not missed. After either
    // answer the card must stay unticked, even though the first one belongs to the tick.
    const answer = app.page.waitForResponse(`**/${path}`);
    resolve();
    await answer;
    await app.settle();
    expect(await isAttending()).toBe(false);
  }
  expect(await entries()).toEqual([{ ...me, choice: "W" }]);
});

journey("lanes by hand, and no editor without its waiting list", async ({ app }) => {
  await app.page.setViewportSize({ width: 360, height: 740 });
  await app.signIn();
  await seeDuring(
    app,
    "모임날부터 점수등록을 할 수 있습니다.",
    app.open(["GamesNavigation", "Record"], toAnswer),
  );
  await app.open(["GamesNavigation", "Deploy"], toAnswer);
  await app.press("직접 배치");
  await app.see("사용레인을 선택해주세요.");
  await confirm(app);
  await app.press("3레인");
  await app.press("4레인");
  await app.server.fail("api/club/game/lane/add", down);
  await app.press("직접 배치");
  await app.see(down.message);
  await app.press("직접 배치");

  await app.press("3레인 선수 추가");
  await group(app, "참석자").getByRole("checkbox").first().click();
  await confirm(app);
  await app.press("배치 완료");
  await app.see(/4레인에 선수가 없습니다.\s확인해주세요./);
  await confirm(app);
  await app.press("레인변경");
  // Lane 3 has a bowler and has to stay. The empty lane 4 goes and 12 comes in, and once 12 is
  // removed as well, a single lane group is left.
  await app.press("3레인", dialog(app));
  await app.see("해당 레인에 선수가 등록되어 있습니다. 확인해주세요.");
  await app.press("4레인", dialog(app));
  await app.press("12레인", dialog(app));
  await confirm(app);
  await app.press("12레인에 선수가 없습니다. 레인을 삭제하시겠습니까?");
  await confirm(app);
  expect(await app.page.getByRole("group", { name: /레인$/ }).count()).toBe(1);
  expect(await app.sent("api/club/game/lane/save")).toEqual([]);

  await app.press("뒤로");
  await app.press("5레인");
  await app.see("사용레인 3개");

  const { game_date } = await lastNight(app);
  const aGameSchedule = { title: "레인 없는 정모", game_date };
  // With last night's date score entry is open, so the page gets past the message seen at the
  // start of this journey. The empty aJoin then leaves it without a lane to show.
  await app.stub("api/club/game/detail", { code: 200, data: { aGameSchedule, aJoin: [] } });
  await app.open(["GamesNavigation", "Record"], toAnswer);
  await app.see("배정된 레인이 없습니다.");
});

journey("with 60 bowlers and 6 games a typed digit shows within 50 ms", async ({ app }) => {
  await app.page.setViewportSize({ width: 360, height: 740 });
  const { game_date } = await lastNight(app);
  // Fills ten lanes with six seats each. Index 54 gives lane 1 + floor(54 / 6) = 10 and seat 1, so
  // 선수55, whose field is typed into below, opens the last lane.
  const aJoin = Array.from({ length: 60 }, (_, index) => ({
    clubmb_idx: index + 1,
    club_nick_name: `선수${index + 1}`,
    lane_number: 1 + Math.floor(index / 6),
    lane_seat: 1 + (index % 6),
  }));
  await app.signIn();
  await app.stub("api/club/game/detail", {
    code: 200,
    data: { aGameSchedule: { title: "큰 대회", game_date, game_number: "6" }, aJoin },
  });
  await app.open(["GamesNavigation", "Record"], toAnswer);

  // Through all lanes, so that every cell is drawn.
  for (let lane = 1; lane < 10; lane++) {
    await app.see(`${lane} / 10`);
    await app.page.getByText(`${lane + 1}-1`, { exact: true }).evaluate((seat) => {
      seat.scrollIntoView({ inline: "start", block: "nearest" });
    });
  }
  await app.see("10 / 10");
  await app.settle();
  const times = await app.field("선수55 G1").evaluate(async (field: HTMLInputElement) => {
    field.focus();
    const taken = [];
    for (let count = 0; count < 15; count++) {
      field.select();
      const start = performance.now();
      // setRangeText raises no input event, so one is dispatched by hand. The selection makes the
      // digit replace the old one, and since the digits run from 1 to 9 and start over, each value
      // differs from the one before.
      field.setRangeText(String(1 + (count % 9)));
      field.dispatchEvent(new InputEvent("input", { bubbles: true }));
      // A frame callback runs before its frame is painted, and the timeout set inside it runs
      // later, so the measured time takes in the rendering too.
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      taken.push(performance.now() - start);
    }
    // The comparison is needed because sort orders numbers as text by default. Of the fifteen
    // times, index 4 is then the slowest of the five fastest.
    return taken.sort((a, b) => a - b);
  });
  expect((await app.page.getByText("정모", { exact: true }).boundingBox())?.x).toBeGreaterThan(15);
  // The hint goes only when the app has taken the digit.
  expect(await app.page.getByText("G1", { exact: true }).count()).toBe(59);
  // The fastest third: a busy machine only ever adds time.
  expect(times[4]).toBeLessThan(50);
});
