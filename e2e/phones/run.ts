/**
 * The phone run: mounts the real app with its files for iOS and for Android in Node, against the local
 * server, and opens the screens of `e2e/screens`. Nothing of `src/` is mocked. It cannot see how texts wrap,
 * the keyboard, gestures or the native build.
 */
import { writeFile } from "node:fs/promises";
import { join } from "node:path";

import { phoneEnvironment } from "../../scripts/lib/nativeProject.ts";
import { explain, Failure, run } from "../../scripts/lib/tools.ts";
import { startTestServer, type TestServer } from "../../server/testing/testServer.ts";
import { testEnvironment } from "../../server/testing/testTime.ts";
import {
  allPaths,
  entryOf,
  expectationOf,
  groupedByUser,
  patternOf,
  type Row,
  selectScreens,
} from "../support/screenTable.ts";
import { jestConfig, layoutEngine } from "./jestConfig.ts";
import type { Plan, Visit } from "./plan.ts";

/** The settings that `npm run phone` would build the app with, for this server. */
async function expoConfigFor(server: TestServer): Promise<object> {
  const env = phoneEnvironment(process.env, server.url);
  const output = await run("expo", ["config", "--json", "--type", "public"], { env });
  return JSON.parse(/^\{.*/m.exec(output)?.[0] ?? output) as object;
}

/** A guest gets a page of their own from some rows, which has a layout of its own. */
const withGuests = (rows: Row[]): Row[] =>
  rows.flatMap((row) =>
    typeof row.guest === "object" && row.as !== "guest" ? [row, { ...row, as: "guest" }] : row,
  );

async function planFor(rows: Row[], server: TestServer): Promise<Plan> {
  const tokens = new Map<Row["as"], string>();
  const visits: Visit[] = [];
  for (const row of groupedByUser(withGuests(rows))) {
    const { path, shows } = expectationOf(row);
    if (row.as !== "guest" && !tokens.has(row.as)) {
      tokens.set(row.as, await server.signIn({ memberId: row.as }));
    }
    visits.push({
      title: `${row.feature}: ${row.name}${row.as === "guest" ? " for a guest" : ""}`,
      path,
      entry: await entryOf(row, server),
      token: tokens.get(row.as),
      shows: patternOf(shows),
    });
  }
  return { expoConfig: await expoConfigFor(server), visits, listedPaths: allPaths };
}

async function runOn(platform: string, words: string[]): Promise<void> {
  const rows = selectScreens(words.length > 0 ? words : undefined);
  await using server = await startTestServer();
  // Not part of Jest's configuration: any change of that makes Babel compile everything again.
  const plan = join(server.data, "plan.json");
  await writeFile(plan, JSON.stringify(await planFor(rows, server)));
  const args = ["--config", JSON.stringify(jestConfig(platform)), "--runInBand", "--forceExit"];
  try {
    console.log(await run("jest", args, { env: { ...process.env, PHONE_PLAN: plan } }));
  } catch (error) {
    if (!(error instanceof Failure)) throw error;
    console.log(error.message);
    process.exitCode = 1;
  }
}

Object.assign(process.env, testEnvironment());
const words = process.argv.slice(2);
await run("rolldown", [layoutEngine.name, "--format", "cjs", "--file", layoutEngine.bundle]).catch(
  explain,
);
await Promise.all(["ios", "android"].map((platform) => runOn(platform, words))).catch(explain);
