/*
 * Checks when a payment company's own merchant code replaces the main one.
 */
import { expect, test, vi } from "vitest";

import { getUserCode } from "./merchantCodes";

vi.mock("@/core/config", () => {
  const gateway = { merchantCode: "imp0", pgMerchantCodes: "kakao=imp1&uplus=imp2" };
  return { config: { services: { gateway } } };
});

// A tier or a certification leads back to imp0. So does paypal, which is listed but has no code
// set, and uplus, which has a code but isn't listed.
test.each([
  ["kakao", undefined, undefined, "imp1"],
  ["kakao", "001", undefined, "imp0"],
  ["kakao", undefined, "certification", "imp0"],
  ["paypal", undefined, undefined, "imp0"],
  ["uplus", undefined, undefined, "imp0"],
] as const)("%s with the tier %s and the type %s is paid to %s", (pg, tierCode, type, code) => {
  expect(getUserCode(pg, tierCode, type)).toBe(code);
});
