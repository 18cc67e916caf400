import type { Id } from "@/core/wire";
import type { PickedCenter } from "@/features/centers/types";

import type { CreatedMember } from "../types";

export interface AdminParams {
  club_idx: Id;
  /** The club was founded just now. */
  created?: boolean;
  /** Handed back by `UnauthCreate`. */
  unauth?: CreatedMember[];
}

/** Its screens read the club's id with `useStackId("clubId")`. */
export type AdminRoutes = {
  /** `center` is handed back by the centre picker. */
  Admin: { club_idx?: Id; center?: PickedCenter } | undefined;
  AdminHandi: { club_idx?: Id } | undefined;
  AdminAver: { club_idx?: Id } | undefined;
};
