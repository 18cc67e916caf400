/*
 * Shows no prompt and only records that it was asked.
 */
import { record } from "../journey";
import type { Tracking } from "./types";

export const tracking: Tracking = {
  ask: async () => record("tracking", "ask"),
};
