/** One's own settings, after those of the shell. Tests don't read them: they are the same everywhere. */
import { existsSync } from "node:fs";
import { join } from "node:path";

const file = join(import.meta.dirname, "../../.env");
if (existsSync(file)) process.loadEnvFile(file);
