/*
 * Lists the scores of a meetup's bowlers with their totals, and saves the sheet that is sent back.
 * Both routes work on the same rows, one per bowler and game: the list groups them by bowler,
 * while saving looks them up by id and compares the member sent with the one now in the seat
 * before it writes.
 */
import { z } from "zod";

import type {
  BowlerScore,
  MeetupGameScores,
  MeetupScores,
} from "../../../src/features/meetups/record/types.ts";
import type { MeetupRecordRow } from "../../../src/features/meetups/types.ts";
import { today } from "../../clock.ts";
import { baseAveragesIn } from "../../clubs/figures.ts";
import { anything, type Fields, flag, id, whole } from "../../fields.ts";
import { saveScores } from "../../records/scores.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { toFlag } from "../../serializers.ts";
import { all } from "../../store.ts";
import { type Game, gameIds, ofGameDay } from "../games.ts";
import { requireMeetup } from "../meetups.ts";
import { totalsOf } from "../scoring.ts";

interface Seat {
  id: number;
  entry_id: number;
  game_no: number;
  score: number | null;
  handicap: number | null;
  is_allcover: number;
  is_perfect: number;
  club_member_id: number;
  member_id: number | null;
  nick_name: string;
  picture: string | null;
}

/**
 * The id is that of the scores row, which the sheet sends back as gm_idx. Bowlers without a team
 * are left out; those without a member account stay through the left join, with member_id null.
 * Groups and games in the list keep this order.
 */
const seatsOf = (game: Game) => all<Seat>`
  select scores.*, club_member_id, club_members.member_id, club_members.nick_name, members.picture
  from scores join game_entries on game_entries.id = entry_id
    join club_members on club_members.id = club_member_id
    left join members on members.id = club_members.member_id
  where game_id = ${game.id} and team is not null
  order by club_members.nick_name, game_no`;

api("game/record/list", { body: ofGameDay }, ({ body, member }): { data: MeetupRecordRow[] } => {
  const game = requireMeetup(body, member.id);
  const averages = baseAveragesIn(game.club_id, game.played_on);
  const bowlers = Map.groupBy(seatsOf(game), (seat) => seat.club_member_id);
  return {
    data: [...bowlers].map(([clubMemberId, seats]) => {
      const standard = averages.get(clubMemberId)?.applied ?? 0;
      // A missing handicap counts as 0 in the totals, while the record below still sends null.
      const games = seats.map(({ score, handicap }) => ({ score, handicap: handicap ?? 0 }));
      const totals = totalsOf(games, standard);
      return {
        club_nick_name: seats[0]?.nick_name ?? "",
        picture: seats[0]?.picture ?? "",
        sum: totals.gameCount ? totals.sum : null,
        average: totals.average,
        high: totals.best,
        standard,
        gap: totals.ocha,
        record: seats.map((seat) => ({
          game_seq: seat.game_no,
          score: seat.score,
          handicap: seat.handicap,
          allcover: toFlag(seat.is_allcover),
          perfect: toFlag(seat.is_perfect),
        })),
      };
    }),
  };
});

const result = z.object({
  gm_idx: id,
  member_idx: z.union([whole, z.literal("")]).nullish(),
  score: z.union([whole.pipe(z.number().max(999)), z.literal("")]).nullish(),
  allcover: flag.optional(),
  perfect: flag.optional(),
} satisfies Fields<BowlerScore>);

const results = z.object({
  game_seq: id,
  score: z.array(result),
} satisfies Fields<MeetupGameScores>);

const sheet = z.object({
  ...gameIds,
  input_type: anything,
  is_complete: anything,
  record: z.array(results),
} satisfies Fields<MeetupScores>);

api("game/record/insert", { body: sheet }, ({ body, member }) => {
  const game = requireMeetup(body, member.id);
  if (today() < game.played_on) refuse("모임날부터 점수등록을 할 수 있습니다.");

  // A seat is found by its id, which stays when its game moves up after a deletion.
  const seats = new Map(seatsOf(game).map((seat) => [seat.id, seat]));
  // The game_seq sent is not read; the game number to save under comes from the seat.
  for (const sent of body.record.flatMap(({ score }) => score)) {
    const seat = seats.get(sent.gm_idx);
    const score = sent.score || null;
    // For a bowler without an account both sides are null, whereas an unknown seat gives
    // undefined, which never equals null. On a mismatch an empty or unchanged score is passed
    // over: if the seat holds 180, a sent 180 is skipped and 190 is refused.
    if (seat?.member_id === (sent.member_idx || null)) {
      // With both flags sent, only isPerfect is set.
      const marks = { isAllcover: sent.allcover && !sent.perfect, isPerfect: sent.perfect };
      saveScores(seat.entry_id, [{ gameNo: seat.game_no, score, ...marks }]);
    } else if (score && score !== seat?.score)
      refuse("팀 구성이 변경되었습니다. 다시 확인해주세요.");
  }
});
