/*
 * Follows scores from their entry to the scoreboard and the record list, for the own record, for
 * automatic lane games, for the game's handicap modes and for a full house on a narrow phone.
 * Expected values come from rows in the database or from sums that can be done by hand. Saves go
 * either through the page or straight to the server, and in the second case the page has to be
 * refreshed to show them. Where a request is delayed, refused or held back, the typed values must
 * neither vanish nor be mixed with an older answer.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";
import { holdBack, openLastNightsRecords } from "../support/steps.ts";

/**
 * Two games in two clubs: tonight's takes the scores that are typed here, and yesterday's carries
 * the lane games.
 */
const tonight = { clubId: clubs.managed, gameId: games.tonight };
const yesterday = { clubId: clubs.own, gameId: games.yesterday };

/**
 * Ordered by game number, so that whole lists can be compared by position. A game without a score
 * comes as null.
 */
const ownScores = (app: App, gameId: number) =>
  app.server.rows<{ score: number | null }>(
    `select score from scores join records using (entry_id)
     where game_id = ? and member_id = ? order by game_no`,
    gameId,
    people.demo,
  );

journey(
  "own scores survive a refused save, and then stand on the scoreboard and in the record list",
  async ({ app }) => {
    await app.signIn();
    await app.open("RecordsIndex");
    // The record list is loaded once before the scores exist. The visit at the end therefore shows
    // whether it takes up the new ones.
    await app.page.getByRole("combobox").waitFor();
    await app.open("GamesNavigation", tonight);
    await app.see("5-1");
    await app.press("등록 / 수정");
    await app.press("나의 기록");
    await app.see("핸디 미포함 점수를 입력합니다.");

    // Three digits move on, and backspace in an empty field moves back.
    await app.field("게임 1").click();
    // "187" fills the first field and the focus moves on; "345" lands in the second one and is
    // lowered to 300, the highest score of a game.
    await app.page.keyboard.type("187345");
    expect(await app.field("게임 2").inputValue()).toBe("300");
    await app.page.keyboard.press("Backspace");
    // After its three digits the focus had moved on from game 2 as well. Backspace in the empty
    // field that follows has to bring it back.
    await expect.poll(() => app.field("게임 2").and(app.page.locator(":focus")).count()).toBe(1);
    await app.field("게임 2").fill("224");
    await app.press("게임 2 올커버");
    await app.see("총 2 게임");
    // (187 + 224) / 2 is 205.5; the empty fields do not count as games.
    await app.see("205.5");

    const path = `apiv2/clubs/${tonight.clubId}/games/${tonight.gameId}/my-record`;
    // The save begins with a read, which is tried twice.
    await app.server.fail(path, { times: 2, message: "점검 중입니다." });
    await app.press("저장");
    await app.see("점검 중입니다.");
    // A refused save must leave the typed scores in their fields.
    expect(await app.field("게임 1").inputValue()).toBe("187");
    await app.pressTwice("저장");
    await app.see("저장되었습니다.");
    // The same path serves the read before the save, so only the PATCH requests are counted. Two
    // presses have to make one.
    expect((await app.sent(path)).filter((request) => request.method() === "PATCH")).toHaveLength(
      1,
    );
    expect(await ownScores(app, games.tonight)).toEqual([{ score: 187 }, { score: 224 }]);

    const row = app.page
      .getByRole("row")
      .filter({ hasText: "205.5", has: app.page.getByLabel("올커버") });
    await row.waitFor();
    await app.press("총핀순");
    // Row 0 is the heading, so index 1 is the first bowler after sorting.
    await expect.poll(() => app.page.getByRole("row").nth(1).innerText()).toContain("205.5");

    await app.open("RecordsIndex");
    await app.see("오늘의 정모");
    await app.see("205.5");
  },
);

journey(
  "lane games are attached from the record's card, then shared, changed and removed on the scoreboard",
  async ({ app }) => {
    // The lane on which the demo member played yesterday, needed to choose the right one below.
    const [night] = await app.server.rows<{ lane: number }>(
      "select lane from game_entries join records on entry_id = id where records.game_id = ? and member_id = ?",
      games.yesterday,
      people.demo,
    );
    const lane = night?.lane ?? 0;
    const links = () =>
      app.server.rows(
        "select 1 from lane_links join records using (entry_id) where game_id = ?",
        games.yesterday,
      );
    const found = app.page.getByRole("checkbox").filter({ hasText: "김하늘" });

    await app.signIn();
    await openLastNightsRecords(app);
    await app.page
      .getByRole("button", { name: "자동기록하기" })
      .filter({ visible: true })
      .first()
      .click();
    await app.see("해당 레인의 점수가 노출됩니다.");
    await app.field("이름").fill("김하늘");

    // The answer for the right lane arrives when another one is chosen.
    await app.server.delay("api/lps/list", 1500, 1);
    // The wait starts before the press, and the lane in the request's body tells this answer from
    // the one for lane 1.
    const late = app.page.waitForResponse(
      (answer) => answer.request().postData()?.includes(`"lane":${lane}`) ?? false,
    );
    await app.press(`${lane}레인`);
    await app.press("1레인");
    await late;
    await app.settle();
    await app.see("점수가 없습니다.");
    // Lane 1 was chosen last and has no scores. If the late answer were taken over, the bowler's
    // games would show under the wrong lane.
    expect(await found.count()).toBe(0);

    await app.press(`${lane}레인`);
    // Picked out of order, so that the choice does not depend on going from top to bottom. The
    // number on the button follows the count of chosen games.
    for (const index of [2, 0, 1]) await found.nth(index).click();
    await app.server.fail("api/lps/record/insert", { times: 1, message: "점검 중입니다." });
    await app.press("저장(3)");
    await app.see("점검 중입니다.");
    await app.pressTwice("저장(3)");
    await app.see("자동기록이 등록되었습니다.");
    // One refused request and one from the double press, which leaves three links and not six.
    expect(await app.sent("api/lps/record/insert")).toHaveLength(2);
    expect(await links()).toHaveLength(3);

    // The exact label keeps out longer ones that begin with the same word.
    const marked = app.page.getByTestId("scoreboard").getByLabel("자동기록", { exact: true });
    await app.open("GamesNavigation", yesterday);
    await marked.click();
    await app.see("3G");
    // The answer of the share dialog has to be ready before the press that opens it.
    await app.answer({ share: "done" });
    await app.press("자동기록 공유");
    await expect.poll(() => app.asked("share")).toHaveLength(1);
    await app.press("수정", app.page.getByRole("dialog"));
    await app.press(`${lane}레인`);
    // The three saved games come up already chosen, so a click takes one away and the button says
    // 2.
    await found.first().click();
    await app.press("저장(2)");
    await app.see("자동기록이 수정되었습니다.");

    // Taken before the removal: the links have to go, while the scores in the club's record stay
    // as they are.
    const typed = await ownScores(app, games.yesterday);
    await app.open("GamesNavigation", yesterday);
    await marked.click();
    await app.see("2G");
    await app.press("삭제", app.page.getByRole("dialog"));
    await app.see("클럽 기록은 삭제되지 않습니다.");
    await app.press("확인");
    await app.see("자동기록이 삭제되었습니다.");
    await marked.waitFor({ state: "detached" });
    expect(await links()).toEqual([]);
    expect(await ownScores(app, games.yesterday)).toEqual(typed);
  },
);

journey("typed scores hold the handicap that the game's input mode names", async ({ app }) => {
  // The first woman who has a lane in tonight's game. The name is the one she has in the club, by
  // which the sheet labels her fields.
  const [woman] = await app.server.rows<{ id: number; clubmb_idx: number; name: string }>(
    `select members.id, club_member_id as clubmb_idx, club_members.nick_name as name from game_entries
       join club_members on club_members.id = club_member_id join members on members.id = member_id
     where game_id = ? and lane and gender = 'female' order by lane, seat`,
    games.tonight,
  );
  const token = await app.server.signIn({ memberId: woman?.id });
  // The owner of the game may set handicaps and fill in the sheet for others.
  const [owner] = await app.server.rows<{ email: string }>(
    `select email from games join club_members on club_members.id = owner_id
       join members on members.id = member_id where games.id = ?`,
    games.tonight,
  );
  // Her own 20 points replace the club's, of which the women's share is 12.
  const own = { clubmb_idx: woman?.clubmb_idx, member_handi: "20" };
  // The owner is signed in on the page while the arguments are worked out, so the same login
  // serves this call and the sheet below.
  await app.server.api(
    "club/admin/member/handicap",
    { club_idx: tonight.clubId, ...own },
    await app.signIn(owner?.email),
  );
  const path = `clubs/${tonight.clubId}/games/${tonight.gameId}/my-record`;
  // Saves past the page, with her own token. The position gives the game number, null leaves a
  // game open, and the first game carries both marks.
  const saveOwn = (...scores: (number | null)[]) =>
    app.server.apiv2(
      "PATCH",
      path,
      {
        records: scores.map((score, index) => ({
          gameNumber: index + 1,
          score,
          perfect: index === 0,
          allcover: index === 0,
        })),
      },
      token,
    );
  // Turns each row into one line with single spaces, so the given cells have to stand side by side
  // and in this order.
  const seeRow = (...cells: string[]) =>
    expect
      .poll(async () =>
        (await app.page.getByRole("row").allInnerTexts()).map((row) => row.replace(/\s+/g, " ")),
      )
      .toContainEqual(expect.stringContaining(cells.join(" ")));

  await saveOwn(300, null, null);
  await app.open("GamesNavigation", tonight);
  // The typed 210 includes the handicap of the mode. With her full 20, the bare score is 190, the
  // total 300 + 210 = 510 and the average (300 + 190) / 2 = 245. With the women's share of 12, it
  // is 198, or 218 with the 20; the total is 518 and the average 249. The first game stays at 300,
  // as a handicap cannot lift it further.
  for (const [mode, bowled, total, average] of [
    ["핸디 포함", "190 210", "510", "245.0"],
    ["여성핸디 포함", "198 218", "518", "249.0"],
  ] as const) {
    await app.open(["GamesNavigation", "Record"], tonight);
    await app.press("핸디 입력 방식");
    await app.press(mode);
    await app.see(`${mode} 점수를 입력합니다.`);
    await app.field(`${woman?.name} G2`).fill("210");
    await app.press("저장");
    await seeRow("300 P", bowled, "-", total, average);
  }
  // The sheet leaves alone the two marks of her own entry.
  expect((await app.server.apiv2("GET", path, undefined, token)).body).toMatchObject({
    records: [{ score: 300, perfect: true, allcover: true }, { score: 210 }, { score: null }],
  });

  await saveOwn(300, 210, 162);
  // The scores were saved past the page, so it has to be told to load them. In the mode chosen
  // last, 210 and 162 mean 198 and 150; the total is 300 + 218 + 170 = 688 and the average 648 / 3
  // = 216.
  await app.press("점수 새로고침");
  await seeRow("198 218", "150 170", "688", "216.0");

  await app.signIn();
  await app.open("GamesNavigation", tonight);
  await app.settle();
  await app.press("등록 / 수정");
  await app.press("나의 기록");
  // The mode belongs to the game, so another member finds it as well.
  await app.see("여성핸디 포함 점수를 입력합니다.");
  const score = app.field("게임 1");
  await score.fill("99");
  await app.cut(`apiv2/${path}`);
  // The failure of the save is held back until the page has been pulled down, so that the refresh
  // falls into a save that is still open.
  const fail = await holdBack(app, `apiv2/${path}`);
  await app.press("저장");
  await pullDown(app);
  fail();
  await expect.poll(() => score.isEditable()).toBe(true);
  await app.settle();
  // Neither the refresh nor the failed save may take away the typed score.
  expect(await score.inputValue()).toBe("99");

  await app.reconnect();
  // Now the reload itself is held back and a score is typed meanwhile. Its answer has to clear the
  // unsaved 99 from game 1, yet keep the 150 typed after the pull, which makes one game.
  const answer = await holdBack(app, `apiv2/${path}`);
  await pullDown(app);
  await app.field("게임 2").fill("150");
  answer();
  await app.settle();
  expect(await score.inputValue()).toBe("");
  await app.see("총 1 게임");
});

/** Fifteen lanes of four, each with its total; a bowler's first game is 100 plus the place. */
const fullHouse = Array.from({ length: 15 }, (_, lane) => {
  // Spreads the six games over numbered fields. A first game of 101 with a handicap of 12 gives
  // 101 and 113, and the sixth game 226 and 238.
  const scores = (first: number, handicap: number) =>
    Object.fromEntries(
      [1, 2, 3, 4, 5, 6].flatMap((game) => [
        [`game${game}PureScore`, first + (game - 1) * 25],
        [`game${game}HandicapScore`, first + (game - 1) * 25 + handicap],
      ]),
    );
  const bowlers = [1, 2, 3, 4].map((seat) => {
    // Counts on from lane to lane, from 1 to 60. The last bowler is 14 * 4 + 4 = 60 on lane 24,
    // seat 4, whose first game is 160.
    const id = lane * 4 + seat;
    const handicap = seat % 2 ? 12 : 0;
    return {
      id,
      clubMember: { clubNickName: seat === 4 ? `스트라이크만치는볼러${id}` : `볼러${id}` },
      laneNumber: lane + 10,
      laneSubNumber: seat,
      clubHandicap: handicap,
      femaleHandicap: handicap,
      ...scores(100 + id, handicap),
      sum: 1234,
      average: 205.7,
    };
  });
  // Four bowlers and their lane's total make five rows per lane, 75 in the end.
  return [...bowlers, { isLaneSumRow: true, ...scores(1000, 0), sum: 6375 }];
}).flat();

journey(
  "sixty bowlers with six games stay beside their names on a narrow phone",
  async ({ app }) => {
    await app.page.setViewportSize({ width: 360, height: 740 });
    const token = await app.signIn();
    const game = { club_idx: yesterday.clubId, game_idx: yesterday.gameId };
    // The number of games is changed on the server, as the stub below replaces nothing but the
    // records.
    await app.server.api("club/game/modify", { ...game, game_number: 6 }, token);
    await app.stub(`apiv2/clubs/${yesterday.clubId}/games/${yesterday.gameId}/records`, fullHouse);
    await app.open("GamesNavigation", yesterday);
    await app.see("G6");
    await app.press("레인별");
    await app.see("24-4");

    const names = app.page.getByTestId("scoreboard-members").locator("> *");
    const rows = app.page.getByRole("row");
    // Rounded, since a layout can put equal rows at slightly different fractions of a pixel.
    const edges = (cells: typeof rows) =>
      cells.evaluateAll((all) => all.map((cell) => Math.round(cell.getBoundingClientRect().top)));
    const scroller = app.page.getByTestId("scoreboard-scores");

    // Brings a row near the end into view and puts the mouse over the scores, where the wheel then
    // scrolls sideways.
    await rows.nth(70).hover({ position: { x: 20, y: 20 } });
    await app.page.mouse.wheel(2000, 0);
    // What is left to scroll. Fractions of a pixel can remain at the end, hence less than 1 and
    // not 0.
    await expect
      .poll(() =>
        scroller.evaluate((view) => view.scrollWidth - view.clientWidth - view.scrollLeft),
      )
      .toBeLessThan(1);
    // The 75 rows and the heading. The names are a list apart from the scores, so equal upper
    // edges are what keeps a bowler beside the right numbers.
    expect(await edges(names)).toHaveLength(76);
    expect(await edges(rows)).toEqual(await edges(names));
    // The names have to stay at the left edge although the scores are scrolled to their end.
    expect((await names.last().boundingBox())?.x).toBe(0);
    // The heading is 0 and a lane takes five places, so bowler 60 is at 14 * 5 + 4 = 74, followed
    // by the total of the last lane.
    expect(await names.nth(74).innerText()).toContain("볼러60");
    expect(await rows.nth(74).getByRole("cell").first().innerText()).toBe("160");
  },
);
