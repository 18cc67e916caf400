/*
 * Empties the folder of failure reports, then builds the web app and provides its folder as
 * "build", which the journeys' server fixture injects when it starts.
 */
import "vitest";
import { rm } from "node:fs/promises";
import { join } from "node:path";

import type { TestProject } from "vitest/node";

import { local } from "../../scripts/lib/environment.ts";
import { buildWebApp } from "../../scripts/lib/webApp.ts";

declare module "vitest" {
  interface ProvidedContext {
    /** The folder of the built app: one for all workers. */
    build: string;
  }
}

export default async function setup(project: TestProject) {
  await rm(join(local, "failures"), { recursive: true, force: true });
  project.provide("build", await buildWebApp());
}
