/*
 * Drives one or two phones through asking another member for a one-to-one chat: the request, its
 * answer, refusals, retries after a lost answer, and read marks shared between phones. The
 * journeys act through the screens and compare the outcome with rows read straight from the
 * server's database. The usual path is openPopup for the request dialog, then roomOfTwo for the
 * room that came of it, then messagesOf for what was written there. Journeys that ask the stranger
 * need that member to have no chat room beforehand, since roomOfTwo finds rooms by that membership
 * alone.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { roomOfTwo as roomWithSecond, saidIn } from "../support/chats.ts";
import { journey } from "../support/journey.ts";

/** A member whom the demo member has never talked to. */
const stranger = { id: 30, email: "member30@tovrin.app" };
const asked = "볼링하늘 회원이 1:1채팅을 신청하였습니다.";

/**
 * Stops with the question still unanswered, so that a caller can fill in its own words or arm a
 * failure before confirming. Waiting for the question keeps the caller's next press from coming
 * before the dialog is there.
 */
async function openPopup(app: App, member: number) {
  await app.open("MembersShow", { member_idx: member });
  await app.press("1:1 채팅 신청");
  await app.see("신청하시겠습니까?");
}

/**
 * The room is given as a collection name such as `room-12`, not as a bare id. Sorting by the
 * timestamp inside the JSON body gives the order of the conversation whatever order the rows were
 * stored in.
 */
const messagesOf = async (app: App, room: string) =>
  (
    await app.server.rows<{ body: string }>(
      "select body from documents where collection = ? order by json_extract(body, '$.timestamp')",
      room,
    )
  ).map(({ body }) => JSON.parse(body) as { msg: string; timestamp: number; notify?: string });

/**
 * The inner select finds the stranger's rooms and the outer one returns the rows of everybody in
 * them, so one accepted or pending room gives two rows with the same room_id. An empty result
 * means that no room was made.
 */
const roomOfTwo = (app: App) =>
  app.server.rows<{ room_id: number; member_id: number; state: string }>(
    `select * from chat_members where room_id in (
       select room_id from chat_members where member_id = ?) order by member_id`,
    stranger.id,
  );

journey(
  "a chat is asked for, answered, and marked as unread on both phones",
  async ({ app, friend }) => {
    await friend.signIn(stranger.email);
    await friend.open("ChatsIndex");
    await app.signIn();
    await openPopup(app, stranger.id);
    // Two quick presses stand for an impatient member; the count of invite requests below shows
    // that the second one sent nothing.
    await app.pressTwice("확인");
    await app.see("1:1채팅을 신청했습니다.");
    expect(await app.sent("api/chat/invite")).toHaveLength(1);
    await app.press("확인");

    await friend.see(asked);
    await friend.page.getByLabel("읽지 않은 메시지 1개").waitFor();
    const [own] = await roomOfTwo(app);
    const room = `room-${own?.room_id}`;
    // The notice must come one tick before the member's own words, for instance 1000 and 1001, or
    // sorting by timestamp could swap them. The rest element catches whatever else a doubled
    // request would have written.
    const [notice, first, ...more] = await messagesOf(app, room);
    expect(notice).toMatchObject({ notify: "invite" });
    expect(first).toMatchObject({
      msg: "1:1 채팅 신청해요!",
      timestamp: (notice?.timestamp ?? 0) + 1,
    });
    expect(more).toEqual([]);

    await app.open("ChatsIndex");
    await app.see("잠실 스트라이커즈");
    // The asker's list leaves the unanswered request out. The club's chat is awaited first,
    // because an absence proves nothing while the list is still empty.
    await app.seeNo("1:1 채팅 신청해요!");

    await friend.press("뒤로", friend.header);
    await friend.header.getByLabel("채팅, 새 메시지 있음").click();
    await friend.text(asked).click();
    await friend.see("1:1 채팅 신청해요!");
    await friend.page.getByRole("textbox").filter({ visible: true }).fill("좋아요, 언제 볼까요?");
    await friend.press("보내기");

    await app.see("좋아요, 언제 볼까요?");
    // Replying is what accepts the request: the friend has pressed no separate button for it.
    expect((await roomOfTwo(app)).map(({ state }) => state)).toEqual(["T", "T"]);
    // A locator is looked up afresh at each use, so this one still finds the row after the room
    // was opened and left, as long as the reply is the text the row shows.
    const row = app.page.getByRole("button").filter({ hasText: "좋아요, 언제 볼까요?" });
    // One's own first message counts, as the room was not opened since.
    await row.getByLabel("읽지 않은 메시지 2개").waitFor();
    await row.click();
    await app.see("1:1 채팅 신청해요!");
    await app.press("뒤로", app.header);
    await row.getByLabel(/읽지 않은/).waitFor({ state: "hidden" });

    await friend.press("뒤로", friend.header);
    await friend.see("좋아요, 언제 볼까요?");
    await expect.poll(() => friend.page.getByLabel(/읽지 않은/).count()).toBe(0);
    await friend.press("뒤로", friend.header);
    // Without the exact match, the label that also announces a new message would satisfy this line
    // too.
    await friend.header.getByLabel("채팅", { exact: true }).waitFor();
  },
);

journey("whoever can't be asked is left in peace", async ({ app }) => {
  await app.signIn();
  await openPopup(app, people.refusesChats);
  await app.press("확인");
  await app.see(/수신거부한 회원입니다/);
  await app.press("확인");

  // Started anew, or both members' pages would show their button during the transition.
  await app.start();
  // A block by the other member is not revealed.
  const blocker = await app.server.signIn({ memberId: stranger.id });
  await app.server.api("chat/udt/block", { ot_mb_idx: people.demo, is_block: "T" }, blocker);
  await openPopup(app, stranger.id);
  await app.press("확인");
  await app.see("1:1채팅을 신청했습니다.");
  await app.press("확인");
  // The asker has read the same success text as for a real request, so the missing room is the one
  // trace of the block.
  expect(await roomOfTwo(app)).toEqual([]);

  await app.server.api("chat/udt/block", { ot_mb_idx: people.demo, is_block: "F" }, blocker);
  // The first round makes the room and the second finds it there, hence the two answers. Waiting
  // until the answer is gone keeps the next round from meeting the old dialog.
  for (const answer of ["1:1채팅을 신청했습니다.", "이미 1:1채팅을 신청했습니다."]) {
    await openPopup(app, stranger.id);
    await app.press("확인");
    await app.see(answer);
    await app.press("확인");
    await app.seeNo(answer);
  }
});

journey("a request whose answer was lost is written by the next press", async ({ app }) => {
  await app.signIn();
  await openPopup(app, stranger.id);
  await app.loseAnswer("api/chat/invite", 1);
  await app.field("1:1 채팅 신청해요!").fill("토요일에 치실래요?");
  await app.press("확인");
  await app.see("알 수 없는 오류가 발생했습니다.");
  // This press is the retry. The server already holds the request by now, yet the member must be
  // told of success and not of a request made earlier.
  await app.press("확인");
  await app.see("1:1채팅을 신청했습니다.");
  await app.press("확인");
  const [own] = await roomOfTwo(app);
  const written = (await messagesOf(app, `room-${own?.room_id}`)).map(({ msg }) => msg);
  // Matching the whole array shows that the retry added neither a second notice nor a second copy
  // of the words.
  expect(written).toEqual([expect.stringContaining("신청하였습니다."), "토요일에 치실래요?"]);
});

journey("what is read on one phone is read on the other", async ({ app, friend }) => {
  await app.signIn();
  await app.open("ChatsIndex");
  const row = app.page.getByRole("button").filter({ hasText: "두번째공" });
  await row.getByLabel("읽지 않은 메시지 3개").waitFor();
  // Both phones sign in without naming anybody, so they belong to the same member, and reading on
  // one has to clear the mark on the other.
  await friend.signIn();
  await friend.open("ChatsIndex");
  await friend.press("두번째공");
  await row.getByLabel(/읽지 않은/).waitFor({ state: "hidden" });
});

journey("a refused message goes out once the room's new request is accepted", async ({ app }) => {
  const room = await roomWithSecond(app.server);
  const token = await app.signIn();
  await app.open("ChatsNavigation", { cr_idx: room });
  await app.see("잠실에서 볼까요?");
  // Counting what the room already holds lets the slice below show just what this journey adds.
  const before = (await saidIn(app.server, room)).length;
  const pushes = () => app.sent("api/chat/push");
  // The member leaves on another phone, and is asked anew.
  await app.server.api("chat/udt/leave", { cr_idx: room }, token);
  await app.page.getByRole("textbox").filter({ visible: true }).fill("다시 왔어요");
  await app.press("보내기");
  await app.press("다시 보내기");
  // One push from sending and one from trying again, both refused because the member is no longer
  // in the room. The third, after the new request, is the one that gets through.
  await expect.poll(pushes).toHaveLength(2);
  await app.page.getByLabel("보내지 못한 메시지").waitFor();
  const request = { ot_mb_idx: people.demo, reg_date: "2020-01-01 00:00:00" };
  await app.server.api("chat/invite", request, await app.server.signIn(secondMember));
  await app.press("다시 보내기");
  await expect
    .poll(async () => (await saidIn(app.server, room)).slice(before))
    .toEqual(["다시 왔어요"]);
  expect(await pushes()).toHaveLength(3);
});

journey("asking somebody who has asked first is a yes", async ({ app, friend }) => {
  await app.signIn();
  await openPopup(app, people.withManyGames);
  await app.field("1:1 채팅 신청해요!").fill("저도 물어보려던 참이었어요");
  // The journey waits for the typed words themselves and not for the notice of a sent request, as
  // the other member's earlier request turns this one into an acceptance.
  await app.press("확인");
  await app.see("저도 물어보려던 참이었어요");
  await app.press("뒤로", app.header);
  await friend.signIn(`member${people.withManyGames}@tovrin.app`);
  await friend.open("ChatsIndex");
  await friend.see("저도 물어보려던 참이었어요");
});

// Each pair makes a journey of its own, with the member's number put into the title. openPopup is
// of no use here: the refusal comes in place of the question it waits for.
journey.for([
  [people.barred, "토브린운영자에 의해 채팅사용이 제한되었습니다."],
  [people.uncertified, /최초 1회의 본인 확인이 필요합니다/],
] as const)("member %i can't ask", async ([member, told], { app }) => {
  await app.signIn(`member${member}@tovrin.app`);
  await app.open("MembersShow", { member_idx: stranger.id });
  await app.press("1:1 채팅 신청");
  await app.see(told);
});
