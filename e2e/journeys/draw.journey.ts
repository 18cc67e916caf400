/*
 * Follows a member through draws: entering with pins, entering once more for watching an
 * advertisement, seeing the winners, and the festival's rounds. `enter` fills in the entry sheet,
 * and the journeys then compare the totals on screen with the requests sent and, where needed,
 * with the stored entries. Pins and entries add up within a journey, so its steps can't be
 * reordered without changing the expected numbers.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { festivalRounds, missions } from "../../server/missions/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { closeAdEarly } from "../support/steps.ts";

const consent = "사용된 핀은 환불되지 않습니다. 이에 동의합니다.";
const watchAd = "광고보고 1회 더 응모!";
const apply = `apiv2/draw/${missions.draw}/apply`;

const sheetOf = (app: App) => app.page.getByRole("dialog", { name: "드로우 응모" });

/**
 * Both buttons read "응모하기": the first opens the sheet, and the second is looked up inside it. The
 * second is pressed twice, so the request counts below also show that a double press enters once.
 */
async function enter(app: App, count: string) {
  await app.press("응모하기");
  await app.field("응모수").fill(count);
  await app.page.getByRole("checkbox", { name: consent }).click();
  await app.pressTwice("응모하기", sheetOf(app));
}

journey("a draw is entered with pins, and once more for an advertisement", async ({ app }) => {
  // Entries already stored are summed before the member adds any, so that later totals can be
  // written as `others` plus the member's own.
  const [{ others } = { others: 0 }] = await app.server.rows<{ others: number }>(
    "select sum(count) as others from mission_entries where mission_id = ?",
    missions.draw,
  );
  await app.signIn();
  await app.open("MissionShow", { missionId: missions.draw });
  await app.see(`${others}회 응모중`);

  // Four is more than the draw allows; the refusal must be the message about the limit, not the
  // one about a missing count.
  await enter(app, "4");
  await app.see("응모가능 횟수를 초과하였습니다.");
  await app.seeNo("응모수를 설정해주세요!");
  await enter(app, "2");
  await app.see("드로우에 2회 응모되었습니다.");
  await app.see("(소모핀: 40개)");
  // One request for the refused 4 and one for the accepted 2, in spite of the double presses.
  expect(await app.sent(apply)).toHaveLength(2);

  await app.pressTwice(watchAd);
  // An advertisement closed early earns no entry, so the offer has to remain for the next
  // attempts.
  await closeAdEarly(app);
  await app.answer({ advertisement: "fail" });
  await app.press(watchAd);
  await app.see("광고 로딩이 지연되고 있어요. 잠시 후 다시 시도해주세요.");
  const calls = (await app.asked("advertisements")).map(({ call }) => call);
  // The first try loads and shows. The second stops at loading, so no second "show" follows.
  expect(calls).toEqual(["load", "show", "load"]);
  await app.answer({ advertisement: "watch" });
  await app.press(watchAd);
  await app.see("(광고시청)");
  await app.seeNo(watchAd);
  await app.press("확인");
  // Two entries for pins and one for the advertisement make 3.
  await app.see(`${others + 3}회 응모중`);

  await enter(app, "1");
  await app.see("(소모핀: 20개)");
  await app.seeNo(watchAd);
  await app.press("확인");
  await app.press("상세안내");
  await app.press("나의 참여 내역");
  // The last entry for 20 pins brings the member's own total to 2 + 1 + 1 = 4.
  await app.see(/님은\s+4회 참여하였습니다/);
});

journey("the entry sheet asks for a count that the balance covers", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.open("MissionShow", { missionId: missions.draw });
  await app.press("응모하기");
  const agreement = app.page.getByRole("checkbox", { name: consent });
  await agreement.click();
  await app.field("응모수").fill("2");
  await app.see("핀이 부족합니다.");
  // A count beyond the balance takes back the consent already given and blocks it until the count
  // changes.
  expect([await agreement.isChecked(), await agreement.isDisabled()]).toEqual([false, true]);

  // With an empty count the consent can be ticked again, but the sheet itself refuses the entry,
  // so nothing is sent.
  await app.field("응모수").fill("");
  await agreement.click();
  await app.press("응모하기", sheetOf(app));
  await app.see("응모수는 1이상 입력해주세요.");
  expect(await app.sent(apply)).toHaveLength(0);
});

journey("a closed draw shows its winners once they are announced", async ({ app }) => {
  await app.signIn();
  await app.open("MissionShow", { missionId: missions.waitingDraw });
  await app.press("당첨자 확인하기");
  await app.see("조금만 기다려주세요.");
  await app.seeNo("당첨자가 발표되었어요~");
  await app.press("확인");

  await app.open("MissionShow", { missionId: missions.announcedDraw });
  await app.see("당첨자가 발표되었어요~");
  await app.pressTwice("당첨자 확인하기");
  await app.see("🎳 축하합니다. SMS를 확인하세요~");
  // Two presses ask for the winners once.
  expect(await app.sent(`apiv2/draw/${missions.announcedDraw}/winners`)).toHaveLength(1);
});

journey("the festival's rounds wrap around, and a failed entry says why", async ({ app }) => {
  const [first] = festivalRounds;
  const entry = `apiv2/draw/${first}/apply`;
  // Puts the server at a fixed moment, since which rounds are open depends on the date. It comes
  // before the sign-in because it resets the server.
  await app.server.control("reset?at=2023-11-10 12:00:00");
  await app.signIn();
  await app.open("Festival", { tabIdx: 4 });
  await app.see(/\d+명 참가중/);
  await app.settle();

  await app.server.fail(entry, { times: 1, status: 400, message: "종료된 회차입니다." });
  await app.press("응모하기");
  await app.see("종료된 회차입니다.");
  // The shop is offered when pins are short, not for other refusals.
  await app.seeNo("핀상점 바로가기");

  await app.pressTwice("응모하기");
  await app.see("행운을 빌어요🍀");
  await app.press("확인");
  // The failed entry and the accepted one; the double press adds none.
  expect(await app.sent(entry)).toHaveLength(2);
  const entrants = await app.server.rows<{ member_id: number }>(
    "select member_id from mission_entries where mission_id = ?",
    first,
  );
  expect(entrants.filter(({ member_id }) => member_id === people.demo)).toHaveLength(1);
  await app.see(`${entrants.length}명 참가중`);

  // The pins were spent on another phone.
  await app.stub("apiv2/bluepin/balances", { totalBalance: 0, weekExpiredPin: 0 });
  await app.server.fail(entry, { times: 1, status: 400, message: "보유핀이 부족합니다." });
  await app.press("응모하기");
  await app.see("핀상점 바로가기");
  await app.press("닫기");
  await app.seeNo("핀상점 바로가기");

  // Skips cards directly inside an inert element, leaving the one that can be used.
  const shownCard = app.page.locator(":not([inert]) > [data-testid=round]");
  // Turning the wheel back goes from round 5 down to 1 and then to 5 again. Each turn must settle
  // before the next.
  for (const number of [5, 4, 3, 2, 1, 5]) {
    await shownCard.hover();
    await app.page.mouse.wheel(-300, 0);
    await expect.poll(() => shownCard.textContent()).toMatch(`${number}\n회차`);
    await app.settle();
  }
  expect(await app.page.getByRole("button", { name: "오픈예정입니다." }).isDisabled()).toBe(true);
});
