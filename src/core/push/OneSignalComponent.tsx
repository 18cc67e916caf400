import { useEffect, useEffectEvent, useState } from "react";

import { apiClient, apiClientV2 } from "@/core/api/client";
import { config } from "@/core/config";
import { redirectWebUrl } from "@/core/navigation/links";
import { useUser } from "@/core/session/useAuth";
import { analytics } from "@/platform/analytics";
import { push } from "@/platform/push";
import { storage } from "@/platform/storage";

import { addressOf } from "./notification";

const { appId } = config.services.onesignal;

/** Nothing is shown to the user when one of these reports is lost. */
const ignore = () => undefined;

/** Registers this phone for the member's notifications and follows those that are tapped. Draws nothing. */
export function OneSignalComponent() {
  const user = useUser();
  const [tokenId, setTokenId] = useState<string | null>(null);

  const openNotification = useEffectEvent((data: Record<string, unknown>) => {
    if ("pm_idx" in data && tokenId) {
      const { pm_idx } = data;
      const read = { pm_idx, token_id: tokenId, is_del: "F", is_read: "T" };
      apiClient.post("my/push/status", read).catch(ignore);
    }
    if ("custom_url" in data) redirectWebUrl(addressOf(data.custom_url)).catch(ignore);
  });

  useEffect(() => {
    if (appId === "") return;
    const stops: (() => void)[] = [];
    let isGone = false;

    void push.start(appId).then(() => {
      if (isGone) return;
      void push.subscriptionId().then((id) => setTokenId((known) => id ?? known));
      stops.push(
        push.onSubscription(setTokenId),
        push.onClick((data) => openNotification(data)),
      );
    });
    return () => {
      isGone = true;
      for (const stop of stops) stop();
    };
  }, []);

  useEffect(() => {
    if (!tokenId) return;
    void storage.set("token-id", tokenId);
    analytics.user(tokenId);
    if (!user) return;
    apiClientV2.put("users/notification", { tokenId }).catch(ignore);
    push.login(user.member_idx);
  }, [tokenId, user]);

  return null;
}
