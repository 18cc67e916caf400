/*
 * Plays clubs' games and meetups while something gets in the way: another phone changes the same
 * data, or a request or its answer is lost. The page under test is driven through `app`; the other
 * phone is either `friend`, a second page, or the function that `asking` returns, which calls the
 * API directly. In a typical journey the page loads first, the other phone changes something next,
 * and the page saves last, from a view that is old by then. The outcome is mostly read from the
 * database, because a message on the screen does not tell what was stored.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { games } from "../../server/games/demo.ts";
import type { MeetupDetail } from "../../src/features/meetups/types.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack, openLastNightsRecords, pickToday, seeDuring } from "../support/steps.ts";

const UNKNOWN = "알 수 없는 오류가 발생했습니다.";
/**
 * These keys serve both as the parameters of a screen and as the body of API calls, so one object
 * names the game to either side.
 */
const meetup = { club_idx: clubs.own, game_idx: games.meetupToday };
const tonight = { club_idx: clubs.managed, game_idx: games.tonight };

/** The scores of a game, by nickname: one number for each game, "-" for none. */
async function scoresOf({ server }: App, gameId: number) {
  // A bowler without a first score but with 187 and 150 after it reads "- 187 150". Without the
  // "-" the gap would vanish, and a score in the wrong game would look right.
  const rows = await server.rows<{ name: string; scores: string }>(
    `select nick_name as name, group_concat(coalesce(score, '-'), ' ' order by game_no) as scores
     from scores join game_entries on game_entries.id = entry_id
       join club_members on club_members.id = club_member_id
     where game_id = ? group by club_member_id`,
    gameId,
  );
  return Object.fromEntries(rows.map(({ name, scores }) => [name, scores]));
}

/** Asks about one game on another phone. */
const asking =
  ({ server }: App, game: object, token: string) =>
  async <Data>(path: string, body: object = {}) => {
    // The body is spread last, so a call can add a game number or override a key of the game. The
    // status is checked here, with the path as its message, so that a failed preparation is not
    // mistaken for a fault of the page.
    const answer = await server.api<{ data: Data }>(path, { ...game, ...body }, token);
    expect(answer.status, path).toBe(200);
    return answer.body.data;
  };

/** The form of a new meetup or game, filled in as the club's last one was. */
async function openFilledForm(app: App, route: "MeetupCreate" | "GamesCreate", club_idx: number) {
  await app.open(route, { club_idx });
  await app.press(`${route === "GamesCreate" ? "정모" : "벙개"}의 최근 정보 불러오기`);
  // The name shows that the last game's values have arrived. A date picked before that could be
  // replaced by them.
  await expect.poll(() => app.field("모임 이름").inputValue()).not.toBe("");
  await pickToday(app);
}

/**
 * Returns after the confirmation and does not wait for the outcome, which differs from case to
 * case; callers look for the message themselves.
 */
async function deleteGame(app: App) {
  await app.press("게임삭제");
  await app.press("확인");
}

/** Another server may know a bowler by the same entry in all games of a meetup. */
const shareEntries = (app: App) =>
  app.page.route("**/api/club/game/detail", async (route) => {
    const answer = await (await route.fetch()).text();
    // The function sees every object at any depth, so an entry such as { gm_idx: 31, clubmb_idx: 7
    // } gets gm_idx 7 in each game. Entries then no longer tell one game of the meetup from
    // another.
    const body: unknown = JSON.parse(answer, (_, value: unknown) =>
      typeof value === "object" && value !== null && "gm_idx" in value && "clubmb_idx" in value
        ? { ...value, gm_idx: value.clubmb_idx }
        : value,
    );
    await route.fulfill({ json: body });
  });

journey.for([
  ["of its own", false, "게임이 삭제되었습니다."],
  ["of the meetup", true, "다른 사람이 게임을 변경했습니다."],
] as const)(
  "a game that is deleted twice takes no other with it, where bowlers have an entry %s",
  async ([, isShared, told], { app, friend }) => {
    // Both phones have loaded the meetup before either deletes, so the friend's later press comes
    // from a list that still has the deleted game.
    for (const phone of [app, friend]) {
      if (isShared) await shareEntries(phone);
      await phone.signIn();
      await phone.open("MeetupNavigation", meetup);
      await phone.see("기록수정하기");
    }
    // Games are known here by the ids of their scores, because their numbers move up when one
    // before them is deleted.
    const gameIds = async () =>
      (
        await app.server.rows<{ ids: string }>(
          `select group_concat(scores.id order by scores.id) as ids from scores
           join game_entries on game_entries.id = entry_id
           where game_id = ? group by game_no order by game_no`,
          games.meetupToday,
        )
      ).map(({ ids }) => ids);
    const [, ...others] = await gameIds();

    // The server deletes the game, but the page does not learn of it and shows the general error.
    await app.loseLine("api/game/record/delete");
    await seeDuring(app, UNKNOWN, deleteGame(app));
    await app.reconnect();
    // Set again after the reconnection, so that what the page now reads has shared entries as
    // well.
    if (isShared) await shareEntries(app);
    await seeDuring(app, "게임이 삭제되었습니다.", deleteGame(app));
    await seeDuring(friend, told, deleteGame(friend));

    // A second request for game 1 would delete the game that has moved up to number 1. The page
    // must therefore find out by reading, and the friend must send nothing at all.
    expect(await app.sent("api/game/record/delete")).toHaveLength(1);
    expect(await friend.sent("api/game/record/delete")).toEqual([]);
    expect(await gameIds()).toEqual(others);
  },
);

journey("games that others add to a meetup stay", async ({ app }) => {
  const token = await app.signIn();
  const countGames = async () => {
    const [game] = await app.server.rows<{ game_count: number }>(
      "select game_count from games where id = ?",
      games.meetupToday,
    );
    return game?.game_count ?? 0;
  };
  const ask = asking(app, meetup, token);
  // The count is read anew for each call, so two calls in a row add two games instead of asking
  // for the same number twice.
  const addGame = async () => ask("club/game/modify", { game_number: (await countGames()) + 1 });
  await app.open("MeetupNavigation", meetup);
  await app.see("기록수정하기");
  // With n games on the screen, the server now has n + 2. A press that asked for n + 1 would take
  // one of them away again, so the page must show the last game and send no change.
  for (let added = 0; added < 2; added++) await addGame();
  await app.press("게임 추가");
  await app.see(`G${await countGames()}`);
  expect(await app.sent("api/club/game/modify")).toEqual([]);

  await app.open(["MeetupNavigation", "Edit"], meetup);
  // The form must hold the old number of games before another is added, or there would be no
  // conflict to test.
  await expect.poll(() => app.field("모임 이름").inputValue()).not.toBe("");
  await addGame();
  await app.field("모임 이름").fill("별빛 한판");
  await seeDuring(app, "변경되었습니다.", app.press("만들기"));
  const [edit] = await app.sent("api/club/game/modify");
  // The number sent has to include the game added while the form was open; the old number would
  // remove it together with the change of name.
  expect(edit?.postDataJSON()).toMatchObject({
    title: "별빛 한판",
    game_number: String(await countGames()),
  });
});

journey("a game's form leaves what others have changed meanwhile", async ({ app }) => {
  const game = { club_idx: clubs.own, game_idx: games.toAnswer };
  const ask = asking(app, game, await app.signIn());
  await app.open(["GamesNavigation", "Edit"], game);
  const name = app.field("모임 이름");
  await expect.poll(() => name.inputValue()).not.toBe("");
  const title = await name.inputValue();
  // The fee changes after the form was filled, so the form still holds the old one and must not
  // write it back.
  await ask("club/game/modify", { fee: "만 원" });

  await name.fill("별빛 정모");
  await app.press("다음단계");
  await app.page.getByRole("switch", { name: "클럽원에게 참불 푸시를 발송합니다." }).click();
  // This save reaches the server, name and push included, although the page is told nothing.
  await app.loseLine("api/club/game/modify");
  await seeDuring(app, UNKNOWN, app.press("모임 수정"));
  await app.reconnect();
  // The name was changed in silence: putting it back is a change, too.
  await app.press("뒤로");
  await name.fill(title);
  await app.press("다음단계");
  await app.press("모임 수정");
  await app.see("변경되었습니다.");
  const { aGameSchedule } = await ask<MeetupDetail>("club/game/detail");
  expect(aGameSchedule).toMatchObject({ title, fee: "만 원" });
  const asked = `select distinct count(*) as times from pushes
    where kind = 'game' and ref_id = ? and text like '%참석 여부%' group by member_id`;
  // One row with 1 means that each member who was asked got exactly one push. A second push by the
  // repeated save would show as 2, and no push at all as an empty list.
  expect(await app.server.rows(asked, games.toAnswer)).toEqual([{ times: 1 }]);
});

/**
 * Only the event is sent, and the visibility state itself stays as it was. It makes the page read
 * again what others have changed.
 */
const unlock = (app: App) =>
  app.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
const alert = (app: App) => app.page.getByRole("alertdialog");

/** Who bowls tonight, and whose game it is: that member is at the other phone. */
async function tonightOnAnotherPhone(app: App) {
  // The columns are named as the API names its fields, so that a seat can be sent back as it is,
  // with scores or another lane added. Only bowlers with a lane are listed, in the order of lanes
  // and seats, which lets callers pick them by position.
  const { server } = app;
  const [game] = await server.rows<{ owner: number }>(
    "select member_id as owner from games join club_members on club_members.id = owner_id where games.id = ?",
    games.tonight,
  );
  const owner = game?.owner ?? 0;
  const seats = await server.rows<{
    clubmb_idx: number;
    name: string;
    member_id: number;
    lane_number: number;
    lane_seat: number;
  }>(
    `select club_member_id as clubmb_idx, nick_name as name, member_id, lane as lane_number, seat as lane_seat
     from game_entries join club_members on club_members.id = club_member_id
     where game_id = ? and lane is not null order by lane, seat`,
    games.tonight,
  );
  // This signs in to the server alone and leaves the page's own session untouched.
  const ask = asking(app, tonight, await server.signIn({ memberId: owner }));
  return { ask, seats, owner };
}

journey("own scores lie over what others enter meanwhile", async ({ app }) => {
  const { ask, seats } = await tonightOnAnotherPhone(app);
  const me = seats.find(({ member_id }) => member_id === people.demo);
  // Only the given games are sent, on top of the member's own seat.
  const enter = (scores: object) =>
    ask("record/insert", { is_complete: "R", score: [{ ...me, ...scores }] });
  await app.signIn();
  await app.open(["GamesNavigation", "RecordSelf"], {
    clubId: clubs.managed,
    gameId: games.tonight,
  });
  await app.field("게임 1").fill("187");

  await enter({ game2_input_score: 201 });
  await unlock(app);
  // The refresh has to bring in game 2 and yet keep the 187 of game 1, which is typed but not
  // saved.
  await expect.poll(() => app.field("게임 2").inputValue()).toBe("201");
  expect(await app.field("게임 1").inputValue()).toBe("187");
  // No refresh follows, so the page saves while it still shows 201 for game 2 and nothing for game
  // 3. Cells that were not typed in must not be sent back as they look.
  await enter({ game2_input_score: 202, game3_input_score: 150 });

  await app.loseLine(`apiv2/clubs/${clubs.managed}/games/${games.tonight}/my-record`);
  await seeDuring(app, UNKNOWN, app.press("저장"));
  await app.reconnect();
  // The server holds the score, which was another game's.
  await app.field("게임 1").fill("");
  // The 187 moves from game 1 to game 2. The page must clear a score whose saving was never
  // confirmed to it, which gives "- 187 150": the own 187 beats 202, and the other phone's 150
  // stays.
  await app.field("게임 2").fill("187");
  await app.press("저장");
  await app.see("저장되었습니다.");
  expect((await scoresOf(app, games.tonight))[me?.name ?? ""]).toBe("- 187 150");
});

/** Presses "저장", and holds the save back once all that it reads before has come. */
async function saveHeldBack(app: App, path: string): Promise<() => Promise<void>> {
  // Two promises meet here: one tells that the save has been asked for, the other lets it go on.
  // The caller can thus change data after the page's last reading and before its writing.
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  const asked = Promise.withResolvers<void>();
  await app.page.route(`**/${path}`, async (route) => {
    // Reads must pass. A held read would keep the save from being sent, and the wait for it below
    // would not end.
    if (route.request().method() !== "GET") {
      asked.resolve();
      await released;
    }
    await route.fallback();
  });
  await app.press("저장");
  await asked.promise;
  // The route stays in place, but its promise is settled by then, so later saves to the same path
  // pass without a stop.
  return async () => {
    release();
    await app.see(/^저장되었습니다/);
    await app.settle();
  };
}

journey("scores that cross on their way all stay", async ({ app, friend }) => {
  const { ask, seats, owner } = await tonightOnAnotherPhone(app);
  const me = seats.find(({ member_id }) => member_id === people.demo);
  const [second, third] = seats.filter((seat) => seat !== me);
  // One lane: the sheet draws no others before they are near.
  const lane = [me, second, third].map((seat, index) => ({
    ...seat,
    lane_number: 1,
    lane_seat: index + 1,
  }));
  await ask("club/game/lane/save", { lane });
  const ids = { clubId: clubs.managed, gameId: games.tonight };
  const token = await app.signIn();
  await friend.signIn(owner);
  // The two rounds differ in which save arrives first: the friend's in game 1, this page's in game
  // 2. Neither order may cost a score.
  for (const game of [1, 2]) {
    await app.open(["GamesNavigation", "RecordSelf"], ids);
    await app.field(`게임 ${game}`).fill("187");
    await friend.open(["GamesNavigation", "Record"], tonight);
    await friend.field(`${second?.name} G${game}`).fill("166");
    if (game === 1) await friend.field(`${me?.name} G3`).fill("150");
    // In the wrong row at first.
    await friend.field(`${me?.name} G${game}`).fill("166");
    // Typed and taken back, the cell is as it was before. If the friend's save sent it as empty,
    // it would wipe out the 187 that the other page saves.
    await friend.field(`${me?.name} G${game}`).fill("");

    const saves = [
      await saveHeldBack(app, `apiv2/clubs/${ids.clubId}/games/${ids.gameId}/my-record`),
      await saveHeldBack(friend, "api/record/insert"),
    ];
    const score = [{ ...third, [`game${game}_input_score`]: 177 }];
    // Entered while both saves are held back, so neither page has seen it. The friend's sheet
    // shows this bowler as well and must leave the 177 alone.
    await ask("record/insert", { is_complete: "R", score });
    for (const finish of game === 1 ? saves.reverse() : saves) await finish();
  }
  // Each number comes from one source: 187 from the member's page, 166 and 150 from the friend's,
  // and 177 from the direct call.
  expect(await scoresOf(app, games.tonight)).toEqual({
    [me?.name ?? ""]: "187 187 150",
    [second?.name ?? ""]: "166 166",
    [third?.name ?? ""]: "177 177",
  });

  // The same crossing on a meetup's sheet, with the first two bowlers of game 2: one is typed on
  // the page, the other comes by a direct call.
  const [own, other] = await app.server.rows<{ name: string; gm_idx: number; member_idx: number }>(
    `select nick_name as name, scores.id as gm_idx, member_id as member_idx
     from scores join game_entries on game_entries.id = entry_id
       join club_members on club_members.id = club_member_id
     where game_id = ? and game_no = 2 order by gm_idx`,
    games.meetupToday,
  );
  const score = [{ gm_idx: other?.gm_idx, member_idx: other?.member_idx, score: 177 }];
  const askMeetup = asking(app, meetup, token);
  await app.open(["MeetupNavigation", "Record"], { ...meetup, game_seq: "2" });
  await app.field(`${own?.name} 점수`).fill("188");
  const finish = await saveHeldBack(app, "api/game/record/insert");
  await askMeetup("game/record/insert", { record: [{ game_seq: 2, score }] });
  await finish();
  const stored = await scoresOf(app, games.meetupToday);
  // The last three characters are the score of the last game with teams: "150 188" gives "188".
  expect([own, other].map((bowler) => stored[bowler?.name ?? ""]?.slice(-3))).toEqual([
    "188",
    "177",
  ]);
});

async function confirmChange(app: App, name = "") {
  // The alert names the bowlers whose typed scores have lost their place, so nothing typed
  // disappears unmentioned.
  await alert(app).getByText(`입력한 점수의 자리가 없어진 선수: ${name}`).waitFor();
  // Looked for inside the alert, so that a button of the same name on the screen below is not
  // pressed.
  await app.press("확인", alert(app));
}

journey(
  "a game's sheet outlasts a change of its lanes and of what scores hold",
  async ({ app }) => {
    const { ask, seats } = await tonightOnAnotherPhone(app);
    const [gone, second, third] = seats;
    const names = [gone, second, third].map((seat) => seat?.name ?? "");
    const cells = { game2_input_score: 180, game3_input_score: 170 };
    // Everybody gets 180 and 170 in games 2 and 3 before the sheet opens; these are the scores
    // that must come through unchanged.
    await ask("record/insert", {
      is_complete: "R",
      score: seats.map((seat) => ({ ...seat, ...cells })),
    });
    await app.signIn();
    await app.open(["GamesNavigation", "Record"], tonight);
    for (const name of names) await app.field(`${name} G1`).fill("188");

    // Two changes at once lie behind the open sheet: the first bowler loses the lane, and scores
    // now include the handicap.
    await ask("club/game/lane/save", { lane: seats.slice(1) });
    // The undefined overrides the game's number from `tonight`, so the setting is not asked for as
    // one of this game.
    await ask("club/admin/handicap/modify", { game_idx: undefined, include: "T" });
    // This press saves nothing yet. It brings up both changes, and the sheet keeps the typed 188
    // for those who still have a place.
    await app.press("저장");
    await app.see(/점수 입력 방식이\s'핸디 포함'으로 변경되었습니다./);
    await confirmChange(app, names[0]);
    await app.see("핸디 포함 점수를 입력합니다.");
    expect(await app.field(`${names[1]} G1`).inputValue()).toBe("188");
    await app.press("저장");
    await app.see("저장되었습니다.");

    // With handicap 188 is what was typed, and 180 without it what had been bowled.
    await app.open(["GamesNavigation", "Record"], tonight);
    await expect.poll(() => app.field(`${names[1]} G1`).inputValue()).toBe("188");
    const stored = await scoresOf(app, games.tonight);
    // Game 1 is left out, since its scores were typed with handicap. The list has a pair for each
    // seat, so the bowler taken off the lanes has kept the earlier scores, too.
    expect(Object.values(stored).map((scores) => scores.split(" ").slice(-2))).toEqual(
      seats.map(() => ["180", "170"]),
    );
  },
);

journey("what typed scores hold changes only with a word", async ({ app }) => {
  const { ask, owner } = await tonightOnAnotherPhone(app);
  await app.signIn(owner);
  await app.open(["GamesNavigation", "Record"], tonight);
  await app.press("핸디 입력 방식");
  await app.press("핸디 포함");
  await app.press("선수/레인변경");
  await app.press("배치 완료");
  await app.settle();
  // The member chose this setting on this phone, so the way through the lane board must neither
  // ask about it nor undo it.
  await app.see("핸디 포함 점수를 입력합니다.");

  await app.press("선수/레인변경");
  // An empty list of scores changes no score, only what scores hold. It comes while the lane board
  // is open, and the way back to the sheet has to ask first.
  await ask("record/insert", { is_complete: "R", handi_socre_type: "FM", score: [] });
  await app.press("배치 완료");
  await alert(app).getByText("점수 입력 방식이 '여성핸디 포함'으로 변경되었습니다.").waitFor();
  await app.press("확인", alert(app));
  await app.see("여성핸디 포함 점수를 입력합니다.");
});

journey("a meetup's sheet outlasts a change of its teams and games", async ({ app }) => {
  const ask = asking(app, meetup, await app.signIn());
  type Team = { joins: { club_nick_name: string }[] };
  // Index 1 is the second game, the one whose sheet is opened below.
  const { aGames } = await ask<{ aGames: { aTeams: Record<string, Team> }[] }>("club/game/detail");
  const teams = Object.entries(aGames[1]?.aTeams ?? {}).map(([teamName, { joins }]) => ({
    teamName,
    teamMember: joins,
  }));
  const [gone, ...others] = teams.flatMap((team) => team.teamMember);
  const names = [gone, ...others].map((bowler) => bowler?.club_nick_name ?? "");
  // The comparison is by identity, which works because `gone` was taken out of these same lists.
  const left = teams.map((team) => ({
    ...team,
    teamMember: team.teamMember.filter((bowler) => bowler !== gone),
  }));

  await app.open(["MeetupNavigation", "Record"], { ...meetup, game_seq: "2" });
  for (const name of names) await app.field(`${name} 점수`).fill("188");
  // The teams must be saved before game 1 is deleted: afterwards this game has number 1, and the 2
  // would mean the one behind it.
  await ask("club/game/team/save", { game_seq: 2, team: left });
  await ask("game/record/delete", { game_seq: 1 });
  await app.press("저장");
  await confirmChange(app, names[0]);
  // The sheet has followed its game to the new number and has kept what was typed for the bowlers
  // who remain.
  expect(await app.field(`${names[1]} 점수`).inputValue()).toBe("188");
  await app.press("저장");
  await app.see("저장되었습니다");
  const stored = await scoresOf(app, games.meetupToday);
  // One single score for each name shows that the 188 went into the right game and into no other,
  // and the removed bowler is missing altogether.
  expect(stored).toEqual(Object.fromEntries(names.slice(1).map((name) => [name, "188"])));
});

async function overwrite(app: App, button: string) {
  // The first press runs into the other's change and saves nothing; the second, after the alert,
  // overwrites it. The screen that follows depends on the button, hence the three texts.
  await app.press(button);
  await alert(app).getByText("다른 사람이 배치를 변경했습니다.").waitFor();
  await app.press("확인", alert(app));
  await app.press(button);
  await app.see(/등록 \/ 수정|기록하기|점수를 입력합니다./);
  await app.settle();
}

journey("the later save of a lane plan or of teams wins, after a word", async ({ app }) => {
  const { ask, seats, owner } = await tonightOnAnotherPhone(app);
  await app.signIn(owner);
  await app.open(["GamesNavigation", "Record"], tonight);
  await app.press("선수/레인변경");
  const remove = (seat = 0) => app.press(`${seats[seat]?.name} 빼기`);
  const countPlaced = async () =>
    (
      await app.server.rows(
        "select 1 from game_entries where game_id = ? and lane is not null",
        games.tonight,
      )
    ).length;
  await remove(0);
  // The other phone takes out the last bowler, while this board has taken out the first.
  await ask("club/game/lane/save", { lane: seats.slice(0, -1) });
  await overwrite(app, "배치 완료");
  // One bowler fewer means that one plan has replaced the other. A mixture of both would have left
  // out two.
  expect(await countPlaced()).toBe(seats.length - 1);

  // What the member has saved without an answer is nobody else's change.
  await app.press("선수/레인변경");
  await remove(1);
  await app.loseAnswer("api/club/game/lane/save", 1);
  await seeDuring(app, UNKNOWN, app.press("배치 완료"));
  // The server already holds the plan without the second bowler. If the page took that for
  // somebody else's, the next press would only ask, and the count would stay at two fewer instead
  // of three.
  await remove(2);
  await app.press("배치 완료");
  await app.settle();
  expect(await countPlaced()).toBe(seats.length - 3);

  const askMeetup = asking(app, { ...meetup, game_seq: 3 }, await app.signIn());
  await app.open(["MeetupNavigation", "Deploy"], { ...meetup, game_seq: "3", teams_count: "2" });
  await app.see("A팀");
  // The board with two teams is open by now, and the other phone sets up the same game as a single
  // group.
  const team = await askMeetup("club/game/team/deploy", { team_list: ["개인전"] });
  await askMeetup("club/game/team/save", { team });
  await overwrite(app, "확인");
  const names = "select name from meetup_teams where game_id = ? and game_no = 3 order by name";
  // The single group is gone: the later save replaces the teams and does not add to them.
  expect(await app.server.rows(names, games.meetupToday)).toEqual([
    { name: "A팀" },
    { name: "B팀" },
  ]);

  // As from a board that does not show yet that the game has teams.
  await app.open(["MeetupNavigation", "Deploy"], { ...meetup, game_seq: "3", teams_count: "1" });
  await app.see("선수추가");
  await overwrite(app, "확인");
});

journey("what a lost answer hides is found, and not done twice", async ({ app }) => {
  const token = await app.signIn();
  // Table and condition go into the statement as they are, so pass only text written in this
  // journey.
  const count = async (table: string, where: string) =>
    (await app.server.rows(`select 1 from ${table} where ${where}`)).length;

  // The second try has another name.
  for (const [route, save] of [
    ["MeetupCreate", ["만들기"]],
    ["GamesCreate", ["다음단계", "모임 등록"]],
  ] as const) {
    await openFilledForm(app, route, clubs.own);
    // Keyboards leave a blank behind a word.
    await app.field("모임 이름").fill("별빛 한판 ");
    // The last button is the one that sends; those before it only lead through the steps of the
    // form.
    const last = save.at(-1) ?? "";
    for (const button of save.slice(0, -1)) await app.press(button);
    await app.page.getByRole("switch", { name: "클럽원에게 참불 푸시를 발송합니다." }).click();
    // The game is made under the first name, but the page does not know it.
    await app.loseLine("api/club/game/register");
    await seeDuring(app, UNKNOWN, app.press(last));
    await app.reconnect();
    if (save.length > 1) await app.press("뒤로");
    await app.field("모임 이름").fill(`${route} 한판`);
    for (const button of save) await app.press(button);
    await app.see("등록되었습니다.");
    // None with the first name and one with the second: the game already made was found and
    // renamed. The blank that was typed behind the name must not hinder the search.
    expect(await count("games", "title = '별빛 한판'")).toBe(0);
    expect(await count("games", `title = '${route} 한판'`)).toBe(1);

    await app.see(`${route} 한판`);
    await app.settle();
    const [made] = await app.server.rows<{ game_idx: number }>(
      "select id as game_idx from games where title = ?",
      `${route} 한판`,
    );
    const asked = await app.server.rows(
      `select distinct count(*) as times from pushes
       where kind = 'game' and ref_id = ? group by member_id`,
      made?.game_idx ?? 0,
    );
    // The second save renames the game and must not push again, which would give 2.
    expect(asked).toEqual([{ times: 1 }]);

    // The heart does not show yet that the game is liked.
    await app.server.api("club/game/like/update", { club_idx: clubs.own, ...made }, token);
    // The page still shows 0, so the press means "like". If it merely switched the state on the
    // server, the like would be lost, and the count below would be 0.
    await app.press("좋아요 0");
    await app.settle();
    await app.page.getByLabel("좋아요 취소 1").waitFor();
    expect(await count("likes", `kind = 'game' and target_id = ${made?.game_idx}`)).toBe(1);

    // Only the answer is lost, and no second press follows: the page has to find out for itself
    // that the reminder went out, and to report success.
    await app.loseAnswer("api/club/game/remind", 1);
    await app.press(route === "GamesCreate" ? "참불요청 알림(1회)" : "참불요청 푸시발송(1회)");
    await app.press(route === "GamesCreate" ? "확인" : "푸시보내기");
    await app.see(/알림을 모두 보냈습니다|푸시 발송이 완료되었습니다./);

    await app.loseAnswer("api/club/game/delete", 1);
    await app.press("모임 메뉴");
    await app.press("삭제하기");
    await app.press("확인");
    // The anchors demand this message alone, as after a deletion whose answer did arrive.
    await app.see(/^삭제되었습니다\.$/);
    expect(await count("games", `title = '${route} 한판'`)).toBe(0);
  }

  await openLastNightsRecords(app);
  const settings = app.page.getByLabel("기록 수정 및 삭제").filter({ visible: true });
  const before = await count("practices", `member_id = ${people.demo}`);
  await settings.first().click();
  await app.loseAnswer("api/my/practice/delete", 1);
  await app.press("삭제하기");
  await app.press("확인");
  // The question goes only after a success.
  await app.seeNo(/해당 기록을 삭제하시겠습니까?/);
  // Exactly one record fewer: the lost answer led neither to a failure nor to the deletion of a
  // second one.
  expect(await count("practices", `member_id = ${people.demo}`)).toBe(before - 1);
});

journey("a game like somebody else's is made all the same", async ({ app }) => {
  const { server } = app;
  await app.signIn();
  await openFilledForm(app, "MeetupCreate", clubs.own);
  await app.field("모임 이름").fill("별빛 한판");
  // Here the request itself does not arrive, so the member has no game on the server yet.
  await app.cut("api/club/game/register", 1);
  // The wait starts before the press, because a request that has already gone out would be missed.
  const request = app.page.waitForRequest("**/api/club/game/register");
  await seeDuring(app, UNKNOWN, app.press("만들기"));
  const [other] = await server.rows<{ member_id: number }>(
    "select member_id from club_members where club_id = ? and level between 10 and 90 and member_id <> ?",
    clubs.own,
    people.demo,
  );
  const token = await server.signIn({ memberId: other?.member_id });
  // Another member registers the very same content. Alike in everything but its owner, this game
  // must not be taken for the one whose answer is missing.
  const likeIt = (await request).postDataJSON() as object;
  expect((await server.api("club/game/register", likeIt, token)).status).toBe(200);
  await app.press("만들기");
  await app.see("등록되었습니다.");
  // One game is the other member's and one the own; a single one would mean that the page had
  // claimed the wrong game.
  expect(await server.rows("select 1 from games where title = '별빛 한판'")).toHaveLength(2);
});

journey("people entered without an answer are corrected, not entered twice", async ({ app }) => {
  const ids = { clubId: clubs.own, gameId: games.toAnswer };
  const path = `apiv2/clubs/${ids.clubId}/games/${ids.gameId}/admin/members`;
  await app.signIn();
  await app.open(["GamesNavigation", "GameMemberCreate"], ids);
  const names = app.field("이름");
  await names.fill("가람");
  await app.press("+ 추가");
  await names.nth(1).fill("나래");
  await app.settle();
  // Both names are stored, though the page reports an error and keeps its form open for changes.
  await app.loseLine(path);
  await seeDuring(app, UNKNOWN, app.press("저장하기"));
  await app.reconnect();
  await names.first().fill("가온");
  await app.page.getByLabel("삭제").click();
  await app.press("저장하기");
  await app.see("저장되었습니다.");
  // The first entry was renamed, as nothing is left under its old name. The second, taken off the
  // form, is still there with level 0 instead of 1.
  expect(
    await app.server.rows(
      "select nick_name, level from club_members where nick_name in ('가람', '가온', '나래') order by id",
    ),
  ).toEqual([
    { nick_name: "가온", level: 1 },
    { nick_name: "나래", level: 0 },
  ]);

  // Somebody else of the same name, who never reaches the server.
  await app.settle();
  await app.open(["GamesNavigation", "GameMemberCreate"], ids);
  await names.fill("가온");
  await app.field("생년월일 8자리").fill("19950101");
  await app.settle();
  await app.cut(path);
  // The stored member of the same name must not count as this one having been saved, so the error
  // has to be shown.
  await seeDuring(app, UNKNOWN, app.press("저장하기"));
});

journey("nobody types scores that they could not save", async ({ app }) => {
  await app.signIn();
  const { ask } = await tonightOnAnotherPhone(app);
  // Completed while the member signed in here is not the one who made the game, which is what the
  // notice below rests on.
  await ask("record/insert", { is_complete: "T", score: [] });
  await app.open("GamesNavigation", tonight);
  await app.press("수정");
  await app.see("완료된 정모의 점수는 모임을 만든 회원만 수정할 수 있습니다.");
  // The notice alone is not enough: the cells must be locked as well, or typed scores would be
  // lost at the save.
  expect(await app.page.getByLabel(/ G1$/).first().isEditable()).toBe(false);
});

/**
 * Each sheet brings the path of its save, its way in and the label of a score, so one journey can
 * go through all of them.
 */
const sheets = [
  {
    name: "of a game",
    path: "api/record/insert",
    open: (app: App) => app.open(["GamesNavigation", "Record"], tonight),
    field: / G1$/,
  },
  {
    name: "of one's own",
    path: `apiv2/clubs/${clubs.managed}/games/${games.tonight}/my-record`,
    open: (app: App) =>
      app.open(["GamesNavigation", "RecordSelf"], { clubId: clubs.managed, gameId: games.tonight }),
    field: "게임 1",
  },
  {
    name: "of a meetup",
    path: "api/game/record/insert",
    open: (app: App) => app.open(["MeetupNavigation", "Record"], meetup),
    field: / 점수$/,
  },
];

journey.for(sheets)(
  "no score is typed that a save under way would leave behind: $name",
  async ({ path, open, field }, { app }) => {
    await app.signIn();
    await open(app);
    const score = app.page.getByRole("textbox", { name: field }).first();
    await score.fill("187");
    await app.settle();
    await app.cut(path);
    // The save is cut off and held back as well: it stays under way until `send` is called, and
    // then it fails.
    const send = await holdBack(app, path);
    await app.press("저장");
    // A score typed now would not be in the request that is already out, so the cell has to be
    // locked until the outcome is known.
    await expect.poll(() => score.isEditable()).toBe(false);
    send();
    // After the failure the cell opens again with its 187, ready for another try.
    await expect.poll(() => score.isEditable()).toBe(true);
    expect(await score.inputValue()).toBe("187");
  },
);

/** A meetup's teams by game: how many bowl, and how many have a score. */
const teamsOf = (app: App) =>
  app.server.rows<{ bowlers: number; scores: number }>(
    `select count(*) as bowlers, count(score) as scores
     from scores join game_entries on game_entries.id = entry_id
     where game_id = ? group by game_no order by game_no`,
    games.meetupToday,
  );

journey("a game whose first scores have just come is deleted only knowingly", async ({ app }) => {
  const ask = asking(app, meetup, await app.signIn());
  await app.open("MeetupNavigation", meetup);
  await app.press("G2");
  await app.see("게임삭제");
  await app.settle();
  const { aGames } = await ask<MeetupDetail>("club/game/detail");
  const [team] = Object.values(aGames[1]?.aTeams ?? {});
  // One team of game 2 gets its first scores after the page has shown the game without them.
  const score = team?.joins?.map(({ gm_idx, member_idx }) => ({ gm_idx, member_idx, score: 171 }));
  await ask("game/record/insert", { record: [{ game_seq: 2, score }] });
  const before = await teamsOf(app);

  await deleteGame(app);
  await app.see("다른 사람이 점수를 입력했습니다.");
  await app.press("확인");
  // The first attempt only tells of the new scores; nothing has been deleted.
  expect(await teamsOf(app)).toEqual(before);
  await app.settle();
  // The member has now been told of the scores, so the same steps delete the game, and only the
  // first one remains.
  await seeDuring(app, "게임이 삭제되었습니다.", deleteGame(app));
  expect(await teamsOf(app)).toEqual(before.slice(0, 1));
});

journey("teams go to the game that they were set for, whatever its number", async ({ app }) => {
  const ask = asking(app, meetup, await app.signIn());
  // The numbers of bowlers and scores serve to recognise the second game after it has moved up.
  const [, second] = await teamsOf(app);
  await app.open(["MeetupNavigation", "Deploy"], { ...meetup, game_seq: "2", edit: true });
  await app.see("선수추가");
  // Game 2 becomes game 1 while its teams are on the board.
  await ask("game/record/delete", { game_seq: 1 });
  await app.press("확인");
  await app.see("기록하기");
  // A single row equal to the old second game: the teams went to it under its new number, with its
  // scores kept. Saved under number 2, they would have shown up as a second row.
  expect(await teamsOf(app)).toEqual([second]);

  await app.press("G2");
  await app.press("세팅하기");
  await app.see("선수추가");
  // The same shift for a game that is only now getting its teams: set up as G2, it is number 1
  // when it is saved.
  await ask("game/record/delete", { game_seq: 1 });
  await app.press("확인");
  await app.see("기록하기");
  expect(await teamsOf(app)).toMatchObject([{ scores: 0 }]);

  // A second game is added, so that one moves up to number 1 when the game on the board is
  // deleted.
  await ask("club/game/modify", { game_number: 2 });
  await app.open(["MeetupNavigation", "Deploy"], { ...meetup, game_seq: "1", edit: true });
  await app.see("선수추가");
  await ask("game/record/delete", { game_seq: 1 });
  await app.press("확인");
  await app.see("다른 사람이 게임을 삭제했습니다.");
  // No teams anywhere: they were not given to the game that now has the deleted one's number.
  expect(await teamsOf(app)).toEqual([]);
  await app.press("확인", alert(app));
  await app.press("뒤로");
  await app.see("Game 1");
  await app.seeNo("G2");
});

journey("a guest who has a score is not removed", async ({ app }) => {
  const ask = asking(app, meetup, await app.signIn());
  const [guest] = await ask<object[]>("club/admin/member/newjoin", {
    new_member: [{ new_member_name: "손님" }],
  });
  const teamMember = [{ ...guest, member_handi: 0 }];
  // The guest has to be in a team first, because only then is there an entry to which a score can
  // be given.
  await ask("club/game/team/save", { game_seq: 3, team: [{ teamName: "개인전", teamMember }] });
  type Seat = { gm_idx: string; member_idx: string | null };
  type Game = { aTeams: Record<string, { joins: Seat[] }> };
  const { aGames } = await ask<{ aGames: Game[] }>("club/game/detail");
  const score = aGames[2]?.aTeams["개인전"]?.joins.map(({ gm_idx, member_idx }) => ({
    gm_idx,
    member_idx,
    score: "171",
  }));
  await ask("game/record/insert", { record: [{ game_seq: 3, score }] });

  await app.open(["MeetupNavigation", "Deploy"], { ...meetup, game_seq: "3", edit: true });
  await app.press("선수추가");
  await app.press("게스트 등록 / 수정");
  await seeDuring(app, "점수가 입력된 선수는 삭제할 수 없습니다.", app.press("손님 삭제"));
  // This press works only if the guest is still listed, which proves that the first one removed
  // nobody.
  await app.press("손님 삭제");
});

/** Each is left while its save is under way. */
const leftForms = [
  {
    name: "own scores",
    path: `apiv2/clubs/${clubs.managed}/games/${games.tonight}/my-record`,
    // Goes in through the game's own screen, so that one step back has a screen to land on.
    async open(app: App) {
      await app.open("GamesNavigation", tonight);
      await app.press("등록 / 수정");
      await app.press("나의 기록");
      await app.field("게임 1").fill("187");
    },
    save: (app: App) => app.press("저장"),
    steps: 1,
    shows: "등록 / 수정",
  },
  {
    name: "a new game",
    path: "api/club/game/register",
    async open(app: App) {
      await openFilledForm(app, "GamesCreate", clubs.managed);
      // The form is left from its second step, so it takes two steps back to reach the club.
      await app.press("다음단계");
    },
    save: (app: App) => app.press("모임 등록"),
    steps: 2,
    shows: "클럽 탈퇴하기",
  },
  {
    name: "linked lane games",
    path: "api/lps/record/update",
    async open(app: App) {
      const [linked] = await app.server.rows<{ record_idx: number }>(
        `select entry_id as record_idx from lane_links join records using (entry_id)
         where member_id = ?`,
        people.demo,
      );
      await app.open("GamesLpsEdit", linked);
      // The number in the button shows that the linked games have been loaded; before that there
      // is nothing to save.
      await app.see(/저장\(\d\)/);
    },
    save: (app: App) => app.text(/저장\(\d\)/).click(),
    steps: 1,
    shows: "클럽 탈퇴하기",
  },
];

journey.for(leftForms)(
  "the answer to a form that was left closes nothing else: $name",
  async ({ path, open, save, steps, shows }, { app }) => {
    await app.signIn();
    // The club's screen lies at the bottom. If a late answer closed one screen too many, the text
    // expected at the end would be gone.
    await app.open("ClubsNavigation", { club_idx: clubs.managed });
    await app.see("클럽 탈퇴하기");
    await open(app);
    // The save stays unanswered until the form has been left, so its success arrives when another
    // screen is on top.
    const answer = await holdBack(app, path);
    await save(app);
    for (let step = 0; step < steps; step++) await app.press("뒤로");
    await app.rest();
    answer();
    await app.settle();
    // Without a request there would have been no late answer, and the last check would prove
    // nothing.
    expect(await app.sent(path)).not.toEqual([]);
    await app.see(shows);
  },
);
