/*
 * Starts the server from the command line, on the port in PORT or on 4300 when that is unset or
 * empty, and prints where to sign in.
 */
import { parseArgs } from "node:util";

import { demoMember } from "./auth/demo.ts";
import { runUntilSignal, start } from "./start.ts";

const { values } = parseArgs({
  options: {
    app: { type: "string" },
    bundler: { type: "string" },
    test: { type: "boolean", default: false },
  },
});
const port = Number(process.env.PORT || 4300);

try {
  const server = await start({ port, ...values });
  runUntilSignal(server);
  console.log(`Tovrin is at http://localhost:${server.port}`);
  console.log(`Sign in as ${demoMember.email} with the password ${demoMember.password}`);
} catch (error) {
  // Only a taken port becomes a short hint and exit code 1; other errors are thrown on with their
  // stack.
  const isTaken = error instanceof Error && "code" in error && error.code === "EADDRINUSE";
  if (!isTaken) throw error;
  console.error(`Port ${port} is taken. Stop what runs there, or choose another: PORT=${port + 1}`);
  process.exit(1);
}
