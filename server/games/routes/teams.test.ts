/*
 * Plays through a meetup's line-ups and scores over the server's routes. The data is reset and the
 * demo member signed in again before each test, so tests may delete games and remove people
 * freely. Most of them change something through ask and then read the state back through the
 * detail route with gamesNow or bowlersOf.
 */
import { beforeEach, expect, test } from "vitest";

import type { DealtTeam } from "../../../src/features/meetups/deploy/types.ts";
import type {
  MeetupDetail,
  MeetupRecordRow,
  TeamMember,
} from "../../../src/features/meetups/types.ts";
import { people } from "../../auth/demo.ts";
import { clubs } from "../../clubs/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { games } from "../demo.ts";

const server = await startFileServer();
let token: string;
beforeEach(async () => {
  // The reset goes first, so that the sign-in is made against the fresh data.
  await server.control("reset");
  token = await server.signIn();
});

const ids = { club_idx: clubs.own, game_idx: games.meetupToday };
/**
 * Fields in the body override the usual club and game, which the last test relies on. The default
 * token is read at each call, so it is the one from the latest beforeEach.
 */
const ask = async <Data>(path: string, body = {}, as = token) => {
  const reply = await server.api<{ data: Data; message?: string }>(path, { ...ids, ...body }, as);
  return { status: reply.status, ...reply.body };
};
const gamesNow = async () => (await ask<MeetupDetail>("club/game/detail")).data.aGames;
/**
 * Takes the game's number counted from 1 and flattens its teams into one list, which is empty if
 * there is no such game.
 */
const bowlersOf = async (gameNo: number) =>
  Object.values((await gamesNow())[gameNo - 1]?.aTeams ?? {}).flatMap((team) => team.joins ?? []);
const singles = (teamMember: unknown[], teamHandi = "null") => [
  { teamName: "개인전", teamHandi, teamMember },
];

/**
 * The gm_idx names the bowler's place in one particular game, and it still finds that game after
 * the numbers have moved.
 */
const resultOf = (bowler: TeamMember | undefined, score: string) => ({
  gm_idx: bowler?.gm_idx,
  member_idx: bowler?.member_idx,
  score,
});

test("attendees arrange a meetup, any member scores it, and strangers do neither", async () => {
  // Finds an ordinary member who neither owns the meetup nor attends it, to separate the rights of
  // membership from those of attendance.
  const [idle] = await server.rows<{ member_id: number }>(
    `select member_id from club_members where club_id = ?1 and level between 10 and 95
      and id not in (select owner_id from games where id = ?2)
      and id not in (select club_member_id from game_entries where game_id = ?2 and choice = 'T')`,
    ids.club_idx,
    ids.game_idx,
  );
  const member = await server.signIn({ memberId: idle?.member_id });
  const stranger = await server.signIn({ memberId: people.operator });
  const team = singles(await bowlersOf(2));
  const game_seq = 3;
  // Statuses come in the order stranger, idle member, attendee.
  const statuses = (path: string, body = {}) =>
    Promise.all([stranger, member, token].map(async (as) => (await ask(path, body, as)).status));

  // Runs one path after another, with the deletion last because the others need game 3 to exist.
  for (const [path, body] of Object.entries({
    "club/game/team/deploy": { game_seq, team_list: ["개인전"] },
    "club/game/team/add": { game_seq },
    "club/game/team/save": { game_seq, team },
    "game/record/delete": { game_seq },
  }))
    expect(await statuses(path, body), path).toEqual([403, 403, 200]);
  // An empty record changes no score, so this asks about the right to enter scores alone.
  expect(await statuses("game/record/insert", { record: [] })).toEqual([403, 200, 200]);
  expect(await statuses("game/record/list")).toEqual([403, 200, 200]);
});

test("a proposal deals every attendee once and saves nothing", async () => {
  const team_list = ["A팀", "B팀", "C팀"];
  const { data } = await ask<DealtTeam[]>("club/game/team/deploy", { game_seq: 3, team_list });
  const { club_member_list, aGames } = (await ask<MeetupDetail>("club/game/detail")).data;
  const dealt = data.flatMap((team) => team.teamMember ?? []).map((one) => one.clubmb_idx);
  const coming = club_member_list.filter(({ choice }) => choice === "T");
  // Both lists are sorted, so the order of dealing does not matter, but a bowler dealt twice or
  // left out makes them differ.
  expect(dealt.toSorted()).toEqual(coming.map((one) => one.clubmb_idx).toSorted());
  expect(aGames[2]?.bIsSetted).toBe("F");
});

test("teams that cannot be are refused, and the saved ones stay", async () => {
  const before = await gamesNow();
  const [first] = await bowlersOf(1);
  const [outsider] = await server.rows<{ id: number }>(
    "select id from club_members where club_id <> ?",
    ids.club_idx,
  );
  // Each line-up breaks one rule: a doubled bowler, somebody from another club, a handicap that is
  // no number, a game beyond the three, and a line-up for game 1 that leaves out others who have
  // scores there.
  for (const [game_seq, members, message] of [
    [2, [first, first], "한 선수를 두 번 배치할 수 없습니다."],
    [2, [{ clubmb_idx: outsider?.id }], "클럽 회원이 아닌 선수가 있습니다."],
    [2, [{ ...first, member_handi: "-" }], "핸디를 확인해주세요."],
    [4, [first], "존재하지 않는 게임입니다."],
    [1, [first], "점수가 입력된 선수는 팀에서 뺄 수 없습니다."],
  ] as const) {
    const team = singles([...members]);
    expect(await ask("club/game/team/save", { game_seq, team })).toMatchObject({ message });
  }
  expect(await gamesNow()).toEqual(before);
});

test("games move up after a deletion, and scores typed before it reach the right game", async () => {
  const [bowler] = await bowlersOf(2);
  await ask("club/game/team/save", {
    game_seq: 2,
    team: singles([{ ...bowler, member_handi: 10 }]),
  });
  // Keeps sending game 2, like a page opened before the deletion, while gm_idx points to the
  // bowler's real place.
  const save = (score: string) =>
    ask("game/record/insert", {
      record: [{ game_seq: "2", score: [resultOf(bowler, score)] }],
    });
  const submitted = async () => (await gamesNow()).map((game) => game.bIsSubmitted);

  // An empty score is accepted but does not make the game count as submitted.
  await save("");
  expect(await submitted()).toEqual(["T", "F", "F"]);
  await ask("game/record/delete", { game_seq: 1 });
  await save("295");
  expect(await submitted()).toEqual(["T", "F"]);
  // 295 with a handicap of 10 would be 305, so the sum and the best game stop at 300. The average
  // stays at the pure 295. The former game 2 is now listed as game 1.
  expect((await ask<MeetupRecordRow[]>("game/record/list")).data).toMatchObject([
    { sum: 300, high: 300, average: 295, record: [{ game_seq: 1, score: 295, handicap: 10 }] },
  ]);

  // This removes the very game the bowler was placed in, so the old gm_idx leads nowhere. One game
  // of three is then left, and the next deletion is refused.
  await ask("game/record/delete", { game_seq: 1 });
  expect((await save("200")).status).toBe(400);
  expect((await ask("game/record/delete", { game_seq: 1 })).status).toBe(400);

  // A game that takes the place of the deleted one is another.
  await ask("club/game/team/save", { game_seq: 1, team: singles([bowler]) });
  expect((await save("200")).status).toBe(400);
});

test("a guest who is removed leaves the games to come, and keeps the score of one played", async () => {
  const change = (path: string, body: object) =>
    ask<{ clubmb_idx: string }[]>(`club/admin/member/${path}`, body);
  const new_member = [{ new_member_name: "손님" }];
  const { clubmb_idx } = (await change("newjoin", { new_member })).data[0] ?? {};
  const guest = { clubmb_idx, member_handi: 0 };
  const seated = async (gameNo: number) =>
    (await bowlersOf(gameNo)).filter((bowler) => bowler.clubmb_idx === clubmb_idx);

  const own = await bowlersOf(2);
  // The bowlers already there are sent along with the guest, since a line-up is saved as a whole.
  for (const game_seq of [2, 3])
    await ask("club/game/team/save", { game_seq, team: singles([...own, guest]) });
  const [seat] = await seated(2);
  await ask("game/record/insert", {
    record: [{ game_seq: 2, score: [resultOf(seat, "171")] }],
  });

  // Removing the guest a second time must succeed as well and leave the same result.
  for (let tries = 0; tries < 2; tries++)
    expect(await change("update", { clubmb_idx, level_code: "0" })).toMatchObject({ status: 200 });
  // The scored place in game 2 survives with its gm_idx, while the unscored one in game 3
  // disappears.
  expect(await seated(2)).toMatchObject([{ gm_idx: seat?.gm_idx, score: 171 }]);
  expect(await seated(3)).toEqual([]);
});

test("scores wait for the day of the meetup", async () => {
  const coming = { club_idx: clubs.joined, game_idx: games.meetupToAnswer, record: [] };
  expect(await ask("game/record/insert", coming)).toMatchObject({
    message: "모임날부터 점수등록을 할 수 있습니다.",
  });
});
