import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { readFile, rm, writeFile } from "node:fs/promises";
import { join, resolve } from "node:path";

import { root, standInKeys } from "./environment.ts";
import { Failure, run } from "./tools.ts";

export type Environment = NodeJS.ProcessEnv;

/** The files that the native projects are generated from, beside the packages and the pictures. */
export const nativeSources = [
  "app.config.ts",
  "react-native.config.js",
  "package.json",
  "src/platform/checkout/paymentAppSchemes.json",
];

/** The settings of a phone build that talks to the local server at this address. */
export function phoneEnvironment(environment: Environment, server: string): Environment {
  const result = { ...environment };
  for (const [key, value] of Object.entries<string | undefined>(environment)) {
    // A phone has no page origin that a path could be resolved against.
    if (/^(APP|LESSON|RANKING|GATEWAY|SHOP|MISSION)_/.test(key) && value?.startsWith("/")) {
      result[key] = (server + value).replace(/\/$/, "");
    }
  }
  // The real SDKs would start with these false keys.
  for (const [key, value] of Object.entries(standInKeys)) {
    if (result[key] === value) result[key] = "";
  }
  return result;
}

async function fingerprint(folder: string, env: Environment): Promise<string> {
  const hash = createHash("sha256");
  const config = await readFile(join(folder, "app.config.ts"), "utf8");
  const files = [...nativeSources];
  for (const key of new Set(config.match(/\b[A-Z]\w+_\w+/g))) {
    const value = env[key] ?? "";
    hash.update(`${key}=${value}\0`);
    if (key.endsWith("_FILE") && value) files.push(value);
  }
  for (const file of files) hash.update(await readFile(resolve(folder, file)));
  return hash.digest("hex");
}

/**
 * Generates `android/` or `ios/`, and again whenever a setting has changed: `expo run` alone would
 * keep building the old one. An unchanged project stays, with its build cache.
 */
export async function generateNativeProject(
  platform: string,
  env: Environment,
  { folder = root, onLine }: { folder?: string; onLine?: (line: string) => void } = {},
): Promise<void> {
  if (platform !== "android" && platform !== "ios") {
    throw new Failure("Name the phone: npm run phone android, or npm run phone ios");
  }
  if (platform === "android" && env.APP_KAKAO_NATIVE_KEY && !env.KAKAO_MAVEN_REPOSITORY) {
    throw new Failure("Kakao on Android needs KAKAO_MAVEN_REPOSITORY too: see .env.example.");
  }
  const stamp = join(folder, platform, ".settings");
  const wanted = await fingerprint(folder, env);
  if (existsSync(stamp) && (await readFile(stamp, "utf8")) === wanted) return;

  const packageFile = join(folder, "package.json");
  const packageJson = await readFile(packageFile);
  await rm(join(folder, platform), { recursive: true, force: true });
  try {
    const args = ["prebuild", "--no-install", "--platform", platform];
    await run("expo", args, { cwd: folder, env, onLine });
  } finally {
    // Expo adds scripts of its own, which would bypass ours.
    await writeFile(packageFile, packageJson);
  }
  await writeFile(stamp, wanted);
}
