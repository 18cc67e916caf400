/*
 * Records practice games by hand or from the lane machine and checks that every save ends as one
 * stored practice. Most journeys read the member's practices before and after, so the new row
 * stands first and the rest must be unchanged. Around the save they place refusals, lost answers,
 * cut requests, a stale list or a slow line, armed before the press they concern. Others check how
 * score fields, lane games and the figures on the member's page are shown.
 */
import { setTimeout as wait } from "node:timers/promises";

import type { Locator } from "playwright-core";
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { shift } from "../../server/clock.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { seeDuring } from "../support/steps.ts";

/**
 * Newest id first, with the scores joined in the order of the games, such as "187,198,210". The
 * left join keeps a practice that has no scores, whose `scores` is then null despite the declared
 * type.
 */
const practices = (app: App) =>
  app.server.rows<{ id: number; memo: string; scores: string }>(
    `select practices.id, memo, group_concat(score order by game_no) as scores
     from practices left join scores on practice_id = practices.id
     where member_id = ? group by practices.id order by practices.id desc`,
    people.demo,
  );

/** The full list of the member's records, narrowed to the practices. */
async function openPractices(app: App) {
  await app.open("RecordsIndex");
  await app.see("전체");
  // Hidden tabs are left out, and of the visible ones the last is taken.
  const tab = app.page.getByRole("tab", { name: "연습게임" }).filter({ visible: true });
  await tab.last().click();
}

/** The figures of the member's page that a practice has a part in. */
async function figures({ page }: App) {
  // Commas go first so that 1,066 is read as 1066 and not cut at the comma. A pattern that finds
  // nothing gives NaN, not zero. All three figures are numbers of games, including the one named
  // `average`.
  const text = (await page.locator("#root").innerText()).replaceAll(",", "");
  const read = (pattern: RegExp) => Number(pattern.exec(text)?.[1]);
  return {
    average: read(/(\d+) Games\s+Practice Average/),
    chart: read(/AVG\s+\/ (\d+)게임/),
    center: read(/(\d+)게임\s+연습게임/),
  };
}

journey(
  "six games of an evening change every figure of the member, and change them back when deleted",
  async ({ app }) => {
    await app.signIn();
    await app.press("마이볼링");
    // NaN is not greater than zero, so this stays false until all three figures are on the page.
    // It also needs a member who already has games in each of them.
    const areShown = async () => Object.values(await figures(app)).every((figure) => figure > 0);
    await expect.poll(areShown).toBe(true);
    await app.settle();
    // Both baselines are taken after the page has settled, because a figure still loading would
    // spoil the comparison after the save and again after the deletion.
    const before = await figures(app);
    const known = await practices(app);

    await app.press("연습게임기록");
    await app.press("간편기록");
    await app.field("G1").click();
    // A nine is a slip: one step back, and it is typed anew.
    await app.page.keyboard.type("187198219");
    await app.page.keyboard.press("Backspace");
    // Three digits move the focus on, so the typing above filled G1 to G3 and ended in the empty
    // G4. Backspace there returns to G3 and selects its 219. Typing before the selection is in
    // place could add to the old score instead of replacing it.
    await expect.poll(() => app.page.evaluate(() => String(getSelection()))).toBe("219");
    // Splits into 210, 156, 220 and 95: the first replaces 219 in G3, the others fill G4 to G6.
    await app.page.keyboard.type("21015622095");
    await app.press("올커버");
    await app.press("G3 올커버");
    await app.press("저장");
    await app.see("기록이 등록되었습니다.");

    // Six games were added, so each count rises by 6. Polling covers the time until the page has
    // loaded them anew.
    await expect
      .poll(() => figures(app))
      .toEqual({
        average: before.average + 6,
        chart: before.chart + 6,
        center: before.center + 6,
      });
    // The wheel acts where the pointer is, so the pointer is moved over the page first.
    await app.page.mouse.move(200, 400);
    await app.page.mouse.wheel(0, 1500);
    // The sum of the six scores: 187 + 198 + 210 + 156 + 220 + 95.
    await app.see("1066");
    const [added, ...others] = await practices(app);
    expect(added?.scores).toBe("187,198,210,156,220,95");
    expect(others).toEqual(known);

    await openPractices(app);
    await app.see("1066");
    const settings = app.page.getByLabel("기록 수정 및 삭제").filter({ visible: true });
    // Takes the first visible record to be the new one. The total 1066 disappearing afterwards
    // confirms that the right one was deleted.
    await settings.first().click();
    await app.press("삭제하기");
    await app.press("확인");
    await app.see("삭제되었습니다.");
    await app.seeNo("1066");
    await app.press("뒤로");
    await expect.poll(() => figures(app)).toEqual(before);
    expect(await practices(app)).toEqual(known);
  },
);

journey(
  "a refused save says why and keeps what was typed; a double tap saves once",
  async ({ app }) => {
    await app.signIn();
    const known = await practices(app);
    await app.open("PracticesCreate");
    await app.press("간편기록");
    await app.field("G1").fill("201");
    // Refuses the first save only, so the same screen can save again below with the score still in
    // its field.
    await app.server.fail("api/my/practice/insert", { message: "점검 중입니다.", times: 1 });
    await app.press("저장");
    await app.see("점검 중입니다.");
    expect(await app.field("G1").inputValue()).toBe("201");

    // Holds back the answer so that the second tap falls while the first save is still waiting for
    // it.
    await app.server.delay("api/my/practice/insert", 300, 1);
    await app.pressTwice("저장");
    await app.see("기록이 등록되었습니다.");
    // The refused request and one more.
    expect(await app.sent("api/my/practice/insert")).toHaveLength(2);
    expect(await practices(app)).toHaveLength(known.length + 1);
  },
);

journey(
  "a record open on two phones is as the last one saved it, and stays deleted",
  async ({ app, friend }) => {
    const [typed] = await app.server.rows<{ id: number }>(
      `select id from practices where member_id = ? and player_name = ''
       order by played_on desc limit 1`,
      people.demo,
    );
    const edit = { pgr_seq: typed?.id };
    // Both phones load the record before either saves. The second one therefore still holds the
    // old scores when the first stores 201.
    for (const phone of [app, friend]) {
      await phone.signIn();
      await phone.open("PracticesEdit", edit);
      await phone.field("G1").waitFor();
    }
    // Reads the database again at each call, so it can be used both before and after the saves.
    const stored = async () => (await practices(app)).find(({ id }) => id === typed?.id);
    // The first score is skipped because it gets replaced. The record needs exactly three games
    // for the comparison below: 187,198,210 would become 202,198,210.
    const [, second, third] = (await stored())?.scores.split(",") ?? [];

    await app.field("G1").fill("201");
    await app.press("저장");
    await app.see("기록이 변경되었습니다.");
    await friend.field("G1").fill("202");
    await friend.field("메모를 입력해주세요.(200자)").fill("둘째 폰");
    await friend.press("저장");
    await friend.see("기록이 변경되었습니다.");
    expect(await stored()).toMatchObject({
      memo: "둘째 폰",
      scores: ["202", second, third].join(),
    });

    await app.open("PracticesEdit", edit);
    await app.field("G1").fill("203");
    // Deletes the record through the server's interface with a login of its own, so the open edit
    // screen does not learn of it until it saves.
    const login = await app.server.signIn();
    await app.server.api("my/practice/delete", { ...edit, is_del: "T" }, login);
    await app.press("저장");
    await app.see("기록을 찾을 수 없습니다.");
    expect(await app.field("G1").inputValue()).toBe("203");
  },
);

/** A row of found games as it is drawn: strikes, spares and misses are lines, the rest is text. */
const drawn = (row: Locator) =>
  row.locator("path, [dir=auto]").evaluateAll((parts) =>
    parts
      .map((part) => {
        // A part without path data is text. An arc in the path marks the tick of the checkbox,
        // which is left out. A horizontal line is a miss, a path with a second starting point has
        // two strokes and is a strike, and a single slanted stroke is a spare. So "M0 0L8 8M8 0L0
        // 8" gives X and "M0 8L8 0" gives /.
        const line = part.getAttribute("d");
        if (!line) return part.textContent;
        const isTick = /a/i.test(line);
        return isTick ? "" : line.includes("H") ? "-" : line.lastIndexOf("M") > 0 ? "X" : "/";
      })
      .join(""),
  );

journey("games of the lane machine become a record, right to the last mark", async ({ app }) => {
  await app.signIn();
  await app.open("PracticesCreate");
  // The centre where the member bowled last has such machines.
  await app.press("내기록\n검색하기");
  // The search asks for what is missing one thing at a time: first the name, then the lane.
  await app.see("이름을 입력해주세요.");
  await app.field("이름").fill("김하늘");
  await app.press("내기록\n검색하기");
  await app.see("레인을 선택해주세요.");
  await app.page.getByRole("combobox").click();
  await app.press("7");
  await app.press("내기록\n검색하기");
  await app.see("다시검색하기");

  // The order by start time has to match the order of the rows on screen, as the two are compared
  // by index. The day comes from the server's clock, which need not agree with the clock of the
  // machine running the test.
  const games = await app.server.rows<{ id: number; marks: string; totals: string; score: number }>(
    `select id, marks, totals, score from lane_games
     where player_name = '김하늘' and lane = 7 and center_id = ? and played_on = date(?)
     order by start_time`,
    places.home,
    (await app.server.control<{ now: string }>("clock", { at: null })).now,
  );
  const rows = app.page.getByRole("checkbox");
  expect(await rows.count()).toBe(games.length);
  for (const [index, { marks, totals, score }] of games.entries()) {
    // A row shows the last three frames. Totals are split at single spaces, frames at double ones,
    // and each frame is followed by its running total. Frames 9-, 8/ and X81 with totals 150, 170
    // and 189 become "9-1508/170X81189", with the name in front and the score 189 behind.
    const running = totals.split(" ").slice(-3);
    const frames = marks
      .split("  ")
      .slice(-3)
      .map((frame, at) => [frame, running[at]].join(""));
    expect(await drawn(rows.nth(index))).toBe(["김하늘", ...frames, score].join(""));
    await rows.nth(index).click();
  }
  // All rows were picked in the loop, so this second click takes the first one out again. The
  // button then counts one game less than were found.
  await rows.first().click();
  await app.press(`저장(${games.length - 1})`);
  await app.see("기록이 등록되었습니다.");

  const kept = games.slice(1);
  const [added] = await practices(app);
  // Besides the scores themselves this checks their order, which has to stay that of the machine.
  expect(added?.scores).toBe(kept.map(({ score }) => score).join());
  await openPractices(app);
  const sum = kept.reduce((total, { score }) => total + score, 0);
  // The list shows the sum of the kept games. Opening it leads to the lane they were played on, so
  // the link to the machine's games was stored too.
  await app.page.getByText(String(sum), { exact: true }).last().click();
  await app.page.getByRole("dialog").getByText("7레인").first().waitFor();
});

journey("a score field moves on at the third digit, and 350 can't be saved", async ({ app }) => {
  await app.signIn();
  await app.open("PracticesCreate");
  await app.press("간편기록");
  await app.field("G1").click();
  await app.page.keyboard.type("350180");
  // Three digits are enough to move on, even when they make no possible score: 350 stays in G1,
  // 180 goes to G2, and G3 is still empty. A game of ten-pin bowling ends at 300 at most, so
  // saving stays disabled.
  const scores = ["G1", "G2", "G3"].map((game) => app.field(game).inputValue());
  expect(await Promise.all(scores)).toEqual(["350", "180", ""]);
  await expect.poll(() => app.page.getByRole("button", { name: "저장" }).isDisabled()).toBe(true);
});

journey(
  "the lanes of the proposed centre are requested for the proposal's date",
  async ({ app }) => {
    await app.signIn();
    // A fixed date that differs from the current day, so a request made for today would not pass.
    const place = { center_idx: places.home, game_date: "2025-03-04" };
    await app.stub("api/my/practice/center", {
      data: { ...place, center_name: "잠실", is_lps: "T" },
    });
    await app.open("PracticesCreate");
    await app.see("내기록\n검색하기");
    const requests = await app.sent("api/lps/info");
    // One entry in the expected list also means one request. An earlier one sent without the
    // proposed date would fail the check.
    expect(requests.map((request) => request.postData())).toEqual([
      expect.stringContaining(place.game_date),
    ]);
  },
);

journey("a centre is not called unlinked before it has answered", async ({ app }) => {
  await app.signIn();
  await app.stub("api/my/practice/center", {
    data: { center_idx: places.home, center_name: "잠실", is_lps: "T" },
  });
  // The centre is marked as linked, but the question about its lanes gets no answer. The screen
  // may report the error, yet must not conclude that there is no link.
  await app.cut("api/lps/info");
  await app.open("PracticesCreate");
  await app.see("알 수 없는 오류가 발생했습니다.");
  // Waits for work still going on, since a wrong message could otherwise appear just after the
  // check for its absence.
  await app.settle();
  await app.seeNo("죄송합니다.");
});

journey("a record of lane games opens with its games picked", async ({ app }) => {
  // The inner join leaves practices that have linked lane games, and the count gives the number of
  // links. Of these the one played last is opened.
  const [stored] = await app.server.rows<{ id: number; games: number }>(
    `select practices.id, count(*) as games from practices join lane_links on practice_id = practices.id
     where member_id = ? group by practices.id order by played_on desc limit 1`,
    people.demo,
  );
  await app.signIn();
  await app.open("PracticesEdit", { pgr_seq: stored?.id });
  await app.see("다시검색하기");
  expect(await app.page.getByRole("checkbox", { checked: true }).count()).toBe(stored?.games);
});

journey(
  "a new record leads to the running solo contest, unless hidden for today",
  async ({ app }) => {
    async function savePractice() {
      await app.open("PracticesCreate");
      await app.press("간편기록");
      await app.field("G1").fill("201");
      await app.press("저장");
      // The field leaving the page shows that the save screen has closed. Without this wait the
      // next steps could run while it is still there.
      await app.field("G1").waitFor({ state: "detached" });
    }
    await app.signIn();
    // One mission is closed and one is new, so there is a contest left to lead to. The answer is
    // set before the member's page is opened.
    await app.stub("apiv2/missions", [
      { id: 1, progress: "close" },
      { id: 2, progress: "new" },
    ]);
    await app.press("마이볼링");
    await app.allowPromotions();
    await savePractice();
    await app.see("솔로토브린에 참가해보세요~");
    await app.press("오늘하루보지않기");
    await app.seeNo("솔로토브린에 참가해보세요~");

    await savePractice();
    // The promotion could come late, so its absence is checked after everything has settled.
    await app.settle();
    await app.seeNo("솔로토브린에 참가해보세요~");
  },
);

journey("a practice is stored once, however often its answer gets lost", async ({ app }) => {
  await app.signIn();
  const known = await practices(app);
  await app.open("PracticesCreate");
  await app.press("간편기록");
  await app.field("G1").fill("187");

  // The line dies with the answer, and comes back before the second try, which has another score.
  await app.loseLine("api/my/practice/insert");
  await seeDuring(app, "알 수 없는 오류가 발생했습니다.", app.press("저장"));
  await app.reconnect();
  // The first try may have been stored although its answer was lost. The new score makes the
  // outcome visible: the one added row must hold 188, not 187, with no second row beside it.
  await app.field("G1").fill("188");
  // The answer to the correcting update is lost as well, and still one press has to lead to the
  // success message.
  await app.loseAnswer("api/my/practice/update", 1);
  await app.press("저장");
  await app.see("기록이 등록되었습니다.");
  const [added, ...others] = await practices(app);
  expect([added?.scores, others]).toEqual(["188", known]);
});

journey("a practice that never arrived is not taken for an earlier one", async ({ app }) => {
  const login = await app.signIn();
  const { now } = await app.server.control<{ now: string }>("clock", { at: null });
  // Equal to what is typed below, down to the day and the score of 187. An app that recognised its
  // own practice by content would take this stored one for it.
  const same = { memo: "", is_lps: "F", lpsData: [], game1_score: "187" };
  await app.server.api("my/practice/insert", { ...same, game_date: now.slice(0, 10) }, login);
  const known = await practices(app);
  await app.open("PracticesCreate");
  await app.press("간편기록");
  await app.field("G1").fill("187");
  await app.settle();
  // The request itself is cut, unlike a lost answer, so nothing new is stored on the first press.
  // The second one has to insert, which makes exactly one more row.
  await app.cut("api/my/practice/insert", 1);
  await seeDuring(app, "알 수 없는 오류가 발생했습니다.", app.press("저장"));
  await app.press("저장");
  await app.see("기록이 등록되었습니다.");
  expect(await practices(app)).toHaveLength(known.length + 1);
});

journey("a practice shows although the list was asked for before it", async ({ app }) => {
  await app.signIn();
  // A promise that is resolved by hand decides when the held answers are let go.
  const { promise: delivery, resolve: deliver } = Promise.withResolvers<void>();
  await app.page.route("**/api/my/record/current", async (route) => {
    // Fetching at once and delivering later makes the answer old: it was put together before the
    // practice was saved.
    const response = await route.fetch();
    await delivery;
    // The app may no longer wait for it.
    await route.fulfill({ response }).catch(() => undefined);
  });
  await app.press("마이볼링");
  await app.press("연습게임기록");
  await app.press("간편기록");
  await app.field("G1").fill("187");
  await app.press("저장");
  await app.see("기록이 등록되었습니다.");
  await app.rest();
  // Releases the old list after the save has been confirmed. If it overwrote the newer state, the
  // note about today's record would be missing below.
  deliver();
  await app.settle();
  await app.press("연습게임기록");
  await app.see("오늘 기록이 있습니다");
});

journey(
  "a slow line saves a practice within seconds, however many came before",
  async ({ app }) => {
    const login = await app.signIn();
    const { now } = await app.server.control<{ now: string }>("clock", { at: null });
    const scores = Array.from({ length: 6 }, (_, index) => [`game${index + 1}_score`, "180"]);
    const earlier = { memo: "", is_lps: "F", lpsData: [], ...Object.fromEntries(scores) };
    // Stores one practice a day, from yesterday back, with six games each: 3,600 games in all. The
    // baseline is read after this loop, so the final count rises by the one practice typed in.
    for (let day = 1; day <= 600; day++) {
      const game_date = shift(now.slice(0, 10), { days: -day });
      await app.server.api("my/practice/insert", { ...earlier, game_date }, login);
    }
    const known = await practices(app);
    await app.press("마이볼링");
    await app.press("연습게임기록");
    await app.press("간편기록");
    await app.field("G1").fill("187");
    await app.settle();

    // About 15,000 bytes a second. A body of 150,000 bytes takes 10 seconds, which alone uses up
    // the limit below, so a save that had to wait for a list of that size would fail.
    const BYTES_A_MILLISECOND = 15;
    await app.page.route(/\/(api|apiv2|ranking)\//, async (route) => {
      const response = await route.fetch();
      const body = await response.body();
      await wait(body.length / BYTES_A_MILLISECOND);
      // The app may have given up by now.
      await route.fulfill({ response, body }).catch(() => undefined);
    });
    // With its answer lost, the save has to find out by itself what became of the practice, on the
    // slow line and without a second press.
    await app.loseAnswer("api/my/practice/insert", 1);
    const pressed = Date.now();
    await app.press("저장");
    await app.see("기록이 등록되었습니다.");
    // The time covers the lost answer and whatever the app does to recover from it, up to the
    // success message.
    expect(Date.now() - pressed).toBeLessThan(10_000);
    expect(await practices(app)).toHaveLength(known.length + 1);
  },
);
