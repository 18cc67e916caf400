import { alert } from "@/platform/alert";
import { saysPaid } from "@/platform/checkout/paymentResult";

import { messageOf, wasAnswered } from "./api/client";
import { now } from "./clock";
import { keptUntilSent } from "./keptUntilSent";
import type { AuthUser } from "./session/types";
import { store } from "./store/store";
import { flash } from "./utils/flash";
import { createQueue } from "./utils/queue";

/** What the product's server has said of a payment; a refusal has its message. */
export interface Verdict {
  isPaid: boolean;
  message?: string;
}

/** Where an order stands before its checkout; "waiting": it is paid, and its report on the way. */
export type Opening = "free" | "paid" | "refused" | "waiting";

interface Kept<Report> {
  /** The order's. */
  id: string;
  report: Report;
  /** In ms; only while nobody knows how the checkout has ended. */
  openedAt?: number;
}

interface PaymentKind<Report> {
  /** Of the place on the phone. */
  name: string;
  /** Rejects without an answer until the server has decided: see the clients' option `untilDecided`. */
  send: (report: Report, member: AuthUser) => Promise<unknown>;
  /** Asks anew for what shows the order. */
  reload: (report: Report) => unknown;
}

/** In ms, between the tries while the app is open. */
const PAUSES = [1000, 2000, 5000, 15_000, 60_000];

/** In ms: a bank's app may approve a payment so long after its checkout was left. */
const MAY_STILL_BE_PAID = 15 * 60_000;

/** In ms: then nobody waits for the answer of a server that fails whenever it is asked. */
const IS_FORGOTTEN = 30 * 24 * 60 * 60_000;

/** For what must wait, as it would pay the same thing again or change its price. */
export class UnreportedPayment extends Error {}

export const messageOfOrder = (error: unknown) =>
  error instanceof UnreportedPayment ? error.message : messageOf(error);

/** The member, if requests carry their login now. */
export function signedIn(memberId: string): AuthUser | undefined {
  const { user, isRestoring } = store.getState().auth;
  return isRestoring || user?.member_idx !== memberId ? undefined : user;
}

/** None while the server has not decided. */
export function verdictOf(error: unknown): Verdict | undefined {
  if (!wasAnswered(error)) return undefined;
  const message = messageOf(error);
  // The answer to an earlier try was lost, or the gateway has told the server.
  return { isPaid: saysPaid(message), message };
}

/** Tells the member, wherever they are by now. */
export function announce(verdict: Verdict): void {
  if (verdict.isPaid) return flash("결제가 확인되었습니다.");
  alert({ title: "결제 확인", message: verdict.message || "결제를 접수하지 못했습니다." });
}

/**
 * The product's servers hear of a payment only from the app. So each report lies on the phone before
 * anything else happens, and is sent until the server has accepted or refused it: also after a restart,
 * and only with its member's login.
 */
export function createPaymentReports<Report>({ name, send, reload }: PaymentKind<Report>) {
  const kept = keptUntilSent<Kept<Report>>(`payments/${name}`);
  /** So that no report is on its way twice. */
  const enqueue = createQueue();
  const openCheckouts = new Set<string>();
  const followers = new Map<string, (verdict: Verdict) => void>();
  let timer: ReturnType<typeof setTimeout> | undefined;
  let failures = 0;

  async function settle(memberId: string, payment: Kept<Report>): Promise<Verdict | undefined> {
    const user = signedIn(memberId);
    if (!user) return undefined;

    const { id, report, openedAt } = payment;
    const verdict = await send(report, user).then((): Verdict => ({ isPaid: true }), verdictOf);
    const age = openedAt === undefined ? 0 : now().getTime() - openedAt;
    if (!verdict) {
      if (age > IS_FORGOTTEN) await kept.drop(memberId, id);
      return undefined;
    }

    const isLeft = !verdict.isPaid && openedAt !== undefined;
    if (isLeft && age < MAY_STILL_BE_PAID) return verdict;
    await kept.drop(memberId, id);
    if (isLeft) return verdict;
    reload(report);
    (followers.get(id) ?? announce)(verdict);
    return verdict;
  }

  /** Sends what waits for the signed-in member. Returns when each has been tried once. */
  const sendAll = (): Promise<void> =>
    enqueue(async () => {
      clearTimeout(timer);
      const memberId = store.getState().auth.user?.member_idx;
      if (!memberId) return;
      let isUndecided = false;
      for (const payment of await kept.list(memberId)) {
        if (openCheckouts.has(payment.id)) continue;
        if (!(await settle(memberId, payment))) isUndecided = true;
      }
      failures = isUndecided ? failures + 1 : 0;
      if (isUndecided) timer = setTimeout(sendAll, PAUSES[failures - 1] ?? PAUSES.at(-1));
    });

  return {
    sendAll,

    /**
     * Before a checkout opens, what an earlier one has left is sent. Only a "free" order may be paid now.
     * Should the checkout never tell how it ended, as when the phone ends the app behind a bank's, the
     * server is asked by `question`, which claims nothing.
     */
    open: (memberId: string, id: string, question?: Report): Promise<Opening> =>
      enqueue(async () => {
        const earlier = (await kept.list(memberId)).find((payment) => payment.id === id);
        if (earlier) {
          const verdict = await settle(memberId, earlier);
          if (verdict?.isPaid) return "paid";
          if (earlier.openedAt === undefined) return verdict ? "refused" : "waiting";
        }
        if (question) {
          openCheckouts.add(id);
          const payment = { id, report: question, openedAt: now().getTime() };
          await kept.keep(memberId, payment);
        }
        return "free";
      }),

    /** The checkout was left without an outcome. */
    leave(id: string): void {
      if (openCheckouts.delete(id)) void sendAll();
    },

    /** The checkout has failed. */
    async fail(memberId: string, id: string): Promise<void> {
      openCheckouts.delete(id);
      await kept.drop(memberId, id);
    },

    /** The gateway has taken the money. */
    async report(memberId: string, id: string, report: Report): Promise<void> {
      openCheckouts.delete(id);
      await kept.keep(memberId, { id, report });
      await sendAll();
    },

    /** Rejects while the server can't be told of a payment that meets the condition. */
    async requireReported(condition: (report: Report) => boolean): Promise<void> {
      await sendAll();
      const memberId = store.getState().auth.user?.member_idx;
      const payments = memberId ? await kept.list(memberId) : [];
      if (payments.some(({ report, openedAt }) => openedAt === undefined && condition(report)))
        throw new UnreportedPayment("결제 결과를 확인하고 있습니다. 잠시 후 다시 시도해주세요.");
    },

    /** `tell` takes the place of `announce` for one order, until the returned function is called. */
    follow(id: string, tell: (verdict: Verdict) => void): () => void {
      followers.set(id, tell);
      return () => {
        if (followers.get(id) === tell) followers.delete(id);
      };
    },
  };
}
