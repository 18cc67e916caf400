import { record } from "../bench";
import type { Tracking } from "./types";

export const tracking: Tracking = {
  ask: async () => record("tracking", "ask"),
};
