/*
 * Captures a view with react-native-view-shot, translating "file" and "data" into the package's
 * "tmpfile" and "data-uri".
 */
import { captureRef } from "react-native-view-shot";

import type { Captures } from "./types";

export const captures: Captures = {
  take: (view, { format = "jpg", quality = 1, result = "file" } = {}) =>
    captureRef(view, { format, quality, result: result === "file" ? "tmpfile" : "data-uri" }),
};
