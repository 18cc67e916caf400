/*
 * Plays a regular game's evening through the HTTP interface of a running server: enrolling,
 * dealing lanes, typing scores and completing the sheet. Three sessions take part, the organiser,
 * a regular member of the same club and a stranger to it. Each test makes its own game with
 * `newGame`, whose helpers are bound to that game and act as the organiser unless given another
 * token, so tests share the server but no game.
 */
import { beforeAll, expect, test } from "vitest";

import type { LaneSeat } from "../../../src/features/games/lanes/types.ts";
import type { RecordListRow } from "../../../src/features/games/record/types.ts";
import type { GameRecordRow } from "../../../src/features/games/scoreboard/types.ts";
import type { GameMember } from "../../../src/features/games/waiting/types.ts";
import { people } from "../../auth/demo.ts";
import { clubs } from "../../clubs/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { games } from "../demo.ts";

const server = await startFileServer();
let owner: string;
let member: string;
let stranger: string;
beforeAll(async () => {
  const [regular] = await server.rows<{ memberId: number }>(
    "select member_id as memberId from club_members where club_id = ? and level = 20",
    clubs.own,
  );
  owner = await server.signIn();
  member = await server.signIn(regular);
  stranger = await server.signIn({ memberId: people.withoutGames });
});

const person = (memberName: string, more?: object) => ({
  memberName,
  birth: "",
  isFemale: false,
  isDisablePerson: false,
  isProPlayer: false,
  ...more,
});

/** A game of yesterday or of another seeded game's day, which nobody has answered. */
async function newGame(
  title: string,
  { dayOf, limit = 999 }: { dayOf?: number; limit?: number } = {},
) {
  // The day and centre are copied from a seeded game. Yesterday is the default because scores are
  // refused before the game's day.
  const [like] = await server.rows(
    "select played_on as game_date, center_id as center_idx from games where id = ?",
    dayOf ?? games.yesterday,
  );
  const club = { club_idx: clubs.own };
  const form = { game_type: 1, title, game_time: "19:00", game_number: 2, limit_member: limit };
  const made = await server.api("club/game/register", { ...club, ...like, ...form }, owner);
  const game_idx = Number(made.body["data"]);
  const api = <Data>(path: string, body: object = {}, token = owner) =>
    server.api<{ data: Data }>(path, { ...club, game_idx, ...body }, token);
  const v2 = <Answer>(method: string, path: string, body?: object, token = owner) =>
    server.apiv2<Answer>(method, `clubs/${clubs.own}/games/${game_idx}${path}`, body, token);
  const enrol = (members: object[], token = owner) =>
    v2("POST", "/admin/members", { levelCode: 1, members }, token);
  // `more` comes last, so a test can turn the default "R" into a completion with `is_complete:
  // "T"`.
  const insert = (score: object[], more?: object, token = owner) =>
    api("record/insert", { is_complete: "R", handi_socre_type: "", score, ...more }, token);
  // Enrols, deals and saves in one go. The rows it returns are what the tests send back as lanes
  // or extend with scores.
  async function seat(...members: object[]) {
    await enrol(members);
    const dealt = await api<LaneSeat[]>("club/game/lane/deploy", { type: "A", lane_number: "3" });
    await api("club/game/lane/save", { lane: dealt.body.data });
    return dealt.body.data;
  }
  return { game_idx, api, v2, enrol, insert, seat };
}

test("the limit holds at every door, and a second try enrols nobody twice", async () => {
  const { v2, enrol } = await newGame("정원", { limit: 2 });
  const attending = async () =>
    (await v2<GameMember[]>("GET", "/members?choice=T")).body.map((it) => it.clubMember.memberName);

  expect((await enrol([person("가람"), person("나래"), person("다솜")])).status).toBe(400);
  expect((await enrol([person("가람"), person("가람")])).status).toBe(400);
  // A free name shows that both refused requests enrolled nobody, not even the first of their
  // list.
  expect((await v2("GET", "/members/valid?memberName=가람&birth=")).status).toBe(200);
  // The second round meets a game that is already full and must still succeed, since its people
  // are in.
  for (let tries = 0; tries < 2; tries++)
    expect((await enrol([person("가람"), person("나래")])).status).toBe(200);
  expect(await attending()).toEqual(["가람", "나래"]);
  expect((await v2("GET", "/members/valid?memberName=가람&birth=")).status).toBe(400);

  // With 2 of 2 places taken, a member's own answer is refused, and so is the organiser's answer
  // for somebody else.
  expect((await v2("PATCH", "/choice", { choice: "T" }, member)).status).toBe(400);
  const { clubMemberId } = (await v2<GameMember[]>("GET", "/members?choice=W")).body[0] ?? {};
  expect((await v2("PATCH", "/admin/choice", { clubMemberId, choice: "T" })).status).toBe(400);
});

test("who lacks the right is refused", async () => {
  const { api, v2, enrol, insert, seat } = await newGame("권한");
  const lane = await seat(person("라온"));
  const choice = { clubMemberId: lane[0]?.clubmb_idx, choice: "W" };
  const refused = await Promise.all([
    v2("GET", "/members", undefined, stranger),
    v2("PATCH", "/choice", { choice: "T" }, stranger),
    v2("PATCH", "/admin/choice", choice, member),
    v2("GET", "/members/valid", undefined, member),
    enrol([person("마루")], member),
    api("club/game/lane/deploy", { type: "S", lane_number: "1" }, member),
    api("club/game/lane/add", {}, member),
    api("club/game/lane/save", { lane }, member),
    api("record/list", {}, stranger),
    insert([], {}, stranger),
    insert([], { is_complete: "T" }, member),
  ]);
  // Comparing whole lists makes a failure show which of the requests was let through.
  expect(refused.map(({ status }) => status)).toEqual(refused.map(() => 403));
  // A member may save the sheet but not change how scores are typed, hence 400 and not 403.
  expect((await insert([], { handi_socre_type: "T" }, member)).status).toBe(400);
  expect((await insert([], {}, member)).status).toBe(200);
  await insert([], { is_complete: "T" });
  // The same request passed before the completion: a completed sheet is closed to plain members.
  expect((await insert([], {}, member)).status).toBe(403);

  // A game four days ahead takes no scores, even from its organiser.
  const early = await newGame("나흘 뒤", { dayOf: games.toAnswer });
  expect((await early.insert([])).status).toBe(400);
});

test("a plan with a bowler or a seat twice, or with a stranger, changes nothing", async () => {
  const { api, seat, game_idx } = await newGame("배치");
  const [first, second] = await seat(person("바다"), person("새봄"));
  const [outsider] = await server.rows(
    "select id as clubmb_idx from club_members where club_id = ?",
    clubs.plain,
  );
  // Each row breaks one thing beside a valid first seat: the same bowler again, the same seat
  // again, lane 51, a bowler of another club.
  for (const other of [
    { ...first, lane_seat: 2 },
    { ...second, lane_seat: 1 },
    { ...second, lane_number: 51 },
    { ...second, ...outsider },
  ])
    expect((await api("club/game/lane/save", { lane: [first, other] })).status).toBe(400);
  // Seats 1 and 2 are those that `seat` saved, so no refused plan was written in part.
  expect(
    await server.rows("select seat from game_entries where game_id = ? order by 1", game_idx),
  ).toEqual([{ seat: 1 }, { seat: 2 }]);
});

test("typed scores hold what the game's setting says, and come back as typed", async () => {
  const { api, v2, insert, seat } = await newGame("핸디");
  const [bowler] = await seat(person("아라", { isFemale: true, isDisablePerson: true }));
  const board = async () => (await v2<GameRecordRow[]>("GET", "/records")).body[0];
  // The default of 0 makes a missing handicap fail the next check. With 0, the "FM" round below
  // could not be told from "F".
  const { clubHandicap, femaleHandicap = 0 } = (await board()) ?? {};
  expect(femaleHandicap).toBeGreaterThan(0);

  const score = [{ ...bowler, game1_input_score: "200", game2_input_score: null }];
  // `held` is what a typed 200 already includes: with a handicap of 15 the pure score is 185. The
  // list must give back 200 in every mode, and an empty game stays null instead of becoming a
  // score.
  for (const [mode, held] of Object.entries({ F: 0, T: clubHandicap ?? 0, FM: femaleHandicap })) {
    await insert(score, { handi_socre_type: mode });
    expect(await board()).toMatchObject({ game1PureScore: 200 - held, game2PureScore: null });
    expect((await api<RecordListRow[]>("record/list")).body.data).toMatchObject([
      { game1_input_score: 200, game2_input_score: null },
    ]);
  }
});

test("a sheet is refused for what was typed into it, not for what comes back unchanged", async () => {
  const { api, insert, seat } = await newGame("되돌림");
  const [first, second] = await seat(
    person("가온", { isFemale: true }),
    person("누리", { isFemale: true }),
  );
  const cells = (bowler: object | undefined, score: string) => ({
    ...bowler,
    game1_input_score: score,
    game2_input_score: null,
  });
  await insert([cells(first, "180"), cells(second, "170")], { handi_socre_type: "FM" });
  // Takes the second bowler off the lanes, while their 170 stays on the sheet.
  await api("club/game/lane/save", { lane: [first] });

  const FM = { handi_socre_type: "FM" };
  // The second bowler's 170 comes back as it was and is accepted along with the first one's new
  // 190.
  expect((await insert([cells(first, "190"), cells(second, "170")], FM, member)).status).toBe(200);
  // One point more for the bowler without a lane is a change, and the sheet is refused.
  expect((await insert([cells(first, "190"), cells(second, "171")], FM, member)).status).toBe(400);
  expect((await api<RecordListRow[]>("record/list")).body.data).toMatchObject([
    { game1_input_score: 190 },
    { game1_input_score: 170 },
  ]);

  // Another way to type scores is one only when the points differ.
  const [{ include } = { include: "" }] = await server.rows<{ include: string }>(
    "select include from clubs where id = ?",
    clubs.own,
  );
  // The organiser sets the club's own way of typing, after which a member's empty setting is no
  // change.
  await insert([], { handi_socre_type: include });
  expect((await insert([], { handi_socre_type: "" }, member)).status).toBe(200);
});

test("only a completion pushes", async () => {
  const { insert, game_idx } = await newGame("푸시");
  const pushes = () =>
    server.rows("select 1 from pushes where kind = 'game' and ref_id = ?", game_idx);
  // Each of these two lacks one half, the completion or the wish to push; the last request has
  // both.
  await insert([], { push: "T" });
  await insert([], { is_complete: "T", push: "F" });
  expect(await pushes()).toEqual([]);
  await insert([], { is_complete: "T", push: "T" });
  expect(await pushes()).not.toEqual([]);
});
