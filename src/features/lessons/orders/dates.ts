/*
 * Formats when an order or its refund last changed, falling back to its creation.
 */
import dayjs from "dayjs";

import type { LessonOrder } from "./types";

const MINUTE = "YYYY-MM-DD HH:mm";

export const changedAt = (order: LessonOrder, form = MINUTE) =>
  dayjs(order.updatedAt || order.createdAt).format(form);

export function refundChangedAt(order: LessonOrder): string {
  // dayjs(undefined) would give the current time.
  const at = order.refundUpdatedAt || order.refundCreatedAt;
  return at ? dayjs(at).format(MINUTE) : "";
}
