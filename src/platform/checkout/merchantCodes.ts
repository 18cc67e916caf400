import { config } from "@/core/config";

/** These payment companies are reached under a merchant code of their own. */
const WITH_OWN_CODE = [
  "kakao",
  "paypal",
  "mobilians",
  "naverpay",
  "smilepay",
  "chai",
  "alipay",
  "payple",
];

/** The merchant code for a checkout; the main one stands in for a code that is not set. */
export function getUserCode(
  pg: string,
  tierCode?: string,
  type: "payment" | "certification" = "payment",
): string {
  const { merchantCode, pgMerchantCodes } = config.services.gateway;
  const hasOwnCode = !tierCode && type === "payment" && WITH_OWN_CODE.includes(pg);
  return (hasOwnCode && new URLSearchParams(pgMerchantCodes).get(pg)) || merchantCode;
}
