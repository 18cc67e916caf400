import { record } from "../bench";
import type { Clipboard } from "./types";

/** The old way, for pages that the browser trusts too little for the new one. */
function copyBySelection(text: string) {
  const field = Object.assign(document.createElement("textarea"), { value: text });
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand("copy");
  field.remove();
  if (!isCopied) throw new Error("복사하지 못했습니다.");
}

export const clipboard: Clipboard = {
  async copy(text) {
    record("clipboard", "copy", { text });
    try {
      await navigator.clipboard.writeText(text);
    } catch {
      copyBySelection(text);
    }
  },
};
