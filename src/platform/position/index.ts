/*
 * Takes the position from the script, if there is one, or else from the browser, which applies the
 * time limit and the greatest age itself.
 */
import { record, scripted } from "../journey";
import { permissions } from "../permissions";
import type { Coordinates, Position } from "./types";

export const position: Position = {
  askPermission: () => permissions.ask("location"),

  async current({ timeout = 20_000, maximumAge = 1000 } = {}) {
    record("position", "current");
    const script = scripted("position");
    if (script === "fail") throw new Error("현재 위치를 찾을 수 없습니다.");
    // The script holds no accuracy, so it passes for 10 metres.
    if (script) return { accuracy: 10, ...script };

    return new Promise<Coordinates>((resolve, reject) => {
      navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
        enableHighAccuracy: true,
        timeout,
        maximumAge,
      });
    });
  },
};
