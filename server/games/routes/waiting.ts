/*
 * Handles who comes to a club's game: the list of answers, a member's own answer, and the owner's
 * answers for others. The owner can also add people without an account, who count as coming at
 * once. All changes of an answer end in answerGame, which is given the club member's id rather
 * than the account's. The form's check and the creation share unregisteredId, so both mean the
 * same by an existing person.
 */
import { z } from "zod";

import type {
  CreateMember,
  CreateMembers,
  GameMember,
  MemberChoice,
  OwnChoice,
} from "../../../src/features/games/waiting/types.ts";
import { addUnregistered, checkedBirth, checkedName } from "../../clubs/people.ts";
import { levels } from "../../clubs/rules.ts";
import { anything, type Fields, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, one, sql } from "../../store.ts";
import { answerGame, type Choice } from "../attendance.ts";
import { requireGame } from "../games.ts";
import { isInvitedTo } from "../members.ts";

const path = "clubs/:clubId/games/:gameId";
const choice = z.enum(["T", "F", "W"]);

/**
 * Has answer where the table has choice, because a member without an entry for this game gets W in
 * its place.
 */
interface Row {
  id: number;
  member_id: number | null;
  level: number;
  nick_name: string;
  name: string;
  picture: string | null;
  answer: Choice;
  chosen_at: string | null;
}

/** One answer's list comes in the order of the answers, everybody's by nickname. */
apiv2.get(
  `${path}/members`,
  { query: z.object({ choice: choice.optional() }) },
  ({ params, query, member }): GameMember[] => {
    const { game } = requireGame(params, member.id);
    // Filters by the computed answer and not by the choice column: members who have no entry have
    // a null choice and would be missing from the W list.
    const rest = query.choice
      ? sql`and answer = ${query.choice} order by chosen_at, game_entries.id`
      : sql`order by club_members.nick_name, club_members.id`;
    // Left joins keep people without an account and those without an entry in the list. The name
    // of somebody without an account falls back to the club nickname.
    const rows = all<Row>`
      select club_members.id, member_id, level, club_members.nick_name, picture, chosen_at,
        coalesce(members.name, club_members.nick_name) as name, coalesce(choice, 'W') as answer
      from club_members left join members on members.id = member_id
        left join game_entries on club_member_id = club_members.id and game_id = ${game.id}
      where club_id = ${game.club_id} and ${isInvitedTo(game)} ${rest}`;
    // An unregistered person's nickname column holds their name, so it is sent as memberName and
    // the nickname stays empty. createdAt remains null for those who have not answered.
    return rows.map((row) => ({
      clubMemberId: row.id,
      choice: row.answer,
      isMe: row.member_id === member.id,
      createdAt: row.chosen_at && toIsoTime(row.chosen_at),
      clubMember: {
        clubNickName: row.level === levels.unregistered ? "" : row.nick_name,
        memberName: row.name,
        levelCode: row.level,
        user: row.member_id ? { picture: row.picture } : null,
      },
    }));
  },
);

const ownChoice = z.object({ choice } satisfies Fields<OwnChoice>);

apiv2.patch(`${path}/choice`, { body: ownChoice }, ({ params, body, member }) => {
  const { game, me } = requireGame(params, member.id);
  answerGame(game.id, me.id, body.choice);
});

apiv2.patch(
  `${path}/admin/choice`,
  { body: z.object({ clubMemberId: id, choice } satisfies Fields<MemberChoice>) },
  ({ params, body, member }): MemberChoice => {
    const { game } = requireGame(params, member.id, "owner");
    // The id comes from the request, so it must belong to this club and to somebody invited before
    // an answer is stored for it.
    const isInvited = one`
      select 1 from club_members
      where id = ${body.clubMemberId} and club_id = ${game.club_id} and ${isInvitedTo(game)}`;
    if (!isInvited) refuse("클럽 회원을 찾을 수 없습니다.", { status: 404 });
    answerGame(game.id, body.clubMemberId, body.choice);
    return body;
  },
);

/**
 * The name is trimmed and a missing birth equals "", so " A " without a date finds A without a
 * date, but not an A who has one. Gives undefined when there is nobody.
 */
const unregisteredId = (clubId: number, name: string, birth: string) =>
  one<{ id: number }>`
    select id from club_members
    where club_id = ${clubId} and level = ${levels.unregistered}
      and nick_name = ${name.trim()} and coalesce(birth, '') = ${birth}`?.id;

/**
 * Missing fields turn into empty strings, which lets the check run while the form is only partly
 * filled.
 */
const identity = { memberName: z.string().default(""), birth: z.string().default("") };

/** Asked at every key: an empty name and an unfinished date are the form's to report. */
apiv2.get(`${path}/members/valid`, { query: z.object(identity) }, ({ params, query, member }) => {
  const { game } = requireGame(params, member.id, "owner");
  if (query.memberName.trim()) checkedName(query.memberName);
  // A date is judged from 8 characters on: "199001" has 6 and passes without complaint, while
  // "19901301" is checked.
  if (query.birth.length >= 8) checkedBirth(query.birth);
  if (unregisteredId(game.club_id, query.memberName, query.birth))
    refuse("이름과 생년월일이 같은 회원이 이미 있습니다.");
});

const person = z.object({
  ...identity,
  isFemale: z.boolean(),
  isDisablePerson: z.boolean(),
  isProPlayer: z.boolean(),
  // Of the form's row.
  id: anything,
  error: anything,
} satisfies Fields<CreateMember>);
/**
 * The literal level means that this route cannot be used to create a member of a higher one.
 */
const people = z.object({
  levelCode: z.literal(levels.unregistered),
  members: z.array(person).min(1),
} satisfies Fields<CreateMembers>);

apiv2.post(`${path}/admin/members`, { body: people }, ({ params, body, member }) => {
  const { game } = requireGame(params, member.id, "owner");
  // Holds the ids met in this request alone, which separates a person entered twice from one left
  // by an earlier request.
  const created = new Set<number>();
  for (const { memberName: name, birth, ...marks } of body.members) {
    // A second try after a lost answer ends at the people of the first.
    const personId =
      unregisteredId(game.club_id, name, birth) ??
      addUnregistered(game.club_id, {
        name,
        birth,
        is_female: marks.isFemale,
        is_disabled: marks.isDisablePerson,
        is_pro: marks.isProPlayer,
      });
    // If the first of two equal rows adds person 40, the second finds 40 through unregisteredId
    // and is refused here. A person from an earlier request is not in the set and goes through.
    if (created.has(personId)) refuse("같은 회원을 두 번 입력했습니다.");
    created.add(personId);
    // Runs for people found as well as for those just added, so a repeated request ends with the
    // same answers.
    answerGame(game.id, personId, "T");
  }
});
