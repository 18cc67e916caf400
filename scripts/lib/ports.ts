import { once } from "node:events";
import { createServer } from "node:net";

/** A free port, or the given one; undefined when that is taken. */
export async function freePort(port = 0): Promise<number | undefined> {
  const probe = createServer().listen(port);
  try {
    await once(probe, "listening");
  } catch {
    return undefined;
  }
  const address = probe.address();
  probe.close();
  return typeof address === "object" ? address?.port : undefined;
}
