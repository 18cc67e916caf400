/*
 * Stands in for the phone's files with blob URLs and anchor downloads, and records each call for
 * journeys.
 */
import { record, scripted } from "../journey";
import type { Files } from "./types";

export const files: Files = {
  async download(url, filename) {
    record("files", "download", { url, filename });
    const response = await fetch(url);
    // `fetch` also resolves for answers such as 404, so the status needs its own check.
    if (!response.ok) throw new Error("파일을 받지 못했습니다.");
    return URL.createObjectURL(await response.blob());
  },

  async saveToGallery(path, filename = "tovrin.jpg") {
    record("files", "saveToGallery", { path, filename });
    // Only an explicit false refuses; without a script the download goes ahead.
    if (scripted("files")?.canSave === false) throw new Error("사진 저장 권한이 없습니다.");
    const anchor = Object.assign(document.createElement("a"), { href: path, download: filename });
    anchor.click();
  },
};
