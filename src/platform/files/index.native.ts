/*
 * Downloads into the cache folder and adds pictures to the gallery.
 */
import { File, Paths } from "expo-file-system";
import * as MediaLibrary from "expo-media-library";

import type { Files } from "./types";

export const files: Files = {
  async download(url, filename) {
    const target = new File(Paths.cache, filename);
    // `idempotent` overwrites a file of the same name; without it a second download would fail.
    const file = await File.downloadFileAsync(url, target, { idempotent: true });
    return file.uri;
  },

  async saveToGallery(path) {
    // `true` asks for write access only.
    const { granted } = await MediaLibrary.requestPermissionsAsync(true, ["photo"]);
    if (!granted) throw new Error("사진 저장 권한이 없습니다.");
    await MediaLibrary.Asset.create(path);
  },
};
