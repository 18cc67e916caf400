import { refuse } from "../refusal.ts";
import { insert, one, sql, update } from "../store.ts";

/**
 * The id of the center that a club asked for under this name, made if there is none. A save with
 * `center_idx` "0" and "center/res/insert" both call it, in either order; only the latter knows the
 * district, so until then the center lies in the first one.
 */
export function requestCenter(
  clubId: number,
  name: string,
  district?: { sido: string; gugun: string },
): number {
  const where = district ? sql`sido = ${district.sido} and gugun = ${district.gugun}` : sql`true`;
  const place =
    one<{ sido: string; gugun: string; latitude: number; longitude: number }>`
      select sido, gugun, latitude, longitude from regions where ${where} order by id limit 1` ??
    refuse("지역을 확인해주세요.");

  const known = one<{ id: number }>`
    select id from centers where requested_by = ${clubId} and name = ${name}`;
  if (!known) return insert("centers", { ...place, name, requested_by: clubId });
  if (district) update("centers", known.id, place);
  return known.id;
}

/** The center that a club's form names: a listed one by its id, a requested one (id 0) by its name. */
export function chosenCenter(clubId: number, centerId: number, name: string | null = ""): number {
  if (centerId === 0) return requestCenter(clubId, name || refuse("볼링장을 선택해주세요."));
  return one`select 1 from centers where id = ${centerId}`
    ? centerId
    : refuse("볼링장을 찾을 수 없습니다.");
}
