/*
 * Tests how spreadSharedCode moves modules from the common chunk of a web build to the chunks that
 * need them. Each test describes a tiny build as file names with their text, spread() writes it to
 * a temporary folder and runs the function on it, and the test then compares the module ids found
 * in each chunk.
 */
import { mkdir, mkdtemp, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { expect, onTestFinished, test } from "vitest";

import { spreadSharedCode } from "./sharedCode.ts";

const folder = "/_expo/static/js/web";
/**
 * define(1, [2]) gives "__d(function(){},1,[2]);". The spaces from `bytes` only make a module
 * heavy.
 */
const define = (id: number, needs: object = [], bytes = 0) =>
  `__d(function(){${" ".repeat(bytes)}},${id},${JSON.stringify(needs)});\n`;
/**
 * The dependencies of a module that loads another on demand: lazily(4, "Emptied-a.js") points to
 * module 4 and, under paths, to the chunk that should hold it.
 */
const lazily = (id: number, file: string) => ({ 0: id, paths: { [id]: `${folder}/${file}` } });

/** Ten screens that need these modules, so that one other screen alone makes nothing popular. */
const screens = (needs: number[] = []) =>
  Object.fromEntries(
    Array.from({ length: 10 }, (_, index) => [`Screen${index}-a.js`, define(100 + index, needs)]),
  );

/** Spreads a build that starts with "index-start.js"; answers how to list a chunk's modules. */
async function spread(chunks: Record<string, string>) {
  const build = await mkdtemp(join(tmpdir(), "tovrin-build-"));
  onTestFinished(() => rm(build, { recursive: true }));
  await mkdir(join(build, folder), { recursive: true });
  for (const [name, text] of Object.entries(chunks))
    await writeFile(join(build, folder, name), text);
  // The page loads only these two chunks at the start, the common one first.
  const tags = ["__common-a.js", "index-start.js"].map(
    (name) => `<script src="${folder}/${name}">`,
  );
  await writeFile(join(build, "index.html"), tags.join(""));

  await spreadSharedCode(build);
  const page = await readFile(join(build, "index.html"), "utf8");
  // The chunks may have moved to another folder, so its path is taken from the rewritten page, as
  // the part before "__common".
  const [, renamed = ""] = /src="(.+?)__common/.exec(page) ?? [];
  return async (name: string) => {
    const text = await readFile(join(build, renamed, name), "utf8");
    return [...text.matchAll(/\},(\d+),/g)].map(([, id]) => Number(id)).sort((a, b) => a - b);
  };
}

test("shared modules go where they are needed, also into a lazy chunk named index", async () => {
  // Module 10 needs 1, which needs 2, so both join index-lazy.js. The start needs 3 at once, which
  // stays, and loads 4 only on demand, which moves to the empty chunk.
  const modulesOf = await spread({
    ...screens(),
    "__common-a.js": define(1, [2, null]) + define(2) + define(3) + define(4),
    "index-lazy.js": define(10, [1]),
    "Emptied-a.js": "",
    "index-start.js": `${define(20, lazily(4, "Emptied-a.js"))}${define(0, [3])}__r(0);`,
  });
  expect(await modulesOf("index-lazy.js")).toEqual([1, 2, 10]);
  expect(await modulesOf("Emptied-a.js")).toEqual([4]);
  expect(await modulesOf("__common-a.js")).toEqual([3]);
});

test("what most screens use stays in the start, unless it is heavy", async () => {
  // All ten screens need 1 and 2. The small module 1 stays common, while 2, padded with 200,000
  // spaces, is copied to the screens.
  const modulesOf = await spread({
    ...screens([1, 2]),
    "Light-a.js": define(10, [1]),
    "__common-a.js": define(1) + define(2, [], 200_000),
    "index-start.js": define(0),
  });
  expect(await modulesOf("__common-a.js")).toEqual([1]);
  expect(await modulesOf("Screen0-a.js")).toEqual([2, 100]);
});

test.each([
  ["needs a module of another lazy chunk", define(10, [100]), /Broken-a.js needs module 100/],
  ["lacks the module imported from it", define(11), /Broken-a.js needs module 10,/],
  ["holds a module of an unknown form", "__d(function(){},'name');", /unknown form/],
])("the build fails when a chunk %s", async (_, text, error) => {
  // The start asks for module 10 from the broken chunk. In the first case 10 needs 100, which only
  // Screen0-a.js holds; in the second the chunk defines just 11.
  const start = define(0, lazily(10, "Broken-a.js"));
  await expect(
    spread({ ...screens(), "__common-a.js": "", "index-start.js": start, "Broken-a.js": text }),
  ).rejects.toThrow(error);
});
