/*
 * Opens the gallery's HTML sample and checks that its markup shows as text and links while its
 * scripts stay without effect, judged by an unchanged page title.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";

journey("what a member wrote as HTML is shown, but never runs", async ({ app }) => {
  // The wait begins before the page opens, or the image's response could be missed.
  const missing = app.page.waitForResponse(/none\.jpg/);
  await app.open("Gallery", { section: "content" });
  await app.see("3월 정기전 안내");
  const title = await app.page.title();

  const danger = app.page.getByText("위험한 링크는 글만 남습니다");
  expect(await app.page.getByRole("link").and(danger).count()).toBe(0);
  await danger.click();
  await missing;
  expect(await app.page.title()).toBe(title);

  await app.press("클럽 페이지");
  expect(await app.asked("links")).toMatchObject([{ url: "tovrin://club/12" }]);
});
