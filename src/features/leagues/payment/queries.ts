import { apiClientV2, messageOf, wasAnswered } from "@/core/api/client";
import { useMutation } from "@/core/mutation";
import { QUERY_KEY, queryClient } from "@/core/query";
import { wait } from "@/core/utils/wait";
import type { GatewayResponse } from "@/platform/checkout/types";

interface Settlement {
  paymentLog: GatewayResponse;
  method: string;
  final?: true;
}

/** The money may be gone by now, and the server settles an order once: so silence is asked again. */
function report(settlement: Settlement, retries = 2): Promise<unknown> {
  return apiClientV2.post("/payments", settlement).catch(async (error: unknown) => {
    if (wasAnswered(error) || retries === 0) throw error;
    await wait(700);
    return report(settlement, retries - 1);
  });
}

/** Sends the checkout's result, whatever it is: only the server's answer counts. */
export const useSettlement = (leagueId: number) =>
  useMutation({
    mutationFn: (settlement: Settlement) => report(settlement),
    once: true,
    errorMessage: (error) =>
      wasAnswered(error)
        ? messageOf(error)
        : "결제 결과를 확인하지 못했습니다. 다시 시도해도 한 번만 결제됩니다.",
    // Also after a failure, which may only be a lost answer.
    onSettled: () => queryClient.invalidateQueries({ queryKey: QUERY_KEY.LEAGUES(leagueId).ROOT }),
  });
