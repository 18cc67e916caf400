import { scripted } from "../journey";
import type { PhoneSystem } from "./types";

/** A browser passes for the phone it runs on; on a desk for an Android phone. */
export const phoneSystem: PhoneSystem =
  scripted("phone") ?? (/iPhone|iPad/.test(navigator.userAgent) ? "ios" : "android");
