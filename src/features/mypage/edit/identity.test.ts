/*
 * Checks how a certified phone number is hyphenated, including numbers already hyphenated, too
 * short or null.
 */
import { expect, it } from "vitest";

import { certifiedFacts } from "./identity";

it.each([
  ["01012345678", "010-1234-5678"],
  ["0111234567", "011-123-4567"],
  ["010-1234-5678", "010-1234-5678"],
  ["12345", "12345"],
  [null, ""],
])("stores the certified phone %j as %j", (phone, stored) => {
  expect(certifiedFacts({ phone }).phone).toBe(stored);
});
