/*
 * Chooses the source of presence once, by whether Firebase is there.
 */
import { hasFirebase } from "../firebase";
import { cloudPresence } from "./cloud";
import { localPresence } from "./local";
import type { Presence } from "./types";

export const presence: Presence = hasFirebase ? cloudPresence : localPresence;
