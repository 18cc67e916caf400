/*
 * Describes the vouchers, their payments, the products on sale and the terms as the lesson API
 * returns them.
 */
import type { Id } from "../../../core/wire.ts";

export interface VoucherPayment {
  id: Id;
  amount: number;
  order: { createdAt: string; name: string; code: string };
}

/** Credit for lessons, in won. */
export interface Voucher {
  id: Id;
  amount: number;
  /**
   * What is left of `amount`: equal to it means unused, 0 means used up.
   */
  balance: number;
  createdAt: string;
  /** Only in the detail. */
  voucherPayments?: VoucherPayment[] | null;
}

export interface VoucherProduct {
  id: Id;
  /**
   * Both the price of the order and the sum on the card's face.
   */
  amount: number;
}

export interface VoucherTerms {
  contents?: string | null;
}
