/*
 * Uploads picked photos in the gallery and checks how many are stored, counted and sent. One
 * journey holds an upload open while another fails; the other journey checks that a double press
 * leads to one upload.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";

const drawn = (name: string) => `/images/drawn/banner/${name}.jpg`;

journey(
  "when one upload of several fails, the others arrive and it can be tried again",
  async ({ app }) => {
    const stored = app.page.getByLabel("사진 삭제");
    const firstAnswer = Promise.withResolvers<void>();
    await app.page.route(
      "**/uploads/images",
      async (route) => {
        await firstAnswer.promise;
        await route.continue();
      },
      { times: 1 },
    );
    await app.signIn();
    await app.open("Gallery", { section: "media" });

    await app.answer({ photos: [drawn("gift-tile"), drawn("strike-tile")] });
    await app.press("2/10");
    await app.see("4/10");
    // The held upload has not reached the server yet, so this single failure is left for the third
    // photo.
    await app.server.fail("apiv2/uploads/images", { message: "잠시 후 올려주세요.", times: 1 });
    await app.answer({ photos: [drawn("trophy-tile")] });
    await app.press("4/10");
    await app.see("잠시 후 올려주세요.");
    await app.see("4/10");

    firstAnswer.resolve();
    // Two photos were there at the start and two more were picked, so 4 are stored once the held
    // one is let through.
    await expect.poll(() => stored.count()).toBe(4);
    await app.pressTwice("4/10");
    await expect.poll(() => stored.count()).toBe(5);
    await app.see("5/10");
    // Three openings of the picker: for two photos, for the one that failed, and once for the
    // double press.
    expect(await app.asked("photos")).toHaveLength(3);
  },
);

journey("the source sheet closes on a picked photo and uploads it once", async ({ app }) => {
  await app.signIn();
  await app.open("Gallery", { section: "media" });
  await app.answer({ photos: [drawn("gift-tile")] });
  await app.press("사진 고르기");
  await app.pressTwice("앨범에서 선택");
  await app.seeNo("앨범에서 선택");
  expect(await app.sent("apiv2/uploads/images")).toHaveLength(1);
  await app.page.locator("img[src*='comment']").waitFor();
});
