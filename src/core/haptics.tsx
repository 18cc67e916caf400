/*
 * Plays vibrations on the device unless the user has switched them off. Code outside the component
 * tree uses `haptics`, which reads the setting from storage at each call. Components use
 * `useHaptics`, which answers from the provider's state, loaded once on mount. Both end in `play`,
 * which drops unknown kinds.
 */
import { createContext, use, useEffect, useState, type ReactNode } from "react";

import { haptics as device } from "@/platform/haptics";
import { storage } from "@/platform/storage";

/**
 * Stored the other way round: only the text "true" silences, so a missing entry leaves vibrations
 * on.
 */
const SETTING = "disableHaptic";

const impacts = ["light", "medium", "heavy"] as const;
const notifications = ["success", "warning", "error"] as const;

type Impact = (typeof impacts)[number];
type Notification = (typeof notifications)[number];

/** A kind that no device knows, as one from outside may be, plays nothing. */
const play = {
  impact(kind: Impact) {
    if (impacts.includes(kind)) device.impact(kind);
  },
  notification(kind: Notification) {
    if (notifications.includes(kind)) device.notification(kind);
  },
  selection: device.selection,
};

async function isOn() {
  return (await storage.get(SETTING)) !== "true";
}

/** The app's vibrations, for code outside the component tree too; silent while switched off. */
export const haptics = {
  async impact(kind: Impact) {
    if (await isOn()) play.impact(kind);
  },
  async notification(kind: Notification) {
    if (await isOn()) play.notification(kind);
  },
  async selection() {
    if (await isOn()) play.selection();
  },
};

interface HapticsValue {
  active: boolean;
  toggle: (value?: boolean) => void;
  impact: (kind: Impact) => void;
  notification: (kind: Notification) => void;
  selection: () => void;
}

function nothing() {}

/**
 * Without a provider above, `useHaptics` returns this: calls do nothing and `active` reads false.
 */
const HapticsContext = createContext<HapticsValue>({
  active: false,
  toggle: nothing,
  impact: nothing,
  notification: nothing,
  selection: nothing,
});

export function HapticsProvider({ children }: { children: ReactNode }) {
  const [active, setActive] = useState(true);

  useEffect(() => {
    void isOn().then(setActive);
  }, []);

  const value: HapticsValue = {
    active,
    // Without an argument it flips the state. `toggle(false)` stores "true", because the stored
    // text says whether vibrations are disabled.
    toggle(next = !active) {
      setActive(next);
      void storage.set(SETTING, String(!next));
    },
    impact(kind) {
      if (active) play.impact(kind);
    },
    notification(kind) {
      if (active) play.notification(kind);
    },
    selection() {
      if (active) play.selection();
    },
  };

  return <HapticsContext value={value}>{children}</HapticsContext>;
}

export function useHaptics() {
  return use(HapticsContext);
}
