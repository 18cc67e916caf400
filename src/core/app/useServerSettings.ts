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
  forceUpdateVersion?: string | null;
}

const defaults: ServerSettings = {
  inspection: 0,
  inspectionText: "",
  force_update: 0,
  forceUpdateVersion: "",
};

/** A slow server keeps nobody longer than this before the start picture. */
const PATIENCE = 5000;

/** Starts the app once: the stored login, then the server's settings, then the splash screen goes. */
export function useServerSettings(): ServerSettings {
  const [settings, setSettings] = useState(defaults);

  useEffect(() => {
    async function start() {
      setTimeout(() => void splash.hide(), PATIENCE);
      await restoreLogin();
      try {
        const { data } = await apiClientV2.get<ServerSettings>("/settings");
        if (data) setSettings(data);
      } catch {
        // The app opens all the same: each screen tells of the server in its own way.
      } finally {
        void splash.hide();
      }
      // After the first requests of the screens, which a package of scripts would slow down.
      void updates.check(releaseHistoryFetcher);
    }
    void start();
    void tracking.ask();
  }, []);

  return settings;
}
