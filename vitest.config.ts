import { join } from "node:path";

import { defineConfig } from "vitest/config";

const alias = {
  "@": join(import.meta.dirname, "src"),
  "react-native": "react-native-web",
};

export default defineConfig({
  test: {
    env: { TZ: "Asia/Seoul" },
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
          maxWorkers: "50%",
          testTimeout: 90_000,
          // As patient as the browser's own waiting.
          expect: { poll: { timeout: 20_000 } },
          hookTimeout: 90_000,
        },
      },
    ],
  },
});
