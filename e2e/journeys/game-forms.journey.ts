/*
 * Fills in the forms for a meetup and for a regular game, makes requests fail on the way, then
 * edits the result and compares the stored row. The centre helpers build on each other:
 * requestCenter expects the centre that the recent information filled in, and moveToAnotherCenter
 * expects the one that requestCenter left in the form.
 */
import { expect } from "vitest";

import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { pickToday, searchCenter, select } from "../support/steps.ts";

const club_idx = String(clubs.own);

/**
 * The button is found by the centre it shows now, so present must match the form's current state.
 * The failing position is set before the press, and the centre is then searched by keyword.
 */
async function replaceCenter(app: App, present: string, keyword: string) {
  await app.answer({ position: "fail" });
  await app.press(present);
  await searchCenter(app, keyword);
}

async function requestCenter(app: App) {
  await replaceCenter(app, "잠실 스트라이크센터", "별빛");
  await app.press("찾는 볼링장이 없나요?");
  await app.field("요청할 볼링장명").fill("별빛 볼링장");
  await select(app, "지역", "서울");
  await select(app, "상세 지역", "송파구");
  await app.press("볼링장 추가");
}

async function moveToAnotherCenter(app: App) {
  await replaceCenter(app, "별빛 볼링장", "송파");
  await app.press("석촌호수 볼링장");
  await app.seeNo("검색결과");
}

/**
 * The inner join leaves out a game without a known centre. As the title is the only filter,
 * comparing with a list of one also shows that no second game was made.
 */
const stored = (app: App, title: string) =>
  app.server.rows(
    `select type, name as center, game_count, member_limit
    from games join centers on centers.id = center_id where title = ?`,
    title,
  );

journey("a meetup is made once though its centre request fails, then changed", async ({ app }) => {
  await app.signIn();
  await app.open("MeetupCreate", { club_idx });
  await app.press("만들기");
  await app.see("모임 이름을 입력해주세요.");
  await app.see("모임 시간을 선택해주세요.");
  await app.press("벙개의 최근 정보 불러오기");
  await app.see("09:30");
  await app.see("모임 날짜를 선택해주세요.");
  await pickToday(app);
  await app.field("모임 이름").fill("별빛 아래 한판");
  await requestCenter(app);

  // The centre request fails while the meetup itself goes through: the member sees the message and
  // still lands on the new meetup. The double press may register it only once.
  await app.server.fail("api/center/res/insert", { times: 1, message: "점검 중입니다." });
  await app.pressTwice("만들기");
  await app.see("점검 중입니다.");
  await app.see("참석토브린!!!");
  const sent = await app.sent("api/club/game/register");
  expect(sent).toHaveLength(1);
  expect(sent[0]?.postDataJSON()).not.toHaveProperty("push");

  await app.press("모임 메뉴");
  await app.press("수정하기");
  await app.field("모임 이름").fill("호숫가 한판");
  await moveToAnotherCenter(app);
  await app.press("만들기");
  await app.see("변경되었습니다.");
  await app.see("호숫가 한판");
  expect(await stored(app, "호숫가 한판")).toEqual([
    { type: 2, center: "석촌호수 볼링장", game_count: 1, member_limit: 999 },
  ]);
});

journey("a regular game outlasts failures of each request, then is changed", async ({ app }) => {
  await app.signIn();
  await app.open("GamesCreate", { club_idx });
  await app.press("다음단계");
  await app.see("회비를 입력해주세요.");
  await app.press("정모의 최근 정보 불러오기");
  await app.see("19:30");
  await pickToday(app);
  await app.field("모임 이름").fill("별빛 정모");
  await requestCenter(app);
  await app.press("다음단계");
  await select(app, "게임", "4게임");
  // Choosing the entry that bears the field's own name leaves the limit unset, which the next
  // press must report.
  await select(app, "참석인원", "참석인원");
  await app.press("모임 등록");
  await app.see("참석인원을 선택해주세요.");
  await select(app, "참석인원", "12명");
  await app.press("뒤로");
  expect(await app.field("모임 이름").inputValue()).toBe("별빛 정모");
  // The second tap meets the button of the next step, which is valid by now.
  await app.page.getByRole("button", { name: "다음단계" }).dblclick({ delay: 50 });
  expect(await app.sent("api/club/game/register")).toEqual([]);

  // The first press fails at the game. The second registers it and fails at the centre request.
  // The last, a double press, may send only the centre request again. That makes two requests of
  // either kind; a third registration would mean a duplicate game.
  await app.server.fail("api/club/game/register", { times: 1, message: "점검 중입니다." });
  await app.press("모임 등록");
  await app.see("점검 중입니다.");
  await app.server.fail("api/center/res/insert", { times: 1, message: "요청이 많습니다." });
  await app.press("모임 등록");
  await app.see("요청이 많습니다.");
  await app.pressTwice("모임 등록");
  await app.see("등록되었습니다.");
  await app.see("별빛 정모");
  expect(await app.sent("api/club/game/register")).toHaveLength(2);
  expect(await app.sent("api/center/res/insert")).toHaveLength(2);

  await app.press("모임 메뉴");
  await app.press("수정하기");
  await app.field("모임 이름").fill("호숫가 정모");
  await moveToAnotherCenter(app);
  await app.press("다음단계");
  await app.press("모임 수정");
  await app.see("변경되었습니다.");
  await app.see("호숫가 정모");
  expect(await stored(app, "호숫가 정모")).toEqual([
    { type: 1, center: "석촌호수 볼링장", game_count: 4, member_limit: 12 },
  ]);
});

journey("a form whose club does not load can be left", async ({ app }) => {
  await app.signIn();
  await app.cut("api/club/info");
  await app.open("GamesCreate", { club_idx });
  await app.see("다시 시도");
  await app.press("뒤로");
  await app.seeNo("다시 시도");
});
