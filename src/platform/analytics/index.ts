/*
 * Passes each analytics call to the journey record under "analytics", with its arguments as one
 * object.
 */
import { record } from "../journey";
import type { Analytics } from "./types";

export const analytics: Analytics = {
  screen: (name, className) => record("analytics", "screen", { name, className }),
  event: (name, params = {}) => record("analytics", "event", { name, params }),
  user: (id) => record("analytics", "user", { id }),
};
