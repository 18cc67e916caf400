import type { Flag, Id } from "../wire";

export interface PushToken {
  /** The phone's push subscription. */
  tokenId: string;
}

/** Marks a notice, or all of them, as read or as deleted. */
export interface PushStatus {
  pm_idx?: Id;
  all?: true;
  is_read?: Flag;
  is_del?: Flag;
  /** The push subscription of the phone on which the notice was tapped. */
  token_id?: string;
}

/** A row of "my/push/list". */
export interface PushItem {
  pm_idx: Id;
  push_contents: string;
  /** The link it leads to; the server spells it so. */
  push_landding: string;
  reg_date: string;
  is_read: Flag;
}
