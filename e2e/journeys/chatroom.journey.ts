/*
 * Plays conversations inside a chat room, including dropped connections, refused messages,
 * pictures, a very long history and a visitor who does not belong there. Most journeys take a
 * prepared room of two, write through the page, and compare the screen with saidIn, the server's
 * own record of the room. A count taken beforehand lets them slice off what the room held already.
 * Failures are armed before the press that is to meet them, and lifted or used up before the
 * retry.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { roomOfTwo, saidIn } from "../support/chats.ts";
import { journey } from "../support/journey.ts";
import { seeDuring } from "../support/steps.ts";

const placeholder = "메시지를 입력해주세요.";

/** The texts of the last bubbles, as they stand on the screen. */
async function read(app: App, texts: string[]): Promise<string[]> {
  // The anchors admit whole bubbles only: for two texts the pattern is `^(하나|둘)$`, so a longer
  // message containing one of them is not counted. The texts go in unescaped and must not contain
  // characters special to a regular expression.
  const pattern = new RegExp(`^(${texts.join("|")})$`);
  return app.page.getByText(pattern).filter({ visible: true }).allTextContents();
}

async function write(app: App, text: string): Promise<void> {
  await app.field(placeholder).fill(text);
  // Every message written this way also tests the double press: a second copy would break the
  // journeys that compare exact lists.
  await app.pressTwice("보내기");
}

/** Both members open their room. */
async function meet(app: App, friend: App): Promise<number> {
  const room = await roomOfTwo(app.server);
  await app.signIn();
  await friend.signIn(secondMember.email);
  // Waiting for a known message on both phones makes sure that the room has loaded before anybody
  // writes.
  for (const one of [app, friend]) {
    await one.open("ChatsNavigation", { cr_idx: room });
    await one.see("잠실에서 볼까요?");
  }
  return room;
}

journey("two members talk, with pictures and a very long text", async ({ app, friend }) => {
  await meet(app, friend);

  await write(app, "곧 도착해요");
  await friend.see("곧 도착해요");
  await write(friend, "네 천천히 오세요");
  await app.see("네 천천히 오세요");

  // The picker's answer has to be ready before the button that opens the picker is pressed. Two
  // presses must still ask for photos once.
  await app.answer({ photos: ["/images/drawn/center/lanes-4.jpg"] });
  await app.press("첨부");
  await app.pressTwice("이미지");
  await app.page.getByLabel("첨부한 사진 삭제").waitFor();
  expect(await app.asked("photos")).toHaveLength(1);
  await write(app, "여기 11번 레인이에요");
  await friend.see("여기 11번 레인이에요");
  expect(await friend.page.getByLabel("사진 1 크게 보기").last().isVisible()).toBe(true);

  // Six characters eighty times and two more make 482, long enough to be shown shortened. The
  // ending therefore comes into view only once the full text is opened.
  const long = `${"스트라이크 ".repeat(80)}끝!`;
  await write(friend, long);
  await app.see(/^스트라이크/);
  await app.page.getByText("전체보기", { exact: true }).last().click();
  await app.see(/끝!$/);
});

journey(
  "the connection drops in the middle of a conversation: nothing is lost, nothing comes twice",
  async ({ app, friend, server }) => {
    const room = await meet(app, friend);
    const texts = ["하나", "둘", "셋", "넷", "다섯"];
    const before = (await saidIn(server, room)).length;

    await write(app, "하나");
    await friend.see("하나");
    await app.page.context().setOffline(true);
    // The browser's network is switched off and the server's chats are cut as well, so both have
    // to be restored below before anything can catch up.
    await server.control("chats/cut", { isCut: true });
    await write(app, "둘");
    await write(app, "셋");
    await app.page.getByLabel("보내는 중").first().waitFor();
    await server.control("chats/say", { room, member: people.second, msg: "넷" });
    // There is no event to wait for when something must not arrive, so the friend's message gets
    // five seconds to turn up wrongly.
    await app.page.waitForTimeout(5000);
    expect(await read(app, texts)).toEqual(["하나", "둘", "셋"]);

    await app.page.context().setOffline(false);
    await server.control("chats/cut", { isCut: false });
    await app.see("넷");
    await friend.see("셋");
    await write(friend, "다섯");
    await app.see(/^다섯$/);

    // While 둘 and 셋 waited on the offline phone, 넷 reached the server, so it stands before them in
    // the record. The phone that showed 하나, 둘, 셋 has to rearrange its bubbles to this order after
    // reconnecting.
    const order = ["하나", "넷", "둘", "셋", "다섯"];
    expect((await saidIn(server, room)).slice(before)).toEqual(order);
    for (const one of [app, friend]) await expect.poll(() => read(one, texts)).toEqual(order);
  },
);

journey("a refused message stays, marked, and can be sent again", async ({ app, server }) => {
  const room = await roomOfTwo(server);
  await app.signIn();
  await app.open("ChatsNavigation", { cr_idx: room });
  await app.see("잠실에서 볼까요?");

  const message = "잠시 후 다시 시도해주세요.";
  // The refusal is used up by the first push, so the resend after coming back to the room meets a
  // working server.
  await server.fail("api/chat/push", { times: 1, status: 400, message });
  await write(app, "이 말은 꼭 전해주세요");
  await app.see(message);
  // It waits for the member, also after the room was left.
  await app.press("뒤로");
  await app.open("ChatsNavigation", { cr_idx: room });
  await app.press("다시 보내기");
  await app.page.getByLabel("보내지 못한 메시지").waitFor({ state: "detached" });
  await app.see("이 말은 꼭 전해주세요");
  await expect
    .poll(async () => (await saidIn(server, room)).at(-1))
    .toEqual("이 말은 꼭 전해주세요");
});

journey("a message whose answer is lost makes one push notice", async ({ app, server }) => {
  const room = await roomOfTwo(server);
  await app.signIn();
  await app.open("ChatsNavigation", { cr_idx: room });
  // More losses are armed than the single push expected, so a repeated request would lose its
  // answer too and still show up in the count.
  await app.loseAnswer("api/chat/push", 3);
  await write(app, "한 번만 울려요");

  await expect.poll(async () => (await saidIn(server, room)).at(-1)).toEqual("한 번만 울려요");
  expect(await app.sent("api/chat/push")).toHaveLength(1);
});

journey("a refused picture keeps its caption back", async ({ app, server }) => {
  const room = await roomOfTwo(server);
  const before = (await saidIn(server, room)).length;
  await app.signIn();
  await app.open("ChatsNavigation", { cr_idx: room });
  await app.answer({ photos: ["/images/drawn/center/lanes-4.jpg"] });
  await app.press("첨부");
  await app.press("이미지");
  await app.page.getByLabel("첨부한 사진 삭제").waitFor();

  await server.fail("api/chat/push", { times: 1, status: 400, message: "점검 중입니다." });
  await write(app, "11번 레인");
  await app.see("점검 중입니다.");
  await app.settle();
  // Neither part may be stored yet: a caption that went ahead alone would make the room longer by
  // one.
  expect(await saidIn(server, room)).toHaveLength(before);

  await app.page.getByLabel("다시 보내기").first().click();
  // One press sends both again, in order. The picture's message has no text of its own, hence the
  // empty string before the caption.
  await expect
    .poll(async () => (await saidIn(server, room)).slice(before))
    .toEqual(["", "11번 레인"]);
});

journey("a join notice adds the new member to the drawer by name", async ({ app, server }) => {
  const [room] = await server.rows<{ id: number }>(
    "select id from chat_rooms where club_id = ?",
    clubs.own,
  );
  await app.signIn();
  await app.open("ChatsNavigation", { club_idx: clubs.own });
  await app.press("회원 목록");
  await app.see(/^클럽 회원 \d+명$/);
  // The drawer must have its members before the info call is cut, or the new name would have no
  // list to join.
  await app.settle();

  // The notice alone must do until the server has told more.
  await app.cut("api/chat/info");
  // The join request's own row, with numbers for ids, as a manager's phone may write it.
  const member = {
    id: 77,
    userId: 9001,
    nickName: "가가",
    clubNickName: "새내기",
    memberName: "박새봄",
  };
  const msg = "새내기(박새봄) 회원이 가입하였습니다.";
  // The notice's mb_idx matches the member's userId, 9001, and not the row's id, 77. The name
  // expected in the drawer is built from clubNickName and memberName, so 가가 must not be taken for
  // it.
  await server.control("chats/write", {
    room: room?.id,
    data: { msg, mb_idx: 9001, notify: "register", member },
  });
  await app.see(msg);
  await app.page.mouse.move(300, 400);
  await expect
    .poll(async () => {
      // Each poll scrolls further, since the new name may lie below what is drawn. The exact match
      // leaves out the longer notice in the room, and a count of one also rules out a double
      // entry.
      await app.page.mouse.wheel(0, 400);
      return app.page.getByText("새내기(박새봄)", { exact: true }).count();
    })
    .toBe(1);
});

journey(
  "a room with thousands of messages is read back to its beginning",
  async ({ app, server }) => {
    const room = await roomOfTwo(server);
    await server.control("chats/say", {
      room,
      member: people.second,
      msg: "말",
      times: 3000,
      every: 300,
    });
    await app.signIn();
    await app.open("ChatsNavigation", { cr_idx: room });
    await app.see("말 3000");

    const seen = new Set<number>();
    const { page } = app;
    await page.mouse.move(200, 400);
    // Turns are lost while an older page loads.
    for (let turn = 0; turn < (seen.size > 300 ? 60 : 300); turn++) {
      for (const text of await page.getByText(/^말 \d+$/).allTextContents())
        seen.add(Number(text.slice(2)));
      await page.mouse.wheel(0, -700);
      // Frames, not time: on a busy machine the wheel would pass rows before they are drawn.
      for (let frame = 0; frame < 3; frame++)
        await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(resolve)));
    }
    const read = [...seen].sort((a, b) => b - a);
    expect(read.length).toBeGreaterThan(300);
    // Sorted downwards, the numbers must run 3000, 2999, 2998 and so on. Were 2998 skipped, 2997
    // would stand where 2998 is expected.
    expect(read, "no gap").toEqual(read.map((_, index) => 3000 - index));
    expect(await page.getByText(/^말 \d+$/).count(), "what is far away is not drawn").toBeLessThan(
      200,
    );

    await app.press("최근 메시지로");
    await app.see("말 3000");
  },
);

journey("somebody who is not in a room is sent back", async ({ app, server }) => {
  const room = await roomOfTwo(server);
  await app.signIn("member40@tovrin.app");
  // The opening is handed over while still under way, so a message that shows just briefly before
  // the member is sent back is not missed.
  await seeDuring(app, "존재하지 않는 방입니다.", app.open("ChatsNavigation", { cr_idx: room }));
  await app.seeNo(placeholder);
});
