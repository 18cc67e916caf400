/*
 * Puts an order to the lesson server and mounts the gateway's checkout only once the answer is
 * `free` and payable. An order found `paid` or `waiting` goes on to the result page instead, and a
 * refusal leads back. The answer comes from `orderCheckQuery`, which may also keep the order on
 * the phone as open; `onResult` ends that by reporting the payment or dropping the order.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";

import { messageOf, watchLogout } from "@/core/api/client";
import { goBackOrHome } from "@/core/navigation/navigate";
import { useBackButton } from "@/core/navigation/useBackButton";
import { useInFront } from "@/core/navigation/useInFront";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { alert } from "@/platform/alert";
import { askToLeave } from "@/platform/checkout/askToLeave";
import { Checkout } from "@/platform/checkout/Checkout";
import { getUserCode } from "@/platform/checkout/merchantCodes";
import type { GatewayResponse } from "@/platform/checkout/types";
import { LoadingOverlay } from "@/ui/loading/LoadingOverlay";

import { invalidateLessons } from "../queries";
import type { PaymentRoutes } from "../routes";
import { dropOpen } from "./openOrders";
import { orderCheckQuery, reportPayment } from "./queries";
import { isPaid, wasCancelled } from "./rules";

const FAILED = "결제에 실패했습니다. 다시 시도해주세요.";

/** Checks the order with the lesson server, then runs the gateway's checkout. */
export default function Payment({ route, navigation }: StackScreenProps<PaymentRoutes, "Payment">) {
  const { paymentData, tierCode, order: ownOrder } = route.params;
  const user = useUser();
  const order = useQuery(orderCheckQuery(paymentData, ownOrder, route.key, user?.member_idx));
  // Passed uncalled, so that React runs it once on mount and keeps the function it returns.
  const [hasLoggedOut] = useState(watchLogout);
  const hasEnded = useRef(false);
  const { state, isPayable } = order.data ?? {};
  const hasPassed = state === "free" && isPayable === true;
  const isPaidAlready = state === "paid" || state === "waiting";
  // A query without a member is disabled and stays pending, so it counts as no refusal. `{ state:
  // "free", isPayable: false }` does count as one.
  const isRefused = !order.isPending && !hasPassed && !isPaidAlready;

  const inFront = useInFront();
  const back = () => inFront(goBackOrHome);
  // The result may arrive while the question is still open. The ref is read when the member
  // answers, so leaving does not step back a second time.
  useBackButton(() => askToLeave(() => hasEnded.current || back()), hasPassed);

  const reportRefusal = useEffectEvent(() => {
    if (hasLoggedOut()) return;
    if (order.isError) {
      alert({ title: "", message: messageOf(order.error) || FAILED });
      // It may have been paid elsewhere.
      void invalidateLessons();
      back();
    } else if (state === "refused") {
      // The member has been told by now.
      back();
    } else {
      alert({ title: "", message: FAILED, buttons: [{ text: "확인", onPress: back }] });
    }
  });
  useEffect(() => {
    // The effect event reads the newest values without being a dependency, so the refusal is told
    // once, when the flag turns true.
    if (isRefused) reportRefusal();
  }, [isRefused]);

  const showResult = useEffectEvent(() => {
    const response = { merchant_uid: String(paymentData.merchant_uid) };
    navigation.replace("PaymentResult", { response, paymentData });
  });
  useEffect(() => {
    if (isPaidAlready) showResult();
  }, [isPaidAlready]);

  function onResult(response: GatewayResponse) {
    // A ref changes at once, unlike state, so a second result is ignored even before the next
    // render.
    if (hasEnded.current || !user) return;
    hasEnded.current = true;
    if (isPaid(response)) {
      void reportPayment(user.member_idx, paymentData, response);
      navigation.replace("PaymentResult", { response, paymentData });
      return;
    }
    // An unpaid end is an end too: the order is dropped, or the member would be asked about it
    // after the next start.
    void dropOpen(user.member_idx, String(paymentData.merchant_uid));
    if (!wasCancelled(response)) alert({ title: "", message: response.error_msg || FAILED });
    back();
  }

  if (!hasPassed) return null;
  return (
    <SafeAreaView edges={["left", "right"]} style={classes("flex")}>
      <Checkout
        service="payment"
        label="결제"
        request={paymentData}
        merchantCode={getUserCode(paymentData.pg, tierCode)}
        tierCode={tierCode}
        loading={<LoadingOverlay />}
        onResult={onResult}
      />
    </SafeAreaView>
  );
}
