/*
 * Reads the practice form, saves it and gives it back in the same flat shape. The schemas turn the
 * request into typed fields, gamesOf gathers the numbered ones into a list, and save hands that
 * list with the lane games to savePractice, for a new practice as for a changed one. The info
 * route goes the other way and fills up the stored scores to all numbers before flattening them. A
 * last route proposes a center for a new form.
 */
import { z } from "zod";

import type {
  CenterProposal,
  NewPractice,
  NewPracticeAnswer,
  PracticeAnswer,
  PracticeId,
  PracticeUpdate,
  TypedGames,
} from "../../../src/features/records/practice/types.ts";
import { today } from "../../clock.ts";
import { levels } from "../../clubs/rules.ts";
import { toFlag } from "../../serializers.ts";
import { anything, day, type Fields, flag, id, typed, whole } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { all, one } from "../../store.ts";
import { flatGames, keptLaneGame } from "../serializers.ts";
import { laneGamesOf, savePractice } from "../scores.ts";

/**
 * The numbers 1 to 24 of the games a form can hold. Schema, reading and answer all go by this
 * list, so they change together.
 */
const numbers = Array.from({ length: 24 }, (_, index) => index + 1);

/**
 * An empty field and null both mean that nothing was entered.
 */
const nothing = z.literal(["", null]).transform(() => null);
const time = z.string().regex(/^\d\d:\d\d$/);

/**
 * A missing score becomes null as well. 300 passes, 301 is refused.
 */
const score = z.union([nothing, whole.pipe(z.int().max(300))]).default(null);

/** Games come as fields of their own: "game1_score", "game1_is_allcover" … */
const games: Fields<TypedGames> = {};
// Adds three fields for each number, 72 in all. This has to run before fields is built below,
// because the spread there copies what games holds at that moment.
for (const number of numbers) {
  games[`game${number}_score`] = score;
  games[`game${number}_is_allcover`] = flag.default(false);
  games[`game${number}_is_perfect`] = flag.default(false);
}

/**
 * The date is compared with today() at each request, not once at the start. Of a lane game only
 * sidx is checked; looseObject lets its other fields through.
 */
const fields = {
  ...games,
  game_date: day.refine((date) => date <= today(), "오늘까지의 기록만 등록할 수 있습니다."),
  center_idx: z.union([nothing, id]).default(null),
  center_name: anything,
  memo: typed(200).default(""),
  game_count: anything,
  bname: typed(8).default(""),
  lane: anything,
  intime: time.nullish(),
  endtime: time.nullish(),
  is_lps: flag.default(false),
  is_lps_data: anything,
  lpsData: z.array(z.looseObject({ sidx: id })).default([]),
  record: anything,
} satisfies Fields<NewPractice>;

const added = z.object(fields);
const changed = z.object({ ...fields, pgr_seq: id } satisfies Fields<PracticeUpdate>);

/** The type of a schema leaves out fields whose names have a number. */
interface ReadGames {
  [score: `game${number}_score`]: number | null;
  [mark: `game${number}_is_${"allcover" | "perfect"}`]: boolean;
}

/**
 * Gives 24 entries in order, also for games left empty, whose score is null.
 */
const gamesOf = (body: ReadGames) =>
  numbers.map((gameNo) => ({
    gameNo,
    score: body[`game${gameNo}_score`] ?? null,
    isAllcover: body[`game${gameNo}_is_allcover`] ?? false,
    isPerfect: body[`game${gameNo}_is_perfect`] ?? false,
  }));

/**
 * Serves both routes: without practiceId a practice is added, with it that one is changed.
 */
function save(memberId: number, body: z.output<typeof added>, practiceId?: number): number {
  // Lane games count only while is_lps is set; otherwise a list sent along is ignored.
  const laneGames = body.is_lps ? body.lpsData.map(({ sidx }) => sidx) : [];
  const games = gamesOf(body);
  // Zero and null are both falsy, so a form with nothing but zeros is refused, while a single
  // score above zero or one lane game is enough.
  if (!laneGames.length && !games.some(({ score }) => score)) return refuse("점수를 입력해주세요.");
  const form = {
    played_on: body.game_date,
    center_id: body.center_idx,
    memo: body.memo,
    player_name: body.bname,
    from_time: body.intime,
    to_time: body.endtime,
    games,
    laneGames,
  };
  return savePractice(memberId, form, practiceId);
}

api("my/practice/insert", { body: added }, ({ body, member }): { data: NewPracticeAnswer } => ({
  data: { aPractice: { pgr_seq: String(save(member.id, body)) } },
}));

api("my/practice/update", { body: changed }, ({ body, member }) => {
  // The member goes along with the practice number, because savePractice refuses a practice that
  // is not the member's own.
  save(member.id, body, body.pgr_seq);
});

interface Practice {
  id: number;
  played_on: string;
  center_id: number | null;
  center_name: string | null;
  memo: string;
  player_name: string;
  from_time: string | null;
  to_time: string | null;
}

interface Score {
  game_no: number;
  score: number | null;
  is_allcover: number;
  is_perfect: number;
}

/** A practice of the member's own, with all that its form holds. */
api(
  "my/practice/info",
  { body: z.object({ pgr_seq: id } satisfies Fields<PracticeId>) },
  ({ body, member }): { data: PracticeAnswer } => {
    // The left join keeps a practice that has no center; its center_name is then null.
    const row = one<Practice>`
    select practices.*, name as center_name
    from practices left join centers on centers.id = center_id
    where practices.id = ${body.pgr_seq} and member_id = ${member.id}`;
    // Another member's practice gets the same 404 as one that does not exist.
    if (!row) return refuse("기록을 찾을 수 없습니다.", { status: 404 });

    const games = all<Score>`select * from scores where practice_id = ${row.id}`;
    const laneGames = laneGamesOf({ practiceId: row.id });
    // Stands in for the numbers without a row in scores, so that the answer has fields for all 24
    // games.
    const empty = { score: null, is_allcover: 0, is_perfect: 0 };
    return {
      data: {
        pgr_seq: String(row.id),
        game_date: row.played_on,
        center_idx: row.center_id,
        center_name: row.center_name,
        memo: row.memo || undefined,
        game_count: games.filter(({ score }) => score).length,
        bname: row.player_name,
        intime: row.from_time,
        endtime: row.to_time,
        is_lps: toFlag(laneGames.length > 0),
        is_lps_data: toFlag(laneGames.length > 0),
        lpsData: laneGames.length > 0 ? laneGames.map(keptLaneGame) : undefined,
        ...flatGames(
          numbers.map(
            (game_no) => games.find((game) => game.game_no === game_no) ?? { game_no, ...empty },
          ),
        ),
      },
    };
  },
);

interface Center {
  id: number;
  name: string;
  is_lps: number;
}

const serializeCenter = ({ id, name, is_lps }: Center): CenterProposal => ({
  center_idx: String(id),
  center_name: name,
  is_lps: toFlag(is_lps),
});

/** For a new practice: where the member bowled last, else where a club of theirs does. */
api("my/practice/center", {}, ({ member }): { data: CenterProposal } => {
  // Records of the same day are ordered by start time, the latest first. Among the clubs, the one
  // joined first is taken, and only from the associate level up.
  const center =
    one<Center>`
      select centers.* from records join centers on centers.id = center_id
      where member_id = ${member.id} order by played_on desc, start_time desc limit 1` ??
    one<Center>`
      select centers.* from club_members
        join clubs on clubs.id = club_id join centers on centers.id = center_id
      where member_id = ${member.id} and level >= ${levels.associate} order by joined_at limit 1`;
  // With no center found the spread adds nothing, and the answer holds just today's date.
  return { data: { ...(center && serializeCenter(center)), game_date: today() } };
});
