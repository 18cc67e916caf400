import { join } from "node:path";

import expo from "expo/config/index.js";
import { getDefaultConfig } from "expo/metro-config.js";

const config = getDefaultConfig(import.meta.dirname);

// The settings are written into the app's code: what was made with others must not be used again.
config.cacheVersion = JSON.stringify(expo.getConfig(import.meta.dirname).exp.extra);

// Our compiled components get a memo cache that follows the window's width.
const source = join(import.meta.dirname, "src");
const compilerRuntime = join(source, "core", "compilerRuntime.ts");
const usesOwnRuntime = (file) =>
  file.startsWith(source) &&
  file !== compilerRuntime &&
  file !== join(source, "core", "windowWidth.tsx");

config.resolver.resolveRequest = (context, name, platform) =>
  name === "react/compiler-runtime" && usesOwnRuntime(context.originModulePath)
    ? { type: "sourceFile", filePath: compilerRuntime }
    : context.resolveRequest(context, name, platform);

export default config;
