/*
 * Checks how the gallery's dialogs follow one another and how they are drawn. The journeys count
 * open dialogs as one gives way to the next, scroll a long one while its button stays reachable,
 * and compare single pixels at a rounded corner. What animates must be at rest before its pixels
 * are read.
 */
import sharp from "sharp";
import { expect } from "vitest";

import { journey } from "../support/journey.ts";
import { isInWindow } from "../support/layout.ts";

journey("a menu hands over to a question, and that to the answer", async ({ app }) => {
  const dialogs = app.page.getByRole("dialog");
  await app.open("Gallery", { section: "modals" });
  await app.press("메뉴에서 삭제까지");
  await app.press("삭제하기");
  await app.see("정말 삭제하시겠습니까?");
  // A count of one means the menu has gone, and is not merely covered by the question.
  expect(await dialogs.count()).toBe(1);
  await app.press("확인");
  await app.see("삭제되었습니다.");
  expect(await dialogs.count()).toBe(1);
  await app.press("확인");
  await app.seeNo("삭제되었습니다.");

  // The page below can be pressed again, and the back button closes the menu alone.
  await app.press("메뉴에서 삭제까지");
  await app.see("삭제하기");
  await app.page.goBack();
  await app.seeNo("삭제하기");
  await app.see("메뉴에서 삭제까지");
});

journey("a tall dialog scrolls above its buttons, under the toast before it", async ({ app }) => {
  await app.open("Gallery", { section: "modals" });
  await app.press("토스트와 긴 안내");
  const dialog = app.page.getByRole("dialog");
  await dialog.getByText("약관이 바뀌었습니다.").waitFor();

  const accept = dialog.getByRole("button", { name: "동의" });
  await expect.poll(() => isInWindow(accept)).toBe(true);
  expect(await isInWindow(dialog.getByText("제1조"))).toBe(true);
  await app.page.mouse.move(195, 400);
  await app.page.mouse.wheel(0, 5000);
  await expect.poll(() => isInWindow(dialog.getByText("제40조"))).toBe(true);
});

journey("the backdrop is no darker behind a dialog's rounded corners", async ({ app }) => {
  await app.open("Gallery", { section: "modals" });
  await app.press("TitledConfirmModal");
  const box = app.page.getByRole("dialog").getByText("리그 참가 신청").locator("../..");
  await app.page.waitForTimeout(700);
  // A trial click does Playwright's checks, among them that the box has stopped moving, without
  // pressing anything.
  await box.click({ trial: true });

  const { x = 0, y = 0, width = 0 } = (await box.boundingBox()) ?? {};
  const picture = await app.page.screenshot();
  const scale = await app.page.evaluate(() => devicePixelRatio);
  const colorAt = async (left: number) => {
    // The page is measured in CSS pixels and the picture in device pixels: at a ratio of 2, a box
    // top of 100 gives picture row 204.
    const point = { left: Math.round(left * scale), top: Math.round((y + 2) * scale) };
    return [
      ...(await sharp(picture)
        .extract({ ...point, width: 1, height: 1 })
        .raw()
        .toBuffer()),
    ];
  };
  // Just under the top edge, 2 pixels inside the right edge is still within the cut-off corner, so
  // it must match the backdrop 2 pixels outside.
  expect(await colorAt(x + width - 2)).toEqual(await colorAt(x + width + 2));
});
