/** `npm test` checks everything; `npm test -- types lint` only what is named. */
import { join } from "node:path";

import { checkNativeProjects } from "./lib/checkNativeProjects.ts";
import { requireChromium } from "./lib/chromium.ts";
import { local } from "./lib/environment.ts";
import { track } from "./lib/progress.ts";
import { explain, Failure, run } from "./lib/tools.ts";
import { buildWebApp } from "./lib/webApp.ts";

type Work = (onLine: (line: string) => void) => Promise<string>;

const tool =
  (name: string, ...args: string[]): Work =>
  (onLine) =>
    run(name, args, { onLine });

/** Lint and the phone run are long and cannot spread over the cores: the others give way to them. */
const sideTool =
  (name: string, ...args: string[]): Work =>
  (onLine) =>
    run(name, args, { onLine, givesWay: true });

const phones = ["--platform", "android", "--platform", "ios"];

/** Each group has the machine to itself: journeys feel it when compilers run beside them. */
const groups: Record<string, Work>[] = [
  {
    "types of the app": sideTool("tsc", "--project", "."),
    "types of the server": sideTool("tsc", "--project", "server"),
    lint: tool("eslint", "--max-warnings", "0", "."),
    format: sideTool("prettier", "--check", "--log-level", "warn", "."),
    rules: tool("vitest", "run", "--project", "rules"),
    "web app": buildWebApp,
    "phone apps": sideTool("expo", "export", ...phones, "--output-dir", join(local, "phones")),
    "phone run": tool("node", "e2e/phones/run.ts"),
    "native projects": checkNativeProjects,
  },
  // One rare hiccup of a browser is reported below, and does not fail the other journeys' work.
  { journeys: tool("vitest", "run", "--project", "journeys", "--retry", "1") },
];

try {
  requireChromium();
} catch (error) {
  explain(error);
}

const wanted = process.argv.slice(2);
const isWanted = (name: string) =>
  wanted.length === 0 || wanted.some((word) => name.includes(word));

interface Result {
  name: string;
  passed: boolean;
  output: string;
}

async function step(name: string, work: Work): Promise<Result> {
  try {
    const { result, time } = await track(name, work);
    console.log(`✓ ${name} (${time})`);
    return { name, passed: true, output: result };
  } catch (error) {
    const output = error instanceof Failure ? error.message : String(error);
    console.log(`✗ ${name}\n\n${output}\n`);
    return { name, passed: false, output };
  }
}

const results: Result[] = [];
for (const group of groups) {
  const steps = Object.entries(group).filter(([name]) => isWanted(name));
  results.push(...(await Promise.all(steps.map(([name, work]) => step(name, work)))));
}

/** Vitest ends with "Tests  1 failed | 12 passed (13)", and Jest much alike for each phone. */
function count(word: "passed" | "failed"): number {
  const line = new RegExp(`^ *Tests:? .*?(\\d+) ${word}`, "gm");
  const found = results.flatMap(({ output }) => [...output.matchAll(line)]);
  return found.reduce((sum, [, each]) => sum + Number(each), 0);
}

const names = (passed: boolean) =>
  results
    .filter((result) => result.passed === passed)
    .map(({ name }) => name)
    .join(", ");

const retried = results.flatMap(({ output }) => output.match(/(?<=✓ ).*(?= \d+ms \(retry)/g) ?? []);
for (const journey of retried)
  console.log(`Passed only at the second try, look into it: ${journey.trim()}`);

const failed = names(false);
console.log(failed ? `\nFailed: ${failed}` : `\nAll is well: ${names(true)}`);
console.log(`Tests: ${count("passed")} passed, ${count("failed")} failed`);
process.exitCode = failed ? 1 : 0;
