/*
 * Walks members through the solo mission, where saved practice games are entered for a ranking,
 * and through the quiz mission, which pays a reward. The journeys repeat presses, let requests
 * fail and leave sheets open, then count the requests sent, so that nothing is entered or paid
 * twice. Some run on the server's own data, others stub single answers to reach exact limits. The
 * paths are built from the demo missions' ids, and the same path serves for failing a request and
 * for counting it.
 */
import { expect } from "vitest";

import { secondMember } from "../../server/auth/demo.ts";
import { missions, quizAnswer } from "../../server/missions/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack } from "../support/steps.ts";

const solo = `apiv2/missions/${missions.solo}/solo`;
const quiz = `apiv2/missions/${missions.quiz}/quiz`;
const dialog = (app: App) => app.page.getByRole("dialog");
/**
 * The exact match keeps 270 from finding a text such as "270.00", and the first one is taken
 * because two games may have the same score.
 */
const game = (app: App, score: number) =>
  app.page.getByRole("checkbox").getByText(String(score), { exact: true }).first();

/**
 * The scores are typed as one run of digits from the first field on: "290280" fills two games, 290
 * and 280, without a field being chosen in between. Waiting for G1 to leave the page makes sure
 * that the form has closed before the next step.
 */
async function savePractice(app: App, scores: string) {
  await app.press("간편기록");
  await app.field("G1").click();
  await app.page.keyboard.type(scores);
  await app.press("저장");
  await app.field("G1").waitFor({ state: "detached" });
}

journey("a saved practice is entered, ranked with handicap, and then locked", async ({ app }) => {
  // Worth 7 points a game.
  await app.server.apiv2("PATCH", "users", { isDisabledPerson: "T" }, await app.server.signIn());
  await app.signIn();
  await app.press("마이볼링");
  await app.allowPromotions();
  await app.press("연습게임기록");
  await savePractice(app, "290280");
  await app.press("솔로토브린 보러가기");
  await app.see("참가기록이 없습니다.");
  await app.press("참가하기");

  await app.press("연습기록 등록하러가기");
  await savePractice(app, "270");
  await app.see("기록을 선택해주세요.");
  await game(app, 270).click();
  await app.press("다음");
  // The three games are 290, 280 and 270: together 840, on average 280.00. With 7 points a game
  // the handicap adds 21, which gives the 861 looked for in the ranking below.
  await app.see("280.00 / 840");
  await dialog(app).getByRole("checkbox").click();
  // Only the first attempt fails. The confirmation has to close then, and the chosen games must
  // still be there for the next press.
  await app.server.fail(`${solo}/record`, { message: "점검 중입니다.", times: 1 });
  await app.press("참가하기", dialog(app));
  await app.see("점검 중입니다.");
  await app.seeNo("참가하시겠습니까?");
  await app.press("다음");
  await app.pressTwice("참가하기", dialog(app));
  await app.see("잔여 9조");
  await app.press("추가참여하기");
  const requests = await app.sent(`${solo}/record`);
  // One POST was refused and one was accepted, although the last press was doubled. The filter is
  // needed because the same path is also read with other methods.
  expect(requests.filter((request) => request.method() === "POST")).toHaveLength(2);
  await game(app, 280).click();
  await app.see("이미 참가한 기록입니다.\n다른기록을 선택해주세요");

  await app.press("뒤로");
  // The highest score id among the entered games leads to the practice saved last, the one with
  // the single 270. That practice is opened for editing below.
  const [entry] = await app.server.rows<{ pgr_seq: number }>(
    `select practice_id as pgr_seq
     from solo_games join scores on scores.id = score_id
     order by score_id desc limit 1`,
  );
  const total = "861";
  await app.page.getByTestId("my-entry").getByText(total).waitFor();
  await app.field("이름을 검색해주세요.").fill("김하늘");
  await app.page.getByTestId("ranked-entry").getByText(total).click();
  await app.see("골드박스");
  await app.see("이미지저장");
  await app.page.keyboard.press("Escape");

  // An entered game must keep its score, or the ranking would no longer match it. So the edit to
  // 300 has to be refused on saving.
  await app.open("PracticesEdit", { pgr_seq: entry?.pgr_seq });
  await app.field("G1").fill("300");
  await app.press("저장");
  await app.see("솔로토브린에 참가한 기록은 수정하거나 삭제할 수 없습니다.");
});

journey(
  "a winner's picture of the entry lacks the coupon that the sheet shows",
  async ({ app }) => {
    // The winner is looked up by the prize, so the journey depends on neither a fixed member nor a
    // fixed coupon number.
    const [winner] = await app.server.rows<{ member_id: number; coupon: string }>(
      `select member_id, coupon from solo_entries join mission_entries on id = entry_id
     where prize = '리액티브 볼링공'`,
    );
    const couponLine = `상품 쿠폰번호 : ${winner?.coupon}`;
    await app.signIn(winner?.member_id ?? 0);
    await app.open("MissionShow", { missionId: missions.closedSolo });
    await app.page.getByRole("switch").click();
    await app.settle();
    await app.page.getByTestId("ranked-entry").getByText("리액티브 볼링공").click();
    await app.see(couponLine);
    await app.page.context().grantPermissions(["clipboard-write"]);
    await app.press("복사");
    await app.see("쿠폰번호가 복사되었습니다");

    // Wraps the browser's own method to note the page's text at the moment a picture is made. The
    // original is still called with the same arguments, so the saving goes on as usual. The note
    // lies in sessionStorage, where the next evaluate can read it.
    await app.page.evaluate(() => {
      const { toBlob } = HTMLCanvasElement.prototype;
      HTMLCanvasElement.prototype.toBlob = function (...args) {
        sessionStorage.setItem("captured", document.body.innerText);
        toBlob.apply(this, args);
      };
    });
    await app.press("이미지저장");
    await app.see("이미지가 저장되었습니다.");
    const captured = await app.page.evaluate(() => sessionStorage.getItem("captured"));
    // Finding "Hi-Low" proves that the sheet was on the page when the text was noted. Without it,
    // the missing coupon line would also pass on an empty page.
    expect(captured).toContain("Hi-Low");
    expect(captured).not.toContain(couponLine);
    // The coupon may be gone for the picture only; afterwards the sheet has to show it.
    await app.see(couponLine);

    await app.page.keyboard.press("Escape");
    await app.seeNo("Hi-Low");
    // Entries with another prize stand for other people here: their sheet opens, but offers no
    // picture to save.
    const others = app.page.getByTestId("ranked-entry").filter({ hasText: "핀 100개" });
    await others.last().click();
    await app.see("Hi-Low");
    await app.seeNo("이미지저장");
  },
);

journey("too few pins or games make no entry", async ({ app }) => {
  const row = { regdate: "2025-06-18T20:00:00+09:00", center: null, isRecorded: 0 };
  await app.signIn(secondMember.email);
  await app.stub(`${solo}/handicap`, { handicap: 10 });
  // The route below reads this array at each request, so the later push changes what the next
  // request gets. With the stubbed handicap of 10, the scores 195, 196 and 197 show as 205, 206
  // and 207.
  const scores = [195, 196];
  await app.page.route(/solo\/record\?page=/, (route) => {
    // Only page 1 has games; an empty answer for the others ends the list. The equals sign keeps
    // page 11 from counting as page 1.
    const page = route.request().url().endsWith("=1") ? scores : [];
    return route.fulfill({ json: page.map((score) => ({ ...row, id: score, score })) });
  });
  await app.open("MissionShow", { missionId: missions.solo });
  await app.press("참가하기");
  await app.see("등록된 기록이 부족합니다.");
  await app.see("참가가 가능합니다.(자동선택)");
  await game(app, 205).click();
  // Two games are one short of an entry, so the way on stays shut even with a game chosen.
  expect(await app.page.getByRole("button", { name: "다음" }).isDisabled()).toBe(true);

  scores.push(197);
  // Leaving for the practice screen and returning gives the app a reason to ask for the list
  // again. The third game can show only after that.
  await app.press("연습기록 등록하러가기");
  await app.see("간편기록");
  await app.press("뒤로");
  await game(app, 207).click();
  await app.press("다음");
  await app.see("핀이 부족합니다.");
  await dialog(app).getByRole("checkbox").click();
  // Three games are enough to get this far, but not enough pins. Ticking the consent must not
  // enable the button either.
  expect(await dialog(app).getByRole("button", { name: "참가하기" }).isDisabled()).toBe(true);
});

journey("games that were entered behind an open sheet are not sent again", async ({ app }) => {
  await app.signIn();
  await app.open("MissionShow", { missionId: missions.solo });
  await app.press("참가하기");
  // Takes the first box that can be seen, since a click on a hidden one would wait until it times
  // out.
  await app.page.getByRole("checkbox").filter({ visible: true }).first().click();
  await app.press("다음");
  await dialog(app).getByRole("checkbox").check();
  // The order makes the sheet out of date. The entry is sent and its answer lost, then the sheet
  // is opened again while the list is still held back. Releasing the list brings the entered games
  // in behind the open sheet, and the next press has to notice them.
  const release = await holdBack(app, `${solo}/record`);
  await app.loseAnswer(`${solo}/record`, 1);
  await app.press("참가하기", dialog(app));
  await app.see("알 수 없는 오류가 발생했습니다.");
  await app.press("다음");
  await app.see("참가하시겠습니까?");
  release();
  await app.settle();
  await app.press("참가하기", dialog(app));
  await app.see("해당기록을 선택할 수 없습니다.\n다른기록을 선택해주세요.");
  await app.seeNo("참가하시겠습니까?");
  const requests = await app.sent(`${solo}/record`);
  // The second press was refused in the app itself, so the server has seen one POST.
  expect(requests.filter((request) => request.method() === "POST")).toHaveLength(1);
});

journey("a quiz is answered wrongly, then rightly, and pays once", async ({ app }) => {
  async function answer(text: string) {
    await app.field("정답").fill(text);
    await app.press("확인");
  }
  await app.signIn();
  await app.open("MissionShow", { missionId: missions.quiz });
  await app.press("정답입력하기");
  // The slash, question mark, hash and percent sign have a meaning in addresses. The text must
  // still arrive as an ordinary wrong answer.
  await answer("더블/2?#%");
  await app.see("오답입니다. 다시 한번 생각해보세요!");

  // The answer is right, but paying fails once. The field then starts empty again, and the right
  // answer has to be given a second time.
  await app.server.fail(`${quiz}/reward`, { message: "점검 중입니다.", times: 1 });
  await answer(quizAnswer);
  await app.see("점검 중입니다.");
  await app.press("정답입력하기");
  await app.see("정답을 입력해주세요!");
  await answer(quizAnswer);
  await app.see("당첨된 핀이 지급되었습니다.");
  await app.press("확인");
  await app.see("참가를 완료했어요!");
  // The winners' list shows the name masked: 김하늘 becomes 김*늘.
  await app.see(/김\*늘/);
  // Two requests for one payment: the refused one and the one that succeeded.
  expect(await app.sent(`${quiz}/reward`)).toHaveLength(2);

  await app.field("이름을 검색해주세요.").fill("없는 이름");
  await app.see("검색결과가 없습니다.");
});

journey("a quiz with a product page leads there after the reward", async ({ app }) => {
  const landingPageUrl = "https://shop.example/ball";
  await app.signIn();
  await app.stub(quiz, { quizId: missions.quiz, isResolved: "F", landingPageUrl });
  // Lets the quiz's other paths through to the server, so that answer, reward and winners are real
  // although the quiz itself is stubbed. It has to come after the stub, because Playwright asks
  // the route added last first.
  await app.page.route(/quiz\/(answer|reward|winners)/, (route) => route.continue());
  await app.answer({ links: { canOpen: true } });
  await app.open("MissionShow", { missionId: missions.quiz });
  await app.press("정답입력하기");
  await app.field("정답").fill(quizAnswer);
  await app.press("확인");
  await app.press("상품보러가기");
  await app.seeNo("당첨된 핀이 지급되었습니다.");
  expect(await app.asked("links")).toMatchObject([{ url: landingPageUrl }]);
});
