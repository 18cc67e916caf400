/*
 * Pins how answers are read: numbers may come as text, but an order check needs an id and the
 * right code and price. `imp_success` outranks `success`, so "false" beside "true" is unpaid.
 */
import { expect, test } from "vitest";

import { isPaid, matchesOrder } from "./rules";

test.each([
  [{ id: 1, code: "77", price: 15000 }, true],
  [{ id: 1, code: 77, price: "15000" }, true],
  [{ code: "77", price: 15000 }, false],
  [{ id: 1, code: "78", price: 15000 }, false],
  [{ id: 1, code: "77", price: 1 }, false],
  [null, false],
])("the order check %j passes: %s", (check, passes) => {
  expect(matchesOrder(check, { merchant_uid: "77", amount: 15000 })).toBe(passes);
});

test.each([
  [{ imp_success: "true" }, true],
  [{ imp_success: true }, true],
  [{ success: true }, true],
  [{ imp_success: "false", success: "true" }, false],
  [{ imp_success: false }, false],
  [{}, false],
])("%j is paid: %s", (response, paid) => {
  expect(isPaid(response)).toBe(paid);
});
