/*
 * Gets photos through a file input, or from a journey's script, and describes each with an object
 * URL and its measured size. A single photo goes through the cropper first when cropping is asked
 * for; cancelling the chooser or the cropper gives an empty list.
 */
import { record, scripted } from "../journey";
import type { PhotoOptions, Photos, PickedPhoto } from "./types";

/** The browser's own file chooser; empty when it is cancelled. */
function chooseFiles(isCamera: boolean, multiple: boolean): Promise<File[]> {
  const input = document.createElement("input");
  Object.assign(input, { type: "file", accept: "image/*", multiple, hidden: true });
  if (isCamera) input.capture = "environment";
  document.body.append(input);
  return new Promise((resolve) => {
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener("change", finish);
    // A cancelled chooser fires no "change"; without this the promise would stay open and the
    // input would remain in the page.
    input.addEventListener("cancel", finish);
    input.click();
  });
}

async function fetchFile(address: string): Promise<File> {
  const blob = await (await fetch(address)).blob();
  return new File([blob], address.split("/").at(-1) ?? "photo.jpg", { type: blob.type });
}

/**
 * The bitmap serves only to learn the pixel size, and to refuse a file that the browser cannot
 * decode.
 */
async function toPhoto(file: File): Promise<PickedPhoto> {
  const bitmap = await createImageBitmap(file).catch(() => {
    throw new Error("열 수 없는 사진입니다.");
  });
  const { width, height } = bitmap;
  bitmap.close();
  const path = URL.createObjectURL(file);
  return { path, mime: file.type, filename: file.name, width, height, size: file.size };
}

async function choose(isCamera: boolean, options: PhotoOptions): Promise<PickedPhoto[]> {
  const { multiple = false, maxFiles = 1, cropping = false } = options;
  record("photos", isCamera ? "take" : "pick", { options });

  const script = scripted("photos");
  // Scripted photos skip the chooser, the limit and the cropper.
  if (script) return Promise.all((await Promise.all(script.map(fetchFile))).map(toPhoto));

  const chosen = await chooseFiles(isCamera, multiple);
  // The file input knows no upper limit, so surplus files are dropped here. A `maxFiles` of 0
  // becomes undefined, and slice then keeps them all.
  const files = chosen.slice(0, multiple ? maxFiles || undefined : 1);
  const [first] = files;
  if (!first || !cropping || multiple) return Promise.all(files.map(toPhoto));

  const { cropPhoto } = await import("./cropPhoto");
  const cropped = await cropPhoto(first, options);
  return cropped ? [await toPhoto(cropped)] : [];
}

export const photos: Photos = {
  pick: (options = {}) => choose(false, options),
  take: (options = {}) => choose(true, { ...options, multiple: false }),
};
