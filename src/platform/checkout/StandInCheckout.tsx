/*
 * Opens a web page for the service at the gateway's host and passes each object that the page
 * posts to `onResult`. A payment's message goes through paymentResult first, which ties it to the
 * order.
 */
import { config } from "@/core/config";
import { classes } from "@/core/styles";

import { WebPage } from "../webpage/WebPage";
import { paymentResult } from "./paymentResult";
import type { CheckoutProps } from "./types";

/** The local server's pages in place of the gateway's: the request goes in the query. */
export function StandInCheckout({
  service,
  request,
  merchantCode = config.services.gateway.merchantCode,
  label,
  loading,
  onResult,
}: CheckoutProps) {
  const query = new URLSearchParams({ merchant: merchantCode });
  for (const [name, value] of Object.entries(request)) {
    // String() would turn undefined into the text "undefined"; false and 0 do belong in the query.
    if (value !== undefined) query.set(name, String(value));
  }

  return (
    <WebPage
      uri={`${config.services.gateway.host}/${service}?${query.toString()}`}
      label={label}
      loading={loading}
      style={classes("flex")}
      onMessage={(message) => {
        // Text and numbers are ignored, and so is null, whose typeof is "object" as well.
        if (typeof message !== "object" || message === null) return;
        const result = { ...message };
        onResult(service === "payment" ? paymentResult(result, request) : result);
      }}
    />
  );
}
