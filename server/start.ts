import { once } from "node:events";

import { openCommunity } from "./community.ts";
import { loadFeatures } from "./features.ts";
import { serveBuild } from "./http/build.ts";
import { forwardTo } from "./http/bundler.ts";
import { createTovrinServer } from "./http/server.ts";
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
  openCommunity();

  const source = app ? serveBuild(app) : bundler ? forwardTo(bundler) : undefined;
  const server = createTovrinServer({ app: source, test });
  server.listen(port);
  await once(server, "listening");
  const address = server.address();

  return {
    port: typeof address === "object" && address ? address.port : port,
    async stop() {
      const closed = once(server, "close");
      server.close();
      server.closeAllConnections();
      await closed;
      closeStore();
    },
  };
}
