/*
 * Runs the real server as a child process and checks that bad input, stray errors and signals
 * neither crash it nor open what should be closed. Most tests share one child, started before them
 * with a data folder of its own, so each must leave it running. The test that ends the server
 * starts another for itself.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtemp, rm } from "node:fs/promises";
import { get, type IncomingMessage } from "node:http";
import { networkInterfaces, tmpdir } from "node:os";
import { join } from "node:path";

import { afterAll, beforeAll, expect, test } from "vitest";
import { WebSocket } from "ws";

/** A signal makes a timer throw, and leaves a promise rejected. */
const sabotage = `process.on("SIGUSR2", () => setTimeout(() => {
  Promise.reject(new Error("planted rejection"));
  throw new Error("planted throw");
}))`;

/** The server as `npm start` runs it: without --test. */
async function startPlainServer() {
  const data = await mkdtemp(join(tmpdir(), "tovrin-"));
  const child = spawn(
    process.execPath,
    [`--import=data:text/javascript,${encodeURIComponent(sabotage)}`, "server/main.ts"],
    { env: { ...process.env, PORT: "0", DATA: data } },
  );
  let log = "";
  child.stderr.on("data", (text: Buffer) => (log += text.toString()));
  // PORT 0 lets the system choose a free port, so the address is read from the first output. This
  // wait also holds the tests back until the server has printed it.
  const [line] = (await once(child.stdout, "data")) as [Buffer];
  const url = /http:\S+/.exec(line.toString())?.[0] ?? "";

  async function openSocket() {
    const socket = new WebSocket(`${url}/documents`);
    await once(socket, "open");
    return socket;
  }
  async function stop() {
    child.kill("SIGKILL");
    await rm(data, { recursive: true, force: true });
  }
  // The asyncDispose entry lets "await using" stop a server even if its test fails.
  return { child, url, openSocket, log: () => log, stop, [Symbol.asyncDispose]: stop };
}

let server: Awaited<ReturnType<typeof startPlainServer>>;
beforeAll(async () => void (server = await startPlainServer()));
afterAll(() => server.stop());

const apikey = "local";
const isAlive = async () =>
  (await fetch(`${server.url}/apiv2/settings`, { headers: { apikey } })).ok;

// "%74" decodes to "t", so an encoded spelling must not get past the check either.
test.each(["test/session", "%74est/session", "/test/session", "test/reset", "%74est/reset"])(
  "without --test there is no %s",
  async (path) => {
    const reply = await fetch(`${server.url}/${path}`, { method: "POST", body: '{"memberId":1}' });
    expect(reply.status).toBe(404);
  },
);

// The body opens with the boundary "b" but has no closing one. A lone quote as boundary fails
// earlier, when the parser is created.
test.each([
  ["stops inside a file", "b"],
  ["names no boundary", '"'],
])("a form that %s is refused", async (_, boundary) => {
  const reply = await fetch(`${server.url}/apiv2/uploads/images`, {
    method: "POST",
    headers: { apikey, "content-type": `multipart/form-data; boundary=${boundary}` },
    body: '--b\r\ncontent-disposition: form-data; name="images"; filename="a.jpg"\r\n\r\nabc',
  });
  expect(reply.status).toBe(400);
  expect(await isAlive()).toBe(true);
  expect(server.log()).not.toContain("Unexpected end of form");
});

test("an oversized message closes its socket", async () => {
  const socket = await server.openSocket();
  // An "error" event without a listener would be thrown and fail the run.
  socket.on("error", () => undefined);
  const outcome = new Promise((resolve) => {
    socket.on("message", () => resolve("answered")).on("close", () => resolve("closed"));
  });
  // 300,000 bytes are more than maxSocketMessage, which is 262,144.
  socket.send("x".repeat(300_000));
  expect(await outcome).toBe("closed");
  expect(await isAlive()).toBe(true);
});

test("errors outside a request are logged, and the server goes on", async () => {
  server.child.kill("SIGUSR2");
  // The rejection is planted first but logged second, as Node reports unhandled rejections only
  // after the timer's callback has ended, here by its throw. [^]* also spans line breaks.
  await expect.poll(server.log, { timeout: 10_000 }).toMatch(/planted throw[^]*planted rejection/);
  expect(await isAlive()).toBe(true);
});

/**
 * Connects to one address while naming another host, because the server checks both.
 */
async function openMailbox(address: string, host: string) {
  const { port } = new URL(server.url);
  const request = get({ host: address, port, path: "/mailbox", headers: { host } });
  const [reply] = (await once(request, "response")) as [IncomingMessage];
  reply.resume();
  return [reply.statusCode, reply.headers["access-control-allow-origin"]];
}

test("the mailbox opens on this machine, but not for other sites or under other names", async () => {
  // The port in the Host header doesn't matter, only the name. "localhost.example.com" begins like
  // a local name but has to match to its end.
  expect(await openMailbox("127.0.0.1", "localhost:4300")).toEqual([200, undefined]);
  expect(await openMailbox("127.0.0.1", "localhost.example.com")).toEqual([403, undefined]);
});

/**
 * The first outside IPv4 address of this machine; without one, the next test is skipped.
 */
const networkAddress = Object.values(networkInterfaces())
  .flat()
  .find((each) => each?.family === "IPv4" && !each.internal)?.address;

// A connection to the machine's network address also comes from that address, so it is refused
// though the Host header says localhost.
test.skipIf(!networkAddress)("the mailbox is closed to the network", async () => {
  expect(await openMailbox(networkAddress ?? "", "localhost")).toEqual([403, undefined]);
});

test("Ctrl-C ends the server while a socket is open", async () => {
  await using own = await startPlainServer();
  await own.openSocket();
  own.child.kill("SIGINT");
  // Code 0 and no signal: the server shut itself down. Had the signal killed it, this would be
  // [null, "SIGINT"].
  expect(await once(own.child, "exit")).toEqual([0, null]);
});
