import "vitest";
import type { TestProject } from "vitest/node";

import { buildWebApp } from "../../scripts/lib/webApp.ts";

declare module "vitest" {
  interface ProvidedContext {
    /** The folder of the built app: one for all workers. */
    build: string;
  }
}

export default async function setup(project: TestProject) {
  project.provide("build", await buildWebApp());
}
