/*
 * Sends answers to the survey and the reporter application through a started server. The refused
 * cases mostly spoil one part of a valid body; the accepted ones check the stored JSON and that a
 * second try fails.
 */
import { expect, test } from "vitest";

import { secondMember } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();
const token = await server.signIn();

/**
 * Keys are question ids. The values cover the shapes that a reply may take: a list, a typed text
 * "120" beside the choice 120, an empty list and an empty text.
 */
const survey = { 11: [110], 12: [121, 120, "120"], 13: [], 14: "" };
const application = {
  center_idx: "1",
  center_name: "잠실 스트라이크센터",
  isETC: { 21: false, 22: true, 23: false, 24: false },
  accept: true,
  accept2: true,
  21: 210,
  22: "장비 이야기",
  23: "네",
};

test.each([
  ["a required question left open", "poll/apply", { ...survey, 11: [] }],
  ["two choices where one is allowed", "poll/apply", { ...survey, 11: [110, 111] }],
  ["the choice of another question", "poll/apply", { ...survey, 11: [120] }],
  ["a text where there is no box", "poll/apply", { ...survey, 11: ["매일"] }],
  ["the application's questions as a survey", "poll/apply", { 21: [210], 22: [220], 23: "네" }],
  ["a missing consent", "reporter/apply", { ...application, accept2: false }],
  ["an unknown center", "reporter/apply", { ...application, center_idx: 99999 }],
])("refuses %s", async (_, path, body) => {
  const { status } = await server.api(path, body, token);
  expect([400, 404]).toContain(status);
});

// The last column is what gets stored: single values turn into lists, empty texts vanish, and
// "120" stays a text.
test.each([
  ["poll", survey, { 11: [110], 12: [121, 120, "120"], 13: [], 14: [] }],
  ["reporter", application, { 21: [210], 22: ["장비 이야기"], 23: ["네"], 24: [] }],
])("%s/apply takes a member's answers once", async (path, body, kept) => {
  const member = await server.signIn({ email: secondMember.email });
  const status = async (action: string, sent: object, as?: string) =>
    (await server.api(`${path}/${action}`, sent, as)).status;

  expect(await status("apply", body)).toBe(401);
  expect(await status("apply", body, member)).toBe(200);
  expect(await server.rows("select answers from poll_answers")).toContainEqual({
    answers: JSON.stringify(kept),
  });
  expect(await status("apply", body, member)).toBe(409);
  expect(await status("detail", { pg_idx: 1 }, member)).toBe(409);
  // The refused cases above used this token, so a 200 also shows that they left no answers behind.
  expect(await status("detail", { pg_idx: 1 }, token)).toBe(200);
});
