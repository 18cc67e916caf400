import type { AuthUserAnswer } from "../session/types";
import type { Id } from "../wire";

export interface BluepinInfo {
  totalBalance: number;
  /** Pins that expire within the current week. */
  weekExpiredPin: number;
}

export interface Neighbourhood {
  sido: string;
  gugun: string;
  dong: string;
}

export interface ActivityCenter extends Partial<Neighbourhood> {
  centerId: Id;
  centerName: string;
}

export interface UserLocationData {
  /** Empty until the member has set it. */
  residence?: Partial<Neighbourhood>;
  /** The centres where the member plays, in the member's order. */
  center?: ActivityCenter[];
}

/** The answer of "my/push/cnt": the unread notifications, and the member as the server now has them. */
export interface PushCount {
  data: { push_count: number }[];
  params: Partial<AuthUserAnswer>;
}
