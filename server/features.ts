import { readdirSync } from "node:fs";

/** What a folder of the server may hold beside its routes. */
interface Feature {
  name: string;
  /** `tables.ts`: its `create table` texts. */
  tables: string;
  /** `seed.ts`: writes its part of the demo community, after the features it names. */
  seed?: () => void;
  after: string[];
  /** `drawings.ts`: pictures that are drawn on request, under "drawn/{name}/{key}.jpg". */
  drawings: Record<string, (key: string) => string>;
}

const folder = new URL("./", import.meta.url);

export let features: Feature[] = [];

/** Loads every folder; its `routes.ts`, or each file of its `routes/`, thereby states what it answers. */
export async function loadFeatures(): Promise<void> {
  const folders = readdirSync(folder, { withFileTypes: true }).filter((entry) =>
    entry.isDirectory(),
  );
  const loaded = await Promise.all(
    folders.map(async ({ name }) => {
      const files = readdirSync(new URL(`${name}/`, folder));
      const load = async (file: string): Promise<Partial<Feature>> =>
        files.includes(file) ? await import(new URL(`${name}/${file}`, folder).href) : {};

      await load("routes.ts");
      if (files.includes("routes")) await loadRoutes(new URL(`${name}/routes/`, folder));
      const { tables = "" } = await load("tables.ts");
      const { drawings = {} } = await load("drawings.ts");
      const { seed, after = [] } = await load("seed.ts");
      return { name, tables, drawings, seed, after };
    }),
  );
  features = inSeedOrder(loaded);
}

async function loadRoutes(routes: URL): Promise<void> {
  for (const file of readdirSync(routes))
    if (!file.endsWith(".test.ts")) await import(new URL(file, routes).href);
}

function inSeedOrder(loaded: Feature[]): Feature[] {
  const sorted: Feature[] = [];
  const visit = (name: string, path: string[]) => {
    const feature = loaded.find((other) => other.name === name);
    if (!feature || sorted.includes(feature)) return;
    if (path.includes(name)) throw new Error(`Seeds wait for each other: ${path.join(" → ")}`);
    feature.after.forEach((needed) => visit(needed, [...path, name]));
    sorted.push(feature);
  };
  loaded.forEach(({ name }) => visit(name, []));
  return sorted;
}
