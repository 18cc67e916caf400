/*
 * Tests the HTTP side of chats: inviting, answering, leaving, blocking and the pushes that a
 * message causes. `phoneOf` signs a member in and returns helpers that post with that member's
 * token, so each test reads as a talk between phones. The tests share one server, and what one
 * does to a room is still so in the next.
 */
import { expect, test } from "vitest";

import type { RawListedRoom } from "../../src/features/chats/types.ts";
import { people } from "../auth/demo.ts";
import { millis } from "../clock.ts";
import { startFileServer } from "../testing/fileServer.ts";

const server = await startFileServer();

const reg_date = "2026-01-01 10:00:00";

async function phoneOf(memberId: number) {
  const token = await server.signIn({ memberId });
  // Returns the body for errors as well, so tests can check the message of a refusal.
  const post = async (path: string, body: object = {}) => {
    const answer = await server.api<{ message?: string; data?: unknown }>(path, body, token);
    return answer.body;
  };
  return {
    post,
    invite: (ot_mb_idx: number, at = reg_date) => post("chat/invite", { ot_mb_idx, reg_date: at }),
    rooms: async () => (await post("chat/list")).data as RawListedRoom[],
  };
}

test("a one-to-one chat is asked for, answered, left and asked for again", async () => {
  const [pro, senior] = [await phoneOf(people.pro), await phoneOf(people.senior)];
  const { data } = await pro.invite(people.senior);
  const room = data as Pick<RawListedRoom, "room_id" | "cr_idx">;
  const one = { cr_idx: room.cr_idx };
  // Asks the server anew each time, so the pairs below show what each member sees at that moment,
  // the one who asked first.
  const has = async (phone: typeof pro) =>
    (await phone.rooms()).some(({ cr_idx }) => cr_idx === room.cr_idx);

  // Whoever asked sees the room once the other has answered.
  expect([await has(pro), await has(senior)]).toEqual([false, true]);
  // Asking twice makes no second room: the answer says that the first request is still waiting and
  // gives the same ids.
  expect(await pro.invite(people.senior)).toMatchObject({ message: "수락 대기.", data: room });

  await senior.post("chat/udt/accept", { ...one, ot_mb_idx: String(people.senior), reg_date });
  expect([await has(pro), await has(senior)]).toEqual([true, true]);
  expect(await pro.invite(people.senior)).toMatchObject({ message: "채팅방 존재함", data: room });

  await senior.post("chat/udt/leave", one);
  // Leaving a second time counts as done, so a phone may safely repeat the request.
  expect((await senior.post("chat/udt/leave", one)).message, "the answer got lost").toBeUndefined();
  expect([await has(pro), await has(senior)]).toEqual([true, false]);
  // After the other has left, a new invitation brings the same room back for both.
  const again = await pro.invite(people.senior, "2026-01-02 10:00:00");
  expect(again.data, "the room of the two is theirs for ever").toEqual(room);
  expect([await has(pro), await has(senior)]).toEqual([true, true]);
  // Inviting in the opposite direction also finds the existing room.
  expect(await senior.invite(people.pro)).toMatchObject({ message: "채팅방 존재함" });
  expect(await has(pro)).toBe(true);

  // Nobody is left with the question of somebody who is gone.
  await senior.post("chat/udt/leave", one);
  await pro.invite(people.senior);
  // Blocking while the invitation is still unanswered takes the room from both lists.
  await pro.post("chat/udt/block", { ot_mb_idx: people.senior, is_block: "T" });
  expect([await has(pro), await has(senior)]).toEqual([false, false]);
});

test.each([
  [
    "refuses invitations",
    people.demo,
    people.refusesChats,
    "1:1 채팅신청을 수신거부한 회원입니다.",
  ],
  ["blocks the one who asks", people.blocked, people.demo, "차단."],
  ["is blocked", people.demo, people.blocked, "차단해제 후 1:1채팅을 신청 할 수 있습니다."],
  ["is oneself", people.demo, people.demo, "존재하지 않는 회원입니다."],
  [
    "is asked by somebody barred",
    people.barred,
    people.demo,
    "토브린운영자에 의해 채팅사용이 제한되었습니다.",
  ],
])("no chat with a member who %s", async (_, from, to, message) => {
  // The whole body is compared, so a refusal must not carry any room data.
  expect(await (await phoneOf(from)).invite(to)).toEqual({ status: expect.any(Number), message });
});

test("who blocks somebody leaves their room, and pushes obey bells and wishes", async () => {
  const [demo, second] = [await phoneOf(people.demo), await phoneOf(people.second)];
  const shared = (await demo.rooms()).find(({ user_list }) =>
    user_list?.some(({ member_idx, level_code }) => member_idx === "2" && level_code === null),
  );
  const cr_idx = shared?.cr_idx;
  // Reads the stored pushes from the database, oldest first, for the second member only.
  const notices = () =>
    server.rows<{ text: string }>(
      "select text from pushes where kind = 'chat' and member_id = ? order by id",
      people.second,
    );
  const say = (msg: string, exc_mb_idx: string[] = []) =>
    demo.post("chat/push", { cr_idx, msg, exc_mb_idx });

  await say("하나");
  // The sender names the second member as one to be left out of this push.
  await say("둘", [String(people.second)]);
  // Turns off the bell of this room alone; the two settings changed below belong to the member.
  await second.post("chat/udt/alarm", { cr_idx, is_push: "F" });
  await say("셋");
  await second.post("chat/udt/alarm", { cr_idx, is_push: "T" });
  await second.post("my/chat/update", { is_chat_preview: "F" });
  await say("넷");
  await second.post("my/chat/update", { is_chat: "F" });
  await say("다섯");
  // Five messages leave two pushes. The second was left out by the sender, the third met a silent
  // bell and the fifth came after chat pushes were turned off. The fourth arrives without its
  // text, as previews were off.
  expect((await notices()).map(({ text }) => text)).toEqual([
    "볼링하늘: 하나",
    "새 메시지가 도착했습니다.",
  ]);

  // Sent as a boolean here and as "T" or "F" elsewhere; both forms have to work.
  await second.post("chat/udt/block", { ot_mb_idx: String(people.demo), is_block: true });
  expect((await second.rooms()).some((room) => room.cr_idx === cr_idx)).toBe(false);
  // Unblocking below empties this list again.
  expect((await second.post("chat/blocklist")).data).toMatchObject([{ member_idx: "1" }]);
  await second.post("chat/udt/block", { ot_mb_idx: String(people.demo), is_block: "F" });
  expect((await second.post("chat/blocklist")).data).toEqual([]);
});

test("an invitation's date is a real one, and never in the future", async () => {
  const [teacher, senior] = [await phoneOf(people.teacher), await phoneOf(people.senior)];
  // Has the shape of a date, but there is no month 13 and no hour 99.
  expect(await teacher.invite(people.senior, "2026-13-45 99:00:00")).toMatchObject({ status: 400 });

  await teacher.invite(people.senior, "2999-01-01 00:00:00");
  // "W" marks the invitation still to be answered. Senior must have no other one waiting, or
  // `find` could pick the wrong room.
  const room = (await senior.rooms()).find(({ is_active }) => is_active === "W");
  const starts = room?.user_list?.map(
    ({ reg_date }) => millis(reg_date ?? undefined) <= Date.now(),
  );
  // Two entries, one for each member: both dates were brought back from 2999 to now or earlier.
  expect(starts).toEqual([true, true]);
});
