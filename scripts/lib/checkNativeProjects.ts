/*
 * Checks that optional services enter the native projects only when their keys are set. It copies
 * the sources into a temporary folder, generates Android and iOS there without keys and again with
 * all of them, and searches the results for the texts of one table. Between the two it generates
 * once more with unchanged settings, to see that an existing project is kept. Faults are collected
 * along the way and thrown together at the end.
 */
import { existsSync } from "node:fs";
import { cp, glob, mkdtemp, readFile, rm, symlink, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";

import { root } from "./environment.ts";
import {
  type Environment,
  generateNativeProject,
  nativeSources,
  phoneEnvironment,
} from "./nativeProject.ts";
import { Failure, run } from "./tools.ts";

/**
 * The values are made to be recognized in the output. For example, the iOS client id
 * "ios.apps.googleusercontent.com" is looked for in Info.plist in reverse, as
 * "com.googleusercontent.apps.ios".
 */
const allKeys = {
  APPLE_TEAM_ID: "TEAM123456",
  APP_WEB_HOST: "m.tovrin.test",
  APP_KAKAO_NATIVE_KEY: "kakaokey",
  KAKAO_MAVEN_REPOSITORY: "https://maven.kakao.test/",
  APP_NAVER_CLIENT_ID: "naverid",
  APP_NAVER_SECRET_KEY: "naversecret",
  APP_GOOGLE_WEB_CLIENT_ID: "web.apps.googleusercontent.com",
  APP_GOOGLE_IOS_CLIENT_ID: "ios.apps.googleusercontent.com",
  APP_ONESIGNAL_APP_ID: "onesignalid",
  GATEWAY_MERCHANT_CODE: "imp00000000",
  ADMOB_ANDROID_APP_ID: "ca-app-pub-1~1",
  ADMOB_IOS_APP_ID: "ca-app-pub-1~2",
  FIREBASE_ANDROID_FILE: "./firebase.json",
  FIREBASE_IOS_FILE: "./firebase.plist",
};

const MANIFEST = "android/app/src/main/AndroidManifest.xml";
const INFO = "ios/*/Info.plist";
const ENTITLEMENTS = "ios/*/*.entitlements";
/**
 * This and the next are no part of a project: check() saves the output of two commands under these
 * names, so that the table can search them like generated files.
 */
const LINKED = "linked.json";
const CONFIG = "config.json";

/** What each file holds with all keys, and must not hold without any. */
const onlyWithKeys: [files: string, text: RegExp][] = [
  [LINKED, /@react-native-kakao/],
  ["android/gradle.properties", /maven\.kakao\.test/],
  ["android/app/build.gradle", /google-services/],
  [MANIFEST, /AuthCodeHandlerActivity/],
  [MANIFEST, /ca-app-pub-1~1/],
  [MANIFEST, /<queries>.*"ispmobile".*<\/queries>/s],
  [INFO, /ispmobile/],
  [INFO, /kakaokompassauth/],
  [INFO, /naversearchapp/],
  [INFO, /com\.googleusercontent\.apps\.ios/],
  // With either of these two, even the simulator needs a signing certificate.
  [ENTITLEMENTS, /applesignin/],
  [ENTITLEMENTS, /associated-domains/],
  [ENTITLEMENTS, /aps-environment/],
  [CONFIG, /"APP_ONESIGNAL_APP_ID":"\w/],
  [CONFIG, /"APP_KAKAO_NATIVE_KEY":"\w/],
  [CONFIG, /"APP_NAVER_CLIENT_ID":"\w/],
  [CONFIG, /"APP_GOOGLE_WEB_CLIENT_ID":"\w/],
];

/** Generates both projects in a copy as `npm run phone` does: without keys, then with all keys. */
export async function checkNativeProjects(onLine: (line: string) => void): Promise<string> {
  const folder = await mkdtemp(join(tmpdir(), "tovrin-native-"));
  const faults: string[] = [];

  async function generate(keys: Partial<Environment>) {
    const env = phoneEnvironment({ ...process.env, ...keys }, "http://192.0.2.1:4300");
    // One after the other, because each run reads package.json and writes it back after Expo has
    // changed it.
    for (const platform of ["android", "ios"]) {
      await generateNativeProject(platform, env, { folder, onLine });
    }
    return env;
  }

  async function check(keys: Partial<Environment>, hasKeys: boolean) {
    // Both commands below get the very settings that the projects were generated with.
    const options = { cwd: folder, env: await generate(keys) };
    const linking = ["react-native-config", "--platform", "android", "--json"];
    const [linked, config] = await Promise.all([
      run("node", ["node_modules/expo/bin/autolinking", ...linking], options),
      run("expo", ["config", "--type", "public", "--json"], options),
    ]);
    await writeFile(join(folder, LINKED), linked);
    await writeFile(join(folder, CONFIG), config);

    for (const [files, text] of onlyWithKeys) {
      // A pattern may match several files, whose texts are joined. If it matches none, the text
      // stays empty and counts as not found: right without keys, a fault with them.
      let content = "";
      for await (const file of glob(join(folder, files))) content += await readFile(file, "utf8");
      if (text.test(content) === hasKeys) continue;
      faults.push(
        `${hasKeys ? "With all keys, missing" : "Without keys, found"} in ${files}: ${text.source}`,
      );
    }
  }

  try {
    for (const path of [...nativeSources, "src/assets"]) {
      await cp(join(root, path), join(folder, path), { recursive: true });
    }
    await symlink(join(root, "node_modules"), join(folder, "node_modules"));
    // Both files must exist before the run with all keys, since the fingerprint of the settings
    // reads every file that a key ending in _FILE names.
    await writeFile(join(folder, allKeys.FIREBASE_ANDROID_FILE), "{}");
    await writeFile(
      join(folder, allKeys.FIREBASE_IOS_FILE),
      "<plist><dict><key>GOOGLE_APP_ID</key><string>1:1:ios:1</string></dict></plist>",
    );

    await check({}, false);
    // An empty file serves as a marker. Generating anew deletes android/ first, so the marker
    // survives only if the unchanged fingerprint made the second run return early.
    const buildCache = join(folder, "android/cache");
    await writeFile(buildCache, "");
    await generate({});
    if (!existsSync(buildCache)) faults.push("Unchanged settings discarded the project.");
    // In the same folder: changed settings must reach projects that exist already.
    await check(allKeys, true);
  } finally {
    // Removes the link to node_modules, not the packages behind it.
    await rm(folder, { recursive: true, force: true });
  }
  if (faults.length > 0) throw new Failure(faults.join("\n"));
  return "";
}
