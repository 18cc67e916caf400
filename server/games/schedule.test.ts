/*
 * Sends requests to the club's game routes as people with different rights and checks the status,
 * the stored pushes and what the detail shows afterwards. One server and its data serve the whole
 * run, so what a test writes stays for the next. The people sign in and a shared meetup is
 * registered before the first test. Later tests register games of their own or use games from the
 * seed.
 */
import { expect, test } from "vitest";

import type { MeetupDetailAnswer } from "../../src/features/meetups/types.ts";
import { people } from "../auth/demo.ts";
import { clubs } from "../clubs/demo.ts";
import { startFileServer } from "../testing/fileServer.ts";
import { games } from "./demo.ts";

const server = await startFileServer();

const club_idx = clubs.own;

/**
 * The club stands in the join and not in the where clause, so members outside the club keep a row
 * with a null level. That is how "level is null" finds a stranger, whose id is then null as well.
 * The order by members.id lets the offsets 0, 1 and 2 pick different people.
 */
async function somebody(condition: string, offset = 0) {
  const [row] = await server.rows<{ id: number; email: string }>(
    `select club_members.id, email from members
      left join club_members on member_id = members.id and club_id = ${club_idx}
    where deleted_at is null and not is_barred and ${condition} order by members.id limit 1 offset ?`,
    offset,
  );
  if (!row) throw new Error(`Nobody has ${condition}`);
  return { id: row.id, token: await server.signIn({ email: row.email }) };
}

const master = await somebody(`members.id = ${people.demo}`);
const organiser = await somebody("level = 20");
const attendee = await somebody("level = 20", 1);
const bystander = await somebody("level = 20", 2);
const stranger = await somebody("level is null");

type Person = typeof master;

/**
 * The body is spread after club_idx, so a case can name another club, as the one that expects 404
 * does.
 */
const ask = <Data>(who: Person, path: string, body: object) =>
  server.api<{ data: Data }>(`club/game/${path}`, { club_idx, ...body }, who.token);

/**
 * Reads as the master, so whatever depends on the viewer is the master's view.
 */
const detailOf = async (game_idx: string | number) =>
  (await ask<MeetupDetailAnswer>(master, "detail", { game_idx })).body.data;

/**
 * Type 2 is a meetup. Tests that need a regular game override it with 1 and register as the
 * master, since others get a 403.
 */
const form = { game_type: "2", game_date: "2031-05-03", game_time: "19:30", center_idx: "1" };

const register = async (who: Person, title: string, more = {}) =>
  (await ask<string>(who, "register", { ...form, title, ...more })).body.data;

/**
 * Pushes are stored by member, and the join turns them into club member ids, which compare with
 * the id of a Person. Each push gives one id, so a member pushed twice appears twice.
 */
const pushedTo = async (game_idx: string) =>
  (
    await server.rows<{ id: number }>(
      `select club_members.id from pushes join club_members using (member_id)
      where kind = 'game' and ref_id = ? and club_id = ?`,
      Number(game_idx),
      club_idx,
    )
  ).map(({ id }) => id);

/**
 * The table below works on this one meetup. The attendee has said T and the bystander nothing,
 * which is the whole difference between the two when they start it or add a game.
 */
const meetup = await register(organiser, "권한 확인");
await ask(attendee, "join", { game_idx: meetup, choice: "T" });

// The rows run in order on the same meetup. The only accepted request comes last because it
// changes the state to started.
test.each([
  ["a stranger reads it", stranger, "detail", {}, 403],
  ["a stranger answers", stranger, "join", { choice: "T" }, 403],
  ["a stranger likes it", stranger, "like/update", {}, 403],
  ["it is asked for under another club", master, "detail", { club_idx: clubs.managed }, 404],
  [
    "an attendee answers for another",
    attendee,
    "join",
    { choice: "T", clubmb_idx: master.id },
    403,
  ],
  [
    "the organiser enters somebody unknown",
    organiser,
    "join",
    { choice: "T", clubmb_idx: 99999 },
    404,
  ],
  ["the master renames it", master, "modify", { title: "내 벙개" }, 403],
  ["the master deletes it", master, "delete", {}, 403],
  ["an attendee reminds", attendee, "remind", {}, 403],
  [
    "an attendee renames it beside adding a game",
    attendee,
    "modify",
    { game_number: 2, title: "x" },
    403,
  ],
  ["a bystander adds a game", bystander, "modify", { game_number: 2 }, 403],
  ["a bystander starts it", bystander, "state", { mode: "set", game_state: "start" }, 403],
  [
    "a member makes a regular game",
    organiser,
    "register",
    { ...form, game_idx: undefined, title: "정모", game_type: 1 },
    403,
  ],
  ["the title is too long", organiser, "modify", { title: "가".repeat(26) }, 400],
  ["the day does not exist", organiser, "modify", { game_date: "2031-02-30" }, 400],
  ["an attendee starts it", attendee, "state", { mode: "set", game_state: "start" }, 200],
])("%s", async (_, who, path, body, status) => {
  // A row's body may replace game_idx. The case that registers a regular game sets it to
  // undefined, so that it refers to no existing game.
  expect((await ask(who, path, { game_idx: meetup, ...body })).status).toBe(status);
});

test("a repeated registration makes one game and one round of pushes", async () => {
  const game_idx = await register(organiser, "두 번", { push: true });
  // The same person sending the same form again gets the first id back instead of a second game.
  expect(await register(organiser, "두 번", { push: true })).toBe(game_idx);
  const receivers = await pushedTo(game_idx);
  expect(receivers.filter((id) => id === master.id)).toHaveLength(1);
  expect(receivers).not.toContain(organiser.id);
});

test("the reminder goes once, to those who have not answered", async () => {
  const game_idx = await register(organiser, "알림");
  // Choice F is an answer too, so the attendee must get no reminder. The master has not answered
  // and must get one.
  await ask(attendee, "join", { game_idx, choice: "F" });
  expect((await ask(organiser, "remind", { game_idx })).status).toBe(200);
  expect((await ask(organiser, "remind", { game_idx })).status).toBe(400);
  // The game was registered without push, so the pushes found here come from the reminder.
  const receivers = await pushedTo(game_idx);
  expect(receivers.filter((id) => id === master.id)).toHaveLength(1);
  expect(receivers).not.toContain(attendee.id);
});

test("the limit holds for the organiser's entries too", async () => {
  const game_idx = await register(master, "한 명", { game_type: 1, limit_member: "1" });
  // Takes the only place, so the entry the master then makes for the bystander would be the
  // second.
  await ask(attendee, "join", { game_idx, choice: "T" });
  const reply = await ask(master, "join", { game_idx, choice: "T", clubmb_idx: bystander.id });
  expect(reply.status).toBe(400);
});

test("an added game outlasts a repeat and the edit form's older count", async () => {
  const game_idx = await register(organiser, "게임 추가");
  // Read before the game is added, so this copy of the form still carries the older count.
  const { aGameSchedule } = await detailOf(game_idx);
  await ask(attendee, "join", { game_idx, choice: "T" });
  // The request names the wanted number and not an increase, so sending it twice must still give
  // two games.
  await ask(attendee, "modify", { game_idx, game_number: 2 });
  await ask(attendee, "modify", { game_idx, game_number: 2 });
  // Only the title is meant to change; the older count in the same form must not remove the added
  // game.
  await ask(organiser, "modify", { ...aGameSchedule, title: "바뀐 이름" });

  const detail = await detailOf(game_idx);
  expect(detail.aGameSchedule.title).toBe("바뀐 이름");
  expect(detail.aGames?.map((game) => game.bIsSetted)).toEqual(["F", "F"]);
});

test("a regular game keeps the games that have scores", async () => {
  // The seed scored three games for that evening, so a count of 2 would cut off one with scores.
  const reply = await ask(master, "modify", { game_idx: games.yesterday, game_number: "2" });
  expect(reply.status).toBe(400);
});

test("the games of a meetup tell how far they are", async () => {
  const { aGames = [] } = await detailOf(games.meetupToday);
  // The first letter tells whether teams are set, the second whether scores are in. The seed sets
  // two of the three games and scores one, hence TT, TF, FF.
  expect(aGames?.map((game) => game.bIsSetted + game.bIsSubmitted)).toEqual(["TT", "TF", "FF"]);
});

test("a deleted game leaves nothing to the next one with its id", async () => {
  const game_idx = await register(organiser, "지울 것", { push: true });
  await ask(master, "like/update", { game_idx });
  await ask(master, "join", { game_idx, choice: "T" });
  await ask(organiser, "delete", { game_idx });

  // The table hands out the highest id plus one, so the freed id returns only if no other game is
  // registered in between. Likes, answers and pushes left under that id would then show up on the
  // new game.
  expect(await register(organiser, "다음 것")).toBe(game_idx);
  const detail = await detailOf(game_idx);
  expect(detail.like?.count).toBe(0);
  // W is also what a missing answer reads as, so a T left from the deleted game would fail here.
  expect(detail.club_member_list?.every(({ choice }) => choice === "W")).toBe(true);
  expect(await pushedTo(game_idx)).toEqual([]);
});
