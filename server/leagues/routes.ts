import { readdirSync } from "node:fs";

/** The requests of each screen have a file of their own in `routes/`. */
const folder = new URL("routes/", import.meta.url);
for (const file of readdirSync(folder))
  if (!file.endsWith(".test.ts")) await import(new URL(file, folder).href);
