/*
 * Follows the centre search from three starting points: a practice form that must get its picked
 * centre, a search opened by itself, and a search that ends with a request for an unlisted centre.
 * The position comes from the phone and may be known, silent or failing, and searching has to work
 * in each case. Where the picker was opened from decides what a pick does: it goes back to the
 * form or opens the centre's page.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { journey } from "../support/journey.ts";
import { searchCenter, select } from "../support/steps.ts";

const jamsil = { latitude: 37.51, longitude: 127.09 };

journey("the picker returns to the practice form with all that was typed", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: jamsil });
  await app.open("PracticesCreate");
  await app.see("잠실 스트라이크센터");
  await app.press("간편기록");
  await app.field("G1").fill("187");
  const memo = app.page.getByPlaceholder("메모를 입력해주세요.(200자)");
  await memo.fill("새 공 첫날");

  // Two quick presses must open one picker, or the way back would end on a second one instead of
  // the form.
  await app.pressTwice("잠실 스트라이크센터");
  await app.see("조금 더 정확한 검색이 가능합니다.");
  await app.seeNo("위치 정보를 불러오는 중입니다.");
  await searchCenter(app, "");
  await app.see("검색어를 입력해주세요.");
  await searchCenter(app, "송파");
  await app.see("검색결과 4개");
  await app.seeNo("찾는 볼링장이 없나요?");
  const sent = await app.sent("api/center/search");
  // The empty search was answered on the phone, so the log holds just the one for 송파, with the
  // position attached.
  expect(sent.map((request) => request.postDataJSON() as unknown)).toEqual([
    { keyword: "송파", lat: jamsil.latitude, long: jamsil.longitude },
  ]);

  // A second press that also counted could go back one screen too far and lose the form with its
  // score and memo.
  await app.pressTwice("석촌호수 볼링장");
  await app.seeNo("검색결과 4개");
  expect(await memo.inputValue()).toBe("새 공 첫날");
  expect(await app.field("G1").inputValue()).toBe("187");
  await app.press("저장");
  await app.see("기록이 등록되었습니다.");
  // Centre 3 is the one picked, not the one that the form had suggested from the position.
  expect(
    await app.server.rows(
      "select center_id from practices where member_id = ? and memo = '새 공 첫날'",
      people.demo,
    ),
  ).toEqual([{ center_id: 3 }]);
});

journey("a search outlasts a silent position, a late answer and a failure", async ({ app }) => {
  // Runs before the page's own scripts, so the app finds a position request that calls nothing
  // back from its very first try.
  await app.page.addInitScript(() => (navigator.geolocation.getCurrentPosition = () => {}));
  await app.open("CentersSearchNavigation");
  await app.see("위치 정보를 불러오는 중입니다.");
  await app.answer({ permissions: { location: "denied" }, position: "fail" });
  await app.press("다시 시도");
  await app.seeNo("위치 정보를 불러오는 중입니다.");

  // The first search is held until release is called, and by then the second has been answered.
  // Its late result must not replace the newer one. The route applies once, so the second search
  // passes freely.
  const { promise: released, resolve: release } = Promise.withResolvers<void>();
  await app.page.route("**/center/search", (route) => released.then(() => route.continue()), {
    times: 1,
  });
  await searchCenter(app, "잠실");
  await searchCenter(app, "한라");
  await app.see("제주 한라볼링장");
  release();
  await app.settle();
  // A failed search must not bring the held result back either; the newer centre can still be
  // pressed afterwards.
  await app.cut("api/center/search", 1);
  await searchCenter(app, "분당");
  await app.settle();
  await app.seeNo("잠실 스트라이크센터");

  await app.press("제주 한라볼링장");
  await app.see("클럽볼링일정");
});

journey("a missing centre is requested, never with another region's district", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: "fail" });
  await app.open("PracticesCreate");
  await app.see("잠실 스트라이크센터");
  // The parameter names the screen that gets the chosen centre; the journey above has none, and
  // there a pick opens the centre's page.
  await app.open("CentersSearchNavigation", { centerTo: { navigate: "PracticesCreate" } });
  await searchCenter(app, "별빛");
  await app.see("별빛에 대한 볼링장 결과가 없습니다.");
  await app.press("찾는 볼링장이 없나요?");
  await app.press("볼링장 추가");
  await app.see("볼링장명을 입력해주세요.");

  await app.field("요청할 볼링장명").fill("별빛 볼링장");
  await select(app, "지역", "서울");
  await select(app, "상세 지역", "송파구");
  // The districts of 부산 can't be loaded, so 송파구 must not stay selected from 서울. The form then asks
  // for a district instead of sending a pair that doesn't match.
  await app.cut("api/global/area");
  await select(app, "지역", "부산");
  await app.press("볼링장 추가");
  await app.see("상세지역을 선택해주세요.");

  await app.reconnect();
  await select(app, "지역", "대구");
  await select(app, "상세 지역", "수성구");
  await app.press("볼링장 추가");
  await app.see("간편기록");
  await app.see("별빛 볼링장");
  // Adding the centre puts its name on the practice form; at this point nothing has been posted to
  // this endpoint.
  expect(await app.sent("api/center/res/insert")).toEqual([]);
});
