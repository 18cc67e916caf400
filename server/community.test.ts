import { DatabaseSync } from "node:sqlite";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { afterAll, beforeAll, expect, test } from "vitest";

import { startBench } from "./testing/bench.ts";

let data: string;
beforeAll(async () => void (data = await mkdtemp(join(tmpdir(), "tovrin-"))));
afterAll(() => rm(data, { recursive: true }));

test("data outlives a restart, and begins anew when the tables have changed", async () => {
  const first = await startBench(data);
  const token = await first.signIn();
  await first.stop();

  const second = await startBench(data);
  expect((await second.api("member/modify/info", {}, token)).status).toBe(200);
  await second.stop();

  const database = new DatabaseSync(join(data, "tovrin.db"));
  database.exec("pragma user_version = 1");
  database.close();
  const third = await startBench(data);
  expect((await third.api("member/modify/info", {}, token)).status).toBe(401);
  expect(await third.rows("select count(*) as members from members")).toEqual([{ members: 160 }]);
  await third.stop();
});

test("a community of another day is the same people, dated by that day", async () => {
  const bench = await startBench();
  const read = () => bench.rows("select nick_name, picture, date(joined_at) as joined from members");
  await bench.control("reset?at=2025-06-18 10:00:00");
  const [june] = [await read()];
  await bench.control("reset?at=2025-06-19 10:00:00");
  const next = await read();
  expect(next.map(({ nick_name }) => nick_name)).toEqual(june.map(({ nick_name }) => nick_name));
  expect(next[0]?.["joined"]).not.toBe(june[0]?.["joined"]);
  await bench.stop();
});
