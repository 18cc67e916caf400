import type { Id } from "../../../core/wire.ts";
import type { GatewayResponse, PaymentData } from "../../../platform/checkout/types.ts";

export type OrderType = "Lesson" | "Voucher";
export type RefundState = "request" | "accept" | "complete" | "reject";

interface Purchase {
  name: string;
  price: number;
  tovrinUserId?: string;
}

export interface LessonPurchase extends Purchase {
  type: "Lesson";
  registId: Id;
}

export interface VoucherPurchase extends Purchase {
  type: "Voucher";
  voucherProductId: Id;
}

/** What is sure to be there in an order that has just been made. */
export interface NewOrder {
  code: string;
  name: string;
  type: OrderType;
  /** Won, set by the server. */
  price: number;
}

/** An order that this phone has made. */
export interface OwnOrder extends NewOrder {
  /** What the member has chosen, at which price. */
  choice: string;
}

/** The fields from `lessonCount` on are those of a lesson order. */
export interface LessonOrder extends NewOrder {
  id: Id;
  /** In the server's own words. */
  state: string;
  createdAt: string;
  updatedAt?: string | null;
  refundId?: Id | null;
  refundState?: RefundState | null;
  refundCreatedAt?: string | null;
  refundUpdatedAt?: string | null;
  /** What the server would refund now. */
  refundPrice?: number | null;
  lessonCount?: number | null;
  completeScheduleCount?: number | null;
  classId?: Id | null;
  title?: string | null;
  TeacherTovrinId?: Id | null;
  TeacherAvatar?: string | null;
  TeacherName?: string | null;
  classRegistId?: Id | null;
}

export interface RefundRequest {
  /** The order's `refundPrice`. */
  requestAmount?: number | null;
}

/** What the gateway was asked for, and what it has answered. */
export interface OrderPayment {
  orderCode: Id;
  price: number;
  log: { request: PaymentData; response: GatewayResponse };
}

export interface OrderCheck {
  id?: Id | null;
  code?: Id;
  price?: number | string;
}
