/*
 * Fetches the update list of one app version from a JSON file whose path is built from platform
 * and version.
 */
import { Platform } from "react-native";

import type { ReleaseHistory } from "@/platform/updates/types";

import { config } from "../config";

/** The over-the-air updates that exist for a version of the app. */
export async function releaseHistoryFetcher(update: {
  app_version: string;
}): Promise<ReleaseHistory> {
  const version = update.app_version;
  // The version becomes part of the path: "1.2" or "" ends here, with an empty list and no
  // request.
  if (!/^\d+\.\d+\.\d+$/.test(version)) {
    console.warn("❗️ 비정상적인 앱 버전:", version);
    return { releases: [] };
  }
  const file = `histories/tovrin/${Platform.OS}/staging/${version}.json`;
  const answer = await fetch(`${config.releaseHistory.host}/${file}`);
  if (!answer.ok) throw new Error(`No release history: ${answer.status}`);
  return answer.json();
}
