/*
 * Tests a club's settings over HTTP, from its founding to the figures of a single member. The
 * server is reset before each test, so a test may change clubs freely without disturbing the next.
 * The helpers read the shared token when they are called and so use the latest sign-in. Most
 * results are read back through another route, since a status alone would not show what was
 * stored.
 */
import { beforeEach, expect, test } from "vitest";

import type { ClubBoardConfig } from "../../../src/features/clubs/admin/boards/types.ts";
import type { CreatedClub } from "../../../src/features/clubs/form/types.ts";
import type { ClubAnswer, ClubMember } from "../../../src/features/clubs/types.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { clubs } from "../demo.ts";

const server = await startFileServer();
let token: string;
// The sign-in follows the reset, so the token is issued on the data that the test will use.
beforeEach(async () => {
  await server.control("reset");
  token = await server.signIn();
});

const club_idx = clubs.own;
/**
 * A club_idx in the body replaces the club set here, which is how tests aim at another club.
 */
const ask = <Data>(path: string, body: object = {}) =>
  server.api<{ data: Data }>(path, { club_idx, ...body }, token);
const foundClub = (body: object) =>
  server.api<{ data: CreatedClub }>("club/make/register", body, token);
const read = async <Data>(path: string) =>
  (await server.apiv2<Data>("GET", path, undefined, token)).body;
const patch = (change: object, club: number = club_idx) =>
  server.apiv2("PATCH", `clubs/${club}/handicaps`, change, token);
const boardsOf = async (club: number | string) =>
  (await ask<ClubBoardConfig[]>("board/config/club/list", { club_idx: club })).body.data;

/**
 * It carries no club_idx: foundClub sends it as it is, while ask adds the own club's.
 */
const form = {
  club_name: "새벽 스페어",
  center_idx: "3",
  center_name: "",
  intro: "새벽에 칩니다",
  category: ["3", "1"],
  display_avr_age: false,
  symbol: [],
};

test("a new club has its master, room and boards, and its name only once", async () => {
  // Center 0 goes with a name typed by hand. The address is not part of the founding form and
  // comes from the second request, as its two areas joined.
  const center = { center_idx: "0", center_name: "별빛 볼링장" };
  const { body } = await foundClub({ ...form, ...center });
  const { club_idx } = body.data;
  await ask("center/res/insert", { club_idx, ...center, area1: "대구", area2: "수성구" });

  expect(await read<ClubAnswer>(`clubs/${club_idx}`)).toMatchObject({
    clubName: "새벽 스페어",
    centerId: 0,
    centerName: "별빛 볼링장",
    address: "대구 수성구",
    categories: ["친목", "초보환영"],
    openAge: false,
    chatRoom: { permission: 10 },
    my: { isMaster: true },
  });
  expect(await boardsOf(club_idx)).not.toEqual([]);
  // The name now belongs to the new club, so neither a second founding nor a renaming of the own
  // club may take it.
  expect((await foundClub(form)).status).toBe(400);
  expect((await ask("club/admin/info/modify", form)).status).toBe(400);
  // The new club sends its own name again, which must pass: the search for a taken name may not
  // count the club itself.
  expect((await ask("club/admin/info/modify", { ...form, club_idx })).status).toBe(200);
});

test("information that breaks a rule founds nothing", async () => {
  // Each entry breaks one field of a form that is otherwise accepted. " 가 " has a single letter
  // once the blanks are gone, the long name has 13 characters, and center 0 fails here because the
  // form's center_name is empty.
  for (const change of [
    { club_name: " 가 " },
    { club_name: "열세글자짜리클럽이름입니다" },
    { intro: "가" },
    { category: [] },
    { category: ["1", "2", "3", "4", "5", "6"] },
    { category: ["99"] },
    { center_idx: "99999" },
    { center_idx: "0" },
    { symbol: ["../../secret.jpg"] },
  ]) {
    const { status } = await foundClub({ ...form, ...change });
    expect(status, JSON.stringify(change)).toBe(400);
  }
  // This works as long as clubs.lonely has the highest id among the demo clubs, so that a larger
  // one could only be newly founded.
  expect(await server.rows("select id from clubs where id > ?", clubs.lonely)).toEqual([]);
});

test("a regular member changes no setting, and a manager none of another club", async () => {
  const [theirs] = await server.rows<{ id: number }>(
    "select id from club_members where level = 20 and club_id = ?",
    clubs.joined,
  );
  const handicap = { clubmb_idx: theirs?.id, member_handi: "5" };
  const average = { clubmb_idx: theirs?.id, member_aver: "180" };
  const requests = {
    "club/admin/info/modify": form,
    "board/config/club/list": {},
    "board/config/club/modify": { board: [] },
    "club/admin/handicap/modify": { include: "T" },
    "club/admin/avr/update": { defalut_avr_date: "r1", default_avr_game: 3 },
    "club/admin/member/handicap": handicap,
    "club/admin/member/average": average,
  };
  // The club_idx comes after the spread, so each request goes to the club where the signed-in
  // person is no manager.
  for (const [path, body] of Object.entries(requests))
    expect((await ask(path, { ...body, club_idx: clubs.joined })).status, path).toBe(403);
  expect((await patch({ active: true, type: "handicapPro" }, clubs.joined)).status).toBe(403);

  // Without a club_idx the request goes to the own club. The level suffices there, but the row
  // belongs to another club, hence 404 and not 403.
  expect((await ask("club/admin/member/handicap", handicap)).status).toBe(404);
  expect((await ask("club/admin/member/average", average)).status).toBe(404);
  // These boards are real ones of a club that the same person manages, yet they must not be found
  // under the own club's id.
  const board = await boardsOf(clubs.managed);
  expect((await ask("board/config/club/modify", { board })).status).toBe(404);
});

test("the join and manager boards keep their rights", async () => {
  const before = await boardsOf(club_idx);
  const board = before.map((one) => ({ ...one, able_read: "20" }));
  await ask("board/config/club/modify", { board });
  const isFixed = (type?: string | null) => type === "join" || type === "manager";
  // Without a fixed board in the list, the comparison below would prove nothing about them.
  expect(before.some((one) => isFixed(one.board_sub_type))).toBe(true);
  expect(await boardsOf(club_idx)).toEqual(
    before.map((one, index) => (isFixed(one.board_sub_type) ? one : board[index])),
  );
});

test("each change of the policy reaches a member's handicap", async () => {
  // With the clock held in 2026, a birth in 1960 gives 2026 - 1960 + 1 = 67 whenever the test
  // runs.
  await server.control("clock", { at: "2026-06-01 12:00:00" });
  token = await server.signIn();
  // 67 in Korean years.
  const person = { new_member_name: "홍길순", new_birth: "19600102", is_female: "T" };
  const marks = { is_disabled_person: "T", player_type: "P" };
  await ask("club/admin/member/newjoin", { new_member: [{ ...person, ...marks }] });
  const handicap = async () =>
    (await read<ClubMember[]>(`clubs/${club_idx}/members?keyword=홍길순`))[0]?.handicap.score.total;
  // With all five switched off the total starts at 0, so each step below shows its own effect.
  for (const kind of ["Total", "Female", "Pro", "DisabledPerson", "Senior"])
    await patch({ active: false, type: `handicap${kind}` });
  expect(await handicap()).toBe(0);

  // The steps build on each other, so their order matters. A limit alone does nothing while its
  // switch is off, then 15, 15 - 7 = 8 and 8 + 4 = 12. From 65 on, a 67-year-old gets 67 - 65 + 1
  // = 3, which makes 15; a maximum of 2 makes 14, and a start at 68 takes the points away again.
  // The total is then capped at 10, and the refused limits leave it there.
  for (const [type, change, expected] of [
    ["handicapFemale", { limit: 15 }, 0],
    ["handicapFemale", { active: true }, 15],
    ["handicapPro", { active: true, limit: -7 }, 8],
    ["handicapDisabledPerson", { active: true, limit: 4 }, 12],
    ["handicapSenior", { active: true, seniorStartAge: 65, maxSeniorScore: 6 }, 15],
    ["handicapSenior", { maxSeniorScore: 2 }, 14],
    ["handicapSenior", { seniorStartAge: 68 }, 12],
    ["handicapTotal", { active: true, limit: 10 }, 10],
    // Out of range.
    ["handicapTotal", { limit: 31 }, 10],
    ["handicapPro", { limit: -21 }, 10],
  ] as const) {
    await patch({ ...change, type });
    expect(await handicap(), `${type} ${JSON.stringify(change)}`).toBe(expected);
  }

  // The female handicap was switched on above. The "F" sent along is an outdated copy of it and
  // must not switch it off.
  await ask("club/admin/handicap/modify", { include: "FM", handy_female: "F" });
  expect((await ask("club/admin/handicap/setting")).body.data).toMatchObject({
    include: "FM",
    handy_female: "T",
  });
});

test("a member's own figures are set, kept over nonsense, and cleared", async () => {
  const first = async () => (await read<ClubMember[]>(`clubs/${club_idx}/members`))[0];
  // The id is read once, but the checks look at the first row of the list anew, so this member has
  // to stay first while the figures change.
  const clubmb_idx = (await first())?.id;
  // The rows run in order on the same member: the two refused ones must leave the -5 and 185.5 of
  // the first in place. The empty texts then clear both figures, which the list shows as 0.
  for (const [member_handi, member_aver, status, memberHandicap, memberAverage] of [
    ["-5", "185.5", 200, -5, 185.5],
    ["-", "18.5.5", 400, -5, 185.5],
    ["100", "301", 400, -5, 185.5],
    ["", "", 200, 0, 0],
  ] as const) {
    const change = (path: string, figure: object) =>
      ask(`club/admin/member/${path}`, { clubmb_idx, ...figure });
    expect((await change("handicap", { member_handi })).status).toBe(status);
    expect((await change("average", { member_aver })).status).toBe(status);
    expect(await first()).toMatchObject({ memberHandicap, memberAverage });
  }
});
