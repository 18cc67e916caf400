import expo from "expo/config/index.js";
import { getDefaultConfig } from "expo/metro-config.js";

const config = getDefaultConfig(import.meta.dirname);

// The settings are written into the app's code: what was made with others must not be used again.
config.cacheVersion = JSON.stringify(expo.getConfig(import.meta.dirname).exp.extra);

export default config;
