/*
 * Checks the patterns for e-mail addresses and new passwords against tables of sample texts and
 * expected answers.
 */
import { expect, test } from "vitest";

import { emailField, passwordRules } from "./rules";

// A quoted local part may hold a space, an unquoted one may not.
test.each([
  ["minji.kim@tovrin.example", true],
  ['"김 민지"@tovrin.example', true],
  ["minji@mail.tovrin.co.kr", true],
  ["minji@tovrin", false],
  ["minji@tovrin.k", false],
  ["minji..kim@tovrin.example", false],
  [".minji@tovrin.example", false],
  ["minji kim@tovrin.example", false],
  ["minji@@tovrin.example", false],
])("%s is an e-mail address: %s", (text, valid) => {
  expect(emailField.rules.pattern.value.test(text)).toBe(valid);
});

// The limits are tried from both sides: 7 characters fail and 8 pass, 20 pass and 21 fail.
test.each([
  ["strike7", false],
  ["strike70", true],
  ["7STRIKES", true],
  ["스트라이크!a1", true],
  ["12345678", false],
  ["strikes!", false],
  ["a1".repeat(10), true],
  ["a1".repeat(10) + "!", false],
])("%s can be chosen as a password: %s", (text, valid) => {
  expect(passwordRules.pattern.value.test(text)).toBe(valid);
});
