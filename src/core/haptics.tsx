import { createContext, use, useEffect, useState, type ReactNode } from "react";

import { haptics as device } from "@/platform/haptics";
import { storage } from "@/platform/storage";

const SETTING = "disableHaptic";

const impacts = ["light", "medium", "heavy"] as const;
const notifications = ["success", "warning", "error"] as const;

export type Impact = (typeof impacts)[number];
export type Notification = (typeof notifications)[number];

/** Screens also pass kinds that come from elsewhere; one that no device knows plays nothing. */
const feedback = {
  async impact(kind: Impact) {
    if (impacts.includes(kind)) await device.impact(kind);
  },
  async notification(kind: Notification) {
    if (notifications.includes(kind)) await device.notification(kind);
  },
  async selection() {
    await device.selection();
  },
};

async function isOn() {
  return (await storage.get(SETTING)) !== "true";
}

/** The app's vibrations, for code outside the component tree too; silent while switched off. */
export const haptics: typeof feedback = {
  async impact(kind) {
    if (await isOn()) await feedback.impact(kind);
  },
  async notification(kind) {
    if (await isOn()) await feedback.notification(kind);
  },
  async selection() {
    if (await isOn()) await feedback.selection();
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
    toggle(next = !active) {
      setActive(next);
      void storage.set(SETTING, String(!next));
    },
    impact: (kind) => void (active && feedback.impact(kind)),
    notification: (kind) => void (active && feedback.notification(kind)),
    selection: () => void (active && feedback.selection()),
  };

  return <HapticsContext value={value}>{children}</HapticsContext>;
}

export function useHaptics() {
  return use(HapticsContext);
}
