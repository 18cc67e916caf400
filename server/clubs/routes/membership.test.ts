/*
 * Tests how people join and leave a club and what they see of it at each level. The helpers wrap
 * the routes for reading, counting, joining and leaving, and sign in whoever holds a given level.
 * One server serves the whole run without a reset, so changes carry over: the refused requests
 * must come before the operator's successful one, and the tests that give up memberships or close
 * a club come late.
 */
import { expect, test } from "vitest";

import type {
  ClubAnswer,
  ClubInfo,
  ClubMemberSummary,
  JoinAnswer,
} from "../../../src/features/clubs/types.ts";
import { people } from "../../auth/demo.ts";
import { games } from "../../games/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { clubs } from "../demo.ts";

const server = await startFileServer();

/**
 * Members without an account have no member id and cannot sign in, so they are passed over.
 */
async function signInAt(clubId: number, level: number) {
  const [row] = await server.rows<{ member_id: number }>(
    "select member_id from club_members where club_id = ? and level = ? and member_id is not null",
    clubId,
    level,
  );
  return server.signIn({ memberId: row?.member_id });
}

const read = (clubId: number, token?: string) =>
  server.apiv2<ClubAnswer>("GET", `clubs/${clubId}`, undefined, token);

const counts = async (clubId: number) =>
  (await server.apiv2<ClubMemberSummary>("GET", `clubs/${clubId}/summary/members`)).body;

/**
 * The defaults make a valid request to one club; whatever the caller passes replaces them, the
 * club included.
 */
const join = (token: string | undefined, more: object = {}) =>
  server.api<{ data: JoinAnswer; message: string }>(
    "club/member/join",
    { club_idx: clubs.joined, club_nick_name: "새내기", terms: true, ...more },
    token,
  );

const leave = (clubId: number, token: string) =>
  server.api("club/member/out", { club_idx: String(clubId) }, token);

test.each([
  [5, false, false, false],
  [10, true, false, false],
  [20, true, false, false],
  [95, true, true, false],
  [99, true, true, true],
])(
  "level %i: member %s, manager %s, master %s",
  async (levelCode, isMyClub, isManager, isMaster) => {
    // An applicant has a standing, with level 5, but does not count as a member of the club.
    const { body } = await read(clubs.own, await signInAt(clubs.own, levelCode));
    expect(body.my).toMatchObject({ levelCode, isMyClub, isManager, isMaster });
  },
);

test("guests and strangers read the club, without a standing in it", async () => {
  // The first round has no token at all, the second belongs to somebody who is signed in but has
  // no row in this club.
  for (const token of [undefined, await server.signIn({ memberId: people.operator })]) {
    const { body } = await read(clubs.own, token);
    expect([body.clubName, body.my]).toEqual(["잠실 스트라이커즈", undefined]);
    const info = await server.api<{ data: ClubInfo }>("club/info", { club_idx: clubs.own }, token);
    expect([info.body.data.club_name, info.body.data.member]).toEqual([body.clubName, undefined]);
  }
});

// Each case changes one field of an otherwise valid request. The long nickname has seven
// characters and the memo 51, one above their limits, and the dot inside the forbidden word must
// not hide it.
test.each([
  [{ club_nick_name: "  " }, "클럽 닉네임을 입력해주세요."],
  [{ club_nick_name: "일곱글자닉네임" }, "클럽 닉네임이 6글자보다 많습니다."],
  [{ club_nick_name: "왕 바.보" }, "사용할 수 없는 단어가 포함되어 있습니다."],
  [{ memo: "가".repeat(51) }, "50자까지 입력할 수 있습니다."],
  [{ terms: false }, "정보제공을 동의하지 않았습니다."],
  [{ club_idx: 9999 }, "클럽을 찾을 수 없습니다."],
])("a join request with %o is refused", async (change, message) => {
  const token = await server.signIn({ memberId: people.operator });
  expect((await join(token, change)).body.message).toBe(message);
  // A refused request must leave no trace, or the operator would already have a standing here.
  expect((await read(clubs.joined, token)).body.my).toBeUndefined();
});

test("a member applies once, and asking again costs nobody their level", async () => {
  const before = await counts(clubs.joined);
  const token = await server.signIn({ memberId: people.operator });
  expect((await join(undefined)).status).toBe(401);
  expect((await join(token)).status).toBe(200);
  expect((await join(token)).body.message).toBe("이미 가입 신청한 클럽입니다.");
  // An applicant is not a member yet and so cannot leave.
  expect((await leave(clubs.joined, token)).status).toBe(403);
  expect((await join(await signInAt(clubs.joined, 99))).body.message).toBe(
    "이미 가입한 클럽입니다.",
  );
  // Four requests to join were sent and one took effect: one more person is waiting, and the
  // master who asked again is still counted as before.
  expect(await counts(clubs.joined)).toEqual({ ...before, wait: before.wait + 1 });
});

test("whoever leaves keeps their records, and finds them again in the same row", async () => {
  const token = await server.signIn();
  // Reads the membership id stored with each score, so the comparison notices if leaving detaches
  // or moves any of them.
  const scores = () =>
    server.rows<{ club_member_id: number }>(
      "select club_member_id from bowled where club_id = ? and member_id = ?",
      clubs.joined,
      people.demo,
    );
  const before = await scores();
  expect((await leave(clubs.joined, token)).status).toBe(200);
  expect((await read(clubs.joined, token)).body.my).toBeUndefined();
  expect(await scores()).toEqual(before);
  // Joining again must return the id that the old scores point to; a fresh row would cut the
  // member off from them.
  expect((await join(token)).body.data.clubmb_idx).toBe(String(before[0]?.club_member_id));
});

test("whoever comes back to a club answers its coming games anew", async () => {
  const token = await signInAt(clubs.own, 20);
  const answer = (choice: string) =>
    server.api("club/game/join", { club_idx: clubs.own, game_idx: games.toAnswer, choice }, token);
  const attendees = () =>
    server.rows("select id from game_entries where game_id = ? and choice = 'T'", games.toAnswer);
  // Starting from another answer makes sure the member is not among the attendees yet, so the yes
  // below must add exactly one.
  await answer("W");
  const before = await attendees();
  expect((await answer("T")).status).toBe(200);
  expect(await attendees()).toHaveLength(before.length + 1);
  await leave(clubs.own, token);
  await join(token, { club_idx: clubs.own });
  // The list is back to what it was before the yes, so the old answer did not survive leaving and
  // asking to join again.
  expect(await attendees()).toEqual(before);
});

test("a master closes the club only as its last member", async () => {
  expect((await leave(clubs.own, await server.signIn())).body.message).toBe(
    "클럽장을 양도한 후에 탈퇴하실 수 있습니다.",
  );
  expect((await read(clubs.own)).status).toBe(200);

  // A waiting applicant does not count as a member, so the master of this club can still leave as
  // its last one.
  const applicant = await server.signIn({ memberId: people.operator });
  await join(applicant, { club_idx: clubs.lonely });
  expect((await leave(clubs.lonely, await signInAt(clubs.lonely, 99))).status).toBe(200);
  expect((await read(clubs.lonely)).status).toBe(404);
  expect((await join(applicant, { club_idx: clubs.lonely })).status).toBe(404);
  // Closing the club leaves nobody above level 0, and that includes the applicant who was still
  // waiting.
  expect(
    await server.rows("select 1 from club_members where club_id = ? and level > 0", clubs.lonely),
  ).toEqual([]);
});
