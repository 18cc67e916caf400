import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const webSite = `https://${process.env.APP_WEB_HOST}`;
const kakaoTalk = `kakao${process.env.APP_KAKAO_NATIVE_KEY}://kakaolink`;

/** A chat room of the demo member, and the name that stands over it. */
async function roomWithFriend({ server }: App) {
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

const selected = (app: App, name: string) =>
  app.page.getByRole("tab", { name, selected: true }).waitFor();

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
  await selected(app, "홈");
  expect(await app.page.evaluate(() => localStorage.getItem("ref_code"))).toBe('"AB12"');
});

journey("a link that leads nowhere changes nothing", async ({ app }) => {
  const nowhere = ["tovrin://chat/1%2F..", "tovrin://none", `${kakaoTalk}?a=1`];
  for (const link of nowhere) {
    await app.start(`/?link=${encodeURIComponent(link)}`);
    await selected(app, "홈");
  }
  await app.press("랭킹");
  for (const link of nowhere) await app.openLink(link);
  await app.press("볼링장");
  await selected(app, "볼링장");

  const screens = (await app.asked("analytics")).filter(({ call }) => call === "screen");
  expect(screens).toMatchObject(
    ["Home", "RankingIndex", "CentersIndex"].map((className) => ({ className })),
  );
});

journey("a link leaves an open dialog behind", async ({ app }) => {
  await app.open("Gallery", { section: "modals" });
  await app.press("메뉴에서 삭제까지");
  await app.see("삭제하기");
  await app.openLink("tovrin://ranking");
  await selected(app, "랭킹");
  await app.seeNo("삭제하기");
});
