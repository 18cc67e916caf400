/*
 * Picks photos with the system's album or camera and turns each asset into a PickedPhoto. Both
 * ways run through choose, which opens the picker inside withSystemSheet, and then finish, which
 * re-encodes a photo only when its size or type calls for it.
 */
import { ImageManipulator, SaveFormat } from "expo-image-manipulator";
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from "expo-image-picker";

import { permissions } from "../permissions";
import { withSystemSheet } from "../systemSheet";
import { fitInto, type PhotoOptions, type Photos, type PickedPhoto } from "./types";

/** What every phone and browser can show; others, such as HEIC, become a JPEG. */
const commonTypes = ["image/jpeg", "image/png", "image/gif", "image/webp"];

async function finish(asset: ImagePickerAsset, options: PhotoOptions): Promise<PickedPhoto> {
  const { uri, width, height, fileSize = 0, mimeType = "image/jpeg" } = asset;
  const filename = asset.fileName ?? uri.split("/").at(-1) ?? "photo.jpg";
  // Bounds count only for a single cropped photo; otherwise the size stays and the type alone
  // decides about a new encoding.
  const size = options.cropping && !options.multiple ? fitInto(asset, options) : { width, height };
  // The picked file itself serves here, without another loss of quality. An asset that names no
  // type passes for a JPEG.
  if (size.width === width && commonTypes.includes(mimeType)) {
    return { path: uri, mime: mimeType, filename, width, height, size: fileSize };
  }

  const picture = await ImageManipulator.manipulate(uri).resize(size).renderAsync();
  const saved = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  return {
    path: saved.uri,
    mime: "image/jpeg",
    filename: filename.replace(/\.\w+$/, "") + ".jpg",
    width: saved.width,
    height: saved.height,
    size: 0,
  };
}

async function choose(
  launch: (options: ImagePickerOptions) => Promise<ImagePickerResult>,
  options: PhotoOptions,
): Promise<PickedPhoto[]> {
  // With `multiple` but no `maxFiles` the limit is still one photo.
  const { multiple = false, maxFiles = 1, cropping = false } = options;
  const { assets } = await withSystemSheet(() =>
    launch({
      mediaTypes: ["images"],
      allowsEditing: cropping && !multiple,
      allowsMultipleSelection: multiple,
      selectionLimit: multiple ? maxFiles : 1,
      quality: 1,
    }),
  );
  // A cancelled picker has null for its assets, which becomes an empty list.
  return Promise.all((assets ?? []).map((asset) => finish(asset, options)));
}

export const photos: Photos = {
  pick: (options = {}) => choose(launchImageLibraryAsync, options),
  async take(options = {}) {
    // An iPhone does not ask by itself: the camera would just fail to open.
    await permissions.ask("camera");
    // Overrides the caller's `multiple`, which would otherwise switch cropping off.
    return choose(launchCameraAsync, { ...options, multiple: false });
  },
};
