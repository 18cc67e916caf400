/*
 * Gives the last known position when it is recent enough, else measures a new one and stops
 * waiting after `timeout`.
 */
import * as Location from "expo-location";

import { permissions } from "../permissions";
import type { Position } from "./types";

export const position: Position = {
  askPermission: () => permissions.ask("location"),

  async current({ timeout = 20_000, maximumAge = 1000 } = {}) {
    const known = await Location.getLastKnownPositionAsync({ maxAge: maximumAge });
    if (known) return known.coords;

    let timer: ReturnType<typeof setTimeout> | undefined;
    const tooLate = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error("현재 위치를 찾을 수 없습니다.")), timeout);
    });
    try {
      const measured = Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High });
      return (await Promise.race([measured, tooLate])).coords;
    } finally {
      // Runs whether the measurement succeeds or fails; otherwise the timer would go on for the
      // rest of its 20 seconds by default.
      clearTimeout(timer);
    }
  },
};
