import { scripted } from "../journey";
import type { PhoneSystem } from "./types";

/** A browser reports the system of its phone; a desktop browser reports Android. */
export const phoneSystem: PhoneSystem =
  scripted("phone") ?? (/iPhone|iPad/.test(navigator.userAgent) ? "ios" : "android");

/** A page has no numbered builds. */
export const buildNumber: string = "web";
