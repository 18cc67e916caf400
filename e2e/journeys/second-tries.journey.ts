/*
 * Browser journeys for what a page does when a request fails, hangs or meets a lost connection.
 * Each one breaks part of the traffic, with a Playwright route or a helper of `app`, and then
 * checks what stays usable. The break is set up before the step that sends the request, because a
 * route has no hold on a request that has already gone out.
 */
import { expect } from "vitest";

import { places } from "../../server/centers/demo.ts";
import { leagues } from "../../server/leagues/demo.ts";
import { freePosts } from "../../server/posts/demo.ts";
import { journey } from "../support/journey.ts";
import { setVisibility } from "../support/steps.ts";

journey("a picture that failed is fetched again, and then gets its shape", async ({ app }) => {
  const [photo] = await app.server.rows<{ path: string }>(
    "select path from files where owner = 'post' and owner_id = ?",
    freePosts.bySecond,
  );
  // The route handler reads this flag at each request, so one handler serves both halves: it
  // aborts while the flag is true and lets requests through once it is false.
  let isOut = true;
  await app.page.route(`**${photo?.path}*`, (route) => (isOut ? route.abort() : route.fallback()));
  await app.open("PostsNavigation", { board_idx: "2", post_idx: String(freePosts.bySecond) });

  const first = app.page.getByLabel("사진 1 크게 보기");
  await first.waitFor();
  await app.page.getByLabel("사진 2 크게 보기").waitFor();
  // `count` doesn't wait, so both pictures' labels are awaited first. Otherwise a page that is
  // still empty would also give 0.
  expect(await first.locator("img").count()).toBe(0);
  await first.click();
  await app.see("1 / 2");
  await app.settle();
  expect(await app.page.getByRole("dialog").getByRole("progressbar").count()).toBe(0);
  await app.press("닫기");
  // No press follows this change, so the wait below passes only if the page asks for the picture
  // again by itself.
  isOut = false;
  await first.locator("img").waitFor();
  // The ratio is polled because the shape may change after the image appears. A box of 300 by 300
  // gives 1 and keeps the poll going, one of 300 by 200 gives 1.5 and ends it.
  await expect
    .poll(() => first.boundingBox().then((box) => (box?.width ?? 0) / (box?.height ?? 1)))
    .not.toBe(1);
});

journey("a photo that never arrives holds back no other", async ({ app }) => {
  const [photo] = await app.server.rows<{ path: string }>(
    "select path from files where owner = 'post' and owner_id = ?",
    freePosts.bySecond,
  );
  // A handler that does nothing leaves the request pending. The page gets neither a picture nor an
  // error, unlike with `abort`.
  await app.page.route(`**${photo?.path}*`, () => undefined);
  await app.open("PostsNavigation", { board_idx: "2", post_idx: String(freePosts.bySecond) });
  await app.page.getByLabel("사진 2 크게 보기").locator("img").waitFor();
});

journey(
  "the viewer waits for no other photo, and says when it could not share",
  async ({ app }) => {
    await app.signIn();
    await app.open("CentersNavigation", { center_idx: places.home });
    const second = await app.page
      .getByLabel("운영정보 2 크게 보기")
      .locator("img")
      .getAttribute("src");
    await app.page.route(`**${new URL(second ?? "").pathname}*`, () => undefined);
    await app.press("운영정보 1 크게 보기");
    await app.see("1 / 2");
    await app.page.getByRole("dialog", { name: "사진 보기" }).locator("img").first().waitFor();

    await app.page.route(/fees-[\d-]+\.jpg/, (route) => route.abort());
    await app.press("사진 공유");
    await app.see("사진을 공유하지 못했습니다.");
    expect(await app.asked("share")).toEqual([]);
  },
);

journey("a return without a connection takes nothing away", async ({ app }) => {
  const outage = "알 수 없는 오류가 발생했습니다.";
  await app.signIn();
  await app.see("핀상점");
  await app.open(["LeagueNavigation", "Show"], { leagueId: leagues.organised });
  await app.see("대회관리");
  await app.see("참가신청하기");
  await app.settle();

  // The line is cut while the page is hidden, so it is the return to visible that meets the
  // outage.
  await setVisibility(app, "hidden");
  await app.cut("api");
  // A toast can come and go between two checks, so an observer notes it, and `||=` keeps the note
  // once it is true. The text is passed as an argument because the function runs in the browser,
  // where `outage` doesn't exist.
  await app.page.evaluate((text) => {
    const noted = Object.assign(window, { hasToast: false });
    new MutationObserver(() => {
      noted.hasToast ||= document.body.innerText.includes(text);
    }).observe(document.body, { childList: true, subtree: true });
  }, outage);
  await setVisibility(app, "visible");
  await app.settle();
  await app.see("대회관리");
  await app.see("참가신청하기");
  expect(await app.page.evaluate(() => "hasToast" in window && window.hasToast)).toBe(false);
});

journey("a failed balance leaves the way to the pins' history", async ({ app }) => {
  await app.signIn();
  await app.server.fail("apiv2/bluepin/balances", { status: 400 });
  await app.open("Profile");
  await app.see("보유핀을 불러오지 못했습니다.");
  await app.press("내역보기");
  await app.see("핀 충전");
});
