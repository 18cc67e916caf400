/*
 * Runs real servers to check how stored data is kept, replaced and dated. The first test starts
 * three servers in turn on one temporary folder; the second resets one server to two different
 * days and compares the people.
 */
import { DatabaseSync } from "node:sqlite";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { afterAll, beforeAll, expect, test } from "vitest";

import { startTestServer } from "./testing/testServer.ts";

let data: string;
beforeAll(async () => void (data = await mkdtemp(join(tmpdir(), "tovrin-"))));
afterAll(() => rm(data, { recursive: true }));

test("data outlives a restart, and begins anew when the tables have changed", async () => {
  let token: string;
  // The block ends the server's life through `await using`, so the next one opens the files it
  // left.
  {
    await using server = await startTestServer(data);
    token = await server.signIn();
  }
  {
    await using server = await startTestServer(data);
    expect((await server.api("member/modify/info", {}, token)).status).toBe(200);
  }
  // Any version other than the hash of the tables makes the next start reset the data, and the old
  // session goes with it: hence 401 below.
  const database = new DatabaseSync(join(data, "tovrin.db"));
  database.exec("pragma user_version = 1");
  database.close();

  await using server = await startTestServer(data);
  expect((await server.api("member/modify/info", {}, token)).status).toBe(401);
  expect(await server.rows("select count(*) as members from members")).toEqual([{ members: 160 }]);
});

test("a community of another day has the same people, dated by that day", async () => {
  await using server = await startTestServer();
  const people = async (day: string) => {
    await server.control(`reset?at=${day} 10:00:00`);
    return server.rows("select nick_name, picture, date(joined_at) as joined from members");
  };
  const june = await people("2025-06-18");
  const july = await people("2025-07-18");
  // Blanking the dates leaves names, pictures and row order to compare.
  expect(july.map((person) => ({ ...person, joined: "" }))).toEqual(
    june.map((person) => ({ ...person, joined: "" })),
  );
  expect(july[0]?.["joined"]).not.toBe(june[0]?.["joined"]);
});
