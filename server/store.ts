import { DatabaseSync, type SQLInputValue, type StatementSync } from "node:sqlite";

/** Everything that the server keeps lies here: the store, and the pictures that members sent. */
export const dataFolder = process.env.DATA || ".local/data";

/**
 * The one store behind every host. Values never become part of the SQL text:
 *
 *     const member = one<{ nick_name: string }>`select nick_name from members where id = ${id}`;
 *     const nearby = sido ? sql`and sido = ${sido}` : sql``;
 *     const centers = all<Center>`select * from centers where lanes > 8 ${nearby} order by name`;
 *     const chosen = all`select * from posts where id in (select value from json_each(${[3, 5]}))`;
 */
let database: DatabaseSync | undefined;
const statements = new Map<string, StatementSync>();

export function openStore(file: string): DatabaseSync {
  closeStore();
  database = new DatabaseSync(file);
  database.exec("pragma journal_mode = wal; pragma synchronous = normal");
  return database;
}

export function closeStore(): void {
  statements.clear();
  database?.close();
  database = undefined;
}

function connection(): DatabaseSync {
  if (!database) throw new Error("The store is not open.");
  return database;
}

/** Booleans are kept as 0 and 1, lists and records as JSON. */
type Value = string | number | bigint | boolean | null | undefined | object;

function toSqlValue(value: Value): SQLInputValue {
  if (value === undefined) return null;
  if (typeof value === "boolean") return value ? 1 : 0;
  return value !== null && typeof value === "object" ? JSON.stringify(value) : value;
}

class Sql {
  readonly text: string;
  readonly values: SQLInputValue[];

  constructor(text: string, values: SQLInputValue[]) {
    this.text = text;
    this.values = values;
  }
}

/** A piece of SQL to use inside another one. */
export function sql(texts: TemplateStringsArray, ...values: Value[]): Sql {
  const all: SQLInputValue[] = [];
  const text = values.reduce<string>((before, value, index) => {
    const isPiece = value instanceof Sql;
    all.push(...(isPiece ? value.values : [toSqlValue(value)]));
    return `${before}${isPiece ? value.text : "?"}${texts[index + 1] ?? ""}`;
  }, texts[0] ?? "");
  return new Sql(text, all);
}
export type { Sql };

function prepared(text: string): StatementSync {
  const statement = statements.get(text) ?? connection().prepare(text);
  statements.set(text, statement);
  return statement;
}

export function all<Row>(texts: TemplateStringsArray, ...values: Value[]): Row[] {
  const query = sql(texts, ...values);
  return prepared(query.text).all(...query.values) as Row[];
}

export function one<Row>(texts: TemplateStringsArray, ...values: Value[]): Row | undefined {
  const query = sql(texts, ...values);
  return prepared(query.text).get(...query.values) as Row | undefined;
}

/** Writes, and tells how many rows changed. */
export function run(texts: TemplateStringsArray, ...values: Value[]): number {
  const query = sql(texts, ...values);
  return Number(prepared(query.text).run(...query.values).changes);
}

/** Runs a text as it is, but lets it only read. */
export function readOnly(text: string, values: SQLInputValue[]): unknown[] {
  const store = connection();
  store.exec("pragma query_only = on");
  try {
    return store.prepare(text).all(...values);
  } finally {
    store.exec("pragma query_only = off");
  }
}

/** Table and column names cannot be bound as values, so they are checked. */
function identifier(text: string): string {
  if (!/^[a-z_0-9]+$/.test(text)) throw new Error(`"${text}" is no name of a table or column.`);
  return text;
}

/** Adds a row and returns its id. A field left undefined is stored as null, where `update` skips it. */
export function insert(table: string, row: Record<string, Value>): number {
  const columns = Object.keys(row).map(identifier);
  const marks = columns.map(() => "?");
  const text = `insert into ${identifier(table)} (${columns.join()}) values (${marks.join()})`;
  return Number(prepared(text).run(...Object.values(row).map(toSqlValue)).lastInsertRowid);
}

/** The condition that a row has these values. Columns left undefined may hold anything. */
export function matching(row: Record<string, Value>): Sql {
  const given = Object.entries(row).filter(([, value]) => value !== undefined);
  return new Sql(
    given.map(([column]) => `${identifier(column)} is ?`).join(" and "),
    given.map(([, value]) => toSqlValue(value)),
  );
}

/** Changes only the columns that are given: an undefined one stays as it was. */
export function update(table: string, id: number, row: Record<string, Value>): void {
  const changes = Object.entries(row).filter(([, value]) => value !== undefined);
  if (!changes.length) return;
  const columns = changes.map(([column]) => `${identifier(column)} = ?`);
  const text = `update ${identifier(table)} set ${columns.join()} where id = ?`;
  prepared(text).run(...changes.map(([, value]) => toSqlValue(value)), id);
}

/** Commits, or rolls back when the work throws. The work is synchronous, so no other request comes in between. */
export function transaction<T>(work: () => T): T {
  const store = connection();
  store.exec("begin");
  try {
    const result = work();
    store.exec("commit");
    return result;
  } catch (error) {
    store.exec("rollback");
    throw error;
  }
}

const resetListeners: (() => void)[] = [];

/** Registers how to clear a feature's in-memory state when the data is reset. */
export const onReset = (clear: () => void) => resetListeners.push(clear);
export const clearMemory = () => resetListeners.forEach((clear) => clear());
