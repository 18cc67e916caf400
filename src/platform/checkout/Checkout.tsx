import type { ReactNode } from "react";

import { config } from "@/core/config";
import { classes } from "@/core/styles";

import { WebPage } from "../webpage/WebPage";

interface CheckoutProps {
  service: "certification" | "payment";
  /** The gateway's own parameters of the request. */
  request: Record<string, string | number>;
  label: string;
  /** Shown until the gateway's page has loaded. */
  loading: ReactNode;
  /** What the gateway says at the end, field by field as it comes. */
  onResult: (result: Partial<Record<string, unknown>>) => void;
}

/** The payment gateway's page, which takes payments and certifies people by their phone. */
export function Checkout({ service, request, label, loading, onResult }: CheckoutProps) {
  const { host, merchantCode } = config.services.gateway;
  const query = new URLSearchParams({ merchant: merchantCode });
  for (const [name, value] of Object.entries(request)) query.set(name, String(value));

  return (
    <WebPage
      uri={`${host}/${service}?${query.toString()}`}
      label={label}
      loading={loading}
      style={classes("flex")}
      onMessage={(message) => {
        if (typeof message === "object" && message !== null) onResult({ ...message });
      }}
    />
  );
}
