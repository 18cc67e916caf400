/*
 * Keeps texts in the browser's `localStorage`; a throwing call becomes a rejected promise.
 */
import type { Storage } from "./types";

export const storage: Storage = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, text) => localStorage.setItem(key, text),
  remove: async (key) => localStorage.removeItem(key),
};
