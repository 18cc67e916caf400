/*
 * Checks the project's real lint settings against small sample files. The rows of `examples`
 * become `cases`; `beforeAll` plants them in a temporary project and lints them together in one
 * ESLint process, and each test then counts its rule's messages in the shared `results`. A new
 * sample needs only a row, where zero means that the rule must leave the text alone.
 */
import { spawnSync } from "node:child_process";
import { cp, mkdir, mkdtemp, realpath, rm, symlink, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";

import type { ESLint } from "eslint";
import { afterAll, beforeAll, expect, test } from "vitest";

const root = join(import.meta.dirname, "../..");

/**
 * The openings here are put before a sample's own code. This one adds no refusal itself, as
 * `useNavigation` is not among the imports that navigate-only refuses.
 */
const navigation = `import { useNavigation } from "@react-navigation/native";
  type Stack = import("@react-navigation/stack").StackNavigationProp<{ A: undefined }>;`;
/**
 * Types without values are enough, since samples are linted and not run: `size` is judged as 1,
 * while `rest` stays unknown and its tokens are passed over.
 */
const classes = `import { classes } from "@/core/styles"; declare const on: boolean, size: number, rest: string;`;
/**
 * These relative paths only resolve from a folder directly inside `server`, such as `server/a`.
 */
const route = `import { api, apiv2 } from "../routes.ts";
  import type { Row } from "../../src/features/auth/types.ts";`;
/**
 * Two samples share this text with different counts, so the file's name alone decides there.
 */
const client = `import { apiClient } from "@/core/api/client";`;

/** By rule: a file (a name alone lies in a feature), its text, and how often the rule refuses it. */
const examples: Record<string, [file: string, text: string, refusals: number][]> = {
  "no-restricted-syntax": [["index.ts", "export {};", 1]],
  "import-x/no-restricted-paths": [
    ["inside.ts", `import "@/features/auth/Inside";`, 1],
    ["later.ts", `import "@/features/clubs/shared/Card";`, 1],
    ["earlier.ts", `import "@/features/auth/types"; import "@/features/auth/shared/Card";`, 0],
  ],
  "tovrin/no-import-cycle": [
    ["hen.ts", `import "./egg"; export type Hen = 1;`, 1],
    ["egg.ts", `export * from "./chick"; import "./nest"; void import("./farm");`, 1],
    ["chick.ts", `import "./hen";`, 1],
    ["nest.ts", `import type { Hen } from "./hen";`, 0],
    ["farm.ts", `import "./hen";`, 0],
  ],
  "@typescript-eslint/no-restricted-imports": [
    ["write.ts", `import { useMutation, useQuery } from "@tanstack/react-query";`, 1],
  ],
  "no-restricted-imports": [
    ["request.ts", client, 1],
    ["queries.ts", client, 0],
  ],
  "no-restricted-globals": [["fetches.ts", `void fetch("/");`, 1]],
  "tovrin/navigate-only": [
    ["push.ts", `${navigation} const stack = useNavigation<Stack>(); stack.push("A");`, 1],
    ["taken.ts", `${navigation} const { navigate, goBack } = useNavigation<Stack>();`, 1],
    ["actions.ts", `import { StackActions } from "@react-navigation/native";`, 1],
    ["array.ts", `[1].push(2);`, 0],
  ],
  "tovrin/known-classes": [
    ["unknown.ts", `${classes} classes("floating px-30 justify-nowhere bg-nothing");`, 3],
    ["branch.ts", `${classes} classes(\`ww-\${size} \${on ? "flex" : "row"}\`);`, 2],
    ["constant.ts", `${classes} const look = on ? "bg-red" : "red"; classes(look);`, 1],
    ["known.ts", `${classes} classes(\`mt-n\${size} \${on && "flex"} bg-\${rest} \${rest}\`);`, 0],
  ],
  "tovrin/compiled-components": [
    ["Skipped.tsx", `export function Skipped({ icon = <></> }) { return <>{icon}</>; }`, 1],
    [
      "OptedOut.tsx",
      `export function A({ icon = <></> }) { "use no memo"; return <>{icon}</>; }`,
      0,
    ],
    ["Compiled.tsx", `export function Compiled({ size = 1 }) { return <>{size}</>; }`, 0],
  ],
  "tovrin/hermes-built-ins": [
    ["arrays.ts", `[1].toSorted(); Object.groupBy([1], String); void Array.fromAsync([1]);`, 3],
    ["iterators.ts", `new Set([1]).values().map(String).toArray();`, 2],
    ["plain.ts", `Array.from(new Set([1])).map(String).sort();`, 0],
  ],
  "no-restricted-properties": [["sorting.ts", `["a", "b"].sort((a, b) => a.localeCompare(b));`, 1]],
  "tovrin/wire-types": [
    ["server/a/inferred.ts", `${route} api("a", {}, () => ({ id: 1 }));`, 1],
    ["server/a/own.ts", `${route} apiv2.get("a", {}, (): { id: number } => ({ id: 1 }));`, 1],
    ["server/a/named.ts", `${route} const list = () => [1]; apiv2.get("a", {}, list);`, 1],
    ["server/a/typed.ts", `${route} api("a", {}, (): { data: Row[] } => ({ data: [] }));`, 0],
    ["server/a/empty.ts", `${route} api("a", {}, () => {});`, 0],
    ["server/a/body.ts", `${route} const body = { id: 1 }; api("a", { body }, () => {});`, 1],
    [
      "server/a/typedBody.ts",
      `${route} const row = { id: 1 } satisfies Row; const body = { row }; api("a", { body }, () => {});`,
      0,
    ],
  ],
};

/**
 * `hen.ts` becomes `src/features/records/hen.ts`, next to the `./egg` that it imports.
 */
const pathOf = (file: string) => (file.includes("/") ? file : `src/features/records/${file}`);
const cases = Object.entries(examples).flatMap(([rule, rows]) =>
  rows.map(([file, text, refusals]) => ({ rule, file: pathOf(file), text, refusals })),
);

/** What the examples import. */
const surroundings = {
  "src/features/auth/types.ts": "export interface Row { id: number }",
  "src/features/auth/Inside.ts": "export {};",
  "src/features/auth/shared/Card.ts": "export {};",
  "src/features/clubs/shared/Card.ts": "export {};",
  "server/routes.ts": `export declare const api: (...all: unknown[]) => void, apiv2: { get: typeof api };`,
};

/**
 * `beforeAll` fills both before the first test runs; the tests themselves read only `results`.
 */
let project: string;
let results: ESLint.LintResult[];

// The real settings and rules, in a small project of their own: no other check sees the examples.
beforeAll(async () => {
  // The system's temporary folder can be a symbolic link, as on macOS; with the real path,
  // `project` agrees with paths that the tools have resolved.
  project = await realpath(await mkdtemp(join(tmpdir(), "tovrin-lint-")));
  const settings = ["package.json", "eslint.config.js", "tsconfig.json", "server/tsconfig.json"];
  for (const path of [...settings, "scripts/lint", "src/core"])
    await cp(join(root, path), join(project, path), { recursive: true });
  // With the link, settings and samples find the installed packages without a copy of them.
  await symlink(join(root, "node_modules"), join(project, "node_modules"));

  // Keyed by path, so each file name may appear only once in `examples`: a second row would
  // replace the first one's text, and both tests would then judge the same file.
  const planted = Object.fromEntries(cases.map(({ file, text }) => [file, text]));
  for (const [file, text] of Object.entries({ ...surroundings, ...planted })) {
    await mkdir(dirname(join(project, file)), { recursive: true });
    await writeFile(join(project, file), text);
  }
  const eslint = ["node_modules/eslint/bin/eslint.js", "--format", "json", ...Object.keys(planted)];
  // ESLint exits with an error code whenever a sample is refused, which is expected here, so the
  // code is not looked at. Only an empty output, as when the settings fail to load, counts as a
  // failure.
  const { stdout, stderr } = spawnSync(process.execPath, eslint, {
    cwd: project,
    encoding: "utf8",
  });
  if (!stdout) throw new Error(stderr);
  results = JSON.parse(stdout) as ESLint.LintResult[];
});
// Removing the folder deletes the link to `node_modules`, not the packages behind it.
afterAll(() => rm(project, { recursive: true }));

test.each(cases)("$rule refuses $file $refusals times", ({ rule, file, refusals }) => {
  const { messages, fatalErrorCount } =
    results.find(({ filePath }) => filePath.endsWith(file)) ?? {};
  // A sample that cannot be parsed has no messages from its rule and would pass as zero refusals.
  // This catches it, and also a file without a result, whose count is undefined.
  expect(fatalErrorCount).toBe(0);
  // Messages of other rules are ignored, so a sample may break those too.
  expect(messages?.filter(({ ruleId }) => ruleId === rule)).toHaveLength(refusals);
});
