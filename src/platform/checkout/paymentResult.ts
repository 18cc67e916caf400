import type { GatewayResponse, PaymentData } from "./types";

/** Whether a refusal means that the order is paid: "이미 결제된 주문입니다.", but not "이미 취소된 결제입니다.". */
export const saysPaid = (text = "") =>
  /이미.*(결제|처리)/.test(text) &&
  !/취소|환불|만료|한도|실패한|(진행|처리) ?중|하셨다면/.test(text);

/**
 * The gateway charges an order once. It refuses to charge it again in place of repeating its first result,
 * and does not name the order: whoever is told of this payment would take it for a failed one.
 */
export function paymentResult(
  response: GatewayResponse,
  { merchant_uid }: Pick<PaymentData, "merchant_uid">,
): GatewayResponse {
  const order = { merchant_uid: String(merchant_uid) };
  return saysPaid(response.error_msg)
    ? { ...order, imp_success: "true" }
    : { ...response, ...order };
}
