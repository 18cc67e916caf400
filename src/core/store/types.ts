import type { AuthUserAnswer } from "../session/types";

export interface BluepinInfo {
  totalBalance: number;
  /** Pins that expire within the current week. */
  weekExpiredPin: number;
}

interface Neighbourhood {
  sido: string;
  gugun: string;
  dong: string;
}

export interface UserLocationData {
  /** Empty until the member has set it. */
  residence?: Partial<Neighbourhood>;
  /** The centres where the member plays, in the member's order. */
  center?: ({ centerId: number; centerName: string } & Neighbourhood)[];
}

/** The answer of "my/push/cnt": the unread notifications, and the member as the server now has them. */
export interface PushCount {
  data: { push_count: number }[];
  params: Partial<AuthUserAnswer>;
}
