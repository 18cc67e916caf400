import { setTimeout as wait } from "node:timers/promises";

import { Refusal } from "../refusal.ts";
import { onReset } from "../store.ts";

/** What a test wants to go wrong with a path. */
interface Fault {
  path: string;
  /** Milliseconds before the answer. */
  delay: number;
  /** Refuses with this status; without one, the request is only slow. */
  status?: number;
  message: string;
  /** How often; without a number, until the next reset. */
  times?: number;
}

let faults: Fault[] = [];
onReset(() => (faults = []));

export const addFault = (fault: Fault) => void faults.push(fault);
export const clearFaults = () => void (faults = []);

export async function applyFault(pathname: string): Promise<void> {
  const found = faults.find(({ path, times }) => pathname.startsWith(`/${path}`) && times !== 0);
  if (!found) return;
  if (found.times !== undefined) found.times--;
  await wait(found.delay);
  if (found.status) throw new Refusal(found.message, { status: found.status });
}
