/*
 * Tests the search for unknown fields first on a small schema, by the dotted path it returns, and
 * then through a running test server, where such a field must stop the request before anything is
 * stored.
 */
import { expect, test } from "vitest";
import { z } from "zod";

import { startTestServer } from "../testing/testServer.ts";
import { unknownField } from "./unknownFields.ts";

const seat = z.object({ lane: z.int() });
/**
 * Each field covers one wrapper that the search must see through; the transform on memo, for
 * instance, makes a pipe whose input side counts.
 */
const schema = z.object({
  memo: z.string().transform(Number).optional(),
  seats: z.array(seat).nullish(),
  choice: z.union([seat, z.object({ name: z.string() })]).optional(),
  extra: z.unknown().optional(),
});

// In the third row each choice lacks one field, and the first choice's answer is given. In the
// last row the second choice knows "name", so nothing is missing.
test.each([
  [{ memo: "", remark: "" }, "remark"],
  [{ seats: [{ lane: 1 }, { lane: 2, line: 3 }] }, "seats.1.line"],
  [{ choice: { lane: 1, name: "" } }, "choice.name"],
  [{ choice: { name: "" }, seats: null, extra: { of: ["any", { kind: 1 }] } }, undefined],
])("in %j the schema lacks %s", (sent, missing) => {
  expect(unknownField(schema, sent)).toBe(missing);
});

test("a misspelt field is refused, and changes nothing", async () => {
  await using server = await startTestServer();
  const token = await server.signIn();
  const practices = () => server.rows("select id from practices");
  const before = await practices();
  const practice = { game_date: "2025-01-01", game1_score: "150", remark: "" };
  const { status, body } = await server.api("my/practice/insert", practice, token);
  expect([status, body["message"]]).toEqual([400, expect.stringContaining('"remark"')]);
  expect(await practices()).toEqual(before);
});
