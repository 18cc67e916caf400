import { startBench } from "../../server/testing/bench.ts";

export type Server = Awaited<ReturnType<typeof startServer>>;

/** The local server with the built app, and what a journey does to it behind the app's back. */
export async function startServer(build: string) {
  const bench = await startBench(undefined, ["--app", build]);
  const { control } = bench;

  return {
    ...bench,

    /** All data as it was at first. */
    reset: () => control("reset"),

    /** The next request with this login hears that it has expired. */
    expire: (token: string) => control("session/end", { token }),

    /** Refuses requests whose path begins so: `fail("api/club/join", { times: 1 })`. */
    fail: (path: string, how: { status?: number; message?: string; times?: number } = {}) =>
      control("stumble", { path, status: 500, ...how }),

    /** Answers requests whose path begins so only after some milliseconds. */
    delay: (path: string, delay: number, times?: number) =>
      control("stumble", { path, delay, times }),

    /** Ends what `fail` and `delay` began. */
    recover: () => control("stumble/clear"),

    setting: (key: string, value: unknown) => control("setting", { key, value }),
  };
}
