import { LessonApiClient } from "@/core/api/client";
import { keptUntilSent } from "@/core/keptUntilSent";
import { navigate, navigationRef } from "@/core/navigation/navigate";
import {
  announce,
  signedIn,
  UnreportedPayment,
  verdictOf,
  type Verdict,
} from "@/core/paymentReports";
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

/** By code: the member was asked about them since the start. */
const asked = new Set<string>();

/** The checkout of an order is about to open. */
export const keepOpen = (memberId: string, order: OwnOrder) =>
  kept.keep(memberId, { id: order.code, order });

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
  { code, name, price }: OwnOrder,
): Promise<Verdict | undefined> {
  if (!signedIn(memberId)) throw new Error("Somebody else's login would be refused.");
  let refusal: Verdict | undefined;
  try {
    const request = { merchant_uid: code, amount: price };
    if (await checkOrder(request, { untilDecided: true })) return undefined;
  } catch (error) {
    refusal = verdictOf(error);
    if (!refusal) throw error;
  }

  await dropOpen(memberId, code);
  if (refusal?.isPaid) {
    void invalidateLessons();
    return refusal;
  }
  // It may have been paid before, but its checkout can't be opened again to find out.
  const reason = refusal?.message || "더 이상 결제할 수 없는 주문입니다.";
  const message = `${name}\n\n${reason}\n이미 결제하셨다면 고객센터로 문의해주세요.`;
  return { isPaid: false, message };
}

/**
 * The open order for the same choice, which a new one must not be paid beside. Rejects with what the
 * member must know first, and while nobody can tell.
 */
export async function findOpen(memberId: string, choice: string): Promise<OwnOrder | undefined> {
  const open = (await kept.list(memberId)).find(({ order }) => order.choice === choice);
  const verdict = open && (await verdictOn(memberId, open.order));
  if (verdict && (verdict.isPaid || !open.isDeclined)) throw new UnreportedPayment(verdict.message);
  return verdict ? undefined : open?.order;
}

/** On the way back from a bank's app, nobody must be led away from the checkout that sent them there. */
const isPaying = () => navigationRef.getCurrentRoute()?.name.startsWith("Payment");

/** Leads the member back to what they may have paid, once after each start. Rejects without an answer. */
export async function askAboutOpenOrders(memberId: string): Promise<void> {
  for (const open of await kept.list(memberId)) {
    const { id, order, isDeclined } = open;
    if (isDeclined || asked.has(id)) continue;
    if (isPaying()) return;
    const verdict = await verdictOn(memberId, order);
    if (verdict) {
      announce(verdict);
      continue;
    }

    const user = signedIn(memberId);
    if (!user || asked.has(id) || isPaying()) return;
    asked.add(id);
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
