import { afterAll } from "vitest";

import { startTestServer, type TestServer } from "./testServer.ts";

/** A server that all tests of a file share: await it at the top of the file. */
export async function startFileServer(): Promise<TestServer> {
  const server = await startTestServer();
  afterAll(server.stop);
  return server;
}
