/*
 * Lints the TypeScript files and turns the folder layout into import rules. While loading, it
 * reads the entries of src/core and src/features from disk, sorts those of core into floors, and
 * stops if a feature has no place in the ordered list. From these lists it builds zones, each
 * naming a target and the folders that target may not import from, and a single rule enforces
 * them. The later entries of the exported config switch on further rules for parts of the tree,
 * chosen by file patterns.
 */
import { readdirSync } from "node:fs";

import { createNodeResolver, importX } from "eslint-plugin-import-x";
import reactHooks from "eslint-plugin-react-hooks";
import { defineConfig } from "eslint/config";
import typescript from "typescript-eslint";

import { tovrin } from "./scripts/lint/plugin.js";

/**
 * Keeps the given prefix, so "./src/core" with an entry "api" gives "./src/core/api", the same
 * spelling as the lists below, which compare these paths as plain strings. Files directly in the
 * folder are returned too, not only folders. A relative path is read from the working directory,
 * so the lint must start at the root of the project.
 */
const foldersOf = (path) =>
  readdirSync(path, { withFileTypes: true }).map(({ name }) => `${path}/${name}`);

/** In `core`, these show something and so stand on `ui`; the root component alone knows features. */
const app = "./src/core/app";
/**
 * A name in this list leaves the ground floor: it may then import src/ui, and ground folders may
 * no longer import it. No zone parts these folders from src/ui or from one another, but features
 * and the root component stay closed to them.
 */
const global = ["ads", "friends", "prompts", "push"].map((name) => `./src/core/${name}`);
/**
 * Whatever in core is neither the root component nor listed above lands here, so a new folder
 * starts under the strictest zone without being named anywhere. For example, "./src/core/api" is
 * ground and may not import src/ui, while "./src/core/ads" is left out and may.
 */
const ground = foldersOf("./src/core").filter((path) => path !== app && !global.includes(path));

/** A feature imports only from those before it. */
const features = [
  "auth",
  "chats",
  "centers",
  "records",
  "leagues",
  "posts",
  "boards",
  "rankings",
  "clubs",
  "meetups",
  "games",
  "rewards",
  "home",
  "mypage",
  "missions",
  "lessons",
].map((name) => `./src/features/${name}`);

/**
 * The order of the list decides the zones: "chats" may import nothing from "centers" or later
 * ones, and those may take only its types.ts, queries.ts and shared/ from it. A folder outside the
 * list would get no such pair of zones, so it is looked for before they are built. Hidden entries
 * such as ".cache" are passed over, because their path contains "/.".
 */
const unlisted = foldersOf("./src/features").find(
  (path) => !features.includes(path) && !path.includes("/."),
);
// Thrown while the config loads, so nothing is linted until the folder has its place. Only the
// first one found is named; another shows up at the next run.
if (unlisted) throw new Error(`Give ${unlisted} its place among the features in eslint.config.js.`);

/** Every floor only looks down. */
const floors = [
  {
    target: ["./src/platform", ...ground],
    from: ["./src/ui", "./src/features", app, ...global],
    message: "The ground floor (platform, and what core offers to all) knows nothing above it.",
  },
  {
    target: ["./src/ui", ...global],
    from: ["./src/features", app],
    message: "What every feature uses knows none of them.",
  },
  {
    target: "./src/features",
    from: app,
    message: "Features know nothing of the root component: navigate by route name.",
  },
  ...features.slice(0, -1).flatMap((feature, index) => [
    {
      target: feature,
      from: features.slice(index + 1),
      message: "A feature imports only from those before it in the list of eslint.config.js.",
    },
    {
      target: features.slice(index + 1),
      from: feature,
      except: ["./types.ts", "./queries.ts", "./shared"],
      message:
        "Use another feature only by its types.ts, its queries.ts and the files of its shared/.",
    },
  ]),
  { target: "./src", from: ["./server", "./scripts", "./e2e"] },
];

/** Services that `src/platform` puts an interface of our own before. */
const services = [
  "@react-native-async-storage/*",
  "@react-native-firebase/*",
  "@react-native-google-signin/*",
  "@react-native-kakao/*",
  "@react-native-seoul/*",
  "expo-apple-authentication",
  "expo-application",
  "expo-clipboard",
  "expo-device",
  "expo-file-system",
  "expo-haptics",
  "expo-image-manipulator",
  "expo-image-picker",
  "expo-linking",
  "expo-location",
  "expo-media-library",
  "expo-secure-store",
  "expo-sharing",
  "expo-splash-screen",
  "expo-store-review",
  "expo-tracking-transparency",
  "expo-updates",
  "react-native-google-mobile-ads",
  "react-native-onesignal",
  "react-native-view-shot",
];

/**
 * Shared by two rules that close both ways to a request: importing a client from an api module,
 * and calling the global fetch. An imported value named userClient or userClientV2 is refused
 * outside the excepted files, while a type import of the same name passes.
 */
const requestsInQueries = "Requests stand only in files named queries.ts.";

export default defineConfig(
  { ignores: [".local/", ".expo/", "dist/", "android/", "ios/"] },
  {
    files: ["**/*.{ts,tsx}"],
    ignores: ["vitest.config.ts"],
    extends: [typescript.configs.strictTypeChecked],
    plugins: { "import-x": importX, tovrin },
    languageOptions: {
      parserOptions: {
        project: ["./tsconfig.json", "./server/tsconfig.json"],
        tsconfigRootDir: import.meta.dirname,
      },
    },
    settings: {
      "import-x/resolver-next": [
        createNodeResolver({
          tsconfig: { configFile: `${import.meta.dirname}/tsconfig.json` },
          extensions: [".ts", ".tsx", ".js", ".json"],
        }),
      ],
    },
    rules: {
      "import-x/no-restricted-paths": ["error", { zones: floors }],
      "tovrin/no-import-cycle": "error",
      "@typescript-eslint/consistent-type-imports": ["error", { disallowTypeAnnotations: false }],
      "@typescript-eslint/no-misused-promises": ["error", { checksVoidReturn: false }],
      "@typescript-eslint/no-empty-object-type": [
        "error",
        { allowInterfaces: "with-single-extends" },
      ],
      "@typescript-eslint/no-namespace": ["error", { allowDeclarations: true }],
      "@typescript-eslint/no-unused-vars": [
        "error",
        { argsIgnorePattern: "^_", ignoreRestSiblings: true },
      ],
      "@typescript-eslint/no-require-imports": [
        "error",
        { allow: ["\\.(png|jpg|gif|webp|json)$"] },
      ],
      "@typescript-eslint/restrict-template-expressions": ["error", { allowNumber: true }],
      // What comes from JSON may be given a type; using it without one stays an error.
      "@typescript-eslint/no-unsafe-argument": "off",
      "@typescript-eslint/no-unsafe-assignment": "off",
      "@typescript-eslint/no-unsafe-return": "off",
      // A record's type says what a server should send; code may still be careful with it.
      "@typescript-eslint/no-unnecessary-condition": "off",
      // These find no faults here.
      "@typescript-eslint/no-confusing-void-expression": "off",
      "@typescript-eslint/no-invalid-void-type": "off",
      "@typescript-eslint/no-misused-spread": "off",
      "@typescript-eslint/no-redundant-type-constituents": "off",
      "@typescript-eslint/no-unnecessary-type-parameters": "off",
      "@typescript-eslint/no-unsafe-class-instance-assignment": "off",
      "@typescript-eslint/no-unsafe-enum-assignment": "off",
      "@typescript-eslint/no-unsafe-enum-comparison": "off",
      "@typescript-eslint/require-await": "off",
      "@typescript-eslint/unbound-method": "off",
      "@typescript-eslint/unified-signatures": "off",
    },
  },
  {
    files: ["src/**/*.{ts,tsx}"],
    extends: [reactHooks.configs.flat["recommended-latest"]],
    rules: { "tovrin/known-classes": "error" },
  },
  {
    files: ["src/**/*.{ts,tsx}"],
    ignores: ["**/*.test.ts"],
    rules: {
      "tovrin/compiled-components": "error",
      "tovrin/hermes-built-ins": "error",
      "no-restricted-properties": [
        "error",
        {
          property: "localeCompare",
          message: "Phones make a new collator at each call: use those of @/core/utils/collation.",
        },
      ],
    },
  },
  {
    files: ["src/**/*.{ts,tsx}"],
    // A tab bar switches between the tabs of its own navigator.
    ignores: ["src/core/navigation/**", "src/core/app/TabNavigation.tsx", "src/ui/tabs/**"],
    rules: { "tovrin/navigate-only": "error" },
  },
  {
    files: ["src/features/**/index.{ts,tsx}"],
    rules: {
      "no-restricted-syntax": [
        "error",
        {
          selector: "Program",
          message: "Features have no index files: one is loaded whole, with every screen it names.",
        },
      ],
    },
  },
  {
    files: ["src/**/*.{ts,tsx}"],
    // A slice of the store is the queries file of its own state.
    ignores: ["**/queries.ts", "**/*.test.ts", "src/core/api/**", "src/core/store/slices/**"],
    rules: {
      "no-restricted-imports": [
        "error",
        {
          patterns: [
            {
              regex: "(^|/)api/\\w+$",
              importNamePattern: "^[a-z]\\w*Client(V\\d)?$",
              allowTypeImports: true,
              message: requestsInQueries,
            },
          ],
        },
      ],
    },
  },
  {
    files: ["src/{ui,features}/**/*.{ts,tsx}"],
    ignores: ["**/queries.ts"],
    rules: { "no-restricted-globals": ["error", { name: "fetch", message: requestsInQueries }] },
  },
  {
    files: ["src/{core,ui,features}/**/*.{ts,tsx}"],
    rules: {
      "@typescript-eslint/no-restricted-imports": [
        "error",
        {
          paths: [
            {
              name: "react-native",
              importNames: ["Alert", "Linking", "PermissionsAndroid", "Share", "Vibration"],
              message: "Use the service of src/platform: it also works in a browser.",
            },
            {
              name: "@tanstack/react-query",
              importNames: ["useMutation"],
              message:
                "Use useMutation of @/core/mutation: it ignores a second tap and shows failures.",
            },
          ],
          patterns: [
            { group: services, message: "Use the service of src/platform that stands for it." },
          ],
        },
      ],
    },
  },
  {
    files: ["server/**/*.ts"],
    rules: {
      "tovrin/wire-types": "error",
      // Statements in SQL are tagged texts.
      "@typescript-eslint/no-unused-expressions": ["error", { allowTaggedTemplates: true }],
      "@typescript-eslint/no-restricted-imports": [
        "error",
        {
          patterns: [
            {
              regex: "/src/",
              allowTypeImports: true,
              message: "The server shares the app's types, never its code.",
            },
          ],
        },
      ],
    },
  },
);
