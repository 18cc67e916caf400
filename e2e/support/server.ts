import { startTestServer } from "../../server/testing/testServer.ts";

export type Server = Awaited<ReturnType<typeof startServer>>;

/** The local server with the built app, and what a journey does to it behind the app's back. */
export async function startServer(build: string) {
  const server = await startTestServer(undefined, ["--app", build]);
  const { control } = server;

  return {
    ...server,

    /** All data as it was at first. */
    reset: () => control("reset"),

    /** The next request with this login hears that it has expired. */
    expire: (token: string) => control("session/end", { token }),

    /** Refuses requests whose path begins so: `fail("api/club/join", { times: 1 })`. */
    fail: (path: string, how: { status?: number; message?: string; times?: number } = {}) =>
      control("fault", { path, status: 500, ...how }),

    /** Answers requests whose path begins so only after some milliseconds. */
    delay: (path: string, delay: number, times?: number) =>
      control("fault", { path, delay, times }),

    /** Ends what `fail` and `delay` began. */
    recover: () => control("fault/clear"),

    setting: (key: string, value: unknown) => control("setting", { key, value }),
  };
}
