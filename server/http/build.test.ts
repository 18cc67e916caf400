/*
 * Tests how a built app is served, with a real server over a temporary folder holding one page and
 * one script.
 */
import { once } from "node:events";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { afterAll, beforeAll, expect, test } from "vitest";

import { serveBuild } from "./build.ts";

const folder = mkdtempSync(join(tmpdir(), "build-"));
/**
 * A name with a hash, as builds give to files whose content never changes under that name.
 */
const script = "index-0123456789abcdef0123456789abcdef.js";
writeFileSync(join(folder, "index.html"), "<p>page");
writeFileSync(join(folder, script), "run();".repeat(1000));
/**
 * `app` is declared below, which works because this callback runs only when a request comes.
 */
const server = createServer((request, response) => void app.serve(request, response));
const app = serveBuild(folder);

// Port 0 lets the system pick a free one; `get` reads it from the address.
beforeAll(() => once(server.listen(0), "listening"));
afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

const get = (path: string, coding: string) =>
  fetch(`http://localhost:${(server.address() as AddressInfo).port}${path}`, {
    headers: { "accept-encoding": coding },
  });

test.each(["br", "gzip", "identity"])(
  "a script comes as %s and stays in the browser",
  async (coding) => {
    // Asked twice, so that a repeated answer is checked as well; `time` shows in a failure which
    // one was wrong.
    for (const time of ["first", "again"]) {
      const answer = await get(`/${script}`, coding);
      expect([time, await answer.text()]).toEqual([time, "run();".repeat(1000)]);
      expect(answer.headers.get("content-encoding") ?? "identity").toBe(coding);
      expect(answer.headers.get("cache-control")).toContain("immutable");
    }
  },
);

// Paths without a file get the page, even malformed ones, but a missing script is a 404.
test.each([
  ["/", 200, "<p>page"],
  ["/club/detail?club_idx=5", 200, "<p>page"],
  ["/..%2f..%2fetc/passwd", 200, "<p>page"],
  ["/%zz", 200, "<p>page"],
  ["/gone.js", 404, ""],
])("%s answers %i", async (path, status, text) => {
  const answer = await get(path, "br");
  expect([answer.status, await answer.text()]).toEqual([status, text]);
  expect(answer.headers.get("cache-control") ?? "no-cache").toBe("no-cache");
});
