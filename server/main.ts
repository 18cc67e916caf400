import { parseArgs } from "node:util";

import { demoMember } from "./auth/demo.ts";
import { start } from "./start.ts";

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
  console.log(`Tovrin is at http://localhost:${server.port}`);
  console.log(`Sign in as ${demoMember.email} with the password ${demoMember.password}`);
  for (const signal of ["SIGINT", "SIGTERM"] as const)
    process.once(signal, () => void server.stop().then(() => process.exit(0)));
} catch (error) {
  const isTaken = error instanceof Error && "code" in error && error.code === "EADDRINUSE";
  if (!isTaken) throw error;
  console.error(`Port ${port} is taken. Stop what runs there, or choose another: PORT=${port + 1}`);
  process.exit(1);
}
