/*
 * Arranges the teams for one game of a meetup. A proposal is dealt from the attendees and only
 * sent back; nothing is kept until the app returns a line-up to the save route, which checks it as
 * a whole before storing it. Each route first passes requireMeetupGame, which also supplies the
 * game that the later steps work on.
 */
import { z } from "zod";

import type {
  DealtMember,
  DealtTeam,
  SentTeam,
  TeamDeal,
  TeamLineup,
} from "../../../src/features/meetups/deploy/types.ts";
import type { Bowler } from "../../../src/features/meetups/shared/lineup/types.ts";
import type { GameMember } from "../../../src/features/meetups/types.ts";
import { type Fields, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { one, sql } from "../../store.ts";
import { entryOf } from "../attendance.ts";
import { dealBySeed, placingAverage } from "../dealing.ts";
import { gameMembers, isInvitedTo, requirePlaceable } from "../members.ts";
import { meetupGame, ofMeetupGame, requireMeetupGame } from "../meetups.ts";
import { removeMeetupGame, saveTeams } from "../teams.ts";

/**
 * Accepts the one name for individual play or a single letter from A to T followed by 팀.
 */
const teamName = z.string().regex(/^(개인전|[A-T]팀)$/);

const isUnique = (values: unknown[]) => new Set(values).size === values.length;

/** The app sends "" for a handicap that was cleared, and "null" for one that was never set. */
const handicap = (most: number) =>
  z
    .union([z.string(), z.number()])
    .nullish()
    .transform((value) => (value === "null" ? 0 : Number(value ?? 0)))
    .refine((value) => Number.isInteger(value) && Math.abs(value) <= most, "핸디를 확인해주세요.")
    .transform((value) => value || null);

/** In a team a member starts with their own handicap, or else the club's. */
function withHandicap(member: GameMember): DealtMember {
  // An own handicap of 0 counts as none: own 0 and club 12 give 12, own 5 and club 12 give 5.
  const applied = Number(member.member_handi) || Number(member.club_member_handi);
  return { ...member, member_handi: applied, handicap: applied };
}

api(
  "club/game/team/deploy",
  {
    body: z.object({
      ...meetupGame,
      team_list: z.array(teamName).min(1).refine(isUnique),
    } satisfies Fields<TeamDeal>),
  },
  ({ body, member }): { data: DealtTeam[] } => {
    const game = requireMeetupGame(body, member.id);
    // The invitation is checked along with the answer, so a T from somebody who is not invited
    // brings nobody into the deal.
    const attendees = gameMembers(game, member.id, sql`${isInvitedTo(game)} and choice = 'T'`);
    const bowlers = [...attendees.values()].map(withHandicap);
    const dealt = dealBySeed(bowlers, body.team_list.length, placingAverage);
    // Teams are matched to the dealt groups by position. A name without a group gets an empty
    // team.
    return {
      data: body.team_list.map((name, index) => ({
        teamName: name,
        teamHandi: 0,
        teamMember: dealt[index] ?? [],
      })),
    };
  },
);

api("club/game/team/add", { body: ofMeetupGame }, ({ body, member }): { data: DealtMember[] } => {
  const game = requireMeetupGame(body, member.id);
  // Any scores row for this game takes a bowler off the list, whatever its score. Rows for the
  // meetup's other games do not matter.
  const isWaiting = sql`${isInvitedTo(game)} and not exists (
    select 1 from scores where entry_id = game_entries.id and game_no = ${body.game_seq})`;
  return { data: [...gameMembers(game, member.id, isWaiting).values()].map(withHandicap) };
});

/** The bowlers' whole records come back, and so does the team's. */
const bowler = z.looseObject({
  clubmb_idx: id,
  member_handi: handicap(300),
} satisfies Partial<Fields<Bowler>>);

const team = z.looseObject({
  teamName,
  teamHandi: handicap(999),
  teamMember: z.array(bowler).min(1),
} satisfies Fields<SentTeam>);

api(
  "club/game/team/save",
  { body: z.object({ ...meetupGame, team: z.array(team).min(1) } satisfies Fields<TeamLineup>) },
  ({ body, member }) => {
    const game = requireMeetupGame(body, member.id);
    // Gathers the ids across all teams, so that a bowler placed in two different teams shows up as
    // a duplicate too.
    const bowlers = body.team.flatMap((team) => team.teamMember.map((one) => one.clubmb_idx));
    if (!isUnique(body.team.map((team) => team.teamName))) refuse("팀 이름이 중복되었습니다.");
    requirePlaceable(game, bowlers);

    // Somebody may have entered scores while these teams were being arranged.
    const losesScore = one`
      select 1 from scores join game_entries on game_entries.id = entry_id
      where game_id = ${game.id} and game_no = ${body.game_seq} and score > 0
        and club_member_id not in (select value from json_each(${bowlers}))`;
    // Only scores above 0 hold a bowler in place: somebody with 171 must be in the new line-up,
    // while somebody with an empty or 0 score may be dropped.
    if (losesScore) refuse("점수가 입력된 선수는 팀에서 뺄 수 없습니다.");

    // Of each returned record just the id and the handicap are used. A handicap of 0 has become
    // null by now through the schema.
    const teams = body.team.map(({ teamName, teamHandi, teamMember }) => ({
      name: teamName,
      handicap: teamHandi,
      bowlers: teamMember.map(({ clubmb_idx, member_handi }) => ({
        entryId: entryOf(game.id, clubmb_idx),
        handicap: member_handi,
      })),
    }));
    saveTeams(game.id, body.game_seq, teams);
  },
);

api("game/record/delete", { body: ofMeetupGame }, ({ body, member }) => {
  const game = requireMeetupGame(body, member.id);
  // A meetup keeps at least one game: with two, one can go; with one, the request ends here.
  if (game.game_count < 2) refuse("게임이 한개만 있을시 삭제가 불가합니다.");
  // The games after the deleted one move up by one number.
  removeMeetupGame(game, body.game_seq);
});
