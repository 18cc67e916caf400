/*
 * Plays club meetups on the board: setting teams, entering scores, ranking the bowlers and
 * deleting games. The long journey builds its own meetup of three guests through the server's API,
 * so its averages and totals can be worked out by hand; the others use the seeded meetup of today.
 * Steps build on each other, since handicaps set on the team screen return in the scores and these
 * in the rankings. Several saves are made to fail or are pressed twice, to show that nothing is
 * lost or stored double.
 */
import { expect } from "vitest";

import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { App } from "../support/app.ts";
import { drag } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";

const today = { club_idx: String(clubs.own), game_idx: String(games.meetupToday) };

const group = (app: App, name: string) => app.page.getByRole("group", { name, exact: true });
const dialog = (app: App) => app.page.getByRole("dialog");

/** Waits until the rows of a list on the board read so. */
const expectRows = (app: App, name: string, rows: unknown[]) =>
  expect
    .poll(async () => {
      // Cells of a row come on separate lines, so runs of white space become single spaces and a
      // row reads like "2 나래 - -". Polling gives the board time to catch up with the server.
      const items = app.page.getByRole("list", { name, exact: true }).getByRole("listitem");
      return (await items.allInnerTexts()).map((text) => text.replace(/\s+/g, " ").trim());
    })
    .toEqual(rows);

/** A meetup of today that three guests attend, and nobody else. */
async function meetupOfThree(app: App, token: string) {
  // Adds the club to each request, sends it as the signed-in member, and hands back only the
  // `data` of the answer.
  const ask = async <Data>(path: string, body: object) =>
    (await app.server.api<{ data: Data }>(path, { club_idx: today.club_idx, ...body }, token)).body
      .data;
  // Borrows the day and the centre of the seeded meetup, so the new one is also a meetup of today
  // at a known place.
  const [like] = await app.server.rows<{ game_date: string; center_idx: number }>(
    "select played_on as game_date, center_id as center_idx from games where id = ?",
    games.meetupToday,
  );
  const form = { ...like, game_type: 2, title: "저녁 한판", game_time: "20:00" };
  const game_idx = await ask<string>("club/game/register", form);
  // The averages given here return in the overall ranking, where each bowler is measured against
  // them.
  const new_member = Object.entries({ 가람: 210, 나래: 180, 다솜: 150 }).map(
    ([new_member_name, member_aver]) => ({ new_member_name, member_aver, level_code: "2" }),
  );
  const created = await ask<{ clubmb_idx: string }[]>("club/admin/member/newjoin", {
    game_idx,
    new_member,
  });
  for (const { clubmb_idx } of created)
    await ask("club/game/join", { game_idx, clubmb_idx, choice: "T" });
  return { ...today, game_idx };
}

journey("a meetup: teams in one game, singles in the next, and its ranking", async ({ app }) => {
  const token = await app.signIn();
  const ids = await meetupOfThree(app, token);
  await app.open("MeetupNavigation", ids);
  await app.press("게임시작");
  await app.see("Game 1");
  await app.see("참석인원 3명");
  await app.press("게임삭제");
  await app.press("확인", dialog(app).filter({ hasText: "Game1" }));
  // With a single game left, a second dialog speaks up after the confirmation. Both must be gone
  // before the page beneath takes the next press.
  await app.press("확인", dialog(app).filter({ hasText: "게임이 한개만 있을시" }));
  await dialog(app).waitFor({ state: "detached" });
  await app.page.getByRole("combobox", { name: "팀 수" }).click();
  await app.press("2팀");
  // The double press may add only one game; the next one added further down is G3.
  await app.pressTwice("게임 추가");
  await app.see("G2");
  await app.press("세팅하기");

  // Three guests in two teams leave one in A and two in B, until 라온 joins A below.
  await app.see("B팀(2명)");
  await app.press("선수추가", group(app, "A팀"));
  await app.press("게스트 등록 / 수정");
  await app.press("추가");
  await app.field("게스트 닉네임").first().fill("라온");
  await app.field("게스트 에버").first().fill("120");
  await app.press("확인", dialog(app));
  await app.press("라온(게스트)", group(app, "참석자"));
  await app.press("확인", dialog(app));
  await app.see("A팀(2명)");
  await app.field("B팀 핸디").fill("20");
  // Typed key by key, unlike the other fields, so the field handles 1, 10 and 109 in turn.
  await app.field("가람 핸디").pressSequentially("109");
  await app.field("다솜 핸디").fill("-5");
  const name = (text: string) => app.page.getByText(text, { exact: true });
  await drag(app, name("다솜"), name("나래"));
  await app.server.fail("api/club/game/team/save", { times: 1, message: "점검 중입니다." });
  await app.press("확인");
  await app.see("점검 중입니다.");
  await app.press("확인");
  // The order after the drag and the handicap of -5 must outlast the failed save and be stored by
  // the second one.
  await expectRows(app, "B팀", ["1 다솜 -5 - -", "2 나래 - -"]);

  await app.press("기록하기");
  for (const [bowler, score] of Object.entries({ 가람: 295, 라온: 150, 나래: 200, 다솜: 205 }))
    await app.field(`${bowler} 점수`).fill(String(score));
  await app.page.getByRole("switch", { name: "퍼펙트" }).click();
  await app.press("가람 점수 퍼펙트");
  await app.page.getByRole("switch", { name: "올커버" }).click();
  await app.press("가람 점수 올커버");
  // The first save is cut off and isn't counted as sent. The double press after it must then send
  // exactly one.
  await app.cut("api/game/record/insert", 1);
  await app.press("저장");
  await app.settle();
  await app.pressTwice("저장");
  await app.see("저장되었습니다");
  expect(await app.sent("api/game/record/insert")).toHaveLength(1);
  // 가람's 295 with the handicap stops at 300, the most a game can give, and 다솜's 205 less 5 is 200.
  // Of the two marks pressed, only the later one remains, as A.
  await expectRows(app, "개인순위", ["1 가람 300 A", "2 다솜 200", "3 나래 200"]);
  await app.press("팀순위");
  // A has 300 + 150 = 450. B has 200 + 200 and the team's handicap of 20, which makes 420.
  await expectRows(app, "팀순위", ["1 A팀 450", "2 B팀 420"]);

  await app.press("게임 추가");
  await app.see("G3");
  await app.press("좋아요 0");
  await app.page.getByLabel("좋아요 취소 1").waitFor();
  await app.press("G3");
  await app.press("세팅하기");
  await app.see("개인전(4명)");
  await app.press("라온 빼기");
  await app.press("확인");
  await app.press("기록하기");
  for (const [bowler, score] of Object.entries({ 가람: 100, 나래: 210, 다솜: 190 }))
    await app.field(`${bowler} 점수`).fill(String(score));
  // Meanwhile a score of the first game is corrected on another phone.
  const seatOfGuest = () =>
    app.server.rows<{ gm_idx: number; score: number }>(
      `select scores.id as gm_idx, score from scores join game_entries on game_entries.id = entry_id
         join club_members on club_members.id = club_member_id
       where game_id = ? and nick_name = '라온'`,
      ids.game_idx,
    );
  // The guest bowled only in the first game, so a single row comes back. Its 150 becomes 151 on
  // the server while the open page still knows the old score.
  const corrected = (await seatOfGuest()).map((seat) => ({ ...seat, score: 151 }));
  const record = [{ game_seq: 1, score: corrected }];
  await app.server.api("game/record/insert", { ...ids, record }, token);
  // Nothing is saved by hand here. Leaving the game must store the typed scores, since the ranking
  // below reads 210, 190 and 100.
  await app.press("G2", app.page.getByRole("tablist").last());
  await app.see("게임 세팅을 해주세요!");
  await app.press("게임세팅하러가기");

  await app.see("Game 2");
  // Storing the third game must not write the page's outdated 150 back over the correction.
  expect(await seatOfGuest()).toMatchObject([{ score: 151 }]);
  await app.press("게임삭제");
  await app.pressTwice("확인");
  await app.see("게임이 삭제되었습니다.");
  // The third game moves up to second place, so its number disappears while its scores stay.
  await app.seeNo("G3");
  await expectRows(app, "개인순위", ["1 나래 210", "2 다솜 190", "3 가람 100"]);
  await app.seeNo("팀순위");

  await app.press("전체");
  // Totals of both games decide: 나래 200 + 210 = 410, 가람 300 + 100 = 400, 다솜 200 + 190 = 390, and
  // 라온 151 from one game.
  await expectRows(app, "전체 순위", ["1 나래", "2 가람", "3 다솜", "4 라온"]);
  const second = await app.page.getByRole("row").nth(2).innerText();
  // 가람 follows the heading and 나래's row. The total of 400 includes the handicap, but the average
  // doesn't: (295 + 100) / 2 = 197.5, which is 12.5 below the 210 given at registration. The last
  // 300 is the best game.
  expect(second.replace(/\s+/g, " ")).toBe("2 400 197.5 295 300 A 100 210 -12.5 300");
  await app.press("단게임", app.page.getByRole("radiogroup"));
  // Ranked by the best single game instead: 300, 210, 200 and 151.
  await expectRows(app, "전체 순위", ["1 가람", "2 나래", "3 다솜", "4 라온"]);
});

journey("a guest is created once, whichever request fails", async ({ app }) => {
  await app.signIn();
  await app.open(["MeetupNavigation", "Deploy"], { ...today, game_seq: "2", edit: true });
  await app.press("선수추가", group(app, "A팀"));
  await app.press("게스트 등록 / 수정");
  await app.press("추가");
  await app.press("확인", dialog(app));
  await app.see("닉네임을 입력해주세요.");
  await app.field("게스트 닉네임").first().fill("새손님");
  await app.press("추가");
  await app.field("게스트 닉네임").nth(1).fill("못올손님");

  await app.loseAnswer("api/club/admin/member/newjoin", 1);
  await app.press("확인", dialog(app));
  await app.see("알 수 없는 오류가 발생했습니다.");
  // One request registered both guests, and its answer was lost. From here on, confirming must not
  // register them again.
  expect(await app.sent("api/club/admin/member/newjoin")).toHaveLength(1);
  // Registered all the same, and no longer wanted. The next row slides under the second tap.
  await app.page.getByLabel("못올손님 삭제").dblclick({ delay: 50 });

  await app.server.fail("api/club/admin/member/update", { times: 1, message: "점검 중입니다." });
  await app.press("확인", dialog(app));
  await app.see("점검 중입니다.");
  await app.field("게스트 닉네임").first().fill("귀한손님");
  await app.press("민준친구 삭제");
  // A failed join must not undo the registration: the guest then turns up among the absent.
  await app.server.fail("api/club/game/join", { times: 1 });
  await app.pressTwice("확인", dialog(app));

  await group(app, "불참자").getByText("귀한손님(게스트)").waitFor();
  await app.seeNo(/민준친구/);
  expect(await app.sent("api/club/admin/member/newjoin")).toHaveLength(1);
  const guests = "select nick_name from club_members where guest_of = ? and level = 2";
  // The guest was renamed in place, and both the unwanted one and 민준친구 are gone from the table.
  expect(await app.server.rows(guests, games.meetupToday)).toEqual([{ nick_name: "귀한손님" }]);
});

journey("teams without bowlers are not saved", async ({ app }) => {
  await app.signIn();
  // The answer names a team but no bowlers for it, which is the case under test.
  await app.stub("api/club/game/team/deploy", { code: 200, data: [{ teamName: "A팀" }] });
  await app.open(["MeetupNavigation", "Deploy"], { ...today, game_seq: "3", teams_count: "2" });
  await app.press("확인");
  await app.see(/A팀에 선수가 없습니다.\s확인해주세요./);
  await app.press("확인", dialog(app));
  await app.press("A팀에 선수가 없습니다. 팀을 삭제하시겠습니까?");
  await app.press("확인", dialog(app));
  await app.see("팀이 삭제되었습니다.");
  await dialog(app).waitFor({ state: "detached" });
  // Deleting the only team leaves none, and this second confirmation must be refused as well,
  // without a request.
  await app.press("확인");
  await app.see("팀이 없습니다.");
  expect(await app.sent("api/club/game/team/save")).toEqual([]);
});

journey("score entry returns to the game that it showed last, every time", async ({ app }) => {
  await app.signIn();
  await app.open("MeetupNavigation", today);
  // The second round repeats the steps in the same app, so whatever the first visit left behind
  // must not keep the setup from opening.
  for (let visit = 0; visit < 2; visit++) {
    await app.press("G1");
    await app.press("기록수정하기");
    await app.see("핸디 미포함 점수를 입력해주세요!");
    await app.press("G3", app.page.getByRole("tablist").last());
    await app.press("게임세팅하러가기");
    await app.seeNo("게임 세팅을 해주세요!");
    await app.see("Game 3");
  }
});

journey("a record card opens its meetup", async ({ app }) => {
  await app.signIn();
  await app.open("RecordsIndex");
  await app.press("아침 팀전");
  await expectRows(
    app,
    "개인순위",
    [1, 2, 3].map((rank): unknown => expect.stringMatching(`^${rank} `)),
  );
  await app.press("뒤로");
  await app.seeNo("개인순위");
});

journey("a meetup with nothing behind it gives way to its club when deleted", async ({ app }) => {
  await app.signIn();
  await app.start(`/?link=tovrin://club/${today.club_idx}/meetup/${today.game_idx}`);
  await app.see("기록수정하기");
  const routes = () =>
    app.page.evaluate(() => window.tovrin?.navigationState?.()?.routes.map(({ name }) => name));
  // A start by link leaves the meetup as the sole route, so there is no earlier screen to return
  // to after the deletion.
  expect(await routes()).toEqual(["MeetupNavigation"]);
  await app.press("모임 메뉴");
  await app.press("삭제하기");
  await app.pressTwice("확인");
  await app.see("삭제되었습니다.");
  await app.see("잠실 스트라이커즈");
  await app.settle();
  // The club has replaced the deleted meetup instead of lying on top of it. The routes are read
  // once, hence the settling before.
  expect(await routes()).toEqual(["ClubsNavigation"]);
  await app.seeNo("아침 팀전");
  expect(await app.sent("api/club/game/delete")).toHaveLength(1);
});
