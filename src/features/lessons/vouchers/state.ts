/*
 * Names a voucher's state from its balance.
 */
import type { Voucher } from "./types";

/**
 * For an amount of 100,000, a balance of 100,000 reads 사용전, 40,000 reads 사용중 and 0 reads 사용완료.
 */
export function stateOf({ amount, balance }: Voucher): string {
  if (balance === 0) return "사용완료";
  return balance === amount ? "사용전" : "사용중";
}
