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

// In browsers the stacks get screens that keep their size beneath others.
const browserScreens = join(source, "ui", "browserScreens.tsx");
const stacks = join("node_modules", "@react-navigation", "stack");

function ownModule({ originModulePath }, name, platform) {
  if (name === "react/compiler-runtime" && usesOwnRuntime(originModulePath)) return compilerRuntime;
  const isStack = platform === "web" && originModulePath.includes(stacks);
  return isStack && name === "react-native-screens" ? browserScreens : undefined;
}

config.resolver.resolveRequest = (context, name, platform) => {
  const filePath = ownModule(context, name, platform);
  return filePath
    ? { type: "sourceFile", filePath }
    : context.resolveRequest(context, name, platform);
};

export default config;
