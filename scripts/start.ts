/**
 * `npm start` serves the release build, `npm run dev` shows every change as it is saved, and
 * `npm run phone android` (or ios) builds the app for a connected phone or a simulator.
 */
import { spawn } from "node:child_process";
import { networkInterfaces } from "node:os";
import { parseArgs } from "node:util";

// First, as the server reads its settings when it is loaded.
import "./lib/envFile.ts";
import "./lib/environment.ts";

import { demoMember } from "../server/auth/demo.ts";
import { runUntilSignal, start } from "../server/start.ts";
import { type Environment, generateNativeProject, phoneEnvironment } from "./lib/nativeProject.ts";
import { track } from "./lib/progress.ts";
import { freePort } from "./lib/ports.ts";
import { explain } from "./lib/tools.ts";
import { buildWebApp } from "./lib/webApp.ts";

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { live: { type: "boolean" }, phone: { type: "boolean" } },
});

const port = Number(process.env.PORT || 4300);
if (!(await freePort(port))) {
  console.error(
    `Port ${port} is taken. End what runs there, or choose another: PORT=${port + 1} npm start`,
  );
  process.exit(1);
}

const network = Object.values(networkInterfaces())
  .flat()
  .find((address) => address?.family === "IPv4" && !address.internal);
const addressForPhones = `http://${network?.address ?? "localhost"}:${port}`;

/** Expo's tools talk to the user themselves, and end with us. */
function expo(args: string[], env: Environment = process.env) {
  const child = spawn("expo", args, { env, stdio: "inherit" });
  process.on("exit", () => child.kill());
  child.on("exit", (code) => process.exit(code ?? 1));
}

/** The server with the app that was asked for: on a phone, live or built. */
async function serve() {
  if (values.phone) {
    const [platform = ""] = positionals;
    const env = phoneEnvironment(process.env, addressForPhones);
    await track("Generating the native project", (onLine) =>
      generateNativeProject(platform, env, { onLine }),
    ).catch(explain);
    expo([`run:${platform}`], env);
    return start({ port });
  }
  if (values.live) {
    const bundler = (await freePort(8081)) ?? (await freePort());
    expo(["start", "--port", String(bundler)]);
    return start({ port, bundler: `http://localhost:${bundler}` });
  }
  const { result } = await track("Building the web app", buildWebApp).catch(explain);
  return start({ port, app: result });
}

runUntilSignal(await serve());

console.log(`
  토브린 is running.

  Open       http://localhost:${port}
  Sign in    ${demoMember.email} / ${demoMember.password}
  On phones  ${addressForPhones} in the same network

  Ctrl-C ends it.
`);
