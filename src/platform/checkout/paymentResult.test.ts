/*
 * Pins down which of the gateway's refusals count as a paid order. The first group of messages
 * must turn into a success, the second must keep its fields and only gain the order.
 */
import { expect, test } from "vitest";

import { paymentResult } from "./paymentResult";

const order = { merchant_uid: 77 };

test.each([
  "이미 결제가 이루어진 거래건입니다.",
  "이미 결제된 주문입니다.",
  "이미 결선 참가비를 결제했습니다.",
  "이미 처리된 주문입니다.",
  "결제에 실패하였습니다. 이미 결제된 주문입니다.",
])("an order that is refused with %j is paid", (error_msg) => {
  const refusal = { success: false, error_code: "F1002", error_msg };
  // toEqual also proves that the refusal's own success, code and message are gone.
  expect(paymentResult(refusal, order)).toEqual({ merchant_uid: "77", imp_success: "true" });
});

// The first has no message and the second lacks "이미". The rest have it, but also a word that rules
// payment out, such as "취소", "한도" or "진행 중".
test.each([
  { imp_uid: "i", success: true },
  { success: false, error_msg: "사용자가 결제를 취소하였습니다. (S053)" },
  { success: false, error_msg: "이미 취소된 결제입니다." },
  { success: false, error_msg: "이미 진행 중인 결제가 있습니다." },
  { success: false, error_msg: "이미 결제가 진행중인 주문입니다." },
  { success: false, error_msg: "이미 처리중인 요청입니다." },
  { success: false, error_msg: "이미 결제에 실패한 주문입니다." },
  { success: false, error_msg: "이미 결제 한도를 초과했습니다." },
  { success: false, error_msg: "주문이 만료되었습니다. 이미 결제하셨다면 문의해주세요." },
])("%j is handed over as it came, with its order", (response) => {
  expect(paymentResult(response, order)).toEqual({ ...response, merchant_uid: "77" });
});
