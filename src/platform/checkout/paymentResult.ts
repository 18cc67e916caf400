import type { GatewayResponse, PaymentData } from "./types";

/** Whether a refusal means that the order is paid: "이미 결제된 주문입니다.", but not "이미 취소된 결제입니다.". */
export const saysPaid = (text = "") => /이미.*결제/.test(text) && !/취소|환불/.test(text);

/**
 * The gateway charges an order once. It refuses to charge it again in place of repeating its first result,
 * and does not name the order: whoever is told of this payment would take it for a failed one.
 */
export function paymentResult(
  response: GatewayResponse,
  { merchant_uid }: Pick<PaymentData, "merchant_uid">,
): GatewayResponse {
  const { error_code, error_msg } = response;
  const isPaidAlready = error_msg ? saysPaid(error_msg) : error_code === "F1002";
  const order = { merchant_uid: String(merchant_uid) };
  return isPaidAlready ? { ...order, imp_success: "true" } : { ...response, ...order };
}
