/** Removes the member's own account. */
export interface Withdrawal {
  mb_idx: string;
}
