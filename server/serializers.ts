import type { Flag } from "../src/core/wire.ts";
import { isOperator } from "./auth/members.ts";
import { refuse } from "./refusal.ts";
import { all, one, sql, type Sql } from "./store.ts";

/** How rows look on the wire. `api` speaks in "T" and "F", snake case and texts; `apiv2` does not. */

type Row = Record<string, unknown>;

const yes = (value: unknown) => value === "T" || value === true || value === 1;
export const toFlag = (value: unknown): Flag => (yes(value) ? "T" : "F");

const isFlag = (column: string) => /^(is|has)_/.test(column);
const isId = (column: string) => column === "id" || column.endsWith("_id");

/** For `api`: flags as letters, ids as texts, the rest as it is stored. */
export const letters = (row: Row): Row =>
  mapped(row, (column, value) => [
    column,
    isFlag(column)
      ? toFlag(value)
      : isId(column) && typeof value === "number"
        ? String(value)
        : value,
  ]);

/** For `apiv2` and lessons: camel case, flags as booleans, times with their zone. */
export const camel = (row: Row): Row =>
  mapped(row, (column, value) => [
    column.replace(/_(\w)/g, (_, first: string) => first.toUpperCase()),
    isFlag(column) ? yes(value) : column.endsWith("_at") ? toIsoTime(value) : value,
  ]);

const mapped = (row: Row, convert: (column: string, value: unknown) => [string, unknown]): Row =>
  Object.fromEntries(Object.entries(row).map(([column, value]) => convert(column, value)));

/** "2025-06-18 19:30:00" as "2025-06-18T19:30:00+09:00". */
export const toIsoTime = (at: unknown) =>
  typeof at === "string" && at ? `${at.replace(" ", "T")}+09:00` : null;

/** "19850704" as "1985-07-04"; any other text stays as it is. */
export const birthDay = (birth: string, separator = "-") =>
  birth.replace(/^(\d{4})(\d\d)(\d\d)$/, `$1${separator}$2${separator}$3`);

/** Line breaks as the readers and editors of the app know them; `typed` turns them back. */
export const breaks = (text: string) => text.replace(/\r?\n/g, "<br>");

/**
 * A member's e-mail as a viewer may see it: the viewer's own and the operator's, by which the app
 * recognises them, and for everybody else a stand-in that is always the same for that member. Use it
 * for both `email` and `whodel`: lists compare the two to tell that authors deleted their own posts.
 */
export function visibleEmail(id: number, viewerId?: number): string {
  const member = one<{ email: string }>`select email from members where id = ${id}`;
  const isShown = member && (id === viewerId || isOperator(member));
  return isShown ? member.email : `member-${id}@hidden.invalid`;
}

/** Whoever wrote, joined or bowled something, as `api` names them all over the app. */
export function person(id: number, viewerId?: number) {
  const member = one<{
    nick_name: string;
    name: string;
    picture: string;
    is_reporter: number;
    is_blocked: number;
  }>`
    select members.*, exists (
      select 1 from blocks where member_id = ${viewerId} and target_id = members.id) as is_blocked
    from members where id = ${id}`;
  if (!member) return refuse("존재하지 않는 회원입니다.", { status: 404 });
  return {
    member_idx: String(id),
    email: visibleEmail(id, viewerId),
    nick_name: member.nick_name,
    member_name: member.name,
    picture: member.picture,
    is_active: toFlag(member.is_reporter),
    is_blocked: toFlag(member.is_blocked),
  };
}

const pageLength = 20;

/** The end of a query that keeps one page of its rows, counted from 1; an empty one is the end. */
export const limitTo = (page: number, length = pageLength): Sql =>
  sql`limit ${length} offset ${(page - 1) * length}`;

export const paged = <Item>(query: Sql, page: number, length = pageLength): Item[] =>
  all<Item>`${query} ${limitTo(page, length)}`;

/** The same for rows that are sorted outside the store. */
export const pageOf = <Item>(rows: Item[], page: number, length = pageLength): Item[] =>
  rows.slice((page - 1) * length, page * length);
