/*
 * Shows the final of a competition with the member's own invitation, and lets the member give that
 * invitation up. The invitation is the state "join" on an entry of an earlier group; paying turns
 * it into "confirm", giving up into "drop".
 */
import { z } from "zod";

import type { FinalDrop, LeagueFinalGroup } from "../../../src/features/leagues/final/types.ts";
import { now } from "../../clock.ts";
import { type Fields, id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { sql, update } from "../../store.ts";
import { entrantsWhere } from "../entrants.ts";
import { groupsOf, requireLeague } from "../leagues.ts";
import { leagueRecord } from "../serializers.ts";

apiv2.get(
  "leagues/:id/final-group",
  { guest: true, query: z.object({ "group-member-id": id.optional() }) },
  ({ params, query, member }): LeagueFinalGroup | null => {
    const league = requireLeague(params.id);
    const final = groupsOf(league.id).find((group) => group.is_final);
    if (!final) return null;

    // Without the query parameter `coalesce` compares `id` with itself, so the member's earliest
    // invited entry is taken.
    const [invited] = entrantsWhere(
      league.id,
      sql`member_id = ${member?.id} and final = 'join'
        and id = coalesce(${query["group-member-id"]}, id)`,
    );
    // `my` stays undefined without an invitation. Its `isFinalJoin` turns false at the very start
    // of the final, the moment from which `finalFee` refuses too.
    return {
      leagueId: league.id,
      league: { title: league.title, center: { name: leagueRecord(league).center.name } },
      price: final.price ?? 0,
      title: final.title,
      startedAt: String(toIsoTime(final.starts_at)),
      my: invited && { isFinalJoin: now() < final.starts_at, fromGroupMemberId: invited.id },
    };
  },
);

apiv2.patch(
  "leagues/:id/final-drop",
  { body: z.object({ groupMemberId: id } satisfies Fields<FinalDrop>) },
  ({ params, body, member }) => {
    const isOwn = sql`id = ${body.groupMemberId} and member_id = ${member.id}`;
    const [entry] = entrantsWhere(params.id, isOwn);
    // An entry already at "drop" passes, so giving up twice succeeds.
    if (!entry?.final) return refuse("결선 진출 내역이 없습니다.", { status: 404 });
    if (entry.final === "confirm")
      return refuse("이미 결선 참가가 확정되었습니다.", { code: "ALREADY_CONFIRM" });
    // "drop" no longer counts in `requireFinalPlace`, which frees the place for another
    // invitation.
    update("league_entries", entry.id, { final: "drop" });
  },
);
