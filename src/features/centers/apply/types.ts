import type { Id } from "@/core/wire";

import type { CenterFile } from "../types";

/** A member's application for a centre to become a partner. */
export interface CenterApplication {
  auth_idx: Id;
  center_idx: Id;
  center_name: string;
  addr1?: string | null;
  addr2?: string | null;
  /** Groups of 3, 2 and 5 digits joined by "-". */
  business_number?: string | null;
  /** Photos of the business registration certificate. */
  brnFile?: CenterFile[] | null;
  /** "W" waiting for review, "F" on hold, "T" a partner. */
  state: string;
  /** Why it is on hold. */
  comment?: string | null;
}
