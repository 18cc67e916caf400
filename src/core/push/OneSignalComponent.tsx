/*
 * Starts the push service once per mount, keeps the phone's subscription id in state and reports
 * it whenever the id or the user changes. Taps on notifications arrive through a listener that is
 * set up after the start and removed on unmount.
 */
import { useEffect, useEffectEvent, useState } from "react";

import { config } from "@/core/config";
import { redirectWebUrl } from "@/core/navigation/links";
import { useUser } from "@/core/session/useAuth";
import { analytics } from "@/platform/analytics";
import { push } from "@/platform/push";
import { storage } from "@/platform/storage";

import { addressOf } from "./notification";
import { markPushRead, registerPushToken } from "./queries";

const { appId } = config.services.onesignal;

/** Nothing is shown to the user when one of these reports is lost. */
const ignore = () => undefined;

/** Registers this phone for the member's notifications and follows those that are tapped. Draws nothing. */
export function OneSignalComponent() {
  const user = useUser();
  const [tokenId, setTokenId] = useState<string | null>(null);

  // The listener is registered once, yet an effect event sees the tokenId of the latest render. A
  // plain closure would keep the null of the first one.
  const openNotification = useEffectEvent((data: Record<string, unknown>) => {
    if ("pm_idx" in data && tokenId) markPushRead(String(data.pm_idx), tokenId).catch(ignore);
    if ("custom_url" in data) redirectWebUrl(addressOf(data.custom_url)).catch(ignore);
  });

  useEffect(() => {
    if (appId === "") return;
    const stops: (() => void)[] = [];
    let isUnmounted = false;

    void push.start(appId).then(() => {
      // The start may finish after the unmount, when the cleanup has already run and would no
      // longer stop new listeners.
      if (isUnmounted) return;
      // A null answer must not wipe an id that the subscription listener has delivered meanwhile.
      void push.subscriptionId().then((id) => setTokenId((known) => id ?? known));
      stops.push(
        push.onSubscription(setTokenId),
        push.onClick((data) => openNotification(data)),
      );
    });
    return () => {
      isUnmounted = true;
      for (const stop of stops) stop();
    };
  }, []);

  useEffect(() => {
    if (!tokenId) return;
    void storage.set("token-id", tokenId);
    analytics.user(tokenId);
    // A guest's id is stored and given to analytics, but registered with the server only once
    // there is a member.
    if (!user) return;
    registerPushToken(tokenId).catch(ignore);
    push.login(user.member_idx);
  }, [tokenId, user]);

  return null;
}
