/*
 * Keeps JSON documents in one SQL table, turns queries from phones into SQL conditions and reports
 * which documents have changed. `matching` builds the condition that listing, counting and single
 * lookups share, so the three agree on what fits. Writes and removals go through `markChanged`,
 * which gathers ids and calls the listeners once the current work has let go of the event loop.
 * Queries must have passed the `query` schema first, as the SQL is built from their field names
 * and operators.
 */
import { z } from "zod";

import type { Query, StoredDocument } from "../../src/platform/documents/types.ts";
import { all, one, run, type Sql, sql } from "../store.ts";

/** The document store: collections of JSON documents that phones read, write and watch. */

const value = z.union([z.string(), z.number(), z.boolean(), z.null()]);
/**
 * Only word characters, so that a name put after `$.` in `fieldOf` stays one top-level key and
 * can't form a longer JSON path.
 */
const name = z.string().regex(/^\w{1,40}$/);
const condition = z.strictObject({
  is: value.optional(),
  not: value.optional(),
  above: value.optional(),
  atLeast: value.optional(),
  below: value.optional(),
  atMost: value.optional(),
});

/** Each field deepens the SQL expression, and SQLite throws beyond a depth of 1000. */
const MAX_FIELDS = 10;

export const query: z.ZodType<Query> = z.strictObject({
  where: z
    .record(name, condition)
    .refine((where) => Object.keys(where).length <= MAX_FIELDS)
    .optional(),
  orderBy: name.optional(),
  direction: z.enum(["asc", "desc"]).optional(),
  startAfter: value.optional(),
  limit: z.int().positive().optional(),
});

type Value = z.infer<typeof value>;

/**
 * In SQL a comparison with null is never true. A document without the field therefore fails even
 * `not`.
 */
const operators: Record<string, (field: Sql, value: Value) => Sql> = {
  is: (field, value) => sql`${field} = ${value}`,
  not: (field, value) => sql`${field} <> ${value}`,
  above: (field, value) => sql`${field} > ${value}`,
  atLeast: (field, value) => sql`${field} >= ${value}`,
  below: (field, value) => sql`${field} < ${value}`,
  atMost: (field, value) => sql`${field} <= ${value}`,
};

/** The timestamp's path is a literal, because SQLite uses the index only then. */
const fieldOf = (path: string): Sql =>
  path === "timestamp"
    ? sql`json_extract(body, '$.timestamp')`
    : sql`json_extract(body, ${`$.${path}`})`;

/** What fits a query. A document that lacks a field is left out, wherever the field is named. */
function matching(collection: string, { where = {}, orderBy, direction, startAfter }: Query): Sql {
  // Flattens the conditions: {score: {atLeast: 100, below: 200}} becomes [score, atLeast, 100] and
  // [score, below, 200].
  const conditions = Object.entries(where).flatMap(([path, tests]) =>
    Object.entries(tests).map(([operator, value]) => [path, operator, value] as const),
  );
  // Paging is one more strict condition: descending after 500 keeps values below 500, so others
  // equal to 500 are passed over too. Without `orderBy` there is nothing to compare, and
  // `startAfter` has no effect.
  if (orderBy && startAfter !== undefined)
    conditions.push([orderBy, direction === "desc" ? "below" : "above", startAfter]);

  let text = sql`collection = ${collection}`;
  if (orderBy) text = sql`${text} and ${fieldOf(orderBy)} is not null`;
  for (const [path, operator, value] of conditions)
    if (value !== undefined) text = sql`${text} and ${operators[operator]?.(fieldOf(path), value)}`;
  return text;
}

interface Row {
  doc: string;
  body: string;
}

const parseRow = ({ doc, body }: Row): StoredDocument<object> => ({
  id: doc,
  data: JSON.parse(body) as object,
});

/** Equal values stand in the order in which the documents were made. */
export function findDocuments(collection: string, query: Query = {}): StoredDocument<object>[] {
  // SQLite takes a negative limit as no limit.
  const { orderBy, direction, limit = -1 } = query;
  const order = orderBy ? fieldOf(orderBy) : sql`doc`;
  // The id breaks ties and turns with the direction, so descending is the exact reverse of
  // ascending.
  const sorted = direction === "desc" ? sql`${order} desc, doc desc` : sql`${order}, doc`;
  return all<Row>`
    select doc, body from documents
    where ${matching(collection, query)} order by ${sorted} limit ${limit}`.map(parseRow);
}

/**
 * The limit sits in the inner query, so it caps the count: 250 matches with a limit of 100 give
 * 100.
 */
export const countDocuments = (collection: string, query: Query = {}): number =>
  one<{ count: number }>`
    select count(*) as count from (
      select 1 from documents where ${matching(collection, query)} limit ${query.limit ?? -1})`
    ?.count ?? 0;

/** The document, if it matches the query. */
export function matchingDocument(collection: string, doc: string, query: Query) {
  // The limit and the direction of sorting play no part here, but `orderBy` still demands that the
  // document has that field.
  const row = one<Row>`
    select doc, body from documents where ${matching(collection, query)} and doc = ${doc}`;
  return row && parseRow(row);
}

export const readDocument = (collection: string, doc: string) =>
  matchingDocument(collection, doc, {})?.data;

export function writeDocument(collection: string, doc: string, data: object): void {
  // Replaces the whole body of an existing document; fields are not merged.
  run`
    insert into documents (collection, doc, body) values (${collection}, ${doc}, ${data})
    on conflict do update set body = excluded.body`;
  markChanged(collection, doc);
}

export function removeDocument(collection: string, doc: string): void {
  run`delete from documents where collection = ${collection} and doc = ${doc}`;
  markChanged(collection, doc);
}

/**
 * Listeners get ids, not contents, and must read the documents themselves. A removed one is then
 * no longer found.
 */
type Listener = (collection: string, docs: string[]) => void;

const listeners: Listener[] = [];
/**
 * Ids by collection since the last report. A document written twice in between is reported once.
 */
const changed = new Map<string, Set<string>>();

/** Reports the written documents after the request that wrote them has ended. */
export const onDocuments = (listener: Listener) => void listeners.push(listener);

function markChanged(collection: string, doc: string): void {
  // An empty map means that no report is due yet, so this test must come before the id is added.
  // Later changes join the report already scheduled.
  if (changed.size === 0) setImmediate(notifyListeners);
  changed.set(collection, (changed.get(collection) ?? new Set()).add(doc));
}

function notifyListeners(): void {
  const changes = [...changed];
  // Cleared before the listeners run, so that a write made by one of them schedules a new report
  // and isn't lost.
  changed.clear();
  for (const [collection, docs] of changes)
    for (const listener of listeners) listener(collection, [...docs]);
}
