/*
 * Drives the kit's gallery and measures what is on the screen: whether elements lie inside the
 * window, where text ends, which colours are drawn. Journeys change the window's size or press
 * Tab, and then compare positions or typed text with what they were before. Positions that may
 * still be moving are polled, while the text in fields is read once.
 */
import sharp from "sharp";
import { expect } from "vitest";

import { journey } from "../support/journey.ts";
import { isInWindow } from "../support/layout.ts";

journey("tabs keep their panels apart, and Tab turns no page of a carousel", async ({ app }) => {
  await app.open("Gallery", { section: "lists" });
  await app.press("탭과 캐러셀");
  await app.field("클럽 찾기").fill("핀크러시");
  await app.press("친구");
  expect(await app.field("친구 찾기").inputValue()).toBe("");

  const firstStep = app.page.getByRole("button", { name: "1단계 마치기" });
  await firstStep.focus();
  // The next button in tab order may sit on a page outside the window, and a browser scrolls to
  // what it focuses; the first step must stay in view all the same.
  await app.page.keyboard.press("Tab");
  await app.settle();
  expect(await isInWindow(app.page.getByText("1단계 마치기"))).toBe(true);

  await app.press("1단계 마치기");
  await app.press("2단계 마치기");
  await expect.poll(() => isInWindow(app.page.getByText("3단계 마치기"))).toBe(true);
});

journey(
  "everything follows a change of the window's width, and keeps its state",
  async ({ app }) => {
    await app.signIn();
    await app.press("마이볼링");
    await app.open("Gallery", { section: "fields" });
    await app.field("새 클럽 이름").fill("핀크러시");
    await app.page.setViewportSize({ width: 320, height: 844 });
    await app.settle();
    expect(await app.field("새 클럽 이름").inputValue()).toBe("핀크러시");

    await app.press("뒤로");
    await app.settle();
    expect(await isInWindow(app.page.getByRole("tab").getByText("볼링장"))).toBe(true);

    // The same places as after a start in the narrow window.
    const places = () =>
      app.page
        .getByText(/^(Best|200-up|All cover)$/)
        .evaluateAll((texts) =>
          texts.map((text) => Math.round(text.getBoundingClientRect().right)),
        );
    const resized = await places();
    // Two empty lists would compare equal further down, so the measure must first be shown to find
    // some text.
    expect(resized).not.toEqual([]);
    await app.start();
    await app.press("마이볼링");
    await expect.poll(places).toEqual(resized);
  },
);

journey.for(["FormPage", "FormList"])(
  "%s keeps the focused field and its footer above the keyboard",
  async (kind, { app }) => {
    await app.open("Gallery", { section: "keyboard" });
    if (kind === "FormList") await app.press("FormList 보기");
    await app.field("6번 선수").click();
    // The shorter window stands in for an open keyboard. It comes after the click, so the field
    // already has the focus when the room shrinks.
    await app.page.setViewportSize({ width: 390, height: 480 });
    await app.settle();
    expect(await isInWindow(app.field("6번 선수"))).toBe(true);
    expect(await isInWindow(app.page.getByRole("button", { name: /보기$/ }))).toBe(true);
  },
);

journey("a collapsible makes room for its content, and keeps what was typed", async ({ app }) => {
  await app.open("Gallery", { section: "keyboard" });
  const below = async () => (await app.field("1번 선수").boundingBox())?.y ?? 0;
  const closed = await below();
  await app.press("Collapsible");
  await app.field("팀 이름").fill("핀크러시");
  await expect.poll(below).toBeGreaterThan(closed + 80);

  await app.press("Collapsible");
  await expect.poll(below).toBe(closed);
  // Focus is still on the header just pressed, so Tab must skip the hidden 팀 이름 and land in 1번 선수.
  await app.page.keyboard.press("Tab");
  await app.page.keyboard.type("김볼러");
  expect(await app.field("1번 선수").inputValue()).toBe("김볼러");

  await app.press("Collapsible");
  expect(await app.field("팀 이름").inputValue()).toBe("핀크러시");
});

journey("the transparent header's arrow shows on a white page", async ({ app }) => {
  await app.open("Gallery", { section: "media" });
  const arrow = app.page.getByTestId("transparent-header").getByLabel("뒤로");
  const { channels } = await sharp(await arrow.screenshot()).stats();
  // One dark pixel and one nearly white one are both needed: a blank picture has no dark minimum,
  // and a dark one no bright maximum.
  expect(channels[0]?.min).toBeLessThan(160);
  expect(channels[0]?.max).toBeGreaterThan(240);
});
