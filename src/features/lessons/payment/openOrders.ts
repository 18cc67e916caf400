import { LessonApiClient } from "@/core/api/client";
import { keptUntilSent } from "@/core/keptUntilSent";
import { navigate } from "@/core/navigation/navigate";
import { announce, UnreportedPayment, verdictOf, type Verdict } from "@/core/paymentReports";
import { store } from "@/core/store/store";
import { alert } from "@/platform/alert";
import type { PaymentData } from "@/platform/checkout/types";

import type { OrderCheck, OwnOrder } from "../orders/types";
import { invalidateLessons } from "../queries";
import { matchesOrder, toPaymentData } from "./rules";

interface OpenOrder {
  id: string;
  order: OwnOrder;
  /** The member says that it was not paid. */
  isDeclined?: boolean;
}

/**
 * The orders whose checkout has not told how it ended: the phone may have ended the app behind a bank's, or
 * the member went back too early. The lesson server would take a question for a payment, so only the
 * gateway can tell; it charges an order once, however often that is opened.
 */
const kept = keptUntilSent<OpenOrder>("checkouts/lessons");

/** By code: their checkout has opened since the start, or the member was asked about them. */
const seenSinceStart = new Set<string>();

/** The checkout of an order is about to open. */
export function keepOpen(memberId: string, order: OwnOrder): Promise<void> {
  seenSinceStart.add(order.code);
  return kept.keep(memberId, { id: order.code, order });
}

/** The checkout has told how it ended. */
export const dropOpen = kept.drop;

/** Whether the server knows the order as it is about to be paid. */
export async function checkOrder(
  request: Pick<PaymentData, "merchant_uid" | "amount">,
  options?: { untilDecided: boolean },
): Promise<boolean> {
  const path = `/orders/${encodeURIComponent(request.merchant_uid)}/check?price=${request.amount}`;
  return matchesOrder(await LessonApiClient.get<OrderCheck | null>(path, options), request);
}

/** What the server has decided of an open order, which ends it; nothing if it can still be paid. */
async function verdictOn(
  memberId: string,
  { code, price }: OwnOrder,
): Promise<Verdict | undefined> {
  const verdict = await checkOrder(
    { merchant_uid: code, amount: price },
    { untilDecided: true },
  ).then(
    (isPayable) => (isPayable ? undefined : { isPaid: false }),
    (error: unknown) => {
      const refusal = verdictOf(error);
      if (!refusal) throw error;
      return refusal;
    },
  );
  if (verdict) await dropOpen(memberId, code);
  if (verdict?.isPaid) void invalidateLessons();
  return verdict;
}

/**
 * The open order for the same thing, which a new one must not be paid beside. Rejects if it turns out to
 * be paid, and while nobody can tell.
 */
export async function findOpen(
  memberId: string,
  { type, itemId }: Pick<OwnOrder, "type" | "itemId">,
): Promise<OwnOrder | undefined> {
  for (const { order } of await kept.list(memberId)) {
    if (order.type !== type || String(order.itemId) !== String(itemId)) continue;
    const verdict = await verdictOn(memberId, order);
    if (!verdict) return order;
    if (verdict.isPaid) throw new UnreportedPayment(verdict.message);
  }
  return undefined;
}

/** Leads the member back to what they may have paid, once after each start. Rejects without an answer. */
export async function askAboutOpenOrders(memberId: string): Promise<void> {
  for (const open of await kept.list(memberId)) {
    const { id, order, isDeclined } = open;
    if (isDeclined || seenSinceStart.has(id)) continue;
    const verdict = await verdictOn(memberId, order);
    if (verdict?.isPaid) announce(verdict);
    if (verdict) continue;

    const { user } = store.getState().auth;
    if (user?.member_idx !== memberId || seenSinceStart.has(id)) return;
    seenSinceStart.add(id);
    alert({
      title: "결제 확인",
      message: `${order.name}\n\n결제가 완료되었는지 확인하지 못했습니다. 결제 화면에서 확인하시겠습니까?\n이미 결제하셨다면 다시 청구되지 않습니다.`,
      buttons: [
        {
          text: "아니오",
          style: "cancel",
          onPress: () => void kept.keep(memberId, { ...open, isDeclined: true }),
        },
        {
          text: "확인하기",
          onPress: () =>
            navigate(["PaymentNavigator", "Payment"], {
              paymentData: toPaymentData(order, user),
              order,
            }),
        },
      ],
    });
    return;
  }
}
