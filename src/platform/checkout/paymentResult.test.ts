import { expect, test } from "vitest";

import { paymentResult } from "./paymentResult";

const order = { merchant_uid: 77 };
const again = { error_code: "F1002", error_msg: "이미 결제가 이루어진 거래건입니다." };

test.each([
  { success: false, ...again },
  { imp_uid: "", merchant_uid: "", imp_success: "false", ...again },
  { success: false, error_code: "F1002" },
])("an order that is refused with %j is paid", (response) => {
  expect(paymentResult(response, order)).toEqual({ merchant_uid: "77", imp_success: "true" });
});

test.each([
  { imp_uid: "i", success: true },
  { success: false, error_msg: "사용자가 결제를 취소하였습니다. (S053)" },
  { success: false, error_msg: "이미 취소된 결제입니다." },
  { success: false, error_code: "F1002", error_msg: "한도를 초과했습니다." },
])("%j is handed over as it came, with its order", (response) => {
  expect(paymentResult(response, order)).toEqual({ ...response, merchant_uid: "77" });
});
