/*
 * Answers browser requests from a folder of built files. The address is reduced to its decoded
 * path and matched to a file, which is streamed as it is or, for text types, sent in Brotli or
 * gzip if the browser accepts one. Compressed results are kept twice: as promises in a map that
 * servers in this process share, and as files beside their sources, which outlive the process.
 */
import { createReadStream, existsSync, renameSync, statSync, writeFileSync } from "node:fs";
import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, normalize } from "node:path";
import { pipeline } from "node:stream/promises";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";

import type { AppSource } from "./server.ts";

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".svg": "image/svg+xml",
  ".ico": "image/x-icon",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".gif": "image/gif",
  ".webp": "image/webp",
  ".ttf": "font/ttf",
  ".woff2": "font/woff2",
};
const isText = /^(text|application\/json|image\/svg|font\/ttf)/;
/**
 * Needs sixteen or more hex digits before a dot, as in "app-0123456789abcdef.js". Files that match
 * are cached for a year; others must be checked with the server before reuse.
 */
const hasHash = /[.-][0-9a-f]{16,}\./;

const compressions = {
  br: (file: Buffer) =>
    promisify(brotliCompress)(file, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (file: Buffer) => promisify(gzip)(file, { level: 9 }),
};

/** The built web app. A path that names no file is a screen, so it gets the page. */
export function serveBuild(folder: string): AppSource {
  const index = join(folder, "index.html");
  if (!existsSync(index)) throw new Error(`There is no built app in ${folder}.`);

  function find(path: string): string | undefined {
    // The slash in front lets normalize drop leading ".." steps: "../../x" becomes "/x" before it
    // is joined to the folder.
    const file = join(folder, normalize(`/${path}`));
    if (existsSync(file) && statSync(file).isFile()) return file;
    // A missing "/app.js" has a known extension and gives 404, as a page in its place would fail
    // as a script. "/missions/17" has no extension and gets index.html.
    return extname(path) in types ? undefined : index;
  }

  return {
    async serve({ url = "/", headers }: IncomingMessage, response: ServerResponse) {
      const file = find(pathOf(url));
      if (!file) return void response.writeHead(404).end();

      const type = types[extname(file)] ?? "application/octet-stream";
      response.setHeader("content-type", type);
      response.setHeader("vary", "accept-encoding");
      response.setHeader(
        "cache-control",
        hasHash.test(file) ? "public, max-age=31536000, immutable" : "no-cache",
      );

      const accepted = headers["accept-encoding"]?.toString() ?? "";
      const coding = (["br", "gzip"] as const).find((name) => accepted.includes(name));
      if (!coding || !isText.test(type)) return pipeline(createReadStream(file), response);
      response.setHeader("content-encoding", coding);
      response.end(await compressed(file, coding));
    },
  };
}

function pathOf(url: string): string {
  try {
    return decodeURIComponent(url.split("?")[0] ?? "/");
  } catch {
    return "/";
  }
}

const compressedFiles = new Map<string, Promise<Buffer>>();

/** Done once for all servers of this build: the result lies beside the file. */
function compressed(file: string, coding: keyof typeof compressions): Promise<Buffer> {
  const target = `${file}.${coding}`;
  const make = async () => {
    if (existsSync(target) && statSync(target).mtimeMs >= statSync(file).mtimeMs)
      return readFile(target);
    const result = await compressions[coding](await readFile(file));
    // Written under a name of this process and then renamed, so that another process never reads a
    // half-written target.
    const draft = `${target}.${process.pid}`;
    writeFileSync(draft, result);
    renameSync(draft, target);
    return result;
  };
  // The promise is stored, not the buffer, so requests that come during the compression wait for
  // the same work.
  const found = compressedFiles.get(target) ?? make();
  compressedFiles.set(target, found);
  return found;
}
