/*
 * Plays the gallery's rewarded advertisement three times, closed early, failing to load and
 * watched to its end, and checks after each that a view is stored for the last one only.
 */
import { expect } from "vitest";

import { people } from "../../server/auth/demo.ts";
import { journey } from "../support/journey.ts";
import { closeAdEarly } from "../support/steps.ts";

journey("only an advertisement watched to its end is rewarded", async ({ app }) => {
  const views = () => app.server.rows("select member_id, action from ad_views");
  await app.signIn();
  await app.open("Gallery", { section: "media" });

  await app.press("보상 광고");
  await closeAdEarly(app);
  await app.see("끝까지 보지 않았습니다.");
  expect(await views()).toEqual([]);

  await app.answer({ advertisement: "fail" });
  await app.press("보상 광고");
  await app.see("앗! 광고를 불러오지 못했어요.");
  expect(await views()).toEqual([]);

  // Takes back the failure set above, so that the advertisement loads again.
  await app.answer({ advertisement: undefined });
  await app.press("보상 광고");
  await app.see("보상이 지급됩니다");
  await app.press("광고 닫기");
  await app.see("적립이 완료되었습니다.");
  expect(await views()).toEqual([{ member_id: people.demo, action: "gallery" }]);
});
