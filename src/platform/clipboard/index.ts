/*
 * Notes the text in the journey, then writes it to the browser's clipboard.
 */
import { record } from "../journey";
import type { Clipboard } from "./types";

export const clipboard: Clipboard = {
  async copy(text) {
    record("clipboard", "copy", { text });
    await navigator.clipboard.writeText(text);
  },
};
