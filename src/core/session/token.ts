import { secrets } from "@/platform/secrets";

import { createQueue } from "../utils/queue";

const KEY = "token";

/** Reads wait for the writes before them, and a late write never undoes a newer one. */
const enqueue = createQueue();

/** The login kept on this phone. */
export function readToken(): Promise<string | null> {
  return enqueue(() => secrets.get(KEY));
}

export function writeToken(token: string): Promise<void> {
  return enqueue(() => secrets.set(KEY, token));
}

export function removeToken(): Promise<void> {
  return enqueue(() => secrets.remove(KEY));
}
