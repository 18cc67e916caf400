/*
 * Types an address into the gallery's e-mail field, reads it back, and expects the clear button to
 * empty it.
 */
import { expect } from "vitest";

import { journey } from "../support/journey.ts";

journey("a field keeps what was typed, and its button clears it", async ({ app }) => {
  await app.open("Gallery", { section: "fields" });
  await app.field("이메일").fill("ball@tovrin.app");
  expect(await app.field("이메일").inputValue()).toBe("ball@tovrin.app");
  await app.press("지우기");
  expect(await app.field("이메일").inputValue()).toBe("");
});
