import { useEffect } from "react";

import { leaguePayments } from "@/features/leagues/payment/queries";
import { askAboutOpenOrders } from "@/features/lessons/payment/openOrders";
import { lessonPayments } from "@/features/lessons/payment/queries";

import { onForeground } from "../useForeground";

/** What the product's servers don't know yet is sent at the start, at each sign-in and on each return. */
export function useUnreportedPayments(memberId: string | undefined): void {
  useEffect(() => {
    if (!memberId) return;
    const id = memberId;
    function send() {
      void leaguePayments.sendAll();
      void lessonPayments
        .sendAll()
        .then(() => askAboutOpenOrders(id))
        // The next return asks again.
        .catch(() => undefined);
    }
    send();
    return onForeground(send);
  }, [memberId]);
}
