import type { ReactNode } from "react";

/** Field names are the gateway's own; a field without a value is not sent. */
export interface PaymentData {
  pg: string;
  pay_method: string;
  /** The order's id or code. */
  merchant_uid: string | number;
  name: string;
  /** Won. */
  amount: number;
  buyer_name?: string;
  buyer_tel?: string;
  buyer_email?: string;
  /** The scheme with which a card or bank app returns to ours. */
  app_scheme: string;
  digital: boolean;
  m_redirect_url?: string;
  niceMobileV2?: boolean;
  escrow?: boolean;
}

export interface CertificationRequest {
  pg: string;
}

/** The gateway's result, with any further fields as they came. */
export interface GatewayResponse {
  imp_uid?: string;
  merchant_uid?: string;
  /** A payment reports in either of these two, as text or boolean; a certification in `success`, as text. */
  imp_success?: string | boolean;
  success?: string | boolean;
  error_code?: string;
  error_msg?: string;
  [field: string]: unknown;
}

export type CheckoutProps = (
  | { service: "certification"; request: CertificationRequest }
  | { service: "payment"; request: PaymentData }
) & {
  /** By default the main merchant code of the settings. */
  merchantCode?: string;
  /** The sub-merchant who is paid, if any. */
  tierCode?: string;
  label: string;
  /** Shown until the gateway's page has loaded. */
  loading: ReactNode;
  onResult: (result: GatewayResponse) => void;
};
