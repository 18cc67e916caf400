/*
 * Checks how a chat between two members ends: by blocking, by leaving, and with the chat setting
 * that can be refused. In the first two journeys a second app, signed in as the other member, has
 * the room open and must receive the farewell. The room is prepared on the server before either
 * app opens it. What the screen claims is compared with the stored rows, above all after a refusal
 * or a lost answer.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { roomOfTwo } from "../support/chats.ts";
import { journey } from "../support/journey.ts";

const farewell = "볼링하늘(김하늘)회원이 채팅방을 나갔습니다.";

journey(
  "whoever blocks somebody is gone from their room, and can take it back",
  async ({ app, friend }) => {
    const cr_idx = await roomOfTwo(app.server);
    await friend.signIn(secondMember.email);
    await friend.open("ChatsNavigation", { cr_idx });
    await friend.see("레인은 제가 예약해둘게요");

    await app.signIn();
    await app.open("ChatsIndex");
    await app.press("두번째공");
    await app.press("회원 목록");
    await app.press("두번째공(이서윤)");
    await app.press("차단하기");
    await app.see(/채팅 목록에서 삭제됩니다/);

    await app.server.fail("api/chat/udt/block", {
      times: 1,
      message: "잠시 후 다시 시도해주세요.",
    });
    await app.press("확인");
    await app.see("잠시 후 다시 시도해주세요.");
    const blocks = () => app.server.rows("select 1 from blocks where target_id = ?", people.second);
    expect(await blocks()).toEqual([]);
    // This time the server stores the block but its answer gets lost. The member must still be
    // told that it worked, and exactly one row may exist. The confirmation has stayed open since
    // the refusal, so "확인" is enough to try again.
    await app.loseAnswer("api/chat/udt/block", 1);
    await app.press("확인");
    await app.see("1:1채팅을 차단하였습니다.");
    expect(await blocks()).toHaveLength(1);

    await app.see("잠실 스트라이커즈");
    await app.seeNo("두번째공");
    await friend.see(farewell);

    await app.press("채팅 설정");
    await app.press("차단관리");
    // The double dot selects the parent element, which confines the presses to this member's row.
    // A locator is looked up anew at each use, so it still finds the row after its button has
    // changed.
    const row = app.page.getByText("두번째공(이서윤)").locator("..");
    await app.press("차단해제", row);
    await app.press("확인");
    await app.see("1:1채팅 차단을 해제하였습니다.");
    await row.getByText("차단하기").waitFor();
    expect(await blocks()).toEqual([]);

    await app.server.fail("api/chat/udt/block", { times: 1, message: "점검 중입니다." });
    await app.press("차단하기", row);
    await app.press("확인");
    await app.see("점검 중입니다.");
    // The refused block must leave the button as it was, offering to block and not to unblock.
    await row.getByText("차단하기").waitFor();
  },
);

journey(
  "leaving a room posts one notice, and back does not lead into it",
  async ({ app, friend }) => {
    const cr_idx = await roomOfTwo(app.server);
    await friend.signIn(secondMember.email);
    await friend.open("ChatsNavigation", { cr_idx });
    await app.signIn();
    await app.open("ChatsNavigation", { cr_idx });
    await app.press("회원 목록");
    await app.press("채팅방 나가기");
    // Two quick presses may send one request and leave one notice in the friend's room; both are
    // counted below.
    await app.pressTwice("확인");

    await friend.see(farewell);
    expect(await app.sent("api/chat/udt/leave")).toHaveLength(1);
    expect(await friend.page.getByText(farewell).count()).toBe(1);
    await app.see("잠실 스트라이커즈");
    await app.seeNo("두번째공");
    // The room must be gone from the history: going back leads to a screen with the profile button
    // in its header.
    await app.press("뒤로", app.header);
    await app.header.getByLabel("내 프로필").waitFor();
  },
);

journey("a chat setting that was refused goes back", async ({ app }) => {
  await app.signIn();
  await app.open("ChatsSettings");
  const bell = app.page.getByRole("switch", { name: "채팅알림 수신" });
  // Reads the stored setting, because the switch alone would not show whether the server took the
  // change.
  const chosen = async () =>
    (await app.server.rows("select is_chat from members where id = ?", people.demo))[0];

  await app.server.fail("api/my/chat/update", { times: 1, message: "점검 중입니다." });
  await bell.click();
  await app.see("점검 중입니다.");
  // The switch may move before the refusal arrives, so its return is polled for.
  await expect.poll(() => bell.getAttribute("aria-checked")).toBe("true");
  expect(await chosen()).toEqual({ is_chat: 1 });

  await bell.click();
  await app.see(/채팅 알림을 거부하였습니다.\n수신거부 : \d+월 \d+일 \d\d:\d\d:\d\d/);
  expect(await chosen()).toEqual({ is_chat: 0 });
});
