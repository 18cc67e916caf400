import { createHash } from "node:crypto";
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
} from "node:fs";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

import { today } from "./clock.ts";
import { features } from "./features.ts";
import { clearMemory, closeStore, dataFolder, one, openStore, transaction } from "./store.ts";

const serverFolder = fileURLToPath(new URL("./", import.meta.url));
/** Read at the start: files that are saved later are not what this server runs. */
const codeHash = hashOfCode();
const templates = fileURLToPath(new URL("../.local/templates/", import.meta.url));

const file = join(dataFolder, "tovrin.db");

const tables = () =>
  features
    .map((feature) => feature.tables)
    .sort()
    .join("\n");
const schemaVersion = () => createHash("sha256").update(tables()).digest().readInt32BE();

/** Opens the data as it was left. There are no migrations: when the tables change, it is reset. */
export function openCommunity(): void {
  mkdirSync(dataFolder, { recursive: true });
  if (existsSync(file)) {
    openStore(file);
    if (one<{ user_version: number }>`pragma user_version`?.user_version === schemaVersion())
      return;
    console.warn("The tables have changed: the data begins anew.");
  }
  resetCommunity();
}

/** Replaces all data with the seeded demo community, which also ends every session. */
export function resetCommunity(): void {
  closeStore();
  const seeded = seededTemplate();
  for (const ending of ["", "-wal", "-shm"]) rmSync(file + ending, { force: true });
  copyFileSync(seeded, file);
  openStore(file);
  clearMemory();
}

/** The demo community of today, which is written once a day and copied by every new server. */
function seededTemplate(): string {
  const ready = join(templates, `${today()}-${codeHash}.db`);
  if (existsSync(ready)) return ready;

  mkdirSync(templates, { recursive: true });
  removeOldTemplates();
  const draft = `${ready}.${process.pid}`;
  const database = openStore(draft);
  transaction(() => {
    database.exec(tables());
    for (const { seed } of features) seed?.();
  });
  database.exec(`pragma user_version = ${schemaVersion()}`);
  closeStore();
  renameSync(draft, ready);
  return ready;
}

/** Rules and routes count too: seeds write through them. */
function hashOfCode(): string {
  const hash = createHash("sha256");
  const files = readdirSync(serverFolder, { recursive: true, encoding: "utf8" }).sort();
  for (const file of files)
    if (/\.(ts|txt)$/.test(file) && !file.endsWith(".test.ts"))
      hash.update(file).update(readFileSync(join(serverFolder, file)));
  return hash.digest("hex").slice(0, 16);
}

function removeOldTemplates(): void {
  // Files bear the real time, which `Date` does not tell in tests.
  const yesterday = performance.timeOrigin - 24 * 3_600_000;
  for (const name of readdirSync(templates)) {
    const path = join(templates, name);
    // The draft of another server may be gone by now.
    const found = statSync(path, { throwIfNoEntry: false });
    if (found && found.mtimeMs < yesterday) rmSync(path, { force: true });
  }
}
