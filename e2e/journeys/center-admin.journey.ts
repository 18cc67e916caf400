/*
 * Covers the centre tab, the manager's edit form and the application to become a partner centre.
 * Most steps go through the screen, while database rows and recorded requests prove what was
 * stored and how often it was sent. Photos and positions are set as the phone's answers before the
 * step that asks for them. The last two journeys sign in as the second member, whose application
 * moves from sent to held to accepted by way of the server's review control.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

const jamsil = { latitude: 37.51, longitude: 127.09 };
const photos = ["/images/drawn/banner/gift-tile.jpg"];

/**
 * Screens beneath the current one stay in the page, so a plain text search would count their
 * hidden text too.
 */
const shownText = (app: App, text: string | RegExp) =>
  app.page.getByText(text).filter({ visible: true });
const storedPhotos = (app: App) => app.page.getByLabel("사진 삭제");
/**
 * Several photo fields can share this label; the index picks one, counted from 0.
 */
const addPhoto = (app: App, field = 0) => app.page.getByLabel("사진 추가").nth(field).click();

journey("the tab lists centres nearby and by region, and drops late pages", async ({ app }) => {
  await app.signIn();
  // Without a position the tab must not ask for a list at all, which the empty request log
  // confirms after the dialog is cancelled.
  await app.answer({ position: "fail" });
  await app.press("볼링장");
  await app.see("위치를 찾을 수 없습니다.");
  await app.press("볼링장 검색");
  await app.see("위치사용이 꺼져있습니다");
  await app.press("취소");
  expect(await app.sent("api/center/list")).toEqual([]);

  await app.answer({ position: jamsil });
  await app.press("내주변 볼링장");
  await app.see("석촌호수 볼링장");
  await app.see(/avg \/ [\d,]+G/);
  // A refused sort keeps the earlier list on screen, but the chosen order stays in force: the
  // request for 인천 further down still carries "avr".
  await app.server.fail("api/center/list", { times: 1 });
  await app.press("에버순");
  await app.settle();
  await app.see("석촌호수 볼링장");

  // Holds back the answer for 경기 by 600 ms, so it is overtaken by the one for 인천. The late page
  // has to be dropped instead of being added to the newer list.
  await app.server.delay("api/center/list", 600, 1);
  await app.press("경기");
  await app.press("인천");
  await app.see("구월 볼링타운");
  const asked = await app.sent("api/center/list");
  // By their streets: the home tab underneath names centres too.
  expect(await shownText(app, /서현로 192|예술로 152/).count()).toBe(1);
  // Changing the region starts again at page 1 and keeps both the position and the sort order.
  expect(asked.map((request) => request.postDataJSON())).toContainEqual({
    lat: jamsil.latitude,
    long: jamsil.longitude,
    location: "인천",
    sort: "avr",
    sort_arrow: "desc",
    page: 1,
  });

  await app.press("전국");
  // Each poll scrolls once more before it reads the log, so the polling itself drives the paging.
  // Requests for other regions become empty arrays and fall out of the result.
  const pages = async () => {
    await app.page.mouse.move(200, 600);
    await app.page.mouse.wheel(0, 9000);
    return (await app.sent("api/center/list"))
      .map((request) => request.postDataJSON() as { location: string; page: number })
      .flatMap(({ location, page }) => (location === "전국" ? page : []));
  };
  // The exact list also rules out a page asked for twice: with [1, 2, 2, 3] the poll would never
  // pass.
  await expect.poll(pages).toEqual([1, 2, 3]);
});

journey(
  "the tab offers a retry after a failure, and says when nothing is near",
  async ({ app }) => {
    await app.start();
    // No centre is near this position, so the retry succeeds with an empty list. That has to read
    // differently from the failure before it.
    await app.answer({ position: { latitude: 37.24, longitude: 131.86 } });
    await app.cut("api/center/list");
    await app.press("볼링장");
    await app.see("다시 시도");
    await app.reconnect();
    await app.press("다시 시도");
    await app.see("내주변 볼링장을 찾을 수 없습니다.");

    // The same failure again, this time for a region, whose retry must load that region and not
    // the nearby list.
    await app.cut("api/center/list");
    await app.press("인천");
    await app.see("다시 시도");
    await app.reconnect();
    await app.press("다시 시도");
    await app.see("구월 볼링타운");
  },
);

journey("a position that never comes leaves the regions usable", async ({ app }) => {
  await app.start();
  await app.answer({ permissions: { location: "granted" } });
  // Calls neither the success nor the error callback, so the app would wait forever if the region
  // lists depended on a position. The permission is granted first, so the refusal path is not what
  // gets tested.
  await app.page.evaluate(() => void (navigator.geolocation.getCurrentPosition = () => {}));
  await app.press("볼링장");
  await app.press("인천");
  await app.see("구월 볼링타운");
  await app.press("제휴 볼링장 신청하세요!");
  await app.see("로그인 후에 이용 가능합니다.");
});

journey(
  "a manager changes data, address, photos and managers, and saves twice",
  async ({ app }) => {
    await app.signIn();
    await app.open("CentersNavigation", { center_idx: places.managed });
    await app.press("관리");
    await app.field("전화번호 가운데 자리").fill("12");
    await app.field("전화번호 가운데 자리").press("Enter");
    await app.see("전화번호가 3글자보다 적습니다.");
    await app.field("전화번호 가운데 자리").fill("1234");
    // The line break has to survive saving and reloading; the same two lines are compared twice
    // further down.
    await app.field("영업시간").fill("연중무휴\n24시간");

    await app.answer({ photos });
    // The refused upload must not leave an entry behind: the count reaches 6 with the second
    // attempt alone.
    await app.server.fail("apiv2/uploads/images", { times: 1, message: "잠시 후 올려주세요." });
    await addPhoto(app);
    await app.see("잠시 후 올려주세요.");
    await addPhoto(app);
    await expect.poll(() => storedPhotos(app).count()).toBe(6);

    await app.press("검색");
    // The address search runs in its own frame, which locators on the page itself don't reach.
    const postcode = app.page.frameLocator("iframe[title='주소 검색']");
    await postcode.getByLabel("검색어").fill("서교동 12");
    await postcode.getByLabel("검색어").press("Enter");
    await postcode.getByText("서울 마포구 서교동 12").click();
    const [lookup] = await app.sent("address-lookup");
    expect(lookup?.headers().authorization).toBe("KakaoAK local");
    await app.page.getByRole("combobox", { name: "핀세터" }).click();
    await app.press("DACOS");

    // A refused save has to leave the form filled in, because the next press sends it again
    // without any retyping.
    await app.server.fail("api/center/update", { times: 1, message: "점검 중입니다." });
    await app.press("저장하기");
    await app.see("점검 중입니다.");
    await app.pressTwice("저장하기");
    await app.see("정보가 수정되었습니다.");

    // The photo that was just saved can be removed in the same visit.
    const files = () =>
      app.server.rows(
        "select 1 from files where owner = 'center' and owner_id = ?",
        places.managed,
      );
    expect(await files()).toHaveLength(4);
    // Counted from 0, so this is the fourth photo. The file rows go from 4 to 3 once the form has
    // been saved again.
    await storedPhotos(app).nth(3).click();
    await app.press("확인");
    await app.press("저장하기");
    await expect.poll(files).toHaveLength(3);

    // The third manager passes through three outcomes: a malformed address, a well-formed one
    // without an account, and a member's address that is accepted.
    await app.press("운영진관리");
    await app.field("운영진 3").fill("abc");
    await app.press("저장하기");
    await app.see("이메일 형식이 아닙니다.");
    await app.field("운영진 3").fill("nobody@tovrin.app");
    await app.press("저장하기");
    await app.see("회원정보가 없습니다.");
    await app.field("운영진 3").fill(secondMember.email);
    await app.press("저장하기");
    await app.see("저장되었습니다.");
    await app.press("볼링장 정보");
    // Moving between the two tabs must show the saved values in both forms, not those from the
    // opening.
    expect(await app.field("영업시간").inputValue()).toBe("연중무휴\n24시간");
    await app.press("운영진관리");
    expect(await app.field("운영진 3").inputValue()).toBe(secondMember.email);
    // The refused save, one for the double press and one after the photo was removed. Saving
    // managers doesn't add to this count.
    expect(await app.sent("api/center/update")).toHaveLength(3);
    // At the opening and after each save: the board link knows who may write.
    expect(await app.sent(`apiv2/centers/${places.managed}/posts/config`)).toHaveLength(4);

    await app.press("뒤로");
    await app.see("서울 마포구 서교동 12");
    // The new address has to bring its district and coordinates along. SQLite gives a comparison
    // as 1 or 0, so moved is 1 when the stored longitude lies west of 127.
    expect(
      await app.server.rows(
        "select dong, pinsetter, longitude < 127 as moved from centers where id = ?",
        places.managed,
      ),
    ).toEqual([{ dong: "서교동", pinsetter: "DACOS", moved: 1 }]);

    // A fresh start discards what the screens held in memory, so these values must come from the
    // server.
    await app.start();
    await app.open(["CentersNavigation", "Edit"], { center_idx: places.managed });
    expect(await app.field("영업시간").inputValue()).toBe("연중무휴\n24시간");
    await app.press("운영진관리");
    expect(await app.field("운영진 3").inputValue()).toBe(secondMember.email);
  },
);

journey("a reporter saves photos, whatever the hidden values are", async ({ app }) => {
  await app.signIn(people.reporter);
  // The record has a name and almost nothing else. The form therefore opens without photos and
  // without values for the fields that a reporter isn't shown, and saving must work regardless.
  await app.stub("api/center/detail", { data: { center_idx: places.home, center_name: "빈 곳" } });
  await app.open(["CentersNavigation", "Edit"], { center_idx: places.home });
  await app.answer({ photos });
  await addPhoto(app, 1);
  await storedPhotos(app).waitFor();
  // Manager-only parts may not be visible to a reporter, hence the filter on visible text.
  expect(await shownText(app, /운영진관리|전화번호/).count()).toBe(0);
  await app.reconnect();
  await app.press("저장하기");
  await app.see("정보가 수정되었습니다.");
  // One photo was on the form when it was saved, yet six appear afterwards: saving must not wipe
  // out photos that the form didn't know of.
  await expect.poll(() => storedPhotos(app).count()).toBe(6);
});

journey("an application drops the photo that a lost answer hides", async ({ app }) => {
  const center_name = "대치 볼링클럽";
  // The alias gives the row the key that the route parameter uses, so it can be spread into the
  // parameters below.
  const [center] = await app.server.rows<{ center_idx: number }>(
    "select id as center_idx from centers where name = ?",
    center_name,
  );
  await app.signIn(secondMember.email);
  await app.open("CentersAppliesIndex", { center: { ...center, center_name } });
  for (const [label, digits] of [
    ["3자리", "123"],
    ["2자리", "45"],
    ["5자리", "67890"],
  ] as const)
    await app.field(label).fill(digits);
  // Takes a different picture for each key and waits for the expected count, so the form isn't
  // sent before the upload has arrived.
  const attach = async (key: number, count: number) => {
    await app.answer({ photos: [`/images/drawn/monitor/${key}.jpg`] });
    await addPhoto(app);
    await expect.poll(() => storedPhotos(app).count()).toBe(count);
  };
  await attach(1, 1);
  await app.press("보기");
  await app.press("동의하기");

  const sent = () => app.server.rows("select id from files where owner = 'application'");
  // Read after photo 1 was attached but before anything is sent. The later count is one higher, so
  // an attached photo counts as an application's file only once it is sent.
  const before = await sent();
  // A new application, and then a change of it.
  for (const key of [2, 3]) {
    // The form holds two photos when the line is lost, and the newer one is then removed. After
    // the second sending there must be one file more than before, in both passes: photo 2 or 3 may
    // not linger from the attempt whose answer was lost.
    await attach(key, 2);
    await app.press("신청하기");
    await app.loseLine("api/center/auth/register");
    await app.press("확인");
    await app.see("알 수 없는 오류가 발생했습니다.");
    await app.press("취소");
    await app.reconnect();
    await storedPhotos(app).last().click();
    await app.press("확인");
    await expect.poll(() => storedPhotos(app).count()).toBe(1);
    await app.press("신청하기");
    await app.press("확인");
    await app.see("심사대기중(2~3일소요).");
    expect(await sent()).toHaveLength(before.length + 1);
    await app.press("수정");
    // Besides waiting, this fails if more than one photo matches, so the reopened form must show a
    // single one before the next pass adds another.
    await storedPhotos(app).waitFor();
  }
});

journey("an application is sent, held, sent again and accepted", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.answer({ position: jamsil, photos });
  await app.open("CentersAppliesIndex");
  await app.see("제휴 볼링장 신청 안내");

  // The button that opens the picker bears the name of the current choice, so the second call
  // starts from "구의 핀하우스". The visible filter skips the text fields of the form beneath.
  async function pick(from: string, name: string) {
    await app.press(from);
    const search = app.page.getByRole("textbox").filter({ visible: true });
    await search.fill(name);
    await search.press("Enter");
    await app.press(name);
  }
  await pick("볼링장 검색", "구의 핀하우스");
  await app.see("등록된 제휴 볼링장입니다.");
  await pick("구의 핀하우스", "대치 볼링클럽");

  await app.field("3자리").fill("12");
  // Both complaints must appear from one press, not the second after the first has been dealt
  // with.
  await app.press("신청하기");
  await app.see("유효하지 않은 사업자등록번호입니다.");
  await app.see("사업자등록증 사본을 첨부해주세요.");
  await app.field("3자리").fill("123");
  await app.field("2자리").fill("45");
  await app.field("5자리").fill("67890");
  await app.server.fail("apiv2/uploads/images", { times: 1, message: "잠시 후 올려주세요." });
  await addPhoto(app);
  await app.see("잠시 후 올려주세요.");
  await addPhoto(app);
  await storedPhotos(app).waitFor();
  await app.press("보기");
  await app.press("동의하기");
  await app.press("신청하기");
  // The first attempt doesn't reach the server and the confirmation stays open, so the next
  // attempt starts with "확인" alone.
  await app.cut("api/center/auth/register", 1);
  await app.press("확인");
  await app.see("알 수 없는 오류가 발생했습니다.");
  // This one arrives, but nobody hears of it: the application is found all the same.
  await app.loseAnswer("api/center/auth/register", 1);
  await app.pressTwice("확인");
  await app.see("심사대기중(2~3일소요).");
  // The attempt that was cut off isn't in this log. The one entry is the request whose answer was
  // lost; neither the double press nor finding the application again sent another.
  expect(await app.sent("api/center/auth/register")).toHaveLength(1);

  const [own] = await app.server.rows<{ auth_idx: number; center_idx: number }>(
    "select id as auth_idx, center_id as center_idx from center_applications where member_id = ?",
    people.second,
  );
  const auth_idx = own?.auth_idx;
  // State F puts the application on hold. The comment must reach the applicant, and the digits
  // entered earlier must still be in the form for sending it again.
  const onHold = { auth_idx, state: "F", comment: "사진이 흐립니다." };
  await app.server.control("centers/review", onHold);
  await app.start();
  await app.open("CentersAppliesIndex", { center_idx: own?.center_idx });
  await app.see("사진이 흐립니다.");
  expect(await app.field("5자리").inputValue()).toBe("67890");
  await app.press("신청하기");
  await app.press("확인");
  await app.see("심사대기중(2~3일소요).");

  // Acceptance is what opens the management pages to the applicant. The app starts anew so that it
  // reads the changed state.
  await app.server.control("centers/review", { auth_idx, state: "T" });
  await app.start();
  await app.open("CentersAppliesIndex");
  await app.press("볼링장관리");
  await app.press("관리");
  await app.see("운영진관리");
});
