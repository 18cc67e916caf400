import { z } from "zod";

import type { Query, StoredDocument } from "../../src/platform/documents/types.ts";
import { all, one, run, type Sql, sql } from "../store.ts";

/** The document store: collections of JSON documents that phones read, write and watch. */

const value = z.union([z.string(), z.number(), z.boolean(), z.null()]);
const name = z.string().regex(/^\w{1,40}$/);
const condition = z.strictObject({
  is: value.optional(),
  not: value.optional(),
  above: value.optional(),
  atLeast: value.optional(),
  below: value.optional(),
  atMost: value.optional(),
});

export const query: z.ZodType<Query> = z.strictObject({
  where: z.record(name, condition).optional(),
  orderBy: name.optional(),
  direction: z.enum(["asc", "desc"]).optional(),
  startAfter: value.optional(),
  limit: z.int().positive().optional(),
});

type Value = z.infer<typeof value>;

const operators: Record<string, (field: Sql, value: Value) => Sql> = {
  is: (field, value) => sql`${field} = ${value}`,
  not: (field, value) => sql`${field} <> ${value}`,
  above: (field, value) => sql`${field} > ${value}`,
  atLeast: (field, value) => sql`${field} >= ${value}`,
  below: (field, value) => sql`${field} < ${value}`,
  atMost: (field, value) => sql`${field} <= ${value}`,
};

/** Times are written out, as only so the index on them helps. */
const fieldOf = (path: string): Sql =>
  path === "timestamp"
    ? sql`json_extract(body, '$.timestamp')`
    : sql`json_extract(body, ${`$.${path}`})`;

/** What fits a query. A document that lacks a field is left out, wherever the field is named. */
function matching(collection: string, { where = {}, orderBy, direction, startAfter }: Query): Sql {
  const conditions = Object.entries(where).flatMap(([path, tests]) =>
    Object.entries(tests).map(([operator, value]) => [path, operator, value] as const),
  );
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

const open = ({ doc, body }: Row): StoredDocument<object> => ({
  id: doc,
  data: JSON.parse(body) as object,
});

/** Equal values stand in the order in which the documents were made. */
export function findDocuments(collection: string, query: Query = {}): StoredDocument<object>[] {
  const { orderBy, direction, limit = -1 } = query;
  const order = orderBy ? fieldOf(orderBy) : sql`doc`;
  const sorted = direction === "desc" ? sql`${order} desc, doc desc` : sql`${order}, doc`;
  return all<Row>`
    select doc, body from documents
    where ${matching(collection, query)} order by ${sorted} limit ${limit}`.map(open);
}

export const countDocuments = (collection: string, query: Query = {}): number =>
  one<{ count: number }>`
    select count(*) as count from (
      select 1 from documents where ${matching(collection, query)} limit ${query.limit ?? -1})`
    ?.count ?? 0;

/** The document as a watcher of the query has it: nothing when it does not fit. */
export function fittingDocument(collection: string, doc: string, query: Query) {
  const row = one<Row>`
    select doc, body from documents where ${matching(collection, query)} and doc = ${doc}`;
  return row && open(row);
}

export const readDocument = (collection: string, doc: string) =>
  fittingDocument(collection, doc, {})?.data;

export function writeDocument(collection: string, doc: string, data: object): void {
  run`
    insert into documents (collection, doc, body) values (${collection}, ${doc}, ${data})
    on conflict do update set body = excluded.body`;
  touch(collection, doc);
}

export function removeDocument(collection: string, doc: string): void {
  run`delete from documents where collection = ${collection} and doc = ${doc}`;
  touch(collection, doc);
}

type Listener = (collection: string, docs: string[]) => void;

const listeners: Listener[] = [];
const touched = new Map<string, Set<string>>();

/** Hears which documents were written, once the request that did it is over. */
export const onDocuments = (listener: Listener) => void listeners.push(listener);

function touch(collection: string, doc: string): void {
  if (touched.size === 0) setImmediate(tell);
  touched.set(collection, (touched.get(collection) ?? new Set()).add(doc));
}

function tell(): void {
  const news = [...touched];
  touched.clear();
  for (const [collection, docs] of news)
    for (const listener of listeners) listener(collection, [...docs]);
}
