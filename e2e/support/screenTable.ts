import { readdir } from "node:fs/promises";
import { basename, join } from "node:path";

import { Failure } from "../../scripts/lib/tools.ts";
import { people } from "../../server/auth/demo.ts";
import type { TestServer } from "../../server/testing/testServer.ts";
import type { RootEntry } from "./routeState.ts";
import type { Screen } from "./screen.ts";

export interface Row extends Screen {
  feature: string;
  /** The path with the variant. */
  name: string;
  as: NonNullable<Screen["as"]>;
}

const folder = join(import.meta.dirname, "../screens");

async function rowsOf(file: string): Promise<Row[]> {
  const { screens } = (await import(join(folder, file))) as { screens: Screen[] };
  return screens.map((screen) => ({
    ...screen,
    feature: basename(file, ".ts"),
    name: screen.variant ? `${screen.path}:${screen.variant}` : screen.path,
    as: screen.as ?? people.demo,
  }));
}

const files = (await readdir(folder)).filter((file) => file.endsWith(".ts")).sort();
export const allScreens = (await Promise.all(files.map(rowsOf))).flat();
export const allPaths = allScreens.map(({ path }) => path);

/** The rows of a feature ("chats"), of a screen or stack ("FindEmail"), or one variant ("Gallery:icons"). */
export function findScreens(word: string): Row[] {
  return allScreens.filter(
    ({ feature, path, name }) =>
      feature === word || `/${path}/`.includes(`/${word}/`) || `/${name}`.endsWith(`/${word}`),
  );
}

/** The rows that some words name, all without a word. `SCREENS` gives the words to the tests. */
export function selectScreens(words = wordsOfEnvironment()): Row[] {
  const rows = words.flatMap((word) => {
    const found = findScreens(word);
    if (found.length === 0) throw new Failure(`e2e/screens has no feature or screen "${word}".`);
    return found;
  });
  return words.length > 0 ? [...new Set(rows)] : allScreens;
}

function wordsOfEnvironment(): string[] {
  const { SCREENS = "" }: NodeJS.Dict<string> = process.env;
  return SCREENS.split(/[ ,]/).filter(Boolean);
}

/** Guests first, then member by member, so that each signs in once. */
export const groupedByUser = (rows: Row[]) =>
  rows.toSorted((a, b) => (Number(a.as) || 0) - (Number(b.as) || 0));

/** What a row's user must get; a guest who is told something else may be anywhere. */
export function expectationOf(row: Row): { path?: string; shows: string | RegExp } {
  const { as, guest, path, shows } = row;
  if (as !== "guest" || guest === "same") return { path, shows };
  if (guest === "signIn") return { path: "AuthNavigation/Login", shows: "이메일찾기" };
  return guest === "refused" ? { path, shows: "로그인 후 이용할 수 있습니다." } : guest;
}

/** The entry of the root stack that opens a screen. */
export async function entryOf(
  { path, params, stacks }: Pick<Screen, "path" | "params" | "stacks">,
  server: TestServer,
): Promise<RootEntry> {
  async function entryFrom([name = "", ...inner]: string[]): Promise<RootEntry> {
    const given = inner.length > 0 ? stacks?.[name] : params;
    const own: object | undefined = isLookup(given) ? await given(server) : given;
    if (inner.length === 0) return { name, params: own };
    const next = await entryFrom(inner);
    return { name, params: { ...own, screen: next.name, params: next.params } };
  }
  return entryFrom(path.split("/"));
}

const isLookup = (params: unknown): params is (server: TestServer) => Promise<object> =>
  typeof params === "function";

/** The source of a pattern that finds a text: a pattern itself can't be sent to another process. */
export const patternOf = (text: string | RegExp): string =>
  typeof text === "string" ? text.replace(/[$()*+.?[\\\]^{|}]/g, "\\$&") : text.source;
