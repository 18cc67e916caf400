/*
 * Finds a Chromium for the scripts and launches it through Playwright, which comes here without a
 * browser of its own. The search takes CHROMIUM_PATH first, then the folders of PATH, then the
 * usual places on a Mac. If all fail and the system allows it, Chromium is installed and the
 * search repeated.
 */
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

import { chromium, type Browser } from "playwright-core";

import { Failure } from "./tools.ts";

/** The headless shell comes first: it runs the journeys in half the time. */
const names = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome",
  "google-chrome-stable",
];
const installPaths = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
];

function findChromium(): string | undefined {
  const { CHROMIUM_PATH, PATH = "" }: NodeJS.Dict<string> = process.env;
  // The folders of PATH come before the order of names: a google-chrome in the first folder wins
  // over a headless shell in the second.
  const onPath = PATH.split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  // CHROMIUM_PATH is used as given, without a look whether the file exists.
  return CHROMIUM_PATH ?? [...onPath, ...installPaths].find((path) => existsSync(path));
}

/** The path of a Chromium, installed first where that can be done without asking. */
export function requireChromium(): string {
  const found = findChromium();
  if (found) return found;
  // Only root can install without a password. Windows has no getuid, so the optional call gives
  // undefined there and skips this.
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium and Korean fonts, only this once.");
    const packages = "chromium-headless-shell fonts-noto-cjk fonts-noto-color-emoji";
    const install = `apt-get update -qq && apt-get install -yqq ${packages} >/dev/null`;
    spawnSync("sh", ["-c", install], {
      stdio: ["ignore", "inherit", "inherit"],
      env: { ...process.env, DEBIAN_FRONTEND: "noninteractive" },
    });
  }
  // The result of the installation is not read; this second search decides whether it worked.
  const installed = findChromium();
  if (installed) return installed;
  throw new Failure("No Chromium found: install Chrome or Chromium, or set CHROMIUM_PATH to it.");
}

export function launchChromium(args: string[] = []): Promise<Browser> {
  return chromium.launch({
    executablePath: requireChromium(),
    args: [
      "--disable-gpu",
      "--disable-background-networking",
      "--disable-component-update",
      "--disable-sync",
      "--no-first-run",
      ...args,
    ],
  });
}

/** The phone that every picture, journey and measurement is made with. */
export const phone = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: "ko-KR",
  timezoneId: "Asia/Seoul",
};
