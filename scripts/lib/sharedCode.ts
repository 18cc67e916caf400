import { createHash } from "node:crypto";
import { readdir, readFile, rename, writeFile } from "node:fs/promises";
import { join } from "node:path";

/**
 * The bundler puts all code that two screens share into one file, which every start loads: with each
 * new screen the start would get slower. Here only what many screens use stays in it. The rest goes
 * into the files of the screens that need it; a module that is there twice counts once.
 */
const sharedByMany = 0.2;

interface Module {
  id: string;
  text: string;
  /** Ids of the modules that it can't do without; those that load later are not among them. */
  needs: string[];
}

/** Each module is one call: `__d(function…, id, [needs])`, or with a record where some load later. */
function modulesOf(file: string): Module[] {
  return file.split(/^(?=__d\()/m).flatMap((text) => {
    const [, id, rest = ""] =
      /,(\d+),(\[[\d,]*\]|\{[^}]*\}*)\);\s*(?:\/\/#.*\s*)*$/.exec(text) ?? [];
    if (!id) return [];
    const later = new Set([...rest.matchAll(/"(\d+)":"/g)].map(([, module]) => module));
    const all = rest.startsWith("[")
      ? rest.slice(1, -1).split(",")
      : [...rest.matchAll(/:(\d+)/g)].map(([, module = ""]) => module);
    return { id, text, needs: all.filter((module) => module && !later.has(module)) };
  });
}

/** Which of the shared modules each screen needs, also by way of other modules. */
function needsOf(screen: Module[], shared: Map<string, Module>): Set<string> {
  const found = new Set<string>();
  const queue = screen.flatMap(({ needs }) => needs);
  for (let id = queue.pop(); id !== undefined; id = queue.pop()) {
    const module = shared.get(id);
    if (!module || found.has(id)) continue;
    found.add(id);
    queue.push(...module.needs);
  }
  return found;
}

export async function spreadSharedCode(build: string): Promise<void> {
  const scripts = join(build, "_expo/static/js/web");
  const names = (await readdir(scripts)).filter((name) => name.endsWith(".js"));
  const sharedName = names.find((name) => name.startsWith("__common-"));
  if (!sharedName) return;

  const read = (name: string) => readFile(join(scripts, name), "utf8");
  const shared = new Map(modulesOf(await read(sharedName)).map((module) => [module.id, module]));
  const screens = await Promise.all(
    names
      .filter((name) => !/^(__common|__expo|index)-/.test(name))
      .map(async (name) => {
        const text = await read(name);
        return { name, text, needs: needsOf(modulesOf(text), shared) };
      }),
  );

  // A screen that is part of another one as well has no file of its own: the start must have it.
  const start = await read(names.find((name) => name.startsWith("index-")) ?? sharedName);
  const always = needsOf(modulesOf(start), shared);

  const users = (id: string) => screens.filter(({ needs }) => needs.has(id)).length;
  const stays = (id: string) => always.has(id) || users(id) > screens.length * sharedByMany;
  const textOf = (ids: Iterable<string>) =>
    [...ids].map((id) => shared.get(id)?.text.trimEnd()).join("\n");

  await writeFile(join(scripts, sharedName), textOf([...shared.keys()].filter(stays)));
  for (const { name, text, needs } of screens) {
    const own = textOf([...needs].filter((id) => !stays(id)));
    await writeFile(join(scripts, name), `${own}\n${text}`);
  }
  await renameFolder(build, scripts);
}

/** Files keep their names although they hold something else now: a browser must not take old ones. */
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
