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
        define: { __DEV__: "false", "process.env.EXPO_OS": '"web"' },
        test: {
          name: "rules",
          include: ["{src,server}/**/*.test.ts"],
        },
      },
      {
        extends: true,
        test: {
          name: "journeys",
          include: ["e2e/journeys/**/*.journey.ts"],
          globalSetup: "e2e/bench/setup.ts",
          // Each file brings a server and a browser, which take more than one core.
          maxWorkers: "60%",
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
