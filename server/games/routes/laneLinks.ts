import { z } from "zod";

import type {
  LaneGameLink,
  LpsRecordSummary,
  RecordDetailAnswer,
} from "../../../src/features/games/lps/types.ts";
import type { ClubRecordId } from "../../../src/features/records/types.ts";
import { type Fields, id } from "../../fields.ts";
import { kinds } from "../../records/figures.ts";
import { laneGamesOf, linkLaneGames } from "../../records/scores.ts";
import { scoreRecords } from "../../records/serializers.ts";
import { framesOf, laneSummary } from "../../records/tenpin.ts";
import { refuse } from "../../refusal.ts";
import { api, apiv2 } from "../../routes.ts";
import { one, sql } from "../../store.ts";
import { requireGame } from "../games.ts";

/** The games of a center's lane machines that members attach to their records of regular games. */

const unknownRecord = () => refuse("기록을 찾을 수 없습니다.", { status: 404 });

function ownRecord(entryId: number, memberId: number) {
  const which = sql`entry_id = ${entryId} and member_id = ${memberId} and kind = ${kinds.regular}`;
  const [record] = scoreRecords(which, memberId);
  const game = one<{
    center_id: number | null;
    start_time: string;
  }>`select * from records where ${which}`;
  if (!record || !game) return unknownRecord();
  return { ...record, center_idx: String(game.center_id ?? 0), game_time: game.start_time };
}

const record = z.object({ record_idx: id } satisfies Fields<ClubRecordId>);

api("my/record/detail", { body: record }, ({ body, member }): { data: RecordDetailAnswer } => ({
  data: ownRecord(body.record_idx, member.id),
}));

/** Only the ids of the games are believed. */
const link = z.object({
  record_idx: id,
  lpsData: z.array(z.looseObject({ sidx: id })).min(1, "게임을 선택해주세요."),
} satisfies Fields<LaneGameLink>);

for (const path of ["lps/record/insert", "lps/record/update"])
  api(path, { body: link }, ({ body, member }) => {
    const { center_idx, game_date, game_count } = ownRecord(body.record_idx, member.id);
    const owner = { entryId: body.record_idx };
    const ids = [...new Set(body.lpsData.map(({ sidx }) => sidx))];
    if (ids.length > Number(game_count)) refuse("등록된 게임수를 초과 할 수 없습니다.");

    linkLaneGames(owner, ids);
    const isFromElsewhere = laneGamesOf(owner).some(
      ({ center_id, played_on }) => String(center_id) !== center_idx || played_on !== game_date,
    );
    if (isFromElsewhere) refuse("정모와 볼링장, 날짜가 같은 게임만 등록할 수 있습니다.");
  });

apiv2.get(
  "lps/my-records",
  { query: z.object({ recordId: id, type: z.literal("league") }) },
  ({ query, member }): LpsRecordSummary => {
    const ids = one<{ clubId: number; gameId: number }>`
      select club_id as clubId, game_id as gameId
      from game_entries join games on games.id = game_id where game_entries.id = ${query.recordId}`;
    requireGame(ids ?? unknownRecord(), member.id);
    const games = laneGamesOf({ entryId: query.recordId });
    return {
      ...laneSummary(games),
      games: games.map(({ played_on, start_time, lane, mode, marks, totals }) => ({
        indate: played_on,
        intime: start_time,
        lane,
        mode,
        frames: framesOf(marks),
        scores: totals.trim().split(" ").map(Number),
      })),
    };
  },
);
