/*
 * Answers the competition pages: the competition, its groups, whether the member is an organiser,
 * and how far a registration has come. Group places are also sent as a live stream, which writes
 * the full list at once and again after each announced change. A stream holds a watcher and a
 * timer until its connection closes.
 */
import { z } from "zod";

import type {
  IsAdminAnswer,
  League,
  LeagueGroupItem,
  LeagueRegisterStatus,
  PostCompetition,
} from "../../../src/features/leagues/types.ts";
import { id } from "../../fields.ts";
import { requireApiKey } from "../../http/answer.ts";
import { refuse } from "../../refusal.ts";
import { apiv2, web } from "../../routes.ts";
import { isOrganiser } from "../entrants.ts";
import {
  paidOrderOf,
  registeredGroups,
  registrationOf,
  requireLeague,
  watchGroups,
} from "../leagues.ts";
import { groupItemsOf, leagueOfPost, leagueRecord, progressOf } from "../serializers.ts";

apiv2.get("leagues/:id", { guest: true }, ({ params }): League =>
  leagueRecord(requireLeague(params.id)),
);

// A guest or an unknown competition gets false, not a refusal.
apiv2.get("leagues/:id/is-admin", { guest: true }, ({ params, member }): IsAdminAnswer =>
  isOrganiser(params.id, member?.id),
);

apiv2.get("leagues/:id/groups", { guest: true }, ({ params }): LeagueGroupItem[] =>
  groupItemsOf(requireLeague(params.id).id),
);

/** Proxies end a connection on which nothing is said. */
const heartbeatMs = 25_000;

// It comes without a login, so `memberId` proves nothing: everybody gets the same public list.
web.get("apiv2/leagues/:id/groups/stream", ({ params, request, response }) => {
  // The key and the competition are checked before any header is written, while a refusal can
  // still set the status.
  requireApiKey(request);
  const league = requireLeague(params.id);
  // On a connection that is already gone "close" may have fired before, and then nothing would
  // remove the watcher and the timer.
  if (response.destroyed) return;
  const send = () => response.write(`data: ${JSON.stringify(groupItemsOf(league.id))}\n\n`);

  response.writeHead(200, { "content-type": "text/event-stream", "cache-control": "no-cache" });
  send();
  // Watchers hear of every competition, so the id is compared first.
  const unwatch = watchGroups((changed) => changed === league.id && send());
  // A line that starts with a colon is a comment in an event stream, which clients ignore.
  const heartbeat = setInterval(() => response.write(":\n\n"), heartbeatMs);
  response.on("close", () => {
    unwatch();
    clearInterval(heartbeat);
  });
});

apiv2.get(
  "competitions/:id/register/status",
  { guest: true },
  ({ params, member }): LeagueRegisterStatus => {
    const league = requireLeague(params.id);
    // The period is checked before the registration: a member without one is told CLOSED after
    // closing, and NOT_FOUND while it is open.
    const progress = progressOf(league);
    const registration = member && registrationOf(league.id, member.id);
    const order = registration && paidOrderOf(registration.id);

    // Whoever has paid can still look at the entry after registration has closed.
    if (!order && progress === "close") refuse("참가접수가 마감되었습니다.", { code: "CLOSED" });
    if (!order && progress === "yet") refuse("아직 접수 기간이 아닙니다.", { code: "NOT_OPEN" });
    if (!registration) return refuse("신청 내역이 없습니다.", { status: 404, code: "NOT_FOUND" });
    return {
      payment: order ? { id: order.id } : null,
      groups: registeredGroups(registration.id).map(({ id, title }) => ({ id, title })),
      clubId: league.club_id,
    };
  },
);

apiv2.get(
  "posts/competitions/available",
  { guest: true, query: z.object({ postId: id }) },
  ({ query }): PostCompetition => {
    const league = leagueOfPost(query.postId);
    // A closed competition still gives its id; one that has not opened, or a post without a
    // competition, gives an empty object.
    return league && progressOf(league) !== "yet" ? { id: league.id } : {};
  },
);
