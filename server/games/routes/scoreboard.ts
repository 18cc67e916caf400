/*
 * Serves the scoreboard of a club's game and lets a bowler enter their own scores. Reads take
 * their figures from standingsOf, and bowlerRow and laneRow shape them into rows. Reading and
 * saving one's own record share ownStanding, so both depend on a dealt lane, but a missing lane
 * gives null on reading and a refusal on saving.
 */
import { z } from "zod";

import type { MyGameRecord, OwnRecord, ScoreCell } from "../../../src/features/games/own/types.ts";
import type {
  GameRecordRow,
  MemberHandicap,
} from "../../../src/features/games/scoreboard/types.ts";
import { clubOf, handicapsIn } from "../../clubs/figures.ts";
import { requireLevel } from "../../clubs/members.ts";
import { type Handicap, levels } from "../../clubs/rules.ts";
import { type Fields, id } from "../../fields.ts";
import { heldBy, laneGamesOf, saveScores } from "../../records/scores.ts";
import { forbid, refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { type GameAccess, requireGame, requireGameDay } from "../games.ts";
import { byLane, laneTotals, perfectScore, ranked, typedScore, withPoints } from "../scoring.ts";
import { type Standing, standingsOf } from "../standings.ts";

/**
 * Missing shares become zeros, so a member without any handicap still gets a complete answer. The
 * club's total is left out here, and bowlerRow adds it beside these.
 */
const pointsOf = (shares: Handicap | undefined): MemberHandicap => ({
  femaleHandicap: shares?.female ?? 0,
  proHandicap: shares?.pro ?? 0,
  disabledPersonHandicap: shares?.disabled ?? 0,
  seniorHandicap: shares?.senior ?? 0,
});

/**
 * Somebody without a member account has a null user but keeps a clubMember with the nickname. A
 * lane or seat of 0 is sent as null.
 */
function bowlerRow(bowler: Standing): GameRecordRow {
  const row: GameRecordRow = {
    id: bowler.entryId,
    user: bowler.memberId ? { picture: bowler.picture } : null,
    clubMember: { clubNickName: bowler.nickName, userId: bowler.memberId },
    laneNumber: bowler.lane || null,
    laneSubNumber: bowler.seat || null,
    memberHandicap: bowler.ownHandicap,
    clubHandicap: bowler.shares.club,
    ...pointsOf(bowler.shares),
    lps: laneGamesOf({ entryId: bowler.entryId }).map((game) => ({ id: game.id })),
    sum: bowler.sum,
    average: bowler.average,
    standAverage: bowler.baseAverage,
    ocha: bowler.ocha,
    oneGame: bowler.best,
    isLaneSumRow: false,
  };
  for (const [index, { score, handicap, isAllcover, isPerfect }] of bowler.games.entries()) {
    // Fields count from 1 while the entries count from 0: index 0 fills game1PureScore and the
    // other game1 fields.
    const game = `game${index + 1}` as const;
    row[`${game}PureScore`] = score;
    row[`${game}HandicapScore`] = withPoints(score, handicap);
    row[`${game}IsAllcover`] = isAllcover;
    row[`${game}IsPerfect`] = isPerfect;
  }
  return row;
}

/**
 * Has no clubMember and no pure scores; isLaneSumRow tells it apart from a bowler's row.
 */
function laneRow(laneNumber: number, bowlers: Standing[], gameCount: number): GameRecordRow {
  const { games, sum, average } = laneTotals(bowlers, gameCount);
  const row: GameRecordRow = { laneNumber, sum, average, isLaneSumRow: true };
  for (const [index, total] of games.entries()) row[`game${index + 1}HandicapScore`] = total;
  return row;
}

const sort = z.enum(["sum", "ocha", "oneGame", "lane"]).default("sum");

apiv2.get(
  "clubs/:clubId/games/:gameId/records",
  { query: z.object({ sort }) },
  ({ params, query, member }): GameRecordRow[] => {
    const { game } = requireGame(params, member.id);
    const standings = standingsOf(game.id);
    // The best game is called oneGame in the query but best in a standing; the other two names are
    // the same on both sides.
    if (query.sort !== "lane")
      return ranked(standings, query.sort === "oneGame" ? "best" : query.sort).map(bowlerRow);

    const seated = byLane(standings.filter(({ lane }) => lane)).flatMap(({ lane, bowlers }) => [
      ...bowlers.map(bowlerRow),
      laneRow(lane, bowlers, game.game_count),
    ]);
    // Bowlers without a lane come last and get no total row.
    return [...seated, ...standings.filter(({ lane }) => !lane).map(bowlerRow)];
  },
);

/** Nothing is cached here, so there is nothing to drop. */
apiv2.delete("clubs/:clubId/cache/records", { query: z.object({ gameId: id }) }, () => undefined);

apiv2.get("clubs/:clubId/my-handicap", {}, ({ params, member }): MemberHandicap => {
  const me = requireLevel(clubOf(params.clubId).id, member.id, levels.associate);
  // Looked up by the club member's id, not the account's id. No entry there ends as zeros.
  return pointsOf(handicapsIn(me.club_id).get(me.id));
});

/**
 * Undefined both for somebody who is not entered and for an entry whose lane is null or 0.
 */
const ownStanding = ({ game, me }: GameAccess) =>
  standingsOf(game.id).find(({ clubMemberId, lane }) => clubMemberId === me.id && lane);

const myRecord = "clubs/:clubId/games/:gameId/my-record";

apiv2.get(myRecord, {}, ({ params, member }): MyGameRecord | null => {
  const access = requireGame(params, member.id);
  const own = ownStanding(access);
  if (!own) return null;
  // Stored scores are pure, so the points contained in the typed ones are put back for the form:
  // with 8 such points a stored 181 reads 189 again.
  const held = heldBy(own.entryId);
  return {
    records: own.games.map(({ score, isPerfect, isAllcover }, index) => ({
      gameNumber: index + 1,
      score: typedScore(score, held),
      perfect: isPerfect,
      allcover: isAllcover,
    })),
    game: { title: access.game.title, handiSocreType: access.game.include ?? "N" },
    lane: { laneNumber: own.lane, laneSubNumber: own.seat },
    clubNickName: own.nickName,
  };
});

const cell = z.object({
  gameNumber: id,
  score: z.int().min(0).max(perfectScore, "점수는 300점까지 입력할 수 있습니다.").nullable(),
  perfect: z.boolean(),
  allcover: z.boolean(),
} satisfies Fields<ScoreCell>);

apiv2.patch(
  myRecord,
  { body: z.object({ records: z.array(cell) } satisfies Fields<OwnRecord>) },
  ({ params, body, member }) => {
    const access = requireGame(params, member.id);
    // Checked before the day and the state, so a member without a lane gets this answer even when
    // the game has not come yet or is over.
    const own = ownStanding(access) ?? forbid("배정된 레인이 없습니다.");
    requireGameDay(access.game);
    if (access.game.state === "final") refuse("이미 종료된 정모입니다.");
    const isBowled = ({ gameNumber }: { gameNumber: number }) =>
      gameNumber <= access.game.game_count;
    // A form opened before the number of games was cut may still send the old cells. With 3 games
    // left, a 200 in game 4 is refused, while a null or 0 there passes and is dropped by the
    // filter below.
    if (body.records.some((sent) => sent.score && !isBowled(sent)))
      refuse("게임수가 변경되었습니다. 새로고침 후 다시 입력해주세요.");
    saveScores(
      own.entryId,
      body.records.filter(isBowled).map(({ gameNumber, score, perfect, allcover }) => ({
        gameNo: gameNumber,
        score,
        isPerfect: perfect,
        isAllcover: allcover,
      })),
    );
  },
);
