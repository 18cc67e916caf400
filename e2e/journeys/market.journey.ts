/*
 * Follows offers on the market from the right to write one, through highlighting and selling, to
 * the keyword alert that reaches another member. Two apps run side by side in the selling journey,
 * one for the seller and one for the member who waits. The demo member has a residence, which
 * decides the tab the market opens on; `nearby` lies inside that region and `farAway` outside it,
 * so the two titles tell which list is shown. Money matters are checked by the requests sent, not
 * by the page alone.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { firstPostIds } from "../../server/posts/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { seeTab } from "../support/steps.ts";

const nearby = "블루 타이드 펄 15파운드 팝니다";
/** The second member's, who lives in another province than the demo member. */
const farAway = "3볼 롤러백 상태 좋아요";
const consent = "사용된 핀은 환불되지 않습니다. 이에 동의합니다.";
const residencePrompt = "나의 관심지역을 설정해주세요.";
const keywordField = "알림받을 키워드 (20자이내)";

/** Opens one's offer as the pin shop does when its back button is pressed. */
const returnFromPinShop = (app: App, post_idx: number) =>
  app.open("PostsNavigation", {
    screen: "Show",
    params: { board_idx: "4", post_idx, navigate: "PointShop" },
  });

journey(
  "an offer needs a member who may write, is certified and has a residence",
  async ({ app }) => {
    await app.open("BuysIndex");
    await app.see(farAway);
    // A prompt might still come after the list, so its absence means something only once the page
    // has settled.
    await app.settle();
    await app.seeNo(residencePrompt);
    for (const [name, toast] of [
      [nearby, "로그인 후 이용 가능합니다."],
      ["나의관심지역", "토브린 가입 후 이용해주세요."],
      ["글쓰기", "토브린 가입 후 이용해주세요."],
    ] as const) {
      await app.press(name);
      await app.see(toast);
      await app.seeNo(nearby);
      // Each of the three presses leads away from the market, so the next one needs the board
      // opened anew.
      await app.open("BuysIndex");
    }

    for (const [memberId, toast] of [
      [people.barred, "토브린운영자에 의해 글쓰기 권한이 제한되었습니다."],
      [people.uncertified, "1회의 본인인증 필요합니다."],
    ] as const) {
      // With the residence emptied as well, the toast shows that the missing right or
      // certification is reported before the missing residence.
      await app.stub("apiv2/members/locations", { residence: {} });
      await app.signIn(memberId);
      await app.open("BuysIndex");
      await app.press("글쓰기");
      await app.see(toast);
    }

    // The stubbed empty residence still holds, so the demo member is asked for one too.
    await app.signIn();
    await app.open("BuysIndex");
    await app.press("나의관심지역");
    await app.see(residencePrompt);
    await app.press("창닫기");
    await app.seeNo(residencePrompt);
    // Closing the prompt without an answer leaves the member on the tab of all posts.
    await seeTab(app, "전체");
    await app.press("글쓰기");
    await app.press("관심지역 설정하러가기");
    await app.seeNo(nearby);
  },
);

journey(
  "an offer is written, highlighted, reserved and sold, and whoever waits for it is told",
  async ({ app, friend }) => {
    // The title contains the friend's keyword 미라지. The count of 1 / 10 has to show before the
    // offer is written, so that the keyword is there to match.
    const title = "실버 미라지 15파운드";
    await friend.signIn(secondMember.email);
    await friend.open("MarketNotifications", { keyword: "미라지" });
    await friend.see("1 / 10");

    await app.signIn();
    await app.open("BuysIndex");
    await seeTab(app, "나의관심지역");
    await app.press("글쓰기");
    await app.press("잠실 스트라이크센터", app.page.getByRole("radiogroup"));
    await app.press("확인");
    await app.field("제목(40자이내)").fill(title);
    await app.field("가격을 입력해주세요.").fill("120000");
    await app.field("내용").fill("열 게임 쳤습니다.");
    await app.press("등록");

    await app.see("내 글을 더 적극적으로 알려보세요!");
    await app.press("형광펜 제목긋기");
    await app.see("50개");
    await app.see("340개");
    // Without the consent the button must send nothing. With it, the double press below must send
    // one request, so that the 50 pins are not spent twice.
    await app.press("확인");
    expect(await app.sent("apiv2/posts/highlight")).toEqual([]);
    await app.press(consent);
    await app.pressTwice("확인");
    await app.see("(소모핀: 50pin)");
    expect(await app.sent("apiv2/posts/highlight")).toHaveLength(1);
    await app.press("확인");

    await app.see("120,000원");
    await app.press("판매중");
    await app.server.fail("api/board/update", { times: 1 });
    // A locator is looked up at each use, so this one also serves the sheet when it is opened
    // again later. Pressing inside it keeps 예약중 apart from the same words elsewhere on the page.
    const sheet = app.page.getByRole("dialog");
    await app.press("예약중", sheet);
    await app.see("판매상태 변경에 실패했습니다.");
    // The refused change leaves the sheet open, and the same choice can simply be pressed again.
    await app.press("예약중", sheet);
    await app.see("판매상태가 변경되었습니다.");
    await sheet.waitFor({ state: "hidden" });

    const [alert, ...more] = await app.server.rows<{ link: string }>(
      "select link from pushes where kind = 'keyword' and member_id = ?",
      people.second,
    );
    // Writing, highlighting and reserving the offer must add up to a single alert.
    expect(more).toEqual([]);
    await friend.openLink(alert?.link ?? "");
    await friend.see(title);
    await friend.see("예약중");
    await friend.see("10인 이상인 클럽에서 활동중입니다.");
    await friend.see("서울 송파구");
    await friend.settle();

    await app.press("예약중");
    await app.loseAnswer("api/board/update", 1);
    await app.press("판매완료", sheet);
    // The answer was lost, yet the sheet shows the sold state as chosen. Pressing that choice once
    // more closes it.
    await sheet.getByRole("radio", { name: "판매완료", checked: true }).waitFor();
    await app.press("판매완료", sheet);
    await sheet.waitFor({ state: "hidden" });
    await app.press("뒤로", app.header);
    const card = app.page.getByRole("button").filter({ hasText: title });
    await card.getByText("판매완료").waitFor();
    // Reads the inline style, which is an empty string where no colour is set. Any colour passes,
    // as the check asks for rgb at the start and nothing more.
    const marked = await card.getByText(title).evaluate((text) => text.style.backgroundColor);
    expect(marked).toMatch(/^rgb/);
  },
);

journey("a highlight needs its price and enough pins, also back from the shop", async ({ app }) => {
  await app.signIn(secondMember.email);
  // The price can't be loaded at first. Consent and confirmation must not buy at an unknown price;
  // the retry then gets it and finds too few pins.
  await app.server.fail("apiv2/posts/paid", { status: 400, times: 1 });
  await returnFromPinShop(app, firstPostIds.market + 1);
  await app.press(consent);
  await app.press("확인");
  await app.press("다시 시도");
  await app.see("핀이 부족합니다.");
  await app.see("25개");
  await app.press("확인");
  expect(await app.sent("apiv2/posts/highlight")).toEqual([]);

  // The price rises while the sheet is open: the server has the last word.
  await app.server.setting("highlight-price", 20);
  // A fresh start makes the app read the new price of 20, which the 25 pins cover.
  await app.start();
  await returnFromPinShop(app, firstPostIds.market + 1);
  await app.see("20개");
  await app.see("25개");
  // The open sheet still goes by 20, so the app lets the press through. At 30 the 25 pins fall
  // short, and the refusal comes from the server.
  await app.server.setting("highlight-price", 30);
  await app.press(consent);
  await app.press("확인");
  await app.see("보유핀이 부족합니다.");
  await app.seeNo(consent);
  await returnFromPinShop(app, firstPostIds.market + 1);
  // Nothing is ticked in this visit, so the checked box must have been carried over from before
  // the shop.
  await app.page.getByRole("checkbox", { checked: true }).waitFor();
});

journey("the market drops a late answer and asks again for a page that failed", async ({ app }) => {
  await app.signIn();
  await app.open("BuysIndex");
  await seeTab(app, "나의관심지역");
  await app.see(nearby);
  await app.seeNo(farAway);

  await app.server.delay("apiv2/posts/markets", 1500, 1);
  // Set up before the press, as a wait begun later could miss the answer. It looks for
  // order=latest, the request that 전체 sends and that the member has left behind.
  const late = app.page.waitForResponse(/posts\/markets.*order=latest/);
  await app.press("전체");
  await app.press("나의관심지역");
  await late;
  await app.settle();
  // A single reading without retries: after the late answer has settled, the list must still be
  // that of the region.
  expect(await app.page.getByText(farAway).count()).toBe(0);

  await app.press("전체");
  await app.see(farAway);
  await app.settle();
  expect(await app.page.evaluate(() => localStorage.getItem("locations"))).toBe(
    '{"markets":"latest"}',
  );

  // Turns the wheel step by step until the text is in the page, since further posts load only on
  // the way down. The mouse has to rest over the list first, or the wheel would scroll nothing.
  const scrollTo = (text: string) =>
    expect
      .poll(async () => {
        await app.page.mouse.move(195, 500);
        await app.page.mouse.wheel(0, 300);
        return app.page.getByText(text).count();
      })
      .toBeGreaterThan(0);
  // No number of times is given, so requests keep failing until `recover` is called.
  await app.server.fail("apiv2/posts/markets", { status: 400 });
  await scrollTo("다시 시도");
  await app.server.recover();
  await app.press("다시 시도");
  // This post lies further down, so reaching it proves that loading went on past the page that
  // failed.
  await scrollTo("관리자에 의해 삭제된 글입니다.");
});

journey("a board whose server knows no residence falls back to all posts", async ({ app }) => {
  // Matches only requests ordered by location, which leaves the fallback request for all posts to
  // the real server.
  await app.page.route(/posts\/events.*order=location/, (route) =>
    route.fulfill({ status: 400, json: { code: "RESIDENCE_NOT_FOUND", message: "없음" } }),
  );
  await app.signIn();
  const refused = app.page.waitForResponse(/order=location/);
  await app.open("EventsIndex");
  await refused;
  await seeTab(app, "전체");
  const [newest] = await app.server.rows<{ title: string }>(
    "select title from posts where board_id = 8902 order by written_at desc",
  );
  // The substitute text appears in no list, so a missing seed fails here with a readable reason.
  await app.see(newest?.title ?? "no seeded event");
});

journey("keywords are added once, refused with a reason, and removed", async ({ app }) => {
  await app.signIn();
  await app.open("MarketNotifications");
  await app.see("3 / 10");
  await app.press("+ 추가");
  await app.see("키워드를 입력해주세요.");

  await app.field(keywordField).fill("롤러백");
  await app.field(keywordField).press("Enter");
  await app.see("이미 등록된 키워드입니다.");
  expect(await app.field(keywordField).inputValue()).toBe("롤러백");

  await app.field(keywordField).fill("아대");
  await app.pressTwice("+ 추가");
  await app.see("4 / 10");
  // Counts the requests since the screen opened; a second one from the double press would make it
  // four.
  expect(await app.sent("apiv2/markets/keywords")).toHaveLength(3);
  expect(await app.field(keywordField).inputValue()).toBe("");

  await app.server.fail("apiv2/markets/keywords", { times: 1, message: "점검 중입니다." });
  await app.press("우레탄 삭제");
  await app.see("점검 중입니다.");
  // The failed removal keeps the keyword in the list, so the same button still works.
  await app.press("우레탄 삭제");
  await app.see("3 / 10");
  await app.seeNo("우레탄");
});

journey("the first comment on an offer leaves the button that opens the chat", async ({ app }) => {
  // Takes another member's offer that has no comments yet, and the shortest of them, to keep the
  // page small.
  const [offer] = await app.server.rows<{ id: number }>(
    `select id from posts where board_id = 4 and member_id <> ? and deleted_at is null
       and not exists (select 1 from comments where post_id = posts.id)
     order by length(content) limit 1`,
    people.demo,
  );
  await app.signIn();
  await app.open("PostsNavigation", { board_idx: "4", post_idx: String(offer?.id) });
  // The keyboard leaves little room, and goes with the comment.
  await app.page.setViewportSize({ width: 390, height: 480 });
  await app.field("댓글을 남겨주세요!").fill("아직 있나요?");
  await app.press("등록");
  // Puts the mouse over the page's content, so that the wheel scrolls it to the very end while the
  // window is low.
  await app.text("아직 있나요?").hover();
  await app.page.mouse.wheel(0, 3000);
  await app.settle();
  await app.page.setViewportSize({ width: 390, height: 1800 });
  // The window has grown again after that scroll, and the button must still be within reach.
  await app.press("채팅으로 거래하기");
});
