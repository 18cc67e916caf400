import { z } from "zod";

import type {
  LaneGamesRequest,
  LaneList,
  LanesRequest,
  LpsGame,
} from "../../../src/features/records/types.ts";
import { anything, day, type Fields, id, typed } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { api } from "../../routes.ts";
import { all, one, sql } from "../../store.ts";
import { foundLaneGame } from "../serializers.ts";
import type { LaneGame } from "../scores.ts";

/** What the lane machines of a center have reported. */

const place = { center_idx: id, game_date: day } satisfies Fields<LanesRequest>;

/** The lane numbers of a center, also before the day's first game; refused where no machine reports. */
api("lps/info", { body: z.object(place) }, ({ body }): { data: LaneList } => {
  const center = one<{ lanes: number }>`
    select lanes from centers where id = ${body.center_idx} and is_lps`;
  if (!center) return refuse("자동기록을 이용할 수 없는 볼링장입니다.");
  return { data: Array.from({ length: center.lanes }, (_, index) => index + 1) };
});

const search = z.object({
  ...place,
  indate: anything,
  lane: id,
  /** The name on the monitor; "" for everybody on the lane. */
  bname: typed(8).default(""),
  intime: z.string().nullish(),
  endtime: z.string().nullish(),
} satisfies Fields<LaneGamesRequest>);

/** A night that ends after midnight still belongs to the day on which it began. */
function startedWithin(from?: string | null, to?: string | null) {
  if (!from || !to) return sql`true`;
  return from <= to
    ? sql`start_time between ${from} and ${to}`
    : sql`(start_time >= ${from} or start_time <= ${to})`;
}

api("lps/list", { body: search }, ({ body }): { data: LpsGame[] } => {
  const games = all<LaneGame>`
    select * from lane_games
    where center_id = ${body.center_idx} and played_on = ${body.game_date} and lane = ${body.lane}
      and ${body.bname} in ('', player_name) and ${startedWithin(body.intime, body.endtime)}
    order by start_time, id`;
  return { data: games.map(foundLaneGame) };
});
