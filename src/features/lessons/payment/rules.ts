import type { AuthUser } from "@/core/session/types";
import type { GatewayResponse, PaymentData } from "@/platform/checkout/types";

import type { NewOrder, OrderCheck } from "../orders/types";

type Buyer = Partial<Pick<AuthUser, "member_name" | "phone" | "email">>;

export const buyerFields = (buyer: Buyer) => ({
  buyer_name: buyer.member_name || undefined,
  buyer_tel: buyer.phone || undefined,
  buyer_email: buyer.email || undefined,
});

/** The checkout fills in `m_redirect_url` by itself. */
export const toPaymentData = (order: NewOrder, buyer: Buyer): PaymentData => ({
  pg: "uplus",
  pay_method: "direct",
  merchant_uid: order.code,
  name: order.name,
  amount: order.price,
  ...buyerFields(buyer),
  app_scheme: "tovrin",
  digital: false,
  niceMobileV2: true,
  escrow: false,
});

/** Whether the server knows the order as it is about to be paid; it may answer numbers as text. */
export const matchesOrder = (
  check: OrderCheck | null | undefined,
  { merchant_uid, amount }: Pick<PaymentData, "merchant_uid" | "amount">,
) =>
  Boolean(check?.id) &&
  String(check?.code) === String(merchant_uid) &&
  Number(check?.price ?? NaN) === amount;

export const isPaid = ({ imp_success, success }: GatewayResponse) =>
  String(imp_success ?? success) === "true";

/** The member closed the checkout, and needs no telling. */
export const wasCancelled = ({ error_msg }: GatewayResponse) =>
  error_msg?.includes("(S053)") ?? false;
