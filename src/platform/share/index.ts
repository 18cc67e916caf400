/*
 * Shares a file through the browser's own sheet, or saves it where the browser cannot share files.
 * A Kakao message is not sent but shown on the page.
 */
import { config } from "@/core/config";

import { record, scripted } from "../journey";
import { files } from "../files";
import { ServiceOff } from "../ServiceOff";
import type { Share } from "./types";

export const share: Share = {
  async file(path, filename = "tovrin.jpg") {
    record("share", "file", { path, filename });
    if (scripted("share")) return true;

    const blob = await (await fetch(path)).blob();
    const data = { files: [new File([blob], filename, { type: blob.type })] };
    // Older browsers lack canShare, and others may refuse this kind of file; both lead to saving.
    if (navigator.canShare?.(data)) {
      // Rejects when the user closes the sheet.
      await navigator.share(data).catch(() => undefined);
    } else {
      await files.saveToGallery(path, filename);
    }
    return true;
  },

  async kakao(message) {
    record("share", "kakao", { message });
    // Checked after recording, so a journey sees the attempt even when the service is off.
    if (config.services.kakao.nativeKey === "") throw new ServiceOff("카카오톡 공유");
    const { showKakaoMessage } = await import("./showKakaoMessage");
    showKakaoMessage(message);
  },
};
