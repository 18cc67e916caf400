/*
 * Checks `isOlder` with pairs of versions, in both directions and when equal.
 */
import { expect, test } from "vitest";

import { isOlder } from "./version";

// As text, "3.10.0" would sort before "3.9.0". A requirement that isn't a version demands no
// update.
test.each([
  ["3.9.0", "3.10.0", true],
  ["3.10.0", "3.9.0", false],
  ["3.9.0", "3.9.1", true],
  ["3.9.0", "4.0.0", true],
  ["4.0.0", "3.99.99", false],
  ["3.9.0", "3.9.0", false],
  ["3.9.0", "", false],
  ["3.9.0", "soon", false],
])("installed %s, required %s: an update is needed: %s", (installed, required, needed) => {
  expect(isOlder(installed, required)).toBe(needed);
});
