/** Loads `.env`; the shell's variables win. Tests don't load it, so they run the same everywhere. */
import { existsSync } from "node:fs";
import { join } from "node:path";

const file = join(import.meta.dirname, "../../.env");
if (existsSync(file)) process.loadEnvFile(file);
