import { useEffect } from "react";

import { leaguePayments } from "@/features/leagues/payment/queries";
import { lessonPayments } from "@/features/lessons/payment/queries";

import { onForeground } from "../useForeground";

/** What the product's servers don't know yet is sent at the start, at each sign-in and on each return. */
export function useUnreportedPayments(memberId: string | undefined): void {
  useEffect(() => {
    if (!memberId) return;
    function send() {
      void leaguePayments.sendAll();
      void lessonPayments.sendAll();
    }
    send();
    return onForeground(send);
  }, [memberId]);
}
