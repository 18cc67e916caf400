import { now, shift } from "./clock.ts";
import { all, matching, one, sql } from "./store.ts";

/** Short for comments, where a member may well say the same again. */
const kinds = {
  post: { table: sql`posts`, minutes: 10 },
  inquiry: { table: sql`inquiries`, minutes: 10 },
  comment: { table: sql`comments`, minutes: 1 },
};

/**
 * Requests carry no idempotency key, and one whose answer was lost is sent again. Gives the id of
 * what the member wrote last, if that was just now, with the same columns and the same photos.
 */
export function repeatedId(
  kind: keyof typeof kinds,
  row: Parameters<typeof matching>[0] & { member_id: number },
  photos: readonly string[],
): number | undefined {
  const { table, minutes } = kinds[kind];
  const same = one<{ id: number }>`
    select id from ${table}
    where id = (select max(id) from ${table} where member_id = ${row.member_id})
      and ${matching(row)} and deleted_at is null
      and written_at between ${shift(now(), { minutes: -minutes })} and ${now()}`;
  if (!same) return undefined;
  const stored = all<{ path: string }>`
    select path from files where owner = ${kind} and owner_id = ${same.id} order by sort, id`;
  return stored.map(({ path }) => path).join() === photos.join() ? same.id : undefined;
}
