import { useEffect, useState } from "react";

import { splash } from "@/platform/splash";
import { tracking } from "@/platform/tracking";
import { updates } from "@/platform/updates";

import { apiClientV2 } from "../api/client";
import { restoreLogin } from "../session/login";
import { releaseHistoryFetcher } from "./releaseHistory";

interface ServerSettings {
  /** 1: the service is under maintenance, and `inspectionText` says why. */
  inspection: number;
  inspectionText: string;
  /** 1: versions older than `forceUpdateVersion` must update. */
  force_update: number;
  forceUpdateVersion: string;
}

const defaults: ServerSettings = {
  inspection: 0,
  inspectionText: "",
  force_update: 0,
  forceUpdateVersion: "",
};

/** Starts the app once: the stored login, then the server's settings, then the splash screen goes. */
export function useServerSettings(): ServerSettings {
  const [settings, setSettings] = useState(defaults);

  useEffect(() => {
    async function start() {
      await restoreLogin();
      try {
        const { data } = await apiClientV2.get<ServerSettings>("/settings");
        if (data) setSettings(data);
      } catch {
        // The app opens all the same: each screen tells of the server in its own way.
      } finally {
        void splash.hide();
      }
    }
    void start();
    void tracking.ask();
    void updates.check(releaseHistoryFetcher);
  }, []);

  return settings;
}
