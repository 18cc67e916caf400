import { lazy, Suspense } from "react";

import { config } from "@/core/config";

import { StandInCheckout } from "./StandInCheckout";
import type { CheckoutProps } from "./types";

const GatewayCheckout = lazy(() => import("./GatewayCheckout"));

/** Takes a payment or certifies a person: at the gateway with a merchant code, else at the stand-in. */
export function Checkout(props: CheckoutProps) {
  const merchantCode = props.merchantCode || config.services.gateway.merchantCode;
  if (merchantCode === "") return <StandInCheckout {...props} />;
  return (
    <Suspense fallback={props.loading}>
      <GatewayCheckout {...props} merchantCode={merchantCode} />
    </Suspense>
  );
}
