import { toFlag, visibleEmail } from "../serializers.ts";
import { centerAverage } from "../records/figures.ts";
import { refuse } from "../refusal.ts";
import { all, one, sql } from "../store.ts";
import { distanceFrom, type Position } from "./places.ts";

export interface Center {
  id: number;
  name: string;
  symbol: string;
  tel: string;
  hours: string;
  charge: string;
  rental: string;
  sido: string;
  gugun: string;
  dong: string;
  addr1: string;
  addr2: string;
  latitude: number;
  longitude: number;
  lanes: number;
  lane_type: string;
  pinsetter: string;
  facility: string;
  is_lps: number;
  requested_by: number | null;
}

export const isPartner = sql`exists (
  select 1 from center_applications where center_id = centers.id and state = 'T')`;

const count = new Intl.NumberFormat("ko", { notation: "compact" });

/** A center as every list and picker of the app shows it. */
export function centerRow(id: number, position?: Position) {
  const distance = position ? distanceFrom(position) : sql`null`;
  const center = one<Center & { is_partner: number; distance: number | null }>`
    select centers.*, ${isPartner} as is_partner, round(${distance}, 2) as distance
    from centers where id = ${id}`;
  if (!center) return refuse("볼링장을 찾을 수 없습니다.", { status: 404 });

  const { games, average } = centerAverage(id);
  return {
    // A requested center has no page of its own yet.
    center_idx: center.requested_by ? "0" : String(id),
    center_name: center.name,
    lane_cnt: String(center.lanes),
    is_auth: toFlag(center.is_partner),
    is_lps: toFlag(center.is_lps),
    addr1: center.addr1,
    full_addr1: center.addr1,
    full_addr2: center.addr2,
    sido: center.sido,
    gugun: center.gugun,
    dong: center.dong,
    open_time: center.hours,
    center_avr: average,
    center_game_number: games,
    center_game_number_summary: `${count.format(games)}게임`,
    my_distance: center.distance ?? "",
    distance_unit: "km",
    centerFile: all<{ file_path: string }>`
      select path as file_path from files
      where owner = 'center' and owner_id = ${id} order by sort limit 1`,
    managers: all<{ member_id: number }>`
      select member_id from center_staff
      where center_id = ${id} and role = 'manager' order by sort`.map(({ member_id }) =>
      visibleEmail(member_id),
    ),
  };
}
