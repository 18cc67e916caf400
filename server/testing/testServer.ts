/*
 * Starts the server as a child process with its own data folder and returns helpers that talk to
 * it over HTTP. Every helper that sends a request ends in `ask`; `signIn` and `rows` get there
 * through `control`, which posts to the test routes. `stop` ends the process and clears up after
 * it.
 */
import assert from "node:assert";
import { spawn } from "node:child_process";
import { randomUUID } from "node:crypto";
import { once } from "node:events";
import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { demoMember } from "../auth/demo.ts";

type Body = Record<string, unknown>;

interface Reply<Answer> {
  status: number;
  body: Answer;
}

/** A real server with data of its own, asked as the app asks it. */
export async function startTestServer(folder?: string, options: string[] = []) {
  // A folder given by the caller outlives `stop`, so a second server can start on the same data.
  const data = folder ?? (await mkdtemp(join(tmpdir(), "tovrin-")));
  const node = ["--import", "./server/testing/enterTestTime.ts"];
  // Port 0 lets the system pick a free one, so servers can run side by side. The ipc channel
  // closes when this process goes, which the child hears as "disconnect".
  const child = spawn(process.execPath, [...node, "server/main.ts", "--test", ...options], {
    env: { ...process.env, PORT: "0", DATA: data, NODE_COMPILE_CACHE: ".local/compiled" },
    stdio: ["ignore", "pipe", "inherit", "ipc"],
  });
  assert(child.stdout);
  const ended = once(child, "exit").then(() => {
    throw new Error("The server ended before it was ready.");
  });
  // The first output has to carry the address, the only place where the chosen port is told. An
  // early exit rejects instead of leaving the test waiting.
  const [line] = (await Promise.race([once(child.stdout, "data"), ended])) as [Buffer];
  const url = /http:\S+/.exec(line.toString())?.[0] ?? "";

  async function ask<Answer = Body>(
    method: string,
    path: string,
    body?: unknown,
    headers = {},
  ): Promise<Reply<Answer>> {
    // Form data must reach `fetch` untouched, which then sets the multipart boundary itself; as
    // JSON it would become "{}".
    const isReady = body === undefined || typeof body === "string" || body instanceof FormData;
    const answer = await fetch(`${url}/${path}`, {
      method,
      headers: { apikey: "local", ...headers },
      body: isReady ? body : JSON.stringify(body),
    });
    return { status: answer.status, body: (await answer.json()) as Answer };
  }
  const apiv2 = <Answer = Body>(method: string, path: string, body?: unknown, token = "") =>
    ask<Answer>(method, `apiv2/${path}`, body, { authorization: `Bearer ${token}` });
  const control = async <Answer = Body>(name: string, body: object = {}) =>
    (await ask<Answer>("POST", `test/${name}`, body)).body;

  async function stop(): Promise<void> {
    child.kill();
    // The folder may only go once the process has ended, since the server keeps its files open
    // until then.
    await once(child, "exit");
    if (!folder) await rm(data, { recursive: true });
  }

  return {
    url,
    data,
    ask,
    control,
    api: <Answer = Body>(path: string, body: unknown = {}, token?: string) =>
      ask<Answer>("POST", `api/${path}`, body, token === undefined ? {} : { authorization: token }),
    apiv2,
    /** Reports an advertisement as watched, as the browser's stand-in for the network does. */
    watchAd(token: string, memberId: number, customData: object, view: string = randomUUID()) {
      // Passing the same `view` twice repeats a `transaction_id`; otherwise each call gets a new
      // one.
      const report = new URLSearchParams({
        user_id: String(memberId),
        custom_data: JSON.stringify(customData),
        transaction_id: view,
      });
      return apiv2("GET", `admob/ssv?${report.toString()}`, undefined, token);
    },
    signIn: async (who: object = { email: demoMember.email }): Promise<string> =>
      (await control<{ token: string }>("session", who)).token,
    rows: <Row = Body>(sql: string, ...values: (string | number | null)[]) =>
      control<Row[]>("rows", { sql, values }),
    stop,
    /** `await using server = …` stops it at the end of the test. */
    [Symbol.asyncDispose]: stop,
  };
}

export type TestServer = Awaited<ReturnType<typeof startTestServer>>;
