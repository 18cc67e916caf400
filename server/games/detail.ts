import type {
  GameMember,
  MeetupDetailAnswer,
  MeetupGame,
  ScheduleRecord,
  SeatedMember,
} from "../../src/features/meetups/types.ts";
import { likesOf } from "../posts/likes.ts";
import { toFlag } from "../serializers.ts";
import { all, one, sql } from "../store.ts";
import { type Game, type GameAccess, gameTypes } from "./games.ts";
import { gameMembers } from "./members.ts";
import { isFinished } from "./serializers.ts";

export function scheduleRecord(game: Game): ScheduleRecord {
  const more = one<{
    organiser: string;
    center_name: string | null;
    requested_by: number | null;
    is_finished: number;
  }>`
    select nick_name as organiser, centers.name as center_name, requested_by,
      ${isFinished()} as is_finished
    from games join club_members on club_members.id = owner_id
      left join centers on centers.id = games.center_id
    where games.id = ${game.id}`;
  return {
    club_idx: String(game.club_id),
    game_idx: String(game.id),
    game_type: String(game.type),
    title: game.title,
    game_date: game.played_on,
    game_time: game.start_time,
    center_idx: more?.requested_by ? "0" : String(game.center_id ?? ""),
    center_name: more?.center_name ?? "",
    club_nick_name: more?.organiser ?? "",
    content: game.content,
    fee: game.fee,
    game_number: String(game.game_count),
    limit_member: String(game.member_limit),
    handi_socre_type: game.include ?? "",
    is_finish: toFlag(more?.is_finished),
  };
}

interface TeamSeat {
  id: number;
  club_member_id: number;
  game_no: number;
  team: string;
  score: number | null;
  handicap: number | null;
  is_allcover: number;
  is_perfect: number;
}

/** The games of a meetup. One is set once it has bowlers, and submitted once one has a score. */
function meetupGames(game: Game, bowlers: Map<number, GameMember>): MeetupGame[] {
  const teams = all<{ game_no: number; name: string; handicap: number | null }>`
    select * from meetup_teams where game_id = ${game.id} order by name`;
  const seats = all<TeamSeat>`
    select scores.*, club_member_id from scores join game_entries on game_entries.id = entry_id
    where game_id = ${game.id} and team is not null order by scores.seat`;

  const teamMember = (seat: TeamSeat) => {
    const bowler = bowlers.get(seat.club_member_id);
    if (!bowler) return [];
    return {
      ...bowler,
      gm_idx: String(seat.id),
      score: seat.score,
      member_handi: seat.handicap,
      allcover: toFlag(seat.is_allcover),
      perfect: toFlag(seat.is_perfect),
    };
  };

  return Array.from({ length: game.game_count }, (_, index) => {
    const gameNo = index + 1;
    const playing = seats.filter((seat) => seat.game_no === gameNo);
    const named = teams
      .filter((team) => team.game_no === gameNo)
      .map(({ name, handicap }) => {
        const joins = playing.filter((seat) => seat.team === name).flatMap(teamMember);
        return [name, { teamHandi: handicap, joins }] as const;
      });
    return {
      game_seq: gameNo,
      bIsSetted: toFlag(playing.length > 0),
      bIsSubmitted: toFlag(playing.some((seat) => seat.score)),
      aTeams: playing.length ? Object.fromEntries(named) : undefined,
    };
  });
}

function lanePlan(game: Game, bowlers: Map<number, GameMember>): SeatedMember[] {
  const seats = all<{ club_member_id: number; lane: number; seat: number }>`
    select * from game_entries where game_id = ${game.id} and lane is not null order by lane, seat`;
  return seats.flatMap(({ club_member_id, lane, seat }) => {
    const bowler = bowlers.get(club_member_id);
    return bowler ? { ...bowler, lane_number: lane, lane_seat: seat } : [];
  });
}

export function gameDetail({ game, isOwner }: GameAccess, viewerId: number): MeetupDetailAnswer {
  // Whoever bowled stays in teams and on lanes after leaving the club.
  const bowlers = gameMembers(game, viewerId, sql`game_entries.id is not null`);
  const likes = likesOf("game", game.id, viewerId);
  return {
    aGameSchedule: scheduleRecord(game),
    ...(game.type === gameTypes.meetup
      ? { aGames: meetupGames(game, bowlers) }
      : { aJoin: lanePlan(game, bowlers) }),
    club_member_list: [...gameMembers(game, viewerId).values()],
    is_owner: toFlag(isOwner),
    is_remind_push: toFlag(game.is_reminded),
    like: { is_like: toFlag(likes.isLiked), count: likes.count },
  };
}
