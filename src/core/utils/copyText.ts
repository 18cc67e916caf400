import { clipboard } from "@/platform/clipboard";

import { flash } from "./flash";

/** Copies a text and says whether that worked. */
export const copyText = (text: string, message: string) =>
  clipboard.copy(text).then(
    () => flash(message),
    () => flash("복사하지 못했습니다."),
  );
