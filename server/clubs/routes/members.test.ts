/*
 * Tests who may read, decide, move, rename, create and remove club members. Helpers pick a
 * membership row by its level, sign in as that person and post to the admin routes, after which
 * the tests read the rows back. Nearly every case pairs a refused asker with an accepted one, so
 * both sides of a level boundary are covered. The levels seen here run from 0 for out, through 5
 * for applicants, 10, 20 and 95, to 99 for the master.
 */
import { beforeEach, expect, test } from "vitest";

import type { ClubMember, CreatedMember } from "../../../src/features/clubs/types.ts";
import { people } from "../../auth/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { clubs } from "../demo.ts";
import type { ClubMember as Row } from "../members.ts";

const server = await startFileServer();
// These tests hand over clubs and add members, so each one starts from a reset.
beforeEach(() => server.control("reset").then(() => undefined));

const club_idx = clubs.own;

/**
 * Throws when nothing is found, so that a gap in the seeded data shows up as the failing query and
 * not as a confusing status later on.
 */
async function first<Found>(sql: string, ...values: number[]): Promise<Found> {
  const [found] = await server.rows<Found>(sql, ...values);
  if (!found) throw new Error(`No row for: ${sql}`);
  return found;
}
/**
 * No order is given, so a test may rely on the level of the row but not on which person it gets.
 */
const at = (level: number, club: number = club_idx) =>
  first<Row>("select * from club_members where level = ? and club_id = ?", level, club);
const row = (id: number | string) =>
  first<Row>("select * from club_members where id = ?", Number(id));

/**
 * Signing in takes no more than a member id, which lets a stranger without a membership or a
 * meetup's organiser stand in for a full row.
 */
type Asker = Pick<Row, "member_id">;
const stranger = { member_id: people.withoutGames };
const tokenOf = (asker: Asker) => server.signIn({ memberId: asker.member_id });
const admin = async (asker: Asker, path: string, body: object) =>
  server.api<{ data: CreatedMember[] }>(
    `club/admin/member/${path}`,
    { club_idx, ...body },
    await tokenOf(asker),
  );
const read = async (asker: Asker, path: string) =>
  server.apiv2<ClubMember[]>("GET", `clubs/${club_idx}/${path}`, undefined, await tokenOf(asker));
/**
 * Sends both marks along with the level, because the route requires them. Its status is left to
 * the caller, as many of these moves are meant to fail.
 */
const setLevel = (asker: Asker, target: Row, level: number) =>
  admin(asker, "pc/update", {
    clubmb_idx: String(target.id),
    level_code: String(level),
    is_disabled_person: "F",
    player_type: "A",
  });

const person = { new_member_name: "홍길순", new_birth: "19800102", is_female: "T" };

test("members read the list, and only managers read requests and birth dates", async () => {
  await admin(await at(99), "newjoin", { new_member: [person] });
  const askers = [stranger, await at(5), await at(10), await at(20), await at(95), await at(99)];
  const statuses = (path: string) =>
    Promise.all(askers.map(async (asker) => (await read(asker, path)).status));
  // The statuses follow the order of the askers: stranger, applicant, associate, regular member,
  // manager, master. The list opens at the third, the requests at the fifth.
  expect(await statuses("members")).toEqual([403, 403, 200, 200, 200, 200]);
  expect(await statuses("members/requests")).toEqual([403, 403, 403, 403, 200, 200]);

  const found = async (level: number, keyword: string) =>
    (await read(await at(level), `members?keyword=${encodeURIComponent(keyword)}`)).body;
  // The keyword is only the end of the name, so this also shows that a match may start anywhere.
  expect(await found(95, "길순")).toMatchObject([{ birth: "19800102", isFemale: true }]);
  expect(await found(20, "길순")).toMatchObject([{ birth: "" }]);
  // The keyword is longer than the club nickname, so the match comes from the profile name.
  expect(await found(99, "김하늘")).toMatchObject([{ clubNickName: "하늘", isMe: true }]);
  // A percent sign is looked for as a plain character; as a wildcard it would return the whole
  // list.
  expect(await found(99, "%")).toEqual([]);
});

test("a request is decided once, by a manager, and the applicant is told", async () => {
  const applicant = await at(5);
  const decide = async (level: number, level_code: string) =>
    (await admin(await at(level), "level", { clubmb_idx: applicant.id, level_code })).status;
  expect(await decide(20, "10")).toBe(403);
  // This route offers no manager level, so the request fails validation and the applicant is still
  // waiting for the next line.
  expect(await decide(95, "95")).toBe(400);
  expect(await decide(95, "20")).toBe(200);
  // The applicant is at level 20 by now, so even the master finds nothing left to decide.
  expect(await decide(99, "0")).toBe(404);
  expect(await row(applicant.id)).toMatchObject({ level: 20, joined_at: expect.any(String) });
  // One push is expected: the refused attempts before and after the acceptance must have sent
  // none.
  expect(
    await server.rows(
      "select kind from pushes where member_id = ? and kind like 'club-%' and ref_id = ?",
      applicant.member_id,
      club_idx,
    ),
  ).toEqual([{ kind: "club-yes" }]);
});

test.each([
  // The asker's level, the member's, the one to give, and whether it is given.
  [20, 10, 20, false],
  [95, 20, 95, true],
  [95, 10, 0, true],
  [95, 20, 99, false],
  [95, 95, 20, false],
  [95, 99, 0, false],
  [99, 95, 10, true],
  [99, 99, 20, false],
  [99, 5, 20, false],
  [99, 20, 5, false],
])("level %i moving level %i to %i: %s", async (own, before, level, isGiven) => {
  // The last two cases fail for different reasons: an applicant is not yet a member to be moved,
  // and applicant is not a level that can be given.
  const target = await at(before);
  expect((await setLevel(await at(own), target, level)).status === 200).toBe(isGiven);
  // Removal is checked the same way, as the row stays in the table with level 0.
  expect((await row(target.id)).level).toBe(isGiven ? level : before);
});

test("a hand-over leaves one master, and rights reach no other club", async () => {
  const [master, heir, other] = [await at(99), await at(20), await at(10)];
  // The target belongs to another club while the request names the master's own, so it is not
  // found there.
  expect((await setLevel(master, await at(20, clubs.joined), 0)).status).toBe(404);
  await setLevel(master, heir, 99);
  // The old master holds level 20 after the first hand-over and can no longer give the club away.
  expect((await setLevel(master, other, 99)).status).toBe(403);
  expect([(await row(master.id)).level, (await row(heir.id)).level]).toEqual([20, 99]);
});

test("members rename only themselves", async () => {
  const [own, other] = [await at(20), await at(10)];
  const token = await tokenOf(own);
  const rename = async (clubmb_idx: number, club_nick_name: string) =>
    (await server.api("club/member/update", { club_idx, clubmb_idx, club_nick_name }, token))
      .status;
  expect(await rename(other.id, "남의이름")).toBe(403);
  expect(await rename(own.id, "바보")).toBe(400);
  expect(await rename(own.id, "새이름")).toBe(200);
  expect((await row(own.id)).nick_name).toBe("새이름");
});

test("unregistered members are created all or none, and edited by managers only", async () => {
  const master = await at(99);
  // The second birth date has month 13 and day 40. In both rounds a valid person comes first in
  // the list, and must not be stored when the second one fails.
  for (const fault of [{ new_member_name: "바보" }, { new_birth: "19801340" }]) {
    const new_member = [person, { ...person, ...fault }];
    expect((await admin(master, "newjoin", { new_member })).status).toBe(400);
  }
  expect(await server.rows("select 1 from club_members where nick_name = '홍길순'")).toEqual([]);
  expect((await admin(stranger, "newjoin", { new_member: [person] })).status).toBe(403);

  const { data } = (await admin(master, "newjoin", { new_member: [person] })).body;
  const clubmb_idx = data[0]?.clubmb_idx ?? "";
  const change = { ...person, clubmb_idx, new_member_name: "홍길자", level_code: "95" };
  expect((await admin(await at(20), "update", change)).status).toBe(403);
  // This person has an account, so the route for unregistered members does not find them, not even
  // to remove them.
  const registered = { ...change, clubmb_idx: (await at(20)).id, level_code: "0" };
  expect((await admin(master, "update", registered)).status).toBe(404);
  await admin(master, "update", change);
  // The change asked for level 95 as well; the name is taken over but the level stays 1.
  expect(await row(clubmb_idx)).toMatchObject({ nick_name: "홍길자", level: 1 });
});

test("a creation that is sent again makes nobody twice, and namesakes are two", async () => {
  const master = await at(99);
  const enter = async (...new_member: object[]) =>
    (await admin(master, "newjoin", { new_member })).body.data.map((row) => row.clubmb_idx);
  // Two equal entries within one request are two people, so they get two ids.
  const first = await enter(person, person);
  expect(new Set(first).size).toBe(2);
  // Repeats are matched by occurrence: the first equal entry gets the first id back and the second
  // the second, although a new person now stands between them.
  expect(await enter(person, { ...person, new_member_name: "홍길자" }, person)).toEqual([
    first[0],
    expect.any(String),
    first[1],
  ]);
  // Ten minutes later the same entry counts as a new person.
  await server.control("clock/pass", { seconds: 600 });
  expect(first).not.toContain((await enter(person))[0]);
});

test("a meetup's organiser enters members and guests; a guest goes with its entry", async () => {
  const meetup = await first<{ id: number; club_id: number; member_id: number }>(`
    select games.id, games.club_id, member_id from games
    join club_members on club_members.id = owner_id
    where type = 2 and level = 99 and games.club_id = ${club_idx}
    order by member_limit desc`);
  // The seeded organisers are masters.
  await setLevel(meetup, await at(95), 99);
  // The hand-over has left the organiser at level 20. The bystander is at 10 or 20, organises no
  // game and does not attend this one, so the different answers below come from organising and not
  // from a higher level.
  const bystander = await first<Row>(
    `select * from club_members where club_id = ? and level in (10, 20)
      and id not in (select owner_id from games)
      and id not in (select club_member_id from game_entries where game_id = ? and choice = 'T')`,
    meetup.club_id,
    meetup.id,
  );
  const enrolment = { club_idx: meetup.club_id, new_member: [person] };
  expect((await admin(bystander, "newjoin", enrolment)).status).toBe(403);
  expect((await admin(meetup, "newjoin", enrolment)).status).toBe(200);

  const ids = { club_idx: meetup.club_id, game_idx: meetup.id };
  // Naming the game makes the new person a guest of it: level 2, with an average instead of a
  // birth date.
  const bring = (asker: Asker, member_aver: string) =>
    admin(asker, "newjoin", { ...ids, new_member: [{ new_member_name: "손님", member_aver }] });
  expect((await bring(bystander, "180")).status).toBe(403);
  expect((await bring(meetup, "18.5.5")).status).toBe(400);
  const [guest] = (await bring(meetup, "180.5")).body.data;
  expect(guest).toMatchObject({ level_code: "2", member_aver: 180.5 });

  const entries = () =>
    server.rows(
      "select choice from game_entries where club_member_id = ?",
      Number(guest?.clubmb_idx),
    );
  expect(await entries()).toEqual([{ choice: "T" }]);
  const removal = { ...ids, clubmb_idx: guest?.clubmb_idx, level_code: "0" };
  expect((await admin(meetup, "update", removal)).status).toBe(200);
  // Sending the removal again succeeds too, so a repeated request does no harm.
  expect((await admin(meetup, "update", removal)).status).toBe(200);
  expect(await entries()).toEqual([]);
});
