import { readdirSync } from "node:fs";

import { createNodeResolver, importX } from "eslint-plugin-import-x";
import reactHooks from "eslint-plugin-react-hooks";
import { defineConfig } from "eslint/config";
import typescript from "typescript-eslint";

const foldersOf = (path) =>
  readdirSync(path, { withFileTypes: true }).map(({ name }) => `${path}/${name}`);

/** In `core`, these show something and so stand on `ui`; the root component alone knows features. */
const app = "./src/core/app";
const global = ["ads", "friends", "prompts", "push"].map((name) => `./src/core/${name}`);
const ground = foldersOf("./src/core").filter((path) => path !== app && !global.includes(path));
const features = foldersOf("./src/features");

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
  ...features.flatMap((feature) =>
    features
      .filter((other) => other !== feature)
      .map((other) => ({
        target: feature,
        from: other,
        except: ["./types.ts", "./queries.ts", "./shared"],
        message:
          "Use another feature only by its types.ts, its queries.ts and the files of its shared/.",
      })),
  ),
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

export default defineConfig(
  { ignores: [".local/", ".expo/", "dist/", "android/", "ios/"] },
  {
    files: ["**/*.{ts,tsx}"],
    ignores: ["vitest.config.ts"],
    extends: [typescript.configs.strictTypeChecked],
    plugins: { "import-x": importX },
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
      "@typescript-eslint/no-unsafe-enum-comparison": "off",
      "@typescript-eslint/require-await": "off",
      "@typescript-eslint/unbound-method": "off",
      "@typescript-eslint/unified-signatures": "off",
    },
  },
  {
    files: ["src/**/*.{ts,tsx}"],
    extends: [reactHooks.configs.flat["recommended-latest"]],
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
