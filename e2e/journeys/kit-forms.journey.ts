/*
 * Tries the gallery's form fields: messages appear on submitting or typing and go once their cause
 * is mended, and a search drops the focus without delay.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";

journey("a form says what is wrong, until it is mended", async ({ app }) => {
  await app.open("Gallery", { section: "fields" });
  await app.press("클럽 등록");
  await app.see("클럽 이름을 입력해주세요.");
  await app.see("활동 지역을 선택해주세요.");

  await app.field("새 클럽 이름").fill("이름이 너무 긴 볼링 클럽");
  await app.see("클럽 이름은 10자까지 입력할 수 있어요.");
  // The message has to go while typing, without another press of the button.
  await app.field("새 클럽 이름").fill("핀크러시");
  await app.seeNo("클럽 이름은 10자까지 입력할 수 있어요.");

  await app.page.getByRole("combobox", { name: "활동 지역" }).click();
  await app.press("부산");
  await app.seeNo("활동 지역을 선택해주세요.");
  await app.press("클럽 등록");
  await app.see("부산 핀크러시 클럽이 생겼습니다.");
});

journey("a search gives up the focus at once, not amid the next word", async ({ app }) => {
  await app.open("Gallery", { section: "fields" });
  const search = app.field("볼링장 이름이나 지역");
  await search.fill("잠실");
  // The whole sequence runs inside the page, so no round trip to the test can hide a delay. Enter
  // has to remove the focus at once; a blur left to a timer would strike after the field was
  // focused again and make later false.
  const hadFocus = await search.evaluate(async (field: HTMLElement) => {
    field.dispatchEvent(new KeyboardEvent("keydown", { key: "Enter", bubbles: true }));
    const afterEnter = document.activeElement === field;
    field.focus();
    // Runs after any timer that the key has started.
    await new Promise((resolve) => setTimeout(resolve));
    return { afterEnter, later: document.activeElement === field };
  });
  expect(hadFocus).toEqual({ afterEnter: false, later: true });
  await app.see("찾은 말: 잠실");
});
