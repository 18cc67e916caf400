import { z } from "zod";

import type { GameAnswer, GameMember } from "../../../src/features/meetups/types.ts";
import { levels } from "../../clubs/rules.ts";
import { type Fields, id } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { one, sql, update } from "../../store.ts";
import { answerGame } from "../attendance.ts";
import { type GameAccess, gameIds, gameTypes, ofGame, requireGame } from "../games.ts";
import { askForAnswers } from "../invitations.ts";
import { gameMembers, isInvitedTo } from "../members.ts";

/** The organiser answers for anybody; whoever sets up teams or lanes, for the guests they add. */
function requireAnswerable({ game, me, ...access }: GameAccess, clubMemberId: number): void {
  const person =
    one<{ level: number }>`
      select level from club_members
      where id = ${clubMemberId} and club_id = ${game.club_id} and ${isInvitedTo(game)}` ??
    refuse("클럽 회원을 찾을 수 없습니다.", { status: 404 });
  const setsUp = game.type === gameTypes.meetup ? access.isAttendee : access.isManager;
  const isAllowed =
    clubMemberId === me.id || access.isOwner || (person.level === levels.guest && setsUp);
  if (!isAllowed) forbid("권한이 없습니다.");
}

const answer = z.object({
  ...gameIds,
  clubmb_idx: id.optional(),
  choice: z.enum(["T", "F", "W"]),
} satisfies Fields<GameAnswer>);

api("club/game/join", { body: answer }, ({ body, member }): { data?: GameMember } => {
  const access = requireGame(body, member.id);
  const personId = body.clubmb_idx ?? access.me.id;
  requireAnswerable(access, personId);
  answerGame(access.game.id, personId, body.choice);
  const rows = gameMembers(access.game, member.id, sql`club_members.id = ${personId}`);
  return { data: rows.get(personId) };
});

api("club/game/remind", { body: ofGame }, ({ body, member }) => {
  const { game } = requireGame(body, member.id, "owner");
  if (game.is_reminded) refuse("참불요청 알림은 한 번만 보낼 수 있습니다.");
  update("games", game.id, { is_reminded: true });
  askForAnswers(game, member.id);
});
