/*
 * Runs the account routes over HTTP and then reads the database rows to see what really changed.
 * One server serves the whole file, so changes outlast the test that made them: the first test
 * leaves its member identified, and the last one signs its member out of the service for good. A
 * new test should not count on those two members being untouched.
 */
import { expect, it } from "vitest";

import type { IdentityAnswer } from "../../src/features/auth/types.ts";
import { demoMember, people } from "../auth/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

const signIn = (memberId: number) => server.signIn({ memberId });
const stored = async (id: number) =>
  (await server.rows("select * from members where id = ?", id))[0];

it("certifies only by a record that it looked up for this member, and only once", async () => {
  const userId = people.uncertified;
  const [own, other] = await Promise.all([signIn(userId), signIn(people.second)]);
  const person = { name: "서인증", gender: "female", birth: "19900101", phone: "01055556666" };
  const { imp_uid } = (await server.apiv2("POST", "gateway/certifications", person)).body;
  const save = async (body: object, token = own) =>
    (await server.apiv2("POST", "users/identity", body, token)).status;

  // Personal data without an imp_uid is refused as incomplete.
  expect(await save({ ...person, userId })).toBe(400);
  // The imp_uid exists by now, but this member has not looked it up. The GET below is what ties
  // the record to them.
  expect(await save({ imp_uid, userId })).toBe(403);
  const path = `users/identity/${String(imp_uid)}/mypage`;
  const record = (await server.apiv2<IdentityAnswer>("GET", path, undefined, own)).body.response;
  // Own token with another's id, then another's token with their own id: both fail, since the
  // record belongs to neither pairing.
  expect(await save({ ...record, userId: people.second })).toBe(403);
  expect(await save({ ...record, userId: people.second }, other)).toBe(403);

  // The false name is accepted but ignored. The row checked next holds the name from the
  // certification record, and the phone number gains its hyphens.
  expect(await save({ ...record, name: "위조", userId })).toBeLessThan(300);
  expect(await stored(userId)).toMatchObject({
    ...person,
    phone: "010-5555-6666",
    is_identified: 1,
  });
  // The same record is refused the second time, even for its own member.
  expect(await save({ ...record, userId })).toBe(400);
});

it.each([
  ["users/nickname", { nickname: "첫볼링" }, 409],
  ["users/nickname", { nickname: "빈 칸" }, 400],
  ["users", { picture: "profile/none.jpg" }, 400],
  ["users", { playerType: "X" }, 400],
])("refuses PATCH %s with %o", async (path, body, status) => {
  expect((await server.apiv2("PATCH", path, body, await server.signIn())).status).toBe(status);
});

it("changes nothing for a master who would leave members behind, or for another's id", async () => {
  const token = await server.signIn();
  // A function, because the rows are read once before the refusals and once after.
  const memberships = () => server.rows("select id, level from club_members");
  const before = await memberships();

  const master = await server.api("member/modify/out", { mb_idx: people.demo }, token);
  expect(master.body.message).toContain("클럽장을 양도");
  expect((await server.api("member/modify/out", { mb_idx: people.pro }, token)).status).toBe(403);
  expect(await memberships()).toEqual(before);
  const { email, password: passwd } = demoMember;
  // Signing in still works, so the refused departure did not strip the account's email or
  // password.
  expect((await server.api("member/auth/signin", { email, passwd })).status).toBe(200);
});

it("keeps of a barred leaver what keeps them from signing up again", async () => {
  // Read before leaving, since the request below overwrites the row. Email and phone end up empty,
  // while these three stay.
  const { name, gender, birth } = (await stored(people.barred)) ?? {};
  const token = await signIn(people.barred);
  expect((await server.api("member/modify/out", { mb_idx: people.barred }, token)).status).toBe(
    200,
  );
  expect(await stored(people.barred)).toMatchObject({ name, gender, birth, email: "", phone: "" });
});
