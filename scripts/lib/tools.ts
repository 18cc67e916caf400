import { spawn } from "node:child_process";
import { constants, setPriority } from "node:os";

import { root } from "./environment.ts";

/** A failure that its message explains in full, whoever threw it. */
export class Failure extends Error {}

/** Ends a script with what its user can act on. */
export function explain(error: unknown): never {
  console.error(error instanceof Failure ? error.message : error);
  process.exit(1);
}

interface RunOptions {
  cwd?: string;
  env?: NodeJS.ProcessEnv;
  onLine?: (line: string) => void;
  /** The tool and its workers get only the processor time that others leave. */
  givesWay?: boolean;
}

/** Runs one of the project's tools to its end and answers what it printed. */
export async function run(
  tool: string,
  args: string[],
  { cwd = root, env: settings = process.env, onLine, givesWay = false }: RunOptions = {},
): Promise<string> {
  const env = { ...settings, NO_COLOR: "1" };
  const child = spawn(tool, args, { cwd, env, stdio: ["ignore", "pipe", "pipe"] });
  if (givesWay && child.pid) setPriority(child.pid, constants.priority.PRIORITY_LOW);
  const endWithUs = () => child.kill();
  process.on("exit", endWithUs);

  let output = "";
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding("utf8").on("data", (text: string) => {
      output += text;
      const last = text.trimEnd().split("\n").at(-1);
      if (last) onLine?.(last.trim());
    });
  }
  const code = await new Promise((resolve, reject) => {
    child.on("error", reject).on("close", resolve);
  });
  process.off("exit", endWithUs);
  if (code !== 0) throw new Failure(output.trim());
  return output;
}
