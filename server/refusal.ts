export interface RefusalDetails {
  /** Also the status of the HTTP answer; 400 unless something else is said. */
  status?: number;
  /** What the app tells refusals apart by, such as "NO_MATCH". Phones drop it when `data` comes along. */
  code?: string | number;
  data?: unknown;
  params?: unknown;
}

/** A request that is turned down, with a text the user can read. Whatever it has written is undone. */
export class Refusal extends Error {
  readonly details: RefusalDetails;

  constructor(message: string, details: RefusalDetails = {}) {
    super(message);
    this.details = details;
  }
}

export function refuse(message: string, details?: RefusalDetails): never {
  throw new Refusal(message, details);
}

/** Turns down somebody who lacks the right. */
export function forbid(message: string): never {
  return refuse(message, { status: 403 });
}

/** Asks somebody who is not signed in to do so. */
export const refuseGuest = () => refuse("로그인 후 이용할 수 있습니다.", { status: 401 });
