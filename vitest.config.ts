import { join } from "node:path";

import { defineConfig } from "vitest/config";
import { BaseSequencer, type TestSpecification } from "vitest/node";

import { testEnvironment } from "./server/testing/testTime.ts";

/** Vitest takes the largest files for the slowest. The sweeps are tiny, and would end a run alone. */
class SweepsFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const rank = ({ moduleId }: TestSpecification) => (moduleId.includes("/sweep-") ? 0 : 1);
    return (await super.sort(files)).toSorted((a, b) => rank(a) - rank(b));
  }
}

/** A project's own number of workers would win over that of the command line. */
const hasWorkersOption = process.argv.some((option) => option.startsWith("--maxWorkers"));

const alias = {
  "@": join(import.meta.dirname, "src"),
  "react-native": "react-native-web",
};

export default defineConfig({
  test: {
    env: testEnvironment(),
    setupFiles: "server/testing/enterTestTime.ts",
    sequence: { sequencer: SweepsFirst },
    projects: [
      {
        extends: true,
        resolve: { alias },
        define: {
          __DEV__: "false",
          "process.env.EXPO_OS": '"web"',
          "location.origin": '"http://localhost"',
        },
        test: {
          name: "rules",
          include: ["{src,server,scripts}/**/*.test.ts"],
          // Tests of the server start one, and the first of them all writes its community.
          testTimeout: 30_000,
          hookTimeout: 90_000,
        },
      },
      {
        extends: true,
        test: {
          name: "journeys",
          include: ["e2e/journeys/**/*.journey.ts"],
          globalSetup: "e2e/support/setup.ts",
          // A worker keeps its server and its browser, which take more than one core.
          isolate: false,
          maxWorkers: hasWorkersOption ? undefined : "75%",
          testTimeout: 90_000,
          // As patient as the browser's own waiting.
          expect: { poll: { timeout: 20_000 } },
          hookTimeout: 90_000,
        },
      },
    ],
  },
});
