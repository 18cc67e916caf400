/*
 * Maps refund states to labels, undefined for an unknown one, and treats a discount price of 0 as
 * no discount.
 */
import type { LessonPrice } from "./types";

const refundLabels = new Map([
  ["request", "환불 요청"],
  ["accept", "환불 승인"],
  ["complete", "환불 완료"],
  ["reject", "환불 거절"],
]);

export const convertRefundState = (state?: string | null) => refundLabels.get(state ?? "");

/** The discounted price, where one applies. */
export const salePriceOf = ({ discount, discountPrice }: LessonPrice): number | undefined =>
  (discount && discountPrice) || undefined;
