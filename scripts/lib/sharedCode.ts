import { createHash } from "node:crypto";
import { readdir, readFile, rename, writeFile } from "node:fs/promises";
import { basename, join } from "node:path";

/** A shared module that the start does not need stays in it if this share of the lazy chunks does… */
const popularShare = 0.2;
/** …as far as these bytes go, the most used first: so the start does not grow with the screens. */
const popularBytes = 100_000;

interface Module {
  id: number;
  text: string;
  /** Ids of the modules that must be there when it runs. */
  needs: number[];
  /** What it loads with `import()`, and from which file. */
  lazyImports: { id: number; file: string }[];
}

type Dependencies = Record<number, number | null> & { paths?: Record<string, string> };

/** Each module is one call: `__d(function…, id, [ids])`, or with a record where some load lazily. */
function parseModules(script: string): Module[] {
  const calls = script.split(/^(?=__d\()/m).filter((text) => text.startsWith("__d("));
  return calls.map((text) => {
    const [, id, json = ""] =
      /,(\d+),(\[[\d,nul]*\]|\{[^}]*\}+)\);\s*(?:(?:__r\(|\/\/#).*\s*)*$/.exec(text) ?? [];
    if (!id) throw new Error(`A module of the build has an unknown form: …${text.slice(-200)}`);
    const { paths = {}, ...ids } = JSON.parse(json) as Dependencies;
    return {
      id: Number(id),
      text: text.trimEnd(),
      needs: Object.values(ids).flatMap((each) => (each === null || each in paths ? [] : each)),
      lazyImports: Object.entries(paths).map(([each, path]) => ({
        id: Number(each),
        file: basename(path),
      })),
    };
  });
}

interface Chunk {
  name: string;
  text: string;
  modules: Module[];
  /** Whether index.html loads it. The name does not tell: a lazy chunk may be "index-…" too. */
  isStart: boolean;
  /** Ids of the modules that its own need. */
  needs: number[];
  /** Ids of the modules that `import()` expects once it is loaded. */
  entries: number[];
}

async function readChunks(build: string, folder: string): Promise<Chunk[]> {
  const page = await readFile(join(build, "index.html"), "utf8");
  const names = (await readdir(folder)).filter((name) => name.endsWith(".js"));
  const files = await Promise.all(
    names.map(async (name) => {
      const text = await readFile(join(folder, name), "utf8");
      return { name, text, modules: parseModules(text), isStart: page.includes(`/${name}"`) };
    }),
  );
  const lazyImports = files.flatMap(({ modules }) => modules.flatMap((each) => each.lazyImports));
  return files.map((chunk) => ({
    ...chunk,
    needs: chunk.modules.flatMap(({ needs }) => needs),
    entries: lazyImports.filter(({ file }) => file === chunk.name).map(({ id }) => id),
  }));
}

const requiredBy = ({ needs, entries }: Chunk) => [...needs, ...entries];

/** The shared modules among these ids, with all shared modules that they need in turn. */
function reachable(ids: number[], shared: Map<number, Module>): Set<Module> {
  const found = new Set(ids.flatMap((id) => shared.get(id) ?? []));
  for (const { needs } of found)
    for (const module of needs.flatMap((id) => shared.get(id) ?? [])) found.add(module);
  return found;
}

/** The shared modules that the most chunks need, each together with what it needs. */
function pickPopular(needsByChunk: Set<Module>[], inStart: Set<Module>): Module[] {
  const uses = new Map<Module, number>();
  for (const module of needsByChunk.flatMap((needs) => [...needs]))
    if (!inStart.has(module)) uses.set(module, (uses.get(module) ?? 0) + 1);

  // What a module needs is used at least as often as it is, so a cut by count leaves nothing behind.
  let popular: Module[] = [];
  for (let least = needsByChunk.length; least > needsByChunk.length * popularShare; least--) {
    const more = [...uses].filter(([, count]) => count >= least).map(([module]) => module);
    if (joinModules(more).length > popularBytes) break;
    popular = more;
  }
  return popular;
}

const joinModules = (modules: Iterable<Module>) => [...modules].map(({ text }) => text).join("\n");

/**
 * The bundler puts all code that two screens share into one chunk, which every start loads: with each
 * new screen the start would get slower. This moves that code into the chunks that need it; a module
 * that is defined twice still runs once.
 */
export async function spreadSharedCode(build: string): Promise<void> {
  const folder = join(build, "_expo/static/js/web");
  const chunks = await readChunks(build, folder);
  const common = chunks.find(({ name, isStart }) => isStart && name.startsWith("__common-"));

  if (common) {
    const shared = new Map(common.modules.map((module) => [module.id, module]));
    const lazy = chunks
      .filter(({ isStart }) => !isStart)
      .map((chunk) => ({ ...chunk, uses: reachable(requiredBy(chunk), shared) }));
    const start = chunks.filter((chunk) => chunk.isStart && chunk !== common);
    const inStart = reachable([...start.flatMap(requiredBy), ...common.entries], shared);
    const popular = pickPopular(
      lazy.map(({ uses }) => uses),
      inStart,
    );
    const kept = new Set([...inStart, ...popular]);

    await writeFile(join(folder, common.name), joinModules(kept));
    for (const { name, text, uses } of lazy) {
      const moved = [...uses].filter((module) => !kept.has(module));
      await writeFile(join(folder, name), `${joinModules(moved)}\n${text}`);
    }
  }

  assertComplete(await readChunks(build, folder));
  await renameFolder(build, folder);
}

/** Fails the build in place of a screen, which would say "Requiring unknown module" when opened. */
function assertComplete(chunks: Chunk[]): void {
  const idsOf = ({ modules }: Chunk) => modules.map(({ id }) => id);
  const inStart = new Set(chunks.filter(({ isStart }) => isStart).flatMap(idsOf));
  for (const chunk of chunks) {
    const own = new Set(idsOf(chunk));
    const missing = requiredBy(chunk).find((id) => !own.has(id) && !inStart.has(id));
    if (missing !== undefined)
      throw new Error(`${chunk.name} needs module ${missing}, which neither it nor the start has.`);
  }
}

/** The files kept their hashed names but changed: a new folder name keeps old copies out of caches. */
async function renameFolder(build: string, scripts: string): Promise<void> {
  const names = (await readdir(scripts)).filter((name) => name.endsWith(".js")).sort();
  const hash = createHash("sha256");
  for (const name of names) hash.update(await readFile(join(scripts, name)));
  const folder = hash.digest("hex").slice(0, 16);

  for (const file of [...names.map((name) => join(scripts, name)), join(build, "index.html")]) {
    const text = await readFile(file, "utf8");
    await writeFile(file, text.replaceAll("/_expo/static/js/web/", `/_expo/static/js/${folder}/`));
  }
  await rename(scripts, join(build, "_expo/static/js", folder));
}
