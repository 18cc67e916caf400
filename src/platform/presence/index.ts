/*
 * In a browser, presence always comes from the local connection.
 */
import { localPresence } from "./local";
import type { Presence } from "./types";

export const presence: Presence = localPresence;
