import type { Id } from "../../../core/wire.ts";

export type OrderType = "Lesson" | "Voucher";
export type RefundState = "request" | "accept" | "complete" | "reject";

/** What is sure to be there in an order that has just been made. */
export interface NewOrder {
  code: string;
  name: string;
  type: OrderType;
  /** Won, set by the server. */
  price: number;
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

export interface OrderCheck {
  id?: Id | null;
  code?: Id;
  price?: number | string;
}
