import { z } from "zod";

import type {
  SoloHandicapAnswer,
  SoloMaximumRegistrant,
  SoloPracticeGame,
  SoloRegistration,
  SoloRegistResult,
} from "../../../src/features/missions/solo/types.ts";
import type { SoloEntry } from "../../../src/features/missions/types.ts";
import { today } from "../../clock.ts";
import { type Fields, id, page, typed } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { apiv2 } from "../../routes.ts";
import { paged, toIsoTime } from "../../serializers.ts";
import { all, sql } from "../../store.ts";
import { enterMission, ownCounts, remainingOf } from "../entries.ts";
import { type Mission, requireMission } from "../missions.ts";
import {
  attachGames,
  contestGames,
  gamesPerEntry,
  prizeFor,
  prizesOf,
  type RankedEntry,
  rankedEntries,
  settleContest,
  soloHandicap,
} from "../solo.ts";

function settledContest(missionId: number): Mission {
  const mission = requireMission(missionId, "solo");
  settleContest(mission);
  return mission;
}

function serializeEntry(entry: RankedEntry, mission: Mission, viewerId: number): SoloEntry {
  const prize = prizeFor(prizesOf(mission), entry);
  const centers = all<{ id: number; name: string }>`
    select distinct centers.id, centers.name from solo_games
    join scores on scores.id = score_id
    join practices on practices.id = practice_id
    join centers on centers.id = center_id
    where mission_id = ${mission.id} and solo_games.entry_id = ${entry.id} order by score_id`;

  return {
    id: entry.id,
    memberId: entry.member_id,
    name: entry.name,
    picture: entry.picture || undefined,
    rank: entry.rank,
    sequence: entry.sequence,
    scores: entry.scores,
    handicap: entry.handicap,
    sum: entry.sum,
    average: entry.sum / gamesPerEntry,
    highLow: entry.high_low,
    centers: centers.map((center) => center.name).join(),
    centerIds: centers.map((center) => center.id).join(),
    createdAt: toIsoTime(entry.made_at) ?? "",
    isGift: prize !== undefined,
    grade: prize?.grade,
    giftPin: prize?.pins,
    gift: prize?.grade ? entry.prize : prize?.name,
    coupon: entry.member_id === viewerId ? entry.coupon : null,
  };
}

const filter = z.object({
  page,
  giftOnly: z.enum(["0", "1"]).default("0"),
  keyword: typed(100).default(""),
});

apiv2.get(
  "missions/:id/solo/ranks",
  { query: filter },
  ({ params, query, member }): SoloEntry[] => {
    const mission = settledContest(params.id);
    const lastPrizeRank = Math.max(0, ...prizesOf(mission).map(({ upTo = 0 }) => upTo));
    const matches = sql`
    select * from ${rankedEntries(mission.id)}
    where instr(lower(name), lower(${query.keyword}))
      and (${query.giftOnly} = '0' or prize_rank <= ${lastPrizeRank})
    order by rank`;
    return paged<RankedEntry>(matches, query.page).map((entry) =>
      serializeEntry(entry, mission, member.id),
    );
  },
);

apiv2.get("missions/:id/solo/myrecords", {}, ({ params, member }): SoloEntry[] => {
  const mission = settledContest(params.id);
  return all<RankedEntry>`
    select * from ${rankedEntries(mission.id)} where member_id = ${member.id}
    order by sequence desc`.map((entry) => serializeEntry(entry, mission, member.id));
});

// Of members with equally many entries, the one who got there first.
apiv2.get("missions/:id/solo/maximum", {}, ({ params }): SoloMaximumRegistrant[] => {
  const mission = requireMission(params.id, "solo");
  const gift = prizesOf(mission).find(({ upTo }) => upTo === undefined)?.name;
  return all<SoloMaximumRegistrant>`
    select member_id as id, name, picture, ${gift} as gift, sequence as regists
    from ${rankedEntries(mission.id)} entry
    where prize_rank is not null order by sequence desc, entry.id limit 1`;
});

apiv2.get("missions/:id/solo/handicap", {}, ({ params, member }): SoloHandicapAnswer => {
  requireMission(params.id, "solo");
  return { handicap: soloHandicap(member, today()) };
});

apiv2.get(
  "missions/:id/solo/record",
  { query: z.object({ page }) },
  ({ params, query, member }): SoloPracticeGame[] =>
    paged<SoloPracticeGame>(
      contestGames(requireMission(params.id, "solo"), member.id),
      query.page,
    ).map((game) => ({ ...game, regdate: toIsoTime(game.regdate) ?? "" })),
);

// Of the rows that the app sends back only the ids are believed.
const entry = z.object({
  records: z.array(z.looseObject({ id })).length(gamesPerEntry),
} satisfies Fields<SoloRegistration>);

apiv2.post(
  "missions/:id/solo/record",
  { body: entry },
  ({ params, body, member }): SoloRegistResult => {
    const mission = requireMission(params.id, "solo");
    const ids = body.records.map((record) => record.id);
    const games = all<SoloPracticeGame>`${contestGames(mission, member.id)}`;
    const start = games.findIndex((game) => ids.includes(game.id));
    const run = start < 0 ? [] : games.slice(start, start + gamesPerEntry);

    if (run.length < gamesPerEntry || !run.every((game) => ids.includes(game.id)))
      refuse("대회 기간에 등록한 본인의 연속된 3개의 기록만 참가할 수 있습니다.");
    if (run.some((game) => game.isRecorded)) refuse("이미 참가한 기록입니다.");

    const handicap = soloHandicap(member, today());
    attachGames({ id: enterMission(mission, member), missionId: mission.id, handicap }, ids);
    return { recordIds: ids.join(), remaining: openEntries(mission, member.id) };
  },
);

/** What the contest and the member's limit still allow; without either, what the games are good for. */
function openEntries(mission: Mission, memberId: number): number {
  const own = ownCounts(mission.id, memberId);
  const used = mission.limit_kind === "day" ? own.today : own.total;
  const ownLeft = mission.limit_kind === "none" ? Infinity : mission.limit_count - used;
  const left = Math.min(remainingOf(mission) ?? Infinity, ownLeft);
  if (left < Infinity) return left;
  const games = all<SoloPracticeGame>`${contestGames(mission, memberId)}`;
  return Math.floor(games.filter((game) => !game.isRecorded).length / gamesPerEntry);
}
