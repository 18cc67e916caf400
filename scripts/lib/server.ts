/*
 * Runs the local server as a child process for one test run. Each start picks a free port and a
 * fresh temporary data folder, then waits until the server prints its address. The caller gets the
 * URL and must call stop(), which ends the process before it deletes the data.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtemp, rm } from "node:fs/promises";
import { createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { root } from "./environment.ts";
import { Failure } from "./tools.ts";

/** A free port, or the given one; undefined when that is taken. */
export async function freePort(port = 0): Promise<number | undefined> {
  const probe = createServer().listen(port);
  try {
    // A taken port makes the probe emit "error", which turns this wait into a rejection.
    await once(probe, "listening");
  } catch {
    return undefined;
  }
  // Read before closing, as a closed server has no address.
  const address = probe.address();
  probe.close();
  return typeof address === "object" ? address?.port : undefined;
}

export interface TestServer {
  url: string;
  stop(): Promise<void>;
}

/** A server of one's own, with the controls for tests and with data that end with it. */
export async function startTestServer(app: string): Promise<TestServer> {
  const port = (await freePort()) ?? 0;
  const data = await mkdtemp(join(tmpdir(), "tovrin-"));
  const child = spawn("node", ["server/main.ts", "--test", "--app", app], {
    cwd: root,
    env: { ...process.env, PORT: String(port), DATA: data },
    stdio: ["ignore", "pipe", "pipe"],
  });
  const endWithUs = () => child.kill();
  process.on("exit", endWithUs);

  let output = "";
  await new Promise<void>((resolve, reject) => {
    for (const stream of [child.stdout, child.stderr]) {
      stream.setEncoding("utf8").on("data", (text: string) => {
        // Output arrives in pieces that may split the address, so the whole text is searched each
        // time.
        output += text;
        if (output.includes(`localhost:${port}`)) resolve();
      });
    }
    // Once the address has been seen, this rejection has no effect.
    child.on("exit", () => reject(new Failure(`The local server did not start:\n${output}`)));
  });
  return {
    url: `http://localhost:${port}`,
    async stop() {
      process.off("exit", endWithUs);
      // A process that has already exited emits no second "exit", and waiting for one would hang.
      if (child.exitCode === null) {
        child.kill();
        await once(child, "exit");
      }
      await rm(data, { recursive: true, force: true });
    },
  };
}
