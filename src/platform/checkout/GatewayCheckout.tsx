import IMP, { type IMPData } from "iamport-react-native";
import { useRef, useState } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";

import { paymentResult } from "./paymentResult";
import type { CheckoutProps, GatewayResponse } from "./types";

/** The real gateway, through its own package. Phones only. */
export default function GatewayCheckout({
  service,
  request,
  merchantCode,
  tierCode,
  label,
  loading,
  onResult,
}: CheckoutProps & { merchantCode: string }) {
  // A copy, as the package writes its redirect address into the request.
  const [data] = useState(() => ({ ...request }));
  const hasReported = useRef(false);

  // The page may report twice, by a message and by its redirect; a payment must be settled once.
  function report(response: GatewayResponse) {
    if (hasReported.current) return;
    hasReported.current = true;
    if (service === "payment") return onResult(paymentResult(response, request));
    // The message has a boolean where the redirect has the text.
    onResult(response.success === true ? { ...response, success: "true" } : response);
  }

  const common = { userCode: merchantCode, tierCode, loading: <>{loading}</>, callback: report };
  // The package's types require fields that the gateway itself treats as optional.
  return (
    <View style={classes("flex")} aria-label={label}>
      {service === "payment" ? (
        <IMP.Payment {...common} data={data as IMPData.PaymentData} />
      ) : (
        <IMP.Certification {...common} data={data as IMPData.CertificationData} />
      )}
    </View>
  );
}
