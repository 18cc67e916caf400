/*
 * Handles two kinds of vote, for the items of a mission and for clubs. Both are stored as mission
 * entries with a target, and all results are summed from those rows at the time of reading, so no
 * separate tally has to be kept in step. A vote first proves that its target is allowed and then
 * goes through the shared entry function with the price the member agreed to. Club votes are also
 * broadcast.
 */
import { z } from "zod";

import type {
  ClubVote,
  MyVoteClubRow,
  Vote,
  VoteClubRow,
  VoteItemRow,
  VoteItemsAnswer,
  VoteTotals,
} from "../../../src/features/missions/types.ts";
import { type Fields, id, page, typed, whole } from "../../fields.ts";
import { forbid, refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { paged } from "../../serializers.ts";
import { all, one, sql } from "../../store.ts";
import { enterMission, entryCount, ownCounts } from "../entries.ts";
import { requireMission } from "../missions.ts";
import { broadcast } from "../socket.ts";

/**
 * Shared by both bodies, so that votes for items and for clubs are checked alike.
 */
const vote = { votes: id, needBluepin: whole };

/** For a query in which the item or club is named `target`. */
const votesFor = (missionId: number, memberId?: number) => sql`(
  select coalesce(sum(count), 0) from mission_entries
  where mission_id = ${missionId} and target_id = target.id
    and (${memberId} is null or member_id = ${memberId}))`;

/**
 * The total covers all members; the other two numbers are the member's own, overall and for today.
 */
function totalsOf(missionId: number, memberId: number): VoteTotals {
  const own = ownCounts(missionId, memberId);
  return { total: entryCount(missionId), myTotal: own.total, today: own.today };
}

// Items keep their order, which would otherwise give the result away to those who have not voted.
apiv2.get("missions/:id/votes", {}, ({ params, member }): VoteItemsAnswer => {
  const { id } = requireMission(params.id, "vote");
  // The places are worked out from the votes inside, and the outer order by id then hides them
  // from the sequence. Equal votes share a place: 5, 5 and 3 give 1, 1 and 3.
  const items = all<VoteItemRow>`
    select *, rank() over (order by votes desc) as rank from (
      select id, mission_id as missionId, name, image as uri,
        ${votesFor(id)} as votes, ${votesFor(id, member.id)} as myVotes
      from vote_items target where mission_id = ${id})
    order by id`;
  return { items, totalVotes: totalsOf(id, member.id) };
});

apiv2.post(
  "missions/:id/votes",
  { body: z.object({ id, ...vote } satisfies Fields<Vote>) },
  ({ params, body, member }) => {
    const mission = requireMission(params.id, "vote");
    // Both conditions are needed, since an item id alone could come from another mission and its
    // votes would be counted in the wrong one.
    if (!one`select 1 from vote_items where id = ${body.id} and mission_id = ${mission.id}`)
      refuse("투표 대상을 찾을 수 없습니다.", { status: 404 });
    // The agreed price goes along, so a member whose app shows an outdated price is refused, not
    // charged a different sum.
    enterMission(mission, member, {
      target: body.id,
      count: body.votes,
      agreedCost: body.needBluepin,
    });
  },
);

/** All clubs with their places; equal votes share one. */
const ranking = (missionId: number) => sql`(
  select *, rank() over (order by votes desc) as rank from (
    select id as clubId, name as clubName, symbol, ${votesFor(missionId)} as votes
    from clubs target where deleted_at is null))`;

/**
 * Rows below level 10 do not count as belonging to the club. Both the list of own clubs and the
 * check before a vote use this one rule.
 */
const clubsOf = (memberId: number) =>
  sql`(select club_id from club_members where member_id = ${memberId} and level >= 10)`;

const search = z.object({ page, keyword: typed(100).default("") });

apiv2.get("missions/:id/votes/clubs", { query: search }, ({ params, query }): VoteClubRow[] => {
  const { id } = requireMission(params.id, "club");
  // The search filters the finished ranking, so a club found by name keeps its place among all
  // clubs and is not ranked anew among the matches.
  const matches = sql`
    select * from ${ranking(id)} where instr(lower(clubName), lower(${query.keyword}))
    order by rank, clubId`;
  return paged<VoteClubRow>(matches, query.page);
});

apiv2.get("missions/:id/votes/myclubs", {}, ({ params, member }): MyVoteClubRow[] => {
  const { id } = requireMission(params.id, "club");
  // The totals concern the mission and not a single club, so they are computed once and repeated
  // in every row.
  const totalVotes = totalsOf(id, member.id);
  // The clubs table is joined again under the name target because the sum of the member's votes
  // refers to it by that name.
  const clubs = all<Omit<MyVoteClubRow, "totalVotes">>`
    select ranking.*, ${votesFor(id, member.id)} as myvotes
    from ${ranking(id)} ranking join clubs target on target.id = clubId
    where clubId in ${clubsOf(member.id)} order by clubId`;
  return clubs.map((club) => ({ ...club, totalVotes }));
});

const clubVote = z.object({ clubId: id, ...vote } satisfies Fields<ClubVote>);

apiv2.post("missions/:id/votes/clubs", { body: clubVote }, ({ params, body, member }) => {
  const mission = requireMission(params.id, "club");
  // The membership is checked together with the club itself, so a deleted club is refused even to
  // those who still have a row in it.
  const ownClub = one`
    select 1 from clubs
    where id = ${body.clubId} and deleted_at is null and id in ${clubsOf(member.id)}`;
  if (!ownClub) forbid("가입한 클럽에만 투표할 수 있습니다.");
  // The entry must be stored before the broadcast below, whose ranking is read afresh and has to
  // include this vote.
  enterMission(mission, member, {
    target: body.clubId,
    count: body.votes,
    agreedCost: body.needBluepin,
  });
  // One vote can change the place of every club that it overtakes.
  broadcast(mission.id, "voteClub", all<VoteClubRow>`select * from ${ranking(mission.id)}`);
});
