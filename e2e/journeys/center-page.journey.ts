/*
 * Looks at a centre's page from the ways people arrive at it: a shared link, a route within the
 * app, a link to a post and a sign-in over the open page. Expected values such as the telephone
 * number, coordinates and post title are read from the database, so they follow the stored data.
 * What the page hands to the phone, links and shares, is collected in a log that the journeys read
 * back. Cuts and stubs shape a single read while the rest of the page goes on working.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { places } from "../../server/centers/demo.ts";
import { pullDown } from "../support/gestures.ts";
import { journey } from "../support/journey.ts";

journey("a shared link opens a centre: photos, map, call and share", async ({ app }) => {
  const [center] = await app.server.rows<{ tel: string; latitude: number; longitude: number }>(
    "select * from centers where id = ?",
    places.home,
  );
  await app.start(`/center/detail?center_idx=${places.home}`);
  await app.answer({ links: { canOpen: true } });
  await app.see("자동기록 볼링장");
  // The anchors demand the whole text, so longer labels containing the word don't count. A guest
  // must not see this one.
  await app.seeNo(/^관리$/);

  await app.press("자동기록 설명");
  await app.see("[LPS score]");
  await app.page.keyboard.press("Escape");
  await app.press("운영정보 1 크게 보기");
  await app.see("1 / 2");
  await app.press("사진 공유");
  // The share is recorded some time after the press, so the log is polled instead of read once.
  await expect.poll(async () => JSON.stringify(await app.asked("share"))).toMatch(/fees-\d+\.jpg/);
  await app.press("닫기");
  // The viewer covers the page; waiting for it to go keeps the next click from landing on it.
  await app.page.getByLabel("사진 보기", { exact: true }).waitFor({ state: "hidden" });

  const map = app.page.frameLocator("iframe[title=지도]");
  await map.getByLabel(`위도 ${center?.latitude}, 경도 ${center?.longitude}`).waitFor();
  const body = map.locator("body");
  await body.click();
  // Waits for the tap to be recorded before the drag begins, so the order of the links below is
  // certain.
  await expect.poll(async () => JSON.stringify(await app.asked("links"))).toContain("map.kakao");
  // A drag is no tap.
  await body.dragTo(body, { sourcePosition: { x: 50, y: 50 }, targetPosition: { x: 150, y: 90 } });
  await app.press("전화 걸기");
  // The log is searched as JSON, so an address ends at its closing quote. The exact pair also
  // proves that the drag opened nothing: it would have added a third entry.
  const opened = JSON.stringify(await app.asked("links")).match(/(https|tel):[^"]+/g);
  expect(opened).toEqual([
    `https://map.kakao.com/link/map/${encodeURIComponent("잠실 스트라이크센터")},${center?.latitude},${center?.longitude}`,
    `tel:${center?.tel}`,
  ]);

  await app.press("공유");
  await app.press("라인");
  // The page's address travels inside another link in encoded form, so it must be decoded before
  // it can be compared.
  await expect
    .poll(async () => decodeURIComponent(JSON.stringify((await app.asked("links")).at(-1))))
    .toContain(`center/detail?center_idx=${places.home}`);
});

journey("a failed load is retried, and a bare record shows what it has", async ({ app }) => {
  await app.signIn();
  await app.cut("api/center/detail");
  await app.open("CentersNavigation", { center_idx: "7" });
  await app.see("다시 시도");

  // The Swedish locale writes dates as year-month-day, which is the form of the schedule's keys.
  // The Seoul time zone keeps the date right on a machine elsewhere. The last two characters, "05"
  // of "2026-03-05", name the day to press.
  const tomorrow = new Date(Date.now() + 86_400_000).toLocaleDateString("sv", {
    timeZone: "Asia/Seoul",
  });
  // Zero lanes must hide the lane row, and a null file list must not break the page. The signed-in
  // member is among the reporters, which brings up the manage button. Today has no entry, so the
  // schedule first says that it is empty.
  await app.stub("api/center/detail", {
    data: {
      center_idx: 7,
      center_name: "빈 볼링장",
      lane_cnt: "0",
      file: null,
      reporterList: [{ member_idx: people.demo, nick_name: "하늘" }],
      schedule: { [tomorrow]: [{ game_time: "19:30", club_name: "핀터지" }] },
    },
  });
  await app.press("다시 시도");
  await app.see("등록된 클럽 일정이 없습니다.");
  await app.seeNo("레인수");
  await app.see(/^관리$/);
  await app.press(tomorrow.slice(-2));
  await app.see("핀터지");
});

journey("the page leads to its board; a link to a post shows the post alone", async ({ app }) => {
  // Newest first, so the destructured row is a post that the board shows near its top.
  const [post] = await app.server.rows<{ id: number; board_id: number; title: string }>(
    `select posts.* from posts join boards on boards.id = board_id
     where boards.center_id = ? and deleted_at is null order by written_at desc`,
    places.home,
  );
  if (!post) throw new Error("The centre's board is empty.");
  await app.start();
  await app.openLink(`tovrin://center/${places.home}/board/${post.board_id}/${post.id}`);
  await app.see(post.title);
  await app.press("뒤로");
  await app.seeNo(post.title);
  // Opening the post by link and going back must not load the centre's page on the way.
  expect(await app.sent("api/center/detail")).toEqual([]);

  await app.open("CentersNavigation", { center_idx: places.home });
  await app.press("잠실 스트라이크센터 게시판 바로가기");
  await app.see(post.title);
  await app.seeNo("클럽볼링일정");
  await app.press("뒤로");
  await app.see("클럽볼링일정");
});

journey(
  "a pull reads the page and its board link again; a club's card opens the club",
  async ({ app }) => {
    await app.open("CentersNavigation", { center_idx: places.home });
    await app.see("잠실 스트라이크센터 게시판 바로가기");
    // Settling first keeps the pull from overlapping a load that is still running.
    const pull = async () => {
      await app.settle();
      await pullDown(app);
    };

    await app.cut("api/center/detail");
    // The page and its board link are read separately. Here the page's read fails while the other
    // says that there is no board, so the link must vanish although the rest of the page stays.
    await app.stub(`apiv2/centers/${places.home}/posts/config`, { isUseBoard: "F" });
    await pull();
    await app.seeNo("잠실 스트라이크센터 게시판 바로가기");
    // Waits until the failed read is over; before that, the content might still be there merely
    // because nothing had come back.
    await app.page.getByRole("progressbar").waitFor({ state: "hidden" });
    await app.see("자동기록 볼링장");

    await app.reconnect();
    await app.page.getByText("#상주클럽").filter({ visible: true }).click();
    await app.seeNo("클럽볼링일정");
    await app.see("잠실 스트라이커즈");
    await app.press("뒤로");
    await app.see("클럽볼링일정");
  },
);

journey("a manager who signs in over the open page can manage it", async ({ app }) => {
  await app.open("CentersNavigation", { center_idx: places.managed });
  await app.see("클럽볼링일정");
  await app.seeNo(/^관리$/);
  // Signing in happens on top of the open page, which is not opened again: it has to notice the
  // new member by itself.
  await app.open("AuthNavigation");
  await app.submitLogin();
  await app.see(/^관리$/);
});
