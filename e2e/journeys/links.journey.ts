/*
 * Opens the app by addresses of several forms, its own scheme, the web site's and KakaoTalk's, and
 * checks which screen answers. Most links are tried both in the running app and at a fresh start,
 * where the address travels in the `link` parameter. Rooms and names are read from the demo
 * server, so the journeys need its seeded members, clubs and requests. The recorded analytics
 * calls serve as a second witness of which screens were shown.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import { registrations } from "../../server/lessons/demo.ts";
import { missions } from "../../server/missions/demo.ts";
import { decideRequest } from "../../server/testing/decideRequest.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { arriveAt, seeTab } from "../support/steps.ts";

/**
 * This host and the key below come from the environment of the test run; an unset one would put
 * the word "undefined" into the address.
 */
const webSite = `https://${process.env.APP_WEB_HOST}`;
const kakaoTalk = `kakao${process.env.APP_KAKAO_NATIVE_KEY}://kakaolink`;

/** A chat room of the demo member, and the name that stands over it. */
async function roomWithFriend({ server }: App) {
  // The outer query finds the second member's rooms and that member's name, the inner one keeps
  // those that the demo member is in too. With several such rooms, the first returned is used.
  const [room] = await server.rows<{ id: number; friend: string }>(
    `select room_id as id, nick_name as friend
    from chat_members join members on members.id = member_id
    where email = ? and room_id in (select room_id from chat_members where member_id = ?)`,
    secondMember.email,
    people.demo,
  );
  if (!room) throw new Error("The demo members have no room.");
  return room;
}

const loggedScreens = async (app: App) =>
  (await app.asked("analytics")).filter(({ call }) => call === "screen");

/** The links that the journeys of their features don't follow: where each leads, and what shows there. */
const landings = [
  [`tovrin://member/${people.second}`, "MembersShow", "이서윤(두번째공)"],
  ["tovrin://payment", "PaymentNavigator/PaymentOrder", "결제할 주문이 없습니다."],
  [
    `tovrin://lesson/status/${registrations.running}`,
    "LessonNavigator/Status",
    "강의 일정을 확인해주세요!",
  ],
  ["tovrin://settings/locations", "UserLocationEdit", "(잠실동) 잠실 스트라이크센터"],
  [`${webSite}/share/receive?redirect=/mission/${missions.vote}`, "MissionShow", "블루 오로라 펄"],
] as const;

journey("links open their screens, at a start and in the running app", async ({ app }) => {
  await app.signIn();
  // One app follows all the links in turn, so each meets the screen that the previous one opened.
  for (const [link, path, text] of landings) {
    await app.openLink(link);
    await arriveAt(app, path, link);
    await app.see(text);
  }
  for (const [link, path, text] of landings) {
    await app.start(`/?link=${encodeURIComponent(link)}`);
    await arriveAt(app, path, link);
    await app.see(text);
  }
});

journey("the inbox's results lead to the club and to the centre", async ({ app }) => {
  await app.signIn();
  // From here, as the home tab would show the results itself.
  await app.open("Terms");
  await decideRequest(app.server, "accept");
  // The id is renamed to auth_idx so that the row can be spread into the control call below, which
  // turns its state from F to T.
  const [application] = await app.server.rows(
    "select id as auth_idx from center_applications where member_id = ? and state = 'F'",
    people.demo,
  );
  await app.server.control("centers/review", { ...application, state: "T" });

  await app.open("PushesIndex");
  await app.text(/클럽에 가입되셨습니다/).click();
  await arriveAt(app, "ClubsNavigation/Show/Home");
  await app.open("PushesIndex");
  await app.text(/제휴 신청이 승인되었습니다/).click();
  await arriveAt(app, "CentersNavigation/Show");
});

journey("a screen that holds tabs is logged under its own name", async ({ app }) => {
  await app.signIn();
  await app.openLink(`tovrin://club/${clubs.own}`);
  await app.press("관리");
  await app.see("회원관리");
  // Polled, because the calls may be logged after the text shows. Other screens and their order
  // don't matter here.
  await expect
    .poll(async () => (await loggedScreens(app)).map(({ className }) => className))
    .toEqual(expect.arrayContaining(["ClubShow", "ClubAdmin"]));
});

// Each entry holds a function, as the room's id is known only once the journey has asked the
// server.
journey.for([
  ["a web link", (room: number) => `${webSite}/chat/detail?cr_idx=${room}`],
  ["an app link", (room: number) => `tovrin://chat/${room}`],
  ["a shared link", (room: number) => `${kakaoTalk}?url=/chat/detail?cr_idx=${room}`],
  [
    "a link shared through the web site",
    (room: number) => `${webSite}/share/receive?redirect=/chat/detail?cr_idx=${room}`,
  ],
] as const)("%s opens its screen, at a start and in the running app", async ([, link], { app }) => {
  const { id, friend } = await roomWithFriend(app);
  await app.signIn();
  await app.press("랭킹");
  await app.openLink(link(id));
  await app.header.getByText(friend).waitFor();

  await app.start(`/?link=${encodeURIComponent(link(id))}`);
  await app.header.getByText(friend).waitFor();
  // The app started right in the room, yet going back must find the chat list, which the member
  // never opened.
  await app.press("뒤로");
  await app.see("채팅");
});

journey("the address of a page of the web site starts the app at its screen", async ({ app }) => {
  const { id, friend } = await roomWithFriend(app);
  await app.signIn();
  await app.start(`/chat/detail?cr_idx=${id}`);
  await app.header.getByText(friend).waitFor();
});

journey("an invitation leads home, and its code is kept for the sign-up", async ({ app }) => {
  await app.start();
  await app.press("랭킹");
  await app.openLink(`${webSite}/share/receive?redirect=/main?ref_code=AB12`);
  await seeTab(app, "홈");
  // The value is stored as JSON, so the quotation marks belong to the text.
  expect(await app.page.evaluate(() => localStorage.getItem("ref_code"))).toBe('"AB12"');
});

journey("a link that leads nowhere changes nothing", async ({ app }) => {
  // An id with an encoded slash, an unknown target, and a KakaoTalk link without its url
  // parameter.
  const nowhere = ["tovrin://chat/1%2F..", "tovrin://none", `${kakaoTalk}?a=1`];
  for (const link of nowhere) {
    // Encoding keeps the link intact through the query: 1%2F.. travels as 1%252F.. and is decoded
    // back to 1%2F.., not to 1/...
    await app.start(`/?link=${encodeURIComponent(link)}`);
    await seeTab(app, "홈");
  }
  await app.press("랭킹");
  for (const link of nowhere) await app.openLink(link);
  await app.press("볼링장");
  await seeTab(app, "볼링장");

  // The lengths must match too, so a screen opened by one of the bad links would show up as an
  // extra entry. Home stands here once, for the last of the three starts.
  expect(await loggedScreens(app)).toMatchObject(
    ["Home", "RankingIndex", "CentersIndex"].map((className) => ({ className })),
  );
});

journey("a link leaves an open dialog behind", async ({ app }) => {
  await app.open("Gallery", { section: "modals" });
  await app.press("메뉴에서 삭제까지");
  await app.see("삭제하기");
  await app.openLink("tovrin://ranking");
  await seeTab(app, "랭킹");
  await app.seeNo("삭제하기");
});
