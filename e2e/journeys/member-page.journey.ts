/*
 * Checks the pages that show a member: one's own under 마이볼링, and those of others under
 * MembersShow. The journeys cover guests and members, following, and what remains on screen when
 * profile, records or network fail. Faults are set up before the step that meets them and lifted
 * before the retry. Where the screen alone would prove too little, the follows table or the
 * recorded calls are read too.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { journey } from "../support/journey.ts";
import { holdBack } from "../support/steps.ts";

journey(
  "a guest looks at what the app does, and signs in from the last picture",
  async ({ app }) => {
    await app.start();
    await app.press("마이볼링");
    await app.see("로그인 해주세요 :)");
    const picture = (name: string | RegExp) => app.page.getByRole("img", { name });
    const { mouse } = app.page;
    // The patterns end in $ because they match the last words of each picture's name. Four swipes
    // lead to the fifth picture, which carries the sign-in.
    for (const name of [/한눈에$/, /자동으로$/, /하나로$/, /재미$/]) {
      await picture(name).click();
      await mouse.move(300, 400);
      await mouse.down();
      // A drag of 210 pixels to the left, split into 8 moves, so that the page receives movement
      // between press and release as from a finger.
      await mouse.move(90, 400, { steps: 8 });
      await mouse.up();
      await app.rest();
    }
    await picture("로그인하고 시작하기").click();
    await app.submitLogin();
    await app.see("김하늘(볼링하늘)");
    await app.see("연습게임기록");
  },
);

journey("a member's own page holds clubs, friends, centres and games", async ({ app }) => {
  await app.signIn();
  await app.press("마이볼링");
  const chips = app.page.getByRole("tablist").filter({ hasText: "연습게임" }).getByRole("tab");
  // allInnerTexts does not wait for anything, so the club chips must be on screen before they are
  // read.
  await app.see("클럽전체");
  expect(await chips.allInnerTexts()).toEqual([
    "전체",
    "클럽전체",
    "잠실 스트라이커즈",
    "송파 핀클럽",
    "한강 볼러스",
    "연습게임",
  ]);
  await app.see("볼링장별 나의 기록");
  await app.press("친구");
  await app.see("친구와 랭킹전!");

  // On the day of a practice, the button asks whether to go on with it.
  const [last] = await app.server.rows<{ played_on: string; name: string }>(
    `select played_on, name from practices join centers on centers.id = center_id
     where member_id = ? order by played_on desc limit 1`,
    people.demo,
  );
  const setClock = (time: string) => app.page.evaluate((at) => window.tovrin?.setClock?.(at), time);
  // The clock is set to the day of the member's latest practice. 21:00 at +09:00 is 12:00 UTC, so
  // the date is the same in both zones.
  await setClock(`${last?.played_on}T21:00:00+09:00`);
  await app.press("연습게임기록");
  await app.see("오늘 기록이 있습니다");
  await app.page
    .getByRole("dialog")
    .getByText(last?.name ?? "")
    .waitFor();
  await app.press("이어서 기록하기");
  await app.seeNo("오늘 기록이 있습니다");
  // The call may be recorded a little after the press, hence the polling of the latest entry.
  await expect
    .poll(async () => (await app.asked("analytics")).at(-1))
    .toMatchObject({ name: "연습게임수정" });
});

journey(
  "following somebody shows at once on both pages, also after silence; a refusal changes nothing",
  async ({ app }) => {
    // Asks for both targets at once: the empty result further down covers the member who refuses
    // followers as well as the failed request.
    const followed = () =>
      app.server.rows(
        "select target_id from follows where member_id = ? and target_id in (?, ?)",
        people.demo,
        people.withFewGames,
        people.refusesFollowers,
      );
    await app.signIn();
    await app.press("마이볼링");
    await app.press("친구");

    await app.open("MembersShow", { member_idx: people.refusesFollowers });
    await app.press("팔로우");
    await app.see("팔로우를 거부한 회원입니다.");

    await app.open("MembersShow", { member_idx: people.withFewGames });
    const [friend] = await app.server.rows<{ nick_name: string }>(
      "select nick_name from members where id = ?",
      people.withFewGames,
    );
    await app.see(`(${friend?.nick_name})`);
    await app.server.fail("api/follow/update", { message: "잠시 후 다시 시도해주세요.", times: 1 });
    await app.press("팔로우");
    await app.see("잠시 후 다시 시도해주세요.");
    expect(await followed()).toEqual([]);

    // With the answer lost, the next press still needs a button named 팔로우취소, so the follow must
    // show without a confirmation. Follow, unfollow and follow again must then leave exactly one
    // row.
    await app.loseAnswer("api/follow/update", 1);
    await app.press("팔로우");
    await app.press("팔로우취소");
    await app.press("팔로우");
    await app.see("팔로우취소");
    expect(await followed()).toEqual([{ target_id: people.withFewGames }]);
    // Back leads to the member who refuses followers, whose button must be unchanged. One step
    // further is the list of friends opened at the start, which must now hold the new one.
    await app.page.goBack();
    await app.seeNo("팔로우취소");
    await app.press("뒤로");
    await app.see(friend?.nick_name ?? "");
  },
);

journey("a guest who wants to follow somebody is asked to sign in", async ({ app }) => {
  await app.start("/member/detail?member_idx=2");
  await app.see("이서윤(두번째공)");
  await app.press("팔로우");
  await app.see("로그인 후에 이용 가능합니다.");
  await app.submitLogin();
  // The page now knows that the member follows already.
  await app.see("팔로우취소");
});

journey("a page whose server fails says so, and comes with the next try", async ({ app }) => {
  await app.signIn();
  const message = "서버가 잠시 쉬고 있어요.";
  // No times are given, so both requests go on failing until recover is called, through the first
  // retry as well.
  await app.server.fail("apiv2/records/summary", { message });
  await app.server.fail("api/my/info", { message });
  await app.open("MembersShow", { member_idx: people.second });
  await app.see(message);
  // Holding the answer back makes the moment between press and result observable: the retry button
  // has to go while the request runs, and return when it fails again.
  const release = await holdBack(app, "apiv2/records/summary");
  await app.press("다시 시도");
  await app.seeNo("다시 시도");
  release();
  await app.see(message);
  await app.see("다시 시도");
  await app.server.recover();
  await app.press("다시 시도");
  await app.see("이서윤(두번째공)");
  await app.see("볼링장별 나의 기록");
});

journey("without a network nothing passes for empty, and all comes back", async ({ app }) => {
  await app.signIn();
  await app.settle();
  const screens: [route: string, text: string, params?: object][] = [
    ["RecordsIndex", "송파 핀클럽"],
    ["CentersRecordsIndex", "볼링장 에버", { member_idx: people.demo }],
    ["ChatsIndex", "두번째공"],
    ["ChatsSettings", "채팅알림 수신"],
    ["ChatsBlocks", "차단해제"],
  ];
  const calls = /\/api\//;
  for (const [route, text, params] of screens) {
    // The abort has to stand before the screen opens, or its data would load normally. It is
    // lifted before the retry, so the same press that failed to matter offline now brings the
    // content.
    await app.page.route(calls, (request) => request.abort());
    await app.open(route, params);
    await app.see("다시 시도");
    await app.page.unroute(calls);
    await app.press("다시 시도");
    await app.see(text);
    await app.seeNo("다시 시도");
  }
});

journey("a profile that fails to load leaves the other sections of the page", async ({ app }) => {
  await app.signIn();
  // Here the records still load, unlike in the journey where both requests fail. The page then
  // keeps its sections and offers no retry; just the club chips, which need the profile, are
  // missing.
  await app.server.fail("api/my/info", { status: 400 });
  await app.open("MembersShow", { member_idx: people.second });
  await app.settle();
  await app.page.getByRole("tab", { name: "연습게임" }).click();
  await app.see("볼링장별 나의 기록");
  await app.seeNo("다시 시도");
  await app.seeNo("클럽전체");
});

journey("a profile without its lists shows a member without clubs and friends", async ({ app }) => {
  const member = { member_idx: String(people.demo), member_name: "김하늘", nick_name: "볼링하늘" };
  // The answer holds the member and no lists of clubs or friends. The stub is in place before the
  // sign-in, so no fuller profile can be loaded earlier.
  await app.stub("api/my/info", { data: { member } });
  await app.signIn();
  await app.press("마이볼링");
  await app.see("아직 소속된 클럽이 없네요.");
  await app.press("친구");
  await app.see("팔로우한 친구가 없네요.");
});

journey("the page of a withdrawn member says so, and shows no records", async ({ app }) => {
  await app.signIn();
  await app.open("MembersShow", { member_idx: people.withdrawn });
  await app.see("탈퇴한 회원입니다.");
  await app.seeNo(/에버리지|볼링장별/);
});
