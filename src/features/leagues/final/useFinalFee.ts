/*
 * Creates the order for an entry's fee and passes its id, with the competition's details, to the
 * payment screen.
 */
import { useQuery } from "@tanstack/react-query";

import { navigate } from "@/core/navigation/navigate";

import { paymentMethodsQuery, useCreateOrder } from "../queries";
import type { LeagueFinalGroup } from "./types";

/** Orders the fee of the final and goes on to the choice of a payment method. */
export function useFinalFee(final: LeagueFinalGroup, groupMemberId: number) {
  // Read before the press, so that the methods can go along with the navigation; if they have not
  // arrived by then, `paymentsMethod` is `undefined`.
  const { data: paymentsMethod } = useQuery(paymentMethodsQuery());
  const { leagueId, league, price, title } = final;
  const { mutate, isPending } = useCreateOrder(leagueId);

  function pay() {
    mutate(
      { groupMemberId, price, final: true },
      {
        onSuccess(order) {
          // Without an order id there is nothing to pay, so the member stays on the current
          // screen.
          if (!order?.id) return;
          navigate(["LeagueNavigation", "Payment"], {
            orderId: order.id,
            league: {
              id: leagueId,
              title: league.title,
              center: { name: league.center.name },
              price,
            },
            register: { groups: [{ title }] },
            paymentsMethod,
            final: true,
          });
        },
      },
    );
  }

  return { pay, isOrdering: isPending };
}
