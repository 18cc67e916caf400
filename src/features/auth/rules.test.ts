import { expect, test } from "vitest";

import { emailRules } from "./rules";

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
  expect(emailRules.pattern.value.test(text)).toBe(valid);
});
