import { z } from "zod";

import { memberByEmail } from "../auth/members.ts";
import { endSession, openSession } from "../auth/sessions.ts";
import { now, setClock, shift } from "../clock.ts";
import { resetCommunity } from "../community.ts";
import { setting } from "../core/settings.ts";
import { anything, id } from "../fields.ts";
import { refuse } from "../refusal.ts";
import { test, web } from "../routes.ts";
import { readOnly } from "../store.ts";
import { addFault, clearFaults } from "./faults.ts";

/** Lets the server's time run on from `at`, "YYYY-MM-DD HH:mm:ss"; null returns to the real time. */
test("clock", { body: z.object({ at: z.string().nullable() }) }, ({ body }) => {
  setClock(body.at);
  return { now: now() };
});

/** Moves the server's time on, for what takes a while between two requests. */
test("clock/pass", { body: z.object({ seconds: z.int() }) }, ({ body }) => {
  setClock(shift(now(), body));
});

/** Makes requests whose path begins so slow or refused: once, a few times, or until it is cleared. */
const fault = z.object({
  path: z.string(),
  delay: z.int().default(0),
  status: z.int().optional(),
  message: z.string().default("오류가 발생했습니다."),
  times: z.int().optional(),
});
test("fault", { body: fault }, ({ body }) => addFault(body));
test("fault/clear", {}, clearFaults);

/** Signs a member in, by id or e-mail. */
const who = z.object({
  memberId: id.optional(),
  email: z.string().optional(),
  password: anything,
});
test("session", { body: who }, ({ body: { memberId, email = "" } }) => ({
  token: openSession(memberId ?? memberByEmail(email)?.id ?? refuse("No such member.")),
}));

/** The next request with this token hears that it has expired. */
test("session/end", { body: z.object({ token: z.string() }) }, ({ body }) => ({
  ended: endSession(body.token),
}));

test("setting", { body: z.object({ key: z.string(), value: z.unknown() }) }, ({ body }) =>
  setting<unknown>(body.key, null).write(body.value),
);

/** Reads the store: `{ sql: "select … where id = ?", values: [3] }`. It cannot write. */
const reading = z.object({
  sql: z.string(),
  values: z.array(z.union([z.string(), z.number(), z.null()])).default([]),
});
test("rows", { body: reading }, ({ body }) => {
  try {
    return readOnly(body.sql, body.values);
  } catch (error) {
    return refuse(String(error));
  }
});

/** All data back to the beginning: a community of today, or of the day of `?at=`. */
web.post("test/reset", ({ query, response }) => {
  setClock(query.get("at"));
  resetCommunity();
  response.end("{}");
});
