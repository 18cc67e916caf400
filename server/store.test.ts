/*
 * Runs the store's helpers against a real SQLite database in memory. It is rebuilt with the same
 * two rows before each test, so tests may change or delete rows freely and rely on the ids 1 and
 * 2.
 */
import { afterAll, beforeEach, expect, test } from "vitest";

import { refuse } from "./refusal.ts";
import { all, closeStore, insert, one, openStore, run, sql, transaction, update } from "./store.ts";

beforeEach(() => {
  openStore(":memory:").exec(`
    create table pins (id integer primary key, name text not null, points integer, tags text) strict`);
  insert("pins", { name: "head", points: 7, tags: ["first"] });
  insert("pins", { name: "seven", points: 10 });
});
afterAll(closeStore);

test("values stay values, in a piece inside a piece too", () => {
  const name = "x' or '1'='1";
  expect(all`select * from pins where name = ${name}`).toEqual([]);

  // The list is bound as one JSON text, "[7]", which `json_each` unfolds into rows.
  const wanted = (points: number) => sql`points in (select value from json_each(${[points]}))`;
  const either = sql`(${wanted(7)} or ${wanted(8)})`;
  expect(all`select name from pins where ${either} and name <> ${name} limit ${5}`).toEqual([
    { name: "head" },
  ]);
});

test("an absent value changes nothing, null empties", () => {
  // Only `points` reaches the statement: `update pins set points = ? where id = ?`.
  update("pins", 1, { name: undefined, points: null, tags: undefined });
  expect(one`select * from pins where id = 1`).toEqual({
    id: 1,
    name: "head",
    points: null,
    tags: '["first"]',
  });
});

test("a refusal undoes what was written before it", () => {
  const work = () => {
    run`delete from pins`;
    refuse("No.");
  };
  expect(() => transaction(work)).toThrow("No.");
  expect(all`select id from pins`).toHaveLength(2);
  // The name check throws while the text is still being built, so nothing reaches SQLite.
  expect(() => insert("pins (name) values (1); --", {})).toThrow("no name");
});
