/*
 * Checks the lesson search and the request for a package over HTTP, against one server that the
 * whole file shares. The search cases only read, while the last test adds a registration.
 */
import { expect, test } from "vitest";

import type { Lesson, NearbyLesson } from "../../../src/features/lessons/types.ts";
import { people } from "../../auth/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { lessons, productId } from "../demo.ts";

const server = await startFileServer();

const ask = <Answer>(method: string, path: string, token = "", body?: object) =>
  server.ask<Answer>(method, `lesson/${path}`, body, { authorization: token && `Bearer ${token}` });

// Ids are compared in order, so these cases pin the sorting as well as the filters. The %25
// reaches the server as a plain percent sign and must find nobody, which shows that it does not
// act as a wildcard.
test.each([
  ["styleId=3&sort=lowPrice", [9, 2]],
  ["week=SUNDAY&sort=highPricePerCount", [6, 9]],
  ["styleId=5&sort=lowPricePerCount", [6, lessons.bare]],
  ["styleId=5&sort=highPrice", [6, lessons.bare]],
  ["classKeyword=커버율", [lessons.spares]],
  ["teacherKeyword=%25", []],
  ["addressKeyword=없는동네", []],
])("the search for %s finds %j", async (filter, ids) => {
  const { body } = await ask<NearbyLesson[]>(
    "GET",
    `teachers?latitude=37.5&longitude=127&${filter}`,
  );
  expect(body.map(({ id }) => id)).toEqual(ids);
});

test("a package is requested once, by a member who is not its teacher", async () => {
  const [student, teacher] = [
    await server.signIn({ memberId: people.senior }),
    await server.signIn({ memberId: people.teacher }),
  ];
  const path = `classes/${lessons.basics}`;
  const regist = async (token: string, classProductId = productId(lessons.basics, 8)) =>
    (await ask("POST", `${path}/regist`, token, { classProductId })).status;
  const states = async (token: string) =>
    (await ask<Lesson>("GET", path, token)).body.products?.map(({ state }) => state);

  expect(await regist("")).toBe(401);
  expect(await regist(teacher)).toBe(400);
  expect(await regist(student, productId(lessons.hook, 8))).toBe(400);
  expect(await regist(student)).toBeLessThan(300);
  expect(await regist(student)).toBe(400);
  // Packages come ordered by lesson_count, and the requested one stands second. The teacher sees
  // null there because the state is that of whoever asks.
  expect(await states(student)).toEqual([null, "request", null]);
  expect(await states(teacher)).toEqual([null, null, null]);
});
