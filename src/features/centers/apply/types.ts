import type { Id } from "@/core/wire";

import type { CenterFile, FileRemovals } from "../types";
import type { Draft } from "./draft";

/** All of the member's, or those for one centre. */
export interface ApplicationsRequest {
  center_idx?: Id;
}

/** A new application, or with its `auth_idx` a changed one. */
export interface ApplicationRequest extends Draft, FileRemovals {
  business_number: string[];
  /** Paths of the new photos. */
  brnFile: string[];
}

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
