/*
 * Lists the entrants of a group, shows a member their own entry, and lets organisers set the side
 * mark and invitations to the final. Rows come from `entrantsWhere` and leave through one of two
 * serializers, so the choice between them decides who sees personal data. A change checks the
 * organiser, the entry and the final's places before it writes, then reads the entry again for the
 * answer.
 */
import { z } from "zod";

import type {
  FinalChange,
  LeagueGroupMember,
  SideChange,
} from "../../../src/features/leagues/groups/types.ts";
import { today } from "../../clock.ts";
import type { Fields } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { birthDay } from "../../serializers.ts";
import { sql, update } from "../../store.ts";
import { entrantsWhere, isOrganiser, type Entrant } from "../entrants.ts";
import { handicapsOf } from "../handicaps.ts";
import { groupsOf, requireLeague, type LeagueRow } from "../leagues.ts";

/**
 * Handicaps are worked out for today, so a senior's score can grow from one year to the next.
 */
const publicEntry = (league: LeagueRow, entrant: Entrant): LeagueGroupMember => ({
  id: entrant.id,
  groupId: entrant.group_id,
  name: entrant.name,
  average: entrant.average,
  handicaps: handicapsOf(league, entrant, today()),
  side: Boolean(entrant.is_side),
  final: entrant.final,
});

const entryForOrganisers = (league: LeagueRow, entrant: Entrant): LeagueGroupMember => ({
  ...publicEntry(league, entrant),
  gender: entrant.gender,
  birth: birthDay(entrant.birth),
  phone: entrant.phone,
});

/**
 * The keys must match the values that `listQuery` accepts for `sort`.
 */
const orders = {
  name: (a: Entrant, b: Entrant) => a.name.localeCompare(b.name, "ko"),
  registed: (a: Entrant, b: Entrant) => a.id - b.id,
  average: (a: Entrant, b: Entrant) => b.average - a.average,
};

const listQuery = z.object({
  sort: z.enum(["name", "registed", "average"]).default("registed"),
  keyword: z.string().trim().toLowerCase().default(""),
});

apiv2.get(
  "leagues/:id/groups/:groupId/members",
  { guest: true, query: listQuery },
  ({ params, query, member }): LeagueGroupMember[] => {
    const league = requireLeague(params.id);
    // Gender, birth and phone go to organisers alone; guests and other members get the public
    // entry.
    const serialize = isOrganiser(league.id, member?.id) ? entryForOrganisers : publicEntry;
    // The schema has already put the keyword in lower case, and an empty one matches every name.
    return entrantsWhere(league.id, sql`group_id = ${params.groupId}`)
      .filter(({ name }) => name.toLowerCase().includes(query.keyword))
      .sort(orders[query.sort])
      .map((entrant) => serialize(league, entrant));
  },
);

apiv2.get(
  "leagues/:id/groups/:groupId/my",
  { guest: true },
  ({ params, member }): LeagueGroupMember | null => {
    const league = requireLeague(params.id);
    const isOwn = sql`group_id = ${params.groupId} and member_id = ${member?.id}`;
    const [own] = entrantsWhere(league.id, isOwn);
    return own ? { ...publicEntry(league, own), picture: own.picture } : null;
  },
);

/**
 * For `final`, "join" invites and null withdraws the invitation; leaving it out skips the checks
 * on the final.
 */
const change = z.object({
  side: z.boolean().optional(),
  final: z.literal("join").nullish(),
} satisfies Fields<SideChange & FinalChange>);

apiv2.patch(
  "leagues/:id/groups/:groupId/members/:entryId",
  { body: change },
  ({ params, body, member }): LeagueGroupMember => {
    const league = requireLeague(params.id);
    if (!isOrganiser(league.id, member.id)) return forbid("대회 관리자만 변경할 수 있습니다.");

    // The entry must belong to both the group and the competition of the path, so an organiser
    // cannot reach entries of another competition.
    const find = () =>
      entrantsWhere(league.id, sql`id = ${params.entryId} and group_id = ${params.groupId}`)[0] ??
      refuse("참가자를 찾을 수 없습니다.", { status: 404 });
    const entrant = find();
    // A confirmed place has been paid for, so it can be neither withdrawn nor invited again. The
    // side mark can still change.
    if (body.final !== undefined && entrant.final === "confirm")
      return refuse("이미 결선 참가가 확정된 참가자입니다.", { code: "ALREADY_CONFIRM" });
    if (body.final === "join") requireFinalPlace(entrant);

    update("league_entries", entrant.id, {
      is_side: body.side ?? entrant.is_side,
      final: body.final,
    });
    return entryForOrganisers(league, find());
  },
);

/** An invitation holds a place of the final until it is given up or withdrawn. */
function requireFinalPlace({ id, league_id, reg_id }: Entrant): void {
  const final = groupsOf(league_id).find((group) => group.is_final);
  if (!final) return refuse("결선이 없는 대회입니다.", { code: "OVER_LIMIT" });

  // The entry itself is left out, so inviting someone who is already invited does not count them
  // twice.
  const others = entrantsWhere(league_id, sql`final in ('join', 'confirm') and id != ${id}`);
  // A confirmed finalist has an entry in the first group and one in the final, both read as
  // "confirm". Counting registrations makes that one place, not two.
  const finalists = new Set(others.map((other) => other.reg_id));
  if (finalists.has(reg_id)) return refuse("다른 조에서 이미 결선에 진출한 참가자입니다.");
  if (finalists.size >= final.places)
    return refuse(`결선 정원(${final.places}명)이 모두 찼습니다.`, { code: "OVER_LIMIT" });
}
