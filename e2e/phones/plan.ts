import type { RootEntry } from "../support/routeState.ts";

/** A row of the table of screens, with all that was looked up for it. */
export interface Visit {
  title: string;
  /** The path in front; none where a guest may be anywhere. */
  path?: string;
  entry: RootEntry;
  /** The member's login; none for a guest. */
  token?: string;
  /** The source of a pattern. */
  shows: string;
}

/** What `run.ts` hands into Jest's sandbox. */
export interface Plan {
  /** The build's settings, with the test server as every host. */
  expoConfig: object;
  visits: Visit[];
  listedPaths: string[];
}

declare global {
  var phonePlan: Plan;
  /** Node's own, from before the preset replaces them with mocks. */
  var nodeNetwork: Pick<typeof globalThis, "fetch" | "WebSocket" | "AbortController">;
}
