/*
 * Journeys through founding a club and through its settings, which save themselves as soon as
 * something changes. Changes are made on the page and then compared with the requests sent and
 * with the club's row in the database. Delays, refusals and cut lines are arranged before the step
 * they should hit, to show that saves keep their order, that a refused value returns to the former
 * one, and that typed text is not lost. Sliders are moved with the real mouse, because the moment
 * of release decides when a value is sent.
 */
import { expect } from "vitest";

import { demoMember, people } from "../../server/auth/demo.ts";
import { clubs } from "../../server/clubs/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import {
  expireLogin,
  holdBack,
  searchCenter,
  seeDuring,
  select,
  setVisibility,
} from "../support/steps.ts";

const REFUSED = "잠시 후 다시 시도해주세요.";
const INTRO = "클럽을 소개해주세요.";
const photos = ["/images/drawn/emblem/3.jpg"];

/**
 * Bodies in the order they were sent. Requests without one are dropped, which matters for a path
 * that is both read and changed.
 */
const bodies = async (app: App, path: string) =>
  (await app.sent(path)).filter((one) => one.postData()).map((one) => one.postDataJSON() as object);

/**
 * One row of the master's own club, holding just the columns asked for.
 */
const stored = async (app: App, columns: string) =>
  (await app.server.rows(`select ${columns} from clubs where id = ?`, clubs.own))[0];

/**
 * Position and photos are arranged before the club is opened, so no later step has to wait for a
 * real device to answer.
 */
async function openAdmin(app: App, place: string) {
  await app.signIn();
  await app.answer({ position: "fail", photos });
  await app.open("ClubsNavigation", { club_idx: clubs.own });
  await app.press("관리");
  await app.press(place);
}

/**
 * Searches for a centre that is not listed and asks for it to be added. The entries keep their
 * written order, so the region is chosen before the district within it.
 */
async function requestCenter(app: App) {
  await searchCenter(app, "별빛");
  await app.press("찾는 볼링장이 없나요?");
  await app.field("요청할 볼링장명").fill("별빛 볼링장");
  for (const [name, choice] of Object.entries({ 지역: "대구", "상세 지역": "수성구" }))
    await select(app, name, choice);
  await app.press("볼링장 추가");
  await app.seeNo("볼링장 추가");
}

/** Drags a slider's thumb to a value and holds it there. */
async function hold(app: App, name: string, value: number) {
  const slider = app.page.getByRole("slider", { name, exact: true });
  // The box measured below is only of use once nothing moves any more.
  await app.rest();
  // Brings the pointer onto the slider, where the button is pressed later; the drag starts from
  // there.
  await slider.hover();
  const min = Number(await slider.getAttribute("aria-valuemin"));
  const max = Number(await slider.getAttribute("aria-valuemax"));
  const box = await slider.boundingBox();
  if (!box) throw new Error(`${name} is not shown.`);
  const thumb = 20;
  // The thumb's centre travels from half its width inside the left edge to half inside the right.
  // With a range of 0 to 100 and a width of 220, the value 25 lies 10 + 0.25 * 200 = 60 pixels
  // from the left.
  const x = box.x + thumb / 2 + ((value - min) / (max - min)) * (box.width - thumb);
  await app.page.mouse.down();
  // Moves in several steps, as a drag does, and leaves the button down. The caller has to release
  // it.
  await app.page.mouse.move(x, box.y + box.height / 2, { steps: 4 });
}

async function slide(app: App, name: string, value: number) {
  await hold(app, name, value);
  await app.page.mouse.up();
}

journey("a club is founded once, over a refusal and a lost centre request", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: "fail", photos });
  await app.open("ClubsCreate");
  await app.field("클럽명").fill("새");
  // A name too short is not reported while typing; the first press on the next step brings up the
  // three complaints together.
  await app.seeNo("클럽명이 2글자보다 적습니다.");
  await app.press("다음 단계");
  await app.see("클럽명이 2글자보다 적습니다.");
  await app.see("상주 볼링장을 선택해주세요.");
  await app.see("클럽 소개를 입력해주세요.");
  await app.field("클럽명").fill("새벽 스페어");
  await app.field(INTRO).fill("새벽에 칩니다");
  await app.press("상주 볼링장 선택");
  await requestCenter(app);

  await app.press("다음 단계");
  await app.see("대표이미지 등록");
  await app.page.getByRole("button", { name: "클럽 생성" }).click();
  await app.see("클럽 구분을 선택해주세요.");
  // Five is the most, so 대학생 as the sixth is not taken, and the second press on 가족 removes it.
  // Four remain, as in the category list expected below.
  for (const name of ["초보환영", "친목", "가족", "시니어", "직장인", "대학생", "가족"])
    await app.press(name);
  await app.press("사진 추가");
  // The delete button shows that the photo is in place before the journey moves on.
  await app.page.getByLabel("사진 삭제").waitFor();
  // Both ways back, the app's button and the browser's, have to keep what was entered.
  for (const goBack of [() => app.press("뒤로"), () => app.page.goBack()]) {
    await goBack();
    await app.see("별빛 볼링장");
    // The second tap meets the button of the next step, which is valid by now.
    await app.page.getByRole("button", { name: "다음 단계" }).dblclick({ delay: 50 });
  }

  const create = app.page.getByRole("button", { name: "클럽 생성" });
  await app.server.fail("api/club/make/register", { times: 1, message: REFUSED });
  await create.click();
  await app.see(REFUSED);
  // Armed without a limit, so asking for the centre keeps failing. The club is founded all the
  // same, and one message tells both.
  await app.server.fail("api/center/res/insert", { message: "볼링장을 등록하지 못했습니다." });
  await create.dblclick();
  // The pattern between the two sentences also spans line breaks.
  await app.see(/클럽이 개설되었습니다[^]*볼링장을 등록하지 못했습니다/);
  await app.header.getByText("새벽 스페어").waitFor();

  const sent = await bodies(app, "api/club/make/register");
  const center = { center_idx: "0", center_name: "별빛 볼링장", area1: "대구", area2: "수성구" };
  // One refused and one accepted. The double taps on 다음 단계 and on 클럽 생성 founded nothing extra.
  expect(sent).toHaveLength(2);
  // The centre goes out twice, flat and as an object, with id 0 because it has only been asked
  // for. The photo's name is not known beforehand, just its folder.
  expect(sent[1]).toEqual({
    center,
    center_idx: "0",
    center_name: "별빛 볼링장",
    club_name: "새벽 스페어",
    intro: "새벽에 칩니다",
    category: ["3", "1", "6", "2"],
    symbol: [expect.stringMatching(/^club\//)],
    display_avr_age: true,
  });
  // The new club gets the id after the highest one in the demo data, that of the lonely club.
  expect(await bodies(app, "api/center/res/insert")).toEqual([
    { club_idx: String(clubs.lonely + 1), ...center },
  ]);
  await app.press("뒤로");
  // Going back from the new club must not lead into the finished form again.
  await app.seeNo("새벽에 칩니다");
  await app.seeNo("대표이미지 등록");
});

journey("what is typed without a login or a line is saved when it is back", async ({ app }) => {
  await openAdmin(app, "클럽정보");
  await app.see("우리 클럽은?");
  const release = await holdBack(app, "api/club/admin/info/modify");
  // Awaited from before the typing, as the save follows by itself and could otherwise be missed.
  const save = app.page.waitForRequest("**/info/modify");
  await app.field(INTRO).fill("만료될 때 쓴 소개");
  // The save has to be on its way before the login runs out; it is let go only after that.
  await save;
  await expireLogin(app);
  // Leaving the app and coming back is what makes it notice that the login is gone.
  for (const state of ["hidden", "visible"] as const) await setVisibility(app, state);
  await app.field("이메일을 입력하세요.").fill(demoMember.email);
  await app.field("비밀번호").fill(demoMember.password);
  release();
  await app.press("로그인");
  await app.press("뒤로");
  // Nothing was typed again, so the text must have outlasted the login.
  await expect.poll(() => stored(app, "intro")).toEqual({ intro: "만료될 때 쓴 소개" });

  await app.press("관리");
  await app.press("클럽정보");
  await app.see("우리 클럽은?");
  await app.cut("api");
  await app.field(INTRO).fill("끊긴 동안 쓴 소개");
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.reconnect();
  // The save that failed on the cut line is made up for without another touch of the field.
  await expect.poll(() => stored(app, "intro")).toEqual({ intro: "끊긴 동안 쓴 소개" });
});

journey("the information saves itself: in order, and never without categories", async ({ app }) => {
  const save = "api/club/admin/info/modify";
  const before = await stored(app, "categories");
  // Set up before the page opens, since the codes for the categories are read on arrival.
  const release = await holdBack(app, "api/global/code");
  await openAdmin(app, "클럽정보");
  await app.field(INTRO).fill("가");
  await app.see("클럽 소개 값이 2글자보다 적습니다.");
  await app.field(INTRO).fill("먼저 쓴 소개");
  // While the codes are held back the page must not save, or the club would lose its categories.
  expect(await app.sent(save)).toEqual([]);

  // Slows the first save by 1500 ms. If the later ones did not wait for it, it would arrive last
  // and bring the older text back.
  await app.server.delay(save, 1500, 1);
  const slowSave = app.page.waitForRequest(`**/info/modify`);
  release();
  await slowSave;
  await app.field(INTRO).fill("나중에 쓴 소개");
  await app.field("클럽명").fill("새 이름");
  await expect.poll(() => stored(app, "name")).toEqual({ name: "새 이름" });
  await app.settle();
  // The later text has won and the categories are as they were before.
  expect(await stored(app, "intro, categories")).toEqual({ intro: "나중에 쓴 소개", ...before });

  // The picker's field keeps its focus when the tabs beneath are covered.
  await app.press("잠실 스트라이크센터");
  await app.field("볼링장 검색").waitFor();
  await app.rest();
  await app.settle();
  // The picker lies above the tabs; hiding those must not take the focus from its field.
  expect(await app.page.evaluate(() => document.activeElement?.ariaLabel)).toBe("볼링장 검색");
  await searchCenter(app, "한라");
  await app.press("제주 한라볼링장");
  await app.see("우리 클럽은?");
  expect((await bodies(app, save)).at(-1)).toMatchObject({ center_name: "제주 한라볼링장" });

  await app.server.fail("api/center/res/insert", { times: 1, message: REFUSED });
  await app.press("제주 한라볼링장");
  await seeDuring(app, REFUSED, requestCenter(app));
  await app.page.getByRole("switch", { name: "평균연령공개" }).click();
  await expect.poll(() => stored(app, "is_age_shown")).toEqual({ is_age_shown: 0 });
  await app.press("사진 삭제");
  await app.press("확인");
  await expect.poll(() => stored(app, "symbol")).toEqual({ symbol: "" });
  // The centre was asked for once by hand and refused; the second request shows that it was sent
  // again.
  expect(await app.sent("api/center/res/insert")).toHaveLength(2);

  // Takes switches that contain text, which tells the categories apart from others. The locator
  // looks again on each use, so the first one is always the next still unchosen.
  const unchosen = app.page.getByRole("switch", { checked: false }).filter({ hasText: /./ });
  while ((await unchosen.count()) > 5) await unchosen.first().click();
  // Five are chosen by now, so this press must change nothing, and five stay unchosen.
  await unchosen.first().click();
  await app.see("최대 5개까지 선택 가능합니다.");
  expect(await unchosen.count()).toBe(5);

  await app.press("뒤로");
  await app.see("새 이름");
  await app.see("별빛 볼링장");
});

journey("board rights and the score mode are saved, or go back when refused", async ({ app }) => {
  const save = "api/board/config/club/modify";
  const cell = (name: string) => app.page.getByRole("checkbox", { name, exact: true });
  await openAdmin(app, "게시판관리");
  // The second change is made while the first is still being saved; neither may undo the other, so
  // both levels must be stored.
  await app.server.delay(save, 1000, 1);
  await cell("자유게시판 글쓰기 정회원").click();
  await cell("자유게시판 댓글 운영진").click();
  await expect
    .poll(() =>
      app.server.rows(
        "select write_level, comment_level from boards where name = '자유게시판' and club_id = ?",
        clubs.own,
      ),
    )
    .toEqual([{ write_level: 20, comment_level: 95 }]);
  await app.server.fail(save, { message: REFUSED });
  await cell("자유게시판 댓글 준회원").click();
  await app.see(REFUSED);
  // The comment level was 95 before the refused press, so 정회원, at 20, has to read as unticked
  // again.
  await expect.poll(() => cell("자유게시판 댓글 정회원").isChecked()).toBe(false);
  expect(await cell("운영진 게시판 보기 준회원").isDisabled()).toBe(true);

  await app.cut("api/club/admin/handicap/setting");
  await app.press("점수입력관리");
  // Anchored, so that it is this button and not a longer text which contains the words.
  await app.see(/^다시 시도$/);
  await app.reconnect();
  await app.press("다시 시도");
  await app.see("핸디미포함 스코어");
  await app.page.getByRole("radio", { name: "여성핸디만 포함" }).click();
  await app.see("여성핸디만 포함된 스코어");
  await app.server.fail("api/club/admin/handicap/modify", { message: "바꿀 수 없습니다." });
  await app.page.getByRole("radio", { name: "핸디포함", exact: true }).click();
  await app.see("바꿀 수 없습니다.");
  // The refused choice gives way to the one before it, which is also what the row still holds.
  await app.see("여성핸디만 포함된 스코어");
  expect(await stored(app, "include")).toEqual({ include: "FM" });
});

/** The demo member's row in the member list in front. */
const ownRow = (app: App) =>
  app.page.getByRole("button").filter({ hasText: "하늘(김하늘)", visible: true });

journey("a changed handicap shows at once, and a refused one goes back", async ({ app }) => {
  const path = `apiv2/clubs/${clubs.own}/handicaps`;
  const token = await app.server.signIn({ memberId: people.demo });
  // The first six characters, apiv2/, are cut off because the call is given the path without them.
  const set = (change: object) => app.server.apiv2("PATCH", path.slice(6), change, token);
  // With a cap of 0 nobody has a handicap until it is switched off.
  await set({ active: true, limit: 0, type: "handicapTotal" });
  await set({ active: true, limit: 0, type: "handicapPro" });
  await set({ active: true, type: "handicapSenior" });
  await app.signIn();
  await app.open("ClubsNavigation", { club_idx: clubs.own });
  // Asks the server for the same ranking, with the query the page itself used. The ranking must
  // have been on screen before, since without a recorded request there is no address to read.
  const leaders = async () => {
    const asked = await app.sent(`apiv2/clubs/${clubs.own}/ranks/last`);
    const path = `clubs/${clubs.own}/ranks/last${new URL(asked[0]?.url() ?? "").search}`;
    return (await app.server.apiv2<{ sum: number }[]>("GET", path, undefined, token)).body;
  };
  await app.see("최근 정모 랭킹");
  const before = await leaders();
  await app.press("관리");
  await app.press("핸디설정");

  await hold(app, "프로 점수", -7);
  await app.see("프로 -7점");
  // The value follows the thumb on the page, but nothing is sent before the button is released.
  expect(await bodies(app, path)).toEqual([]);
  await app.page.mouse.up();
  expect(await bodies(app, path)).toEqual([{ limit: -7, type: "handicapPro" }]);
  // Two failures, one for the slider and one for the switch. Both controls have to return: -7
  // points, and switched on.
  await app.server.fail(path, { times: 2, message: REFUSED });
  await slide(app, "프로 점수", -20);
  await app.page.getByRole("switch", { name: "프로 적용" }).click();
  await app.see(REFUSED);
  await app.see("프로 -7점");
  await expect.poll(() => app.page.getByLabel("프로 적용").isChecked()).toBe(true);

  await slide(app, "시니어 시작 나이", 65);
  await slide(app, "시니어 최대 점수", 6);
  await app.see("65세부터 최대 6점까지 부여됩니다.");
  await app.press("표확인");
  await app.see("70세 이후");
  await app.page.keyboard.press("Escape");

  await slide(app, "여성 점수", 19);
  // The cap was set to 0 at the start; with it switched off the 19 points can show in the list.
  await app.page.getByRole("switch", { name: "총 핸디 제한 적용" }).click();
  await app.settle();
  await ownRow(app).click();
  const field = app.field("개별 핸디캡 설정");
  // Typed key by key, so the field can drop the letter as it comes: -a5 ends as -5.
  await field.pressSequentially("-a5");
  await app.server.fail("api/club/admin/member/handicap", { times: 1, message: "안 됩니다." });
  await app.press("확인");
  await app.see("안 됩니다.");
  // The refused form stays open with its value, so confirming again is enough.
  await app.press("확인");
  await app.see("수정되었습니다.");
  await expect.poll(() => ownRow(app).innerText()).toContain("-5");
  await ownRow(app).click();
  expect(await field.inputValue()).toBe("-5");
  await app.press("취소");

  await app.press("뒤로");
  await app.see("+19");
  await app.press("뒤로");
  const after = await leaders();
  // The ranking must follow the new handicaps without the page being loaded anew.
  expect(after).not.toEqual(before);
  for (const { sum } of after) await app.see(String(sum));
});

journey("a changed base average shows at once, and a refused one goes back", async ({ app }) => {
  await openAdmin(app, "기준에버설정");
  await app.press("최근1개월");
  await slide(app, "최소 게임 수", 40);
  await app.see(/최근 1개월 동안 40게임 이상/);
  // The demo member has fewer than 40 games in one month, so a dash stands in place of an average.
  await expect.poll(() => ownRow(app).innerText()).toMatch(/-$/);
  await app.press("최근6개월");
  await slide(app, "최소 게임 수", 1);
  // One game in six months is enough, and the row then ends in three digits with an optional
  // decimal.
  await expect.poll(() => ownRow(app).innerText()).toMatch(/\d{3}(\.\d)?$/);
  await expect
    .poll(() => stored(app, "avr_period, avr_games"))
    .toEqual({ avr_period: "r6", avr_games: 1 });

  // The rule goes back to the one stored just before, six months and one game.
  await app.server.fail("api/club/admin/avr/update", { message: REFUSED });
  await app.press("지난분기");
  await app.see(REFUSED);
  await app.see(/최근 6개월 동안 1게임 이상/);

  await ownRow(app).click();
  await app.field("개별 기준에버 설정").fill("18a");
  await app.press("확인");
  await app.see("유효하지 않은 에버 값입니다.");
  await app.field("개별 기준에버 설정").fill("234.5");
  await app.press("확인");
  await app.see("234.5");
  // The page itself turned down 18a; 234.5 alone was sent.
  expect(await app.sent("api/club/admin/member/average")).toHaveLength(1);
});

journey(
  "a link to the administration outlasts a failure and a club without centre",
  async ({ app }) => {
    const path = `apiv2/clubs/${clubs.own}`;
    await app.signIn();
    await app.cut(path);
    await app.openLink(`tovrin://club/${clubs.own}/admin`);
    await app.see(/다시 시도/);
    await app.reconnect();
    // Passes on the server's real answer with the centre emptied, as for a club that has none.
    await app.page.route(`**/${path}`, async (route) => {
      const club = (await (await route.fetch()).json()) as object;
      await route.fulfill({ json: { ...club, centerId: null, centerName: null } });
    });
    await app.page
      .getByRole("button", { name: /다시 시도/ })
      .last()
      .click();
    await app.press("클럽정보");
    await app.field(INTRO).fill("새 소개");
    // Without a centre the information cannot be saved, so the new text stays on the page and
    // nothing is sent.
    await app.see("상주 볼링장을 선택해주세요.");
    expect(await app.sent("api/club/admin/info/modify")).toEqual([]);

    // A server may go on without the centre, as with one that was only requested.
    await app.answer({ position: "fail" });
    await app.press("상주 볼링장 선택");
    await searchCenter(app, "한라");
    await app.press("제주 한라볼링장");
    await app.settle();
    await app.field(INTRO).fill("더 새로운 소개");
    // The first body comes from picking the centre, the second from the text. They differ in the
    // text alone, so the picked centre is kept although the answer for the club still names none.
    const [picked, next] = await bodies(app, "api/club/admin/info/modify");
    expect(next).toEqual({ ...picked, intro: "더 새로운 소개" });
  },
);
