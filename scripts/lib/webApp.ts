/*
 * Answers a web build from a folder named after a hash of its sources, so an unchanged project
 * gets the build it already has. On a miss, the export and the spreading of shared code happen in
 * a folder that bears this process's id, and only the rename gives it the final name. A folder
 * under a plain hash is therefore a finished build.
 */
import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { mkdir, readdir, readFile, rename, rm, stat, utimes } from "node:fs/promises";
import { join } from "node:path";

import { local, root } from "./environment.ts";
import { spreadSharedCode } from "./sharedCode.ts";
import { run } from "./tools.ts";

const sources = [
  "src",
  "public",
  "index.ts",
  "app.config.ts",
  "babel.config.js",
  "metro.config.js",
  "scripts/lib/sharedCode.ts",
  "package.json",
  "package-lock.json",
];

async function filesUnder(path: string): Promise<string[]> {
  if (!(await stat(join(root, path))).isDirectory()) return [path];
  const entries = await readdir(join(root, path), { recursive: true, withFileTypes: true });
  // Tests cannot force a new build, and the sorting keeps the hash independent of the order in
  // which the disk lists files.
  return entries
    .filter((entry) => entry.isFile() && !entry.name.includes(".test."))
    .map((entry) => join(entry.parentPath, entry.name).slice(root.length + 1))
    .sort();
}

async function fingerprint(): Promise<string> {
  const hash = createHash("sha256");
  const settings = await readFile(join(root, "app.config.ts"), "utf8");
  // Any word of the config may name a variable: from `process.env.PORT` the set gets `process`,
  // `env` and `PORT`, so a changed PORT changes the hash.
  const readThere = new Set(settings.match(/\w+/g));
  for (const [key, value] of Object.entries(process.env).sort()) {
    if (readThere.has(key)) hash.update(`${key}=${value}\0`);
  }
  const files = (await Promise.all(sources.map(filesUnder))).flat();
  const contents = await Promise.all(files.map((file) => readFile(join(root, file))));
  for (const [index, file] of files.entries()) {
    hash.update(`${file}\0`).update(contents[index] ?? "");
  }
  return hash.digest("hex").slice(0, 16);
}

/** Old builds go, but for a few that a running server may still be showing. */
async function prune(folder: string) {
  const builds = await Promise.all(
    (await readdir(folder)).map(async (name) => ({
      path: join(folder, name),
      time: (await stat(join(folder, name))).mtimeMs,
    })),
  );
  const old = builds.sort((a, b) => b.time - a.time).slice(5);
  await Promise.all(old.map(({ path }) => rm(path, { recursive: true, force: true })));
}

/** Answers the folder of the web app's release build, made anew only when a source changed. */
export async function buildWebApp(onLine?: (line: string) => void): Promise<string> {
  const folder = join(local, "web");
  await mkdir(folder, { recursive: true });
  const build = join(folder, await fingerprint());
  if (!existsSync(build)) {
    const unfinished = `${build}.${process.pid}`;
    await run("expo", ["export", "--platform", "web", "--output-dir", unfinished], { onLine });
    await spreadSharedCode(unfinished);
    // Another process may have finished the same build meanwhile; its folder then stays.
    if (!existsSync(build)) await rename(unfinished, build);
    await prune(folder);
  }
  const now = new Date();
  // `prune` goes by this time, so a build that is still asked for outlives newer unused ones.
  await utimes(build, now, now);
  return build;
}
