/*
 * Shows nothing; without a script the user counts as not asked.
 */
import { record, scripted } from "../journey";
import type { Review } from "./types";

export const review: Review = {
  async ask() {
    record("review", "ask");
    return scripted("review")?.isAsked ?? false;
  },
};
