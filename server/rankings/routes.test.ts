/*
 * Checks rankings, search, hall of fame and follow lists through requests to one running server,
 * against figures read or worked out from its tables. `ask` sends a request as a guest or as a
 * member; `list` and `wholeList` build on it, and `byHand` computes the same ranking in a single
 * query for comparison. The tests share the server's data, and the last one saves new scores, so a
 * test added after it would see them.
 */
import { expect, test } from "vitest";

import type { MeetupDetail } from "../../src/features/meetups/types.ts";
import type {
  FollowList,
  Honor,
  RankingListAnswer,
  RankingRow,
} from "../../src/features/rankings/types.ts";
import { people } from "../auth/demo.ts";
import { shift, today } from "../clock.ts";
import { clubs } from "../clubs/demo.ts";
import { games } from "../games/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

/**
 * Without a member no authorization header is sent, so the request is a guest's.
 */
async function ask<Data>(path: string, body: object, memberId?: number): Promise<Data> {
  const headers = memberId ? { authorization: await server.signIn({ memberId }) } : {};
  return (await server.ask<{ data: Data }>("POST", path, body, headers)).body.data;
}

const list = (filter: object, memberId?: number) =>
  ask<RankingListAnswer>(
    "ranking/ranking/list",
    { type: "P", location: "전국", ...filter },
    memberId,
  );

/**
 * Asks for page after page until one comes back empty, so it needs no page length or total.
 */
async function wholeList(filter: object, page = 1): Promise<RankingRow[]> {
  const rows = (await list({ ...filter, page })).ranking_list ?? [];
  return rows.length ? [...rows, ...(await wholeList(filter, page + 1))] : [];
}

/** The criteria of the notice, worked out from the tables by themselves. */
function byHand(column: "members.id" | "games.club_id", having: string, where = "true") {
  const yesterday = shift(today(), { days: -1 });
  // The window is open at its start and closed at yesterday, which leaves today's games out.
  // Handicap is added to each score before the cap: 295 + 12 counts as 300, not 307. The age part
  // starts at 60 and stops at 5 pins: age 62 gives 62 - 59 = 3, age 70 gives 5. `round(10.0 * …) /
  // 10` keeps one decimal, and places are given after rounding, so averages that look equal share
  // one. The three arguments go into the query as text, so they must be fixed SQL.
  return server.rows<{ id: number; games: number; average: number; place: number }>(
    `with totals as (
       select ${column} as id, count(*) as games,
         round(10.0 * sum(min(300, score + 12 * (gender = 'female') - 5 * members.is_pro
           + 7 * members.is_disabled
           + iif(members.birth = '', 0, max(0, min(5, (cast(?3 as integer) - members.birth) / 10000 - 59)))
         )) / count(*)) / 10 as average
       from scores join game_entries on game_entries.id = entry_id
         join games on games.id = game_id
         join club_members on club_members.id = club_member_id
         join members on members.id = member_id
       where games.type = 1 and score > 0 and level >= 10 and played_on > ?1 and played_on <= ?2
         and 5 <= (select count(*) from club_members as others
           where others.club_id = games.club_id and others.level >= 10)
         and ${where}
       group by 1 having ${having})
     select *, rank() over (order by average desc) as place from totals order by place, id`,
    shift(yesterday, { months: -3 }),
    yesterday,
    today().replaceAll("-", ""),
  );
}

const figures = (rows: RankingRow[]) =>
  rows.map((row) => ({
    id: Number(row.member_idx ?? row.club_idx),
    games: row.game_count,
    average: row.average,
    place: row.ranking,
  }));

test.each([
  [{}, "members.id", "count(*) >= 9", "deleted_at is null"],
  [
    { location: "서울", gender: "male" },
    "members.id",
    "count(*) >= 9",
    "deleted_at is null and sido = '서울' and gender = 'male'",
  ],
  [{ type: "C" }, "games.club_id", "count(distinct game_id) >= 3", "true"],
] as const)("the ranking %j is what the criteria give", async (filter, column, having, where) => {
  const expected = await byHand(column, having, where);
  // If the query found nobody, an empty ranking would pass the comparison below.
  expect(expected.length).toBeGreaterThan(0);
  expect(figures(await wholeList(filter))).toEqual(expected);
});

test("own rows are the token's, also without a place", async () => {
  expect(await list({})).toMatchObject({ my_ranking: null, my_club_ranking: null });
  // The own row is picked before rows without a place are dropped from the list, so it comes back
  // with `ranking: null`.
  expect((await list({}, people.withFewGames)).my_ranking).toMatchObject({
    member_idx: String(people.withFewGames),
    is_me: "T",
    ranking: null,
    tier: "",
  });
  // Clubs come in the order of their standing, which depends on the scores; sorting the ids makes
  // the check independent of it.
  const own = (await list({ type: "C" }, people.demo)).my_club_ranking ?? [];
  expect(own.map(({ club_idx }) => Number(club_idx)).toSorted()).toEqual([
    clubs.own,
    clubs.managed,
    clubs.joined,
  ]);
});

test("the search finds by name and nickname, with the place in the whole country", async () => {
  const search = (keyword: string) =>
    ask<RankingRow[]>("ranking/ranking/search", { type: "P", keyword }, people.demo);
  const { my_ranking } = await list({}, people.demo);
  // Others may share the name, so the own row only has to be among those found; the nickname must
  // find it alone.
  expect(await search("김하늘")).toContainEqual(my_ranking);
  expect(await search(" 볼링하늘")).toEqual([my_ranking]);
  // Blanks count as no keyword, and percent signs are plain text, not wildcards that match
  // everybody.
  for (const keyword of ["  ", "%%"]) expect(await search(keyword)).toEqual([]);
});

test("the hall of fame holds a club's perfect game, under its club and month only", async () => {
  // Takes a game from the tables and builds the filter from its own club, year and month, so no
  // date has to be fixed here.
  const [game] = await server.rows<{ club_id: number; member_id: number; played_on: string }>(
    "select * from bowled where score = 300 and kind = 1",
  );
  const [rYear, rPeriod] = game?.played_on.split("-") ?? [];
  const filter = { club_idx: String(game?.club_id), honor: "perfect", rYear, rPeriod, page: 1 };
  const honors = async (change: object) =>
    (await ask<{ honor_list: Honor[] }>("api/home/honor", { ...filter, ...change })).honor_list;

  expect(await honors({})).toMatchObject([
    { member_idx: String(game?.member_id), type: "1", game_date: game?.played_on },
  ]);
  expect(await honors({ page: 2 })).toEqual([]);
  expect(await honors({ club_idx: clubs.lonely })).toEqual([]);
  // Any other month will do: January is swapped for February, and every other month for January.
  expect(await honors({ rPeriod: rPeriod === "01" ? "02" : "01" })).toEqual([]);
});

test("nobody is recommended who is followed, blocked, withdrawn or oneself", async () => {
  const lists = await ask<FollowList>("api/follow/list", {}, people.demo);
  expect(lists.following).toHaveLength(15);
  const recommended = [lists.recommend, ...Object.values(lists.recommend_club)].flat();
  // Makes sure that there are enough recommendations for the check on unfit members to mean
  // something.
  expect(recommended.length).toBeGreaterThan(10);
  const unfit = [people.demo, people.blocked, people.withdrawn].map(String);
  unfit.push(...lists.following.map(({ member_idx }) => member_idx));
  expect(recommended.filter(({ member_idx }) => unfit.includes(member_idx))).toEqual([]);
  expect((await server.api("follow/list")).status).toBe(401);
});

test("a perfect game stands in the hall of fame as soon as it is saved", async () => {
  const ids = { club_idx: clubs.own, game_idx: games.meetupToday };
  const { aGames } = await ask<MeetupDetail>("api/club/game/detail", ids, people.demo);
  const bowlers = Object.values(aGames[1]?.aTeams ?? {}).flatMap((team) => team.joins ?? []);
  // Everybody in the line-up gets 300, so it does not matter whose entry comes first below.
  const score = bowlers.map((bowler) => ({
    gm_idx: bowler?.gm_idx,
    member_idx: bowler?.member_idx,
    score: "300",
  }));
  await ask("api/game/record/insert", { ...ids, record: [{ game_seq: "2", score }] }, people.demo);

  // Asked without a club and as a guest. The hall shows the latest first, so today's game must
  // lead it.
  const { honor_list } = await ask<{ honor_list: Honor[] }>("api/home/honor", { honor: "perfect" });
  expect(honor_list[0]).toMatchObject({ honor_score: 300, type: "2", game_date: today() });
});
