/*
 * Tests what becomes of a message when the connection, the login, the phone's storage or the
 * membership of a room fails. Unsent messages wait under storage keys that begin with "unsent",
 * and the journeys compare those keys with what the room finally holds. The usual pattern is to
 * count the room's messages, break something, write, restore, and look at what came after that
 * count. Restoring must deliver a message once and in its author's name, unless the author has
 * logged out or left the room.
 */
import { expect } from "vitest";

import { demoMember, people, secondMember } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { roomOfTwo, saidIn } from "../support/chats.ts";
import { journey } from "../support/journey.ts";

const placeholder = "메시지를 입력해주세요.";

async function write(app: App, text: string): Promise<void> {
  await app.field(placeholder).fill(text);
  await app.press("보내기");
}

/**
 * Waits for an earlier message, so the history is on screen before a caller writes. The room's
 * number is returned for reading the stored messages.
 */
async function openRoom(app: App): Promise<number> {
  const room = await roomOfTwo(app.server);
  await app.open("ChatsNavigation", { cr_idx: room });
  await app.see("잠실에서 볼까요?");
  return room;
}

/** The phone loses every server, or finds them again. */
async function setConnected(app: App, isConnected: boolean): Promise<void> {
  // The app's requests and the line to the chat store fail separately, so both have to be
  // switched. Cutting one alone would let part of a message's way succeed.
  if (isConnected) await app.reconnect();
  else await app.cut("api");
  await app.server.control("chats/cut", { isCut: !isConnected });
}

journey(
  "what was written without a connection outlasts the app, and is sent once by its author",
  async ({ app, server }) => {
    await app.signIn();
    const room = await openRoom(app);
    const before = (await saidIn(server, room)).length;
    await app.answer({ photos: ["/images/drawn/center/lanes-4.jpg"] });
    await app.press("첨부");
    await app.press("이미지");
    await app.page.getByLabel("첨부한 사진 삭제").waitFor();

    await setConnected(app, false);
    await write(app, "11번 레인이에요");
    await write(app, "먼저 시작할게요");
    await app.page.getByLabel("보내는 중").first().waitFor();
    // Leaves the app while its messages are still waiting, so nothing held in memory survives. The
    // page has the same origin, and with it the same local storage.
    await app.page.goto("/images/");
    await setConnected(app, true);

    // Another member now uses the same phone with the line restored. The waiting messages are not
    // theirs and must not go out under their name.
    await app.signIn(secondMember.email);
    await app.header.getByLabel("내 프로필").waitFor();
    await app.settle();
    expect(await saidIn(server, room)).toHaveLength(before);

    await app.signIn();
    // The photo is stored as a message with empty text, ahead of the text written with it; the
    // second text follows. These three make two pushes, one for each time something was sent.
    const expected = ["", "11번 레인이에요", "먼저 시작할게요"];
    await expect.poll(async () => (await saidIn(server, room)).slice(before)).toEqual(expected);
    expect(await app.sent("api/chat/push")).toHaveLength(2);
    await openRoom(app);
    await app.see("먼저 시작할게요");
    // Opening the room again is another chance to send twice, so the stored messages and the
    // storage keys are checked once more.
    await app.settle();
    expect((await saidIn(server, room)).slice(before)).toEqual(expected);
    expect(await app.page.evaluate(() => Object.keys(localStorage).join())).not.toContain("unsent");
  },
);

journey(
  "an expired login keeps a message for its author, a logout gives it up",
  async ({ app, server }) => {
    const token = await app.signIn();
    const room = await openRoom(app);
    const earlier = (await saidIn(server, room)).length;
    // The token dies between opening the room and writing, so the send is refused and the app
    // shows its login screen.
    await server.expire(token);
    await write(app, "곧 로그인할게요");
    await app.see("이메일찾기");
    const say = (msg: string) => server.control("chats/say", { room, member: people.second, msg });
    // Said while the author is logged out; the open room has to catch up with it after the login.
    await say("어디세요?");
    await app.submitLogin(demoMember);
    // Both may bear the same second.
    await expect
      .poll(async () => (await saidIn(server, room)).slice(earlier).sort())
      .toEqual(["곧 로그인할게요", "어디세요?"]);
    await app.page.getByLabel("보내지 못한 메시지").waitFor({ state: "detached" });
    await app.see("어디세요?");
    // A message from after the login shows that the room is listening again, not merely reading
    // its history once.
    await say("저는 도착했어요");
    await app.see("저는 도착했어요");
    const before = (await saidIn(server, room)).length;

    // The second time its notice gets through, and only the line to the store is dead.
    for (const losesServer of [true, false]) {
      // Taken inside the loop because the second pass adds a push. With the server cut the count
      // stays the same; with only the store's line dead it grows by one.
      const pushed = (await app.sent("api/chat/push")).length;
      if (losesServer) await setConnected(app, false);
      else await server.control("chats/cut", { isCut: true });
      await write(app, "이건 없던 일로 해요");
      await app.page.getByLabel("보내는 중").waitFor();
      expect(await app.sent("api/chat/push")).toHaveLength(losesServer ? pushed : pushed + 1);
      // Logging out is a decision, unlike an expired login: the waiting message is given up and
      // must not appear after the same member signs in again.
      await app.open("ProfileEdit");
      await app.press("로그아웃");
      await app.press("확인");
      await app.header.getByLabel("로그인").waitFor();
      // The login needs the server, so it comes back before that in the first pass. The chat
      // store's line is restored for both passes after the login.
      if (losesServer) await setConnected(app, true);
      await app.press("로그인", app.header);
      await app.submitLogin(demoMember);
      await app.header.getByLabel("내 프로필").waitFor();
      await setConnected(app, true);
      await openRoom(app);
      await app.settle();
      expect(await saidIn(server, room)).toHaveLength(before);
      await app.seeNo("이건 없던 일로 해요");
    }
  },
);

journey(
  "a message that the phone can't store waits for its author, too",
  async ({ app, server }) => {
    const token = await app.signIn();
    const room = await openRoom(app);
    // Makes storing fail for the waiting messages alone; other keys still go to the original
    // method. A function expression is needed here, as an arrow function would not receive the
    // storage object as its this. The page isn't reloaded, so the message has to be kept in memory
    // through the login.
    await app.page.evaluate(() => {
      const { setItem } = Storage.prototype;
      Storage.prototype.setItem = function (key: string, text: string) {
        if (key.startsWith("unsent")) throw new Error("The storage is full.");
        setItem.call(this, key, text);
      };
    });
    await server.expire(token);
    await write(app, "저장은 못 했어요");
    await app.see("이메일찾기");
    await app.submitLogin(demoMember);
    await expect.poll(async () => (await saidIn(server, room)).at(-1)).toBe("저장은 못 했어요");
  },
);

journey("what waits in a room goes when its author leaves it", async ({ app, server }) => {
  // Lists the keys of the waiting messages, read from the page's own storage at the moment of the
  // call.
  const unsent = () =>
    app.page.evaluate(() => Object.keys(localStorage).filter((key) => key.startsWith("unsent")));
  const token = await app.signIn();
  const cr_idx = await openRoom(app);
  const before = (await saidIn(server, cr_idx)).length;

  // On another phone, before this one is back on the line.
  await setConnected(app, false);
  await write(app, "거기서 봐요");
  await app.page.getByLabel("보내는 중").waitFor();
  await app.page.goto("/images/");
  expect(await unsent()).toHaveLength(1);
  // Leaves by a direct call with the author's token, as another phone would. This phone has no
  // connection and can't hear of it.
  await server.api("chat/udt/leave", { cr_idx }, token);
  await setConnected(app, true);
  await app.start();
  await app.header.getByLabel("내 프로필").waitFor();
  // On starting, the app must find out that its author is no longer in the room and drop the
  // message quietly, without a notice that nobody could place.
  await expect.poll(unsent).toEqual([]);
  await app.seeNo("참여 중인 채팅방이 아닙니다.");
  expect(await saidIn(server, cr_idx)).toHaveLength(before);

  // On this phone, with a message that was refused.
  const second = await server.signIn({ memberId: people.second });
  const reg_date = "2026-01-01 00:00:00";
  await server.api("chat/invite", { ot_mb_idx: people.demo, reg_date }, second);
  await app.open("ChatsNavigation", { cr_idx });
  // A refusal is not a lost connection, but the message still stays in storage until its author
  // leaves the room.
  await server.fail("api/chat/push", { times: 1, status: 400, message: "점검 중입니다." });
  await write(app, "이것도 못 보내요");
  await app.page.getByLabel("보내지 못한 메시지").waitFor();
  expect(await unsent()).toHaveLength(1);
  await app.press("회원 목록");
  await app.press("채팅방 나가기");
  await app.press("확인");
  await app.see("잠실 스트라이커즈");
  await expect.poll(unsent).toEqual([]);
});

journey(
  "an open room follows what the server says of its members",
  async ({ app, friend, server }) => {
    const cr_idx = await roomOfTwo(server);
    await friend.signIn(secondMember.email);
    await openRoom(friend);
    const demo = await app.signIn();
    // The departure is made on the server and its notice written by hand, so the friend's open
    // room learns of it from the entry marked "out" alone.
    await server.api("chat/udt/leave", { cr_idx }, demo);
    await server.control("chats/write", {
      room: cr_idx,
      data: { msg: "나갔습니다.", mb_idx: String(people.demo), notify: "out" },
    });
    await friend.see("나갔습니다.");

    // The one who has left asks anew, and the other answers in the room that is still open.
    await app.open("MembersShow", { member_idx: people.second });
    await app.press("1:1 채팅 신청");
    await app.see("신청하시겠습니까?");
    await app.press("확인");
    await friend.see("1:1 채팅 신청해요!");
    await friend.settle();
    // The friend's room has not been opened again. It has to take in the return from the new
    // entries, or writing would stay impossible.
    await write(friend, "다시 반가워요");
    await expect.poll(() => saidIn(server, cr_idx)).toContain("다시 반가워요");
  },
);

journey("each member of a club's room has a popup of their own", async ({ app }) => {
  // Takes the two highest-ranking members besides the signed-in one and builds the label that the
  // member list shows, nickname followed by the name in brackets. The empty defaults satisfy the
  // type checker.
  const [first = "", second = ""] = await app.server
    .rows<{ name: string }>(
      `select club_members.nick_name || '(' || name || ')' as name from club_members
         join members on members.id = member_id
       where club_id = ? and member_id <> ? and level >= 20 and deleted_at is null
       order by level desc limit 2`,
      clubs.own,
      people.demo,
    )
    .then((rows) => rows.map(({ name }) => name));
  const draft = app.field("1:1 채팅 신청해요!");
  async function ask(name: string) {
    await app.press(name);
    await app.press("1:1채팅");
    await app.see("신청하시겠습니까?");
  }

  await app.signIn();
  await app.open("ChatsIndex");
  await app.open("ChatsNavigation", { club_idx: clubs.own });
  await app.press("회원 목록");
  await ask(first);
  await draft.fill("주장님, 질문 있어요");
  await app.press("취소");
  // The draft belongs to one member: it is still there after cancelling and asking the same member
  // again, while the second member's popup starts empty.
  await ask(first);
  expect(await draft.inputValue()).toBe("주장님, 질문 있어요");
  await app.press("취소");
  await ask(second);
  expect(await draft.inputValue()).toBe("");
  await app.press("취소");

  await app.press(second);
  await app.press("차단하기");
  await app.press("확인");
  await app.see("1:1채팅을 차단하였습니다.");
  // Opening the room again makes it read the block from the server. The loop therefore begins with
  // unblocking, and then blocks once more to show that the button changes both ways.
  await app.open("ChatsNavigation", { club_idx: clubs.own });
  await app.press("회원 목록");
  for (const [pressed, told] of [
    ["차단해제", "1:1채팅 차단을 해제하였습니다."],
    ["차단하기", "1:1채팅을 차단하였습니다."],
  ] as const) {
    await app.press(second);
    await app.press(pressed);
    await app.press("확인");
    await app.see(told);
  }
});
