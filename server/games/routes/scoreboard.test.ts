/*
 * Runs the score routes against one server that is started once and shared by all the tests here.
 * Scores go in through the own-record route and are then read back through the scoreboard, the
 * club's records, the record list and the member's summary, which must agree. Nothing resets the
 * data between tests, so their order counts: the refusal test needs the demo member without a lane
 * in the game still to answer, and the test after it deals that lane.
 */
import { expect, test } from "vitest";

import type { ClubRecordRow } from "../../../src/features/clubs/records/types.ts";
import type { LpsRecordSummary } from "../../../src/features/games/lps/types.ts";
import type { MyGameRecord } from "../../../src/features/games/own/types.ts";
import type { GameRecordRow } from "../../../src/features/games/scoreboard/types.ts";
import type { RecordsSummary, ScoreRecordAnswer } from "../../../src/features/records/types.ts";
import { people } from "../../auth/demo.ts";
import { clubs } from "../../clubs/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { games } from "../demo.ts";

const server = await startFileServer();
const demo = await server.signIn();
const stranger = await server.signIn({ memberId: people.withoutGames });

const tonight = `clubs/${clubs.managed}/games/${games.tonight}`;
const yesterday = `clubs/${clubs.own}/games/${games.yesterday}`;

/**
 * Hands back the body alone, whatever the status; checks on a refusal call the server directly or
 * go through save, which keeps the whole reply.
 */
const get = async <Answer>(path: string, token = demo) =>
  (await server.apiv2<Answer>("GET", path, undefined, token)).body;
/**
 * Games are numbered by position from 1, so cells(181, null) sends game 1 with 181 and game 2 as
 * not bowled.
 */
const cells = (...scores: (number | null)[]) =>
  scores.map((score, index) => ({ gameNumber: index + 1, score, perfect: false, allcover: false }));
const save = (game: string, records: object[], token = demo) =>
  server.apiv2("PATCH", `${game}/my-record`, { records }, token);
const rowOf = async (game: string, memberId: number) =>
  (await get<GameRecordRow[]>(`${game}/records?sort=sum`)).find(
    ({ clubMember }) => clubMember?.userId === memberId,
  );

test("own scores stand alike on the scoreboard, in the club's records, the record list and the member's page", async () => {
  // Picks a seated woman without a handicap of her own, so that the club's shares decide what is
  // added to her scores.
  const [woman] = await server.rows<{ id: number }>(
    `select members.id from game_entries join club_members on club_members.id = club_member_id
       join members on members.id = member_id
     where game_id = ? and lane and gender = 'female' and not coalesce(handicap, 0)`,
    games.tonight,
  );
  const memberId = woman?.id ?? 0;
  const token = await server.signIn({ memberId });
  const summary = async () =>
    (await get<RecordsSummary>(`records/summary?memberId=${memberId}`)).league;
  // Read before anything is saved, because the checks at the end compare totals from before and
  // after.
  const before = await summary();
  const { clubMember } = (await rowOf(tonight, memberId)) ?? {};
  const clubRecord = async () =>
    (await get<ClubRecordRow[]>(`clubs/${clubs.managed}/records?isTotal=true&limit=100`)).find(
      ({ clubNickName }) => clubNickName === clubMember?.clubNickName,
    );
  const { sum: pins = 0, gameCount: clubGames = 0 } = (await clubRecord()) ?? {};
  const { include } = await get<{ include: "F" | "T" | "FM" }>(`clubs/${clubs.managed}/handicaps`);
  const { clubHandicap, femaleHandicap = 0 } = (await rowOf(tonight, memberId)) ?? {};
  const handicap = clubHandicap ?? 0;
  expect(handicap).toBeGreaterThan(0);
  // The points that a typed score already contains depend on the club's setting: none for F, the
  // whole club handicap for T, the female share for FM.
  const held = { F: 0, T: handicap, FM: femaleHandicap }[include];

  // The gap in the middle shows that an unbowled game counts nowhere: 181 + 270 = 451 over two
  // games gives 225.5, not a third of the total.
  const typed = cells(181 + held, null, 270 + held);
  expect((await save(tonight, typed, token)).status).toBe(200);
  expect((await get<MyGameRecord>(`${tonight}/my-record`, token)).records).toEqual(typed);
  // Pure scores come out without the held points, while the sum and the best game carry the full
  // handicap. The average leaves the handicap out.
  expect(await rowOf(tonight, memberId)).toMatchObject({
    game1PureScore: 181,
    game1HandicapScore: 181 + handicap,
    game2PureScore: null,
    game2HandicapScore: null,
    sum: 451 + 2 * handicap,
    average: 225.5,
    oneGame: 270 + handicap,
  });

  const list = await server.api<{ data: ScoreRecordAnswer[] }>("my/record/list", {}, token);
  expect(list.body.data.find(({ game_idx }) => game_idx === String(games.tonight))).toMatchObject({
    game1_score: "181",
    game3_score: "270",
    avr: "225.5",
    club_handi: String(handicap),
  });
  // Club records grow by pure pins, and their average is rounded to one decimal: from nothing, 451
  // over 2 games becomes 2255 / 10 = 225.5.
  expect(await clubRecord()).toMatchObject({
    sum: pins + 451,
    gameCount: clubGames + 2,
    average: Math.round(((pins + 451) * 10) / (clubGames + 2)) / 10,
  });

  const gameCount = (before?.gameCount ?? 0) + 2;
  const after = await summary();
  expect(after?.gameCount).toBe(gameCount);
  // Rebuilds the old total from the old average, then adds the new pins: 200 over 10 games becomes
  // (2000 + 451) / 12 = 204.25. Precision 0 tolerates a difference below half a pin.
  expect(after?.average).toBeCloseTo(
    ((before?.average ?? 0) * (gameCount - 2) + 451) / gameCount,
    0,
  );
});

test("in the lane order each lane ends in the total of its bowlers", async () => {
  const rows = await get<GameRecordRow[]>(`${yesterday}/records?sort=lane`);
  // Collects bowlers until a total row closes the lane, then starts empty again. The length after
  // each push doubles as the expected seat, so seats must run 1, 2, 3 without a gap.
  let lane: GameRecordRow[] = [];
  for (const row of rows) {
    if (!row.isLaneSumRow) {
      lane.push(row);
      expect(row.laneSubNumber).toBe(lane.length);
      continue;
    }
    expect(row.clubMember).toBeUndefined();
    for (const field of ["game2HandicapScore", "sum"] as const)
      expect(row[field]).toBe(lane.reduce((sum, bowler) => sum + (bowler[field] ?? 0), 0));
    lane = [];
  }
  // Fails on an empty list too, so the loop above cannot pass by having nothing to check. Bowlers
  // without a lane would follow the last total and break this as well.
  expect(rows.at(-1)?.isLaneSumRow).toBe(true);
});

test("own scores are refused to strangers, without a lane, after the end and beyond the limits", async () => {
  const toAnswer = `clubs/${clubs.own}/games/${games.toAnswer}`;
  // Count and sum together reveal both an added row and a changed score.
  const stored = () => server.rows("select count(*), sum(score) from scores");
  const before = await stored();
  expect(await get(`${toAnswer}/my-record`)).toBeNull();
  // The order matches the statuses below: two tries by a stranger, no lane, a finished game, 301
  // pins, and a fourth game. The third is also before its day, but the lane is checked first,
  // hence 403.
  const refused = [
    await save(tonight, cells(200), stranger),
    await server.apiv2("GET", `${tonight}/records?sort=sum`, undefined, stranger),
    await save(toAnswer, cells(200)),
    await save(yesterday, cells(200)),
    await save(tonight, cells(301)),
    await save(tonight, cells(200, 200, 200, 200)),
  ];
  expect(refused.map(({ status }) => status)).toEqual([403, 403, 403, 400, 400, 400]);
  expect(await stored()).toEqual(before);
});

test("a lane that was dealt beforehand takes no own scores before the game's day", async () => {
  const ids = { club_idx: clubs.own, game_idx: games.toAnswer };
  const [me] = await server.rows<{ id: number }>(
    "select id from club_members where club_id = ? and member_id = ?",
    clubs.own,
    people.demo,
  );
  const lane = [{ clubmb_idx: me?.id, lane_number: 1, lane_seat: 1 }];
  await server.api("club/game/lane/save", { ...ids, lane }, demo);
  // With a lane dealt, the request gets past the lane check and it is the day that stops it.
  expect((await save(`clubs/${clubs.own}/games/${games.toAnswer}`, cells(200))).body).toMatchObject(
    {
      message: "모임날부터 점수등록을 할 수 있습니다.",
    },
  );
});

test("only its owner attaches lane games to a record: of its evening, and no more than it has", async () => {
  const record = await rowOf(yesterday, people.demo);
  const found = await server.rows<{ sidx: number; score: number }>(
    `select lane_games.id as sidx, score from lane_games join games using (center_id, played_on)
     where games.id = ? and mode = 'LEAGUE' and player_name = '김하늘' order by lane_games.start_time`,
    games.yesterday,
  );
  // The oldest lane game of all stands in for one from another evening.
  const elsewhere = await server.rows<{ sidx: number }>(
    "select id as sidx from lane_games order by played_on limit 1",
  );
  const link = (lpsData: object[], token = demo) =>
    server.api("lps/record/update", { record_idx: record?.id, lpsData }, token);
  const summary = `lps/my-records?type=league&recordId=${record?.id}`;

  expect(await get(summary)).toMatchObject({ average: 0, gameCount: 0, games: [] });
  // The false 300s are accepted but must not be believed: the linked games further down still show
  // the scores of the lane.
  expect((await link(found.map((game) => ({ ...game, score: 300 })))).status).toBe(200);
  expect((await link([...found, ...elsewhere])).body.message).toBe(
    "등록된 게임수를 초과 할 수 없습니다.",
  );
  // A single game fits the count, so here the refusal comes from the wrong evening.
  expect((await link(elsewhere)).status).toBe(400);
  const second = await server.signIn({ memberId: people.second });
  expect((await link(found.slice(1), second)).status).toBe(404);
  expect((await server.api("my/record/detail", { record_idx: record?.id }, second)).status).toBe(
    404,
  );
  expect((await server.apiv2("GET", summary, undefined, stranger)).status).toBe(403);

  const linked = await get<LpsRecordSummary>(summary);
  // Index 9 is the tenth entry, which must equal the game's final score. The refused links in
  // between have left the first one standing.
  expect(linked.games?.map(({ scores }) => scores?.[9])).toEqual(found.map(({ score }) => score));
  expect(linked.average).toBe(record?.average);
});
