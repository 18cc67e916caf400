import { apiClientV2, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { createPaymentReports } from "@/core/paymentReports";
import { QUERY_KEY, queryClient } from "@/core/query";

import type { PaymentReport } from "../types";

interface Settlement extends PaymentReport {
  leagueId: number;
}

const report = ({ leagueId: _, ...settlement }: Settlement, untilDecided: boolean) =>
  apiClientV2.post<unknown, PaymentReport>("/payments", settlement, { untilDecided });

const reload = ({ leagueId }: Settlement) =>
  queryClient.invalidateQueries({ queryKey: QUERY_KEY.LEAGUES(leagueId).ROOT });

export const leaguePayments = createPaymentReports<Settlement>({
  name: "leagues",
  send: (settlement) => report(settlement, true),
  reload,
});

/** Before the same fee could be ordered once more, or changed. */
export const requireReported = (id: number) =>
  leaguePayments.requireReported(({ leagueId }) => leagueId === id);

/** A checkout that claims to have failed is reported, too: only the server's answer counts. */
export const useFailedCheckout = () =>
  useMutation({
    mutationFn: (settlement: Settlement) => report(settlement, false),
    once: true,
    errorMessage: (error) =>
      wasAnswered(error)
        ? messageOf(error)
        : "결제 결과를 확인하지 못했습니다. 다시 시도해도 한 번만 결제됩니다.",
    reload,
  });
