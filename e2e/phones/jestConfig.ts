/*
 * Derives the Jest configuration of one platform from the `jest-expo` preset, keeping what it
 * doesn't override. Setup runs in a fixed order: test time and Node's own network before the
 * preset's files, then `faults` ahead of `host`, whose messages it collects.
 */
import { createRequire } from "node:module";

import { local, root } from "../../scripts/lib/environment.ts";

/**
 * Also the key under which the preset keeps its Babel transform, so it must match the preset's
 * text exactly.
 */
const SCRIPTS = "\\.[jt]sx?$";

interface Preset {
  transform: { [SCRIPTS]: [string, { caller: object }] };
  transformIgnorePatterns: string[];
  moduleNameMapper: object;
  setupFiles: string[];
}

/** Packages that come as modules or with types, and so must pass through Babel. */
const untranspiled = [
  "@?react-native",
  "eventsource-parser",
  "@?expo",
  "@react-navigation",
  "standard-navigation",
  "@shopify",
  "@mj-studio",
  "iamport-react-native",
  "lottie-react-native",
  "react-redux",
  "htmlparser2",
  "dom",
  "entities",
];

/** The layout engine comes as a module that Jest cannot load, and is bundled for it. */
export const layoutEngine = { name: "yoga-layout/load", bundle: `${local}/yoga.cjs` };

/**
 * The preset's first ignore pattern gives way to one built from `untranspiled`, whose entries
 * match as prefixes: "dom" also lets "domutils" through Babel.
 */
export function jestConfig(platform: string) {
  const preset = createRequire(import.meta.url)(`jest-expo/${platform}/jest-preset`) as Preset;
  const [babel, { caller }] = preset.transform[SCRIPTS];
  // Jest's sandbox doesn't run `import()` by default, so it is turned into `require`.
  const plugins = ["@babel/plugin-transform-dynamic-import"];
  return {
    ...preset,
    rootDir: root,
    roots: ["<rootDir>/e2e/phones"],
    testMatch: ["**/*.phone.tsx"],
    cacheDirectory: `${local}/jest`,
    resolver: "<rootDir>/e2e/phones/resolver.cjs",
    transform: {
      ...preset.transform,
      [SCRIPTS]: [babel, { caller: { ...caller, supportsReactCompiler: true }, plugins }],
    },
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      [`^${layoutEngine.name}$`]: layoutEngine.bundle,
    },
    transformIgnorePatterns: [
      `/node_modules/(?!(${untranspiled.join("|")}))`,
      ...preset.transformIgnorePatterns.slice(1),
    ],
    setupFiles: [
      "<rootDir>/server/testing/enterTestTime.ts",
      "<rootDir>/e2e/phones/fromNode.ts",
      ...preset.setupFiles,
      "react-native-gesture-handler/jestSetup",
    ],
    setupFilesAfterEnv: ["faults", "host", "reanimated"].map(
      (name) => `<rootDir>/e2e/phones/${name}.ts`,
    ),
    watchPlugins: [],
    // The first screens also wait for Babel.
    testTimeout: 180_000,
  };
}
