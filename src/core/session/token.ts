import { secrets } from "@/platform/secrets";

const KEY = "token";

/** Reads wait for the writes before them, and a late write never undoes a newer one. */
let last: Promise<unknown> = Promise.resolve();

function enqueue<Result>(step: () => Promise<Result>): Promise<Result> {
  const result = last.then(step, step);
  last = result;
  return result;
}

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
