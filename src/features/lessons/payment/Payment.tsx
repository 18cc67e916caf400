import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { SafeAreaView } from "react-native-safe-area-context";

import { messageOf, watchLogout } from "@/core/api/client";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { alert } from "@/platform/alert";
import { Checkout } from "@/platform/checkout/Checkout";
import { getUserCode } from "@/platform/checkout/merchantCodes";
import type { GatewayResponse } from "@/platform/checkout/types";
import { leave } from "@/ui/headers/back";
import { LoadingOverlay } from "@/ui/loading/LoadingOverlay";

import type { PaymentRoutes } from "../routes";
import { orderCheckQuery, recordPayment } from "./queries";
import { isPaid, matchesOrder, wasCancelled } from "./rules";

const FAILED = "결제에 실패했습니다. 다시 시도해주세요.";

/** Checks the order with the lesson server, then runs the gateway's checkout. */
export default function Payment({ route, navigation }: StackScreenProps<PaymentRoutes, "Payment">) {
  const { paymentData, tierCode } = route.params;
  const user = useUser();
  const check = useQuery({ ...orderCheckQuery(paymentData, route.key), enabled: Boolean(user) });
  const [hasLoggedOut] = useState(watchLogout);
  const hasEnded = useRef(false);
  const hasPassed = check.isSuccess && matchesOrder(check.data, paymentData);
  const isRefused = !check.isPending && !hasPassed;

  function back() {
    if (navigation.isFocused()) leave(navigation);
  }

  const reportRefusal = useEffectEvent(() => {
    if (hasLoggedOut()) return;
    if (check.isError) {
      alert({ title: "", message: messageOf(check.error) || FAILED });
      back();
    } else {
      alert({ title: "", message: FAILED, buttons: [{ text: "확인", onPress: back }] });
    }
  });
  useEffect(() => {
    if (isRefused) reportRefusal();
  }, [isRefused]);

  function onResult(response: GatewayResponse) {
    if (hasEnded.current) return;
    hasEnded.current = true;
    if (isPaid(response)) {
      void recordPayment(paymentData, response);
      navigation.replace("PaymentResult", { response, paymentData });
      return;
    }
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
