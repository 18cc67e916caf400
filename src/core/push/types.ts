import type { Flag, Id } from "../wire";

/** A row of "my/push/list". */
export interface PushItem {
  pm_idx: Id;
  push_contents: string;
  /** The link it leads to; the server spells it so. */
  push_landding: string;
  reg_date: string;
  is_read: Flag;
}
