import { setTimeout as wait } from "node:timers/promises";

import { Refusal } from "../refusal.ts";
import { onReset } from "../store.ts";

/** What a test wants to go wrong with a path. */
export interface Stumble {
  path: string;
  /** Milliseconds before the answer. */
  delay: number;
  /** Refuses with this status; without one, the request is only slow. */
  status?: number;
  message: string;
  /** How often; without a number, until the next reset. */
  times?: number;
}

let stumbles: Stumble[] = [];
onReset(() => (stumbles = []));

export const addStumble = (stumble: Stumble) => void stumbles.push(stumble);
export const clearStumbles = () => void (stumbles = []);

export async function stumble(pathname: string): Promise<void> {
  const found = stumbles.find(({ path, times }) => pathname.startsWith(`/${path}`) && times !== 0);
  if (!found) return;
  if (found.times !== undefined) found.times--;
  await wait(found.delay);
  if (found.status) throw new Refusal(found.message, { status: found.status });
}
