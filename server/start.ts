import { once } from "node:events";

import { openCommunity } from "./community.ts";
import { loadFeatures } from "./features.ts";
import { serveBuild } from "./http/build.ts";
import { forwardTo } from "./http/bundler.ts";
import { createTovrinServer } from "./http/server.ts";
import { registerTestControls } from "./routes.ts";
import { closeStore } from "./store.ts";

interface Options {
  port: number;
  /** The built web app to serve. */
  app?: string;
  /** Or the bundler to forward to, while developing. */
  bundler?: string;
  /** Answers the controls for tests. */
  test?: boolean;
}

export async function start({ port, app, bundler, test = false }: Options) {
  await loadFeatures();
  if (test) registerTestControls();
  openCommunity();

  const source = app ? serveBuild(app) : bundler ? forwardTo(bundler) : undefined;
  const { server, close } = createTovrinServer({ app: source, test });
  server.listen(port);
  await once(server, "listening");
  const address = server.address();

  return {
    port: typeof address === "object" && address ? address.port : port,
    async stop() {
      await close();
      closeStore();
    },
  };
}

/** From here on only Ctrl-C or a request to terminate ends the process. */
export function runUntilSignal(server: { stop(): Promise<void> }): void {
  // A request's errors are caught where it is handled; those of timers and listeners arrive here.
  // Transactions are synchronous and roll back, so the store is sound and the server can go on.
  process.on("uncaughtException", (error) => console.error("Uncaught:", error));
  // With nobody left to read the log, each failed write would be logged in turn, without end.
  for (const log of [process.stdout, process.stderr]) log.on("error", () => undefined);
  // "disconnect": the tests that started it have gone without stopping it.
  for (const signal of ["SIGINT", "SIGTERM", "disconnect"] as const)
    process.on(signal, () => void server.stop().finally(() => process.exit(0)));
}
