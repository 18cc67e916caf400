/*
 * Takes a picture of the page element behind a view's ref: it is drawn on a canvas, then encoded
 * as a data URL or as a blob with an object URL.
 */
import { record } from "../journey";
import type { Captures } from "./types";

export const captures: Captures = {
  async take(view, { format = "jpg", quality = 1, result = "file" } = {}) {
    record("captures", "take", { format, quality, result });
    // On the web the ref holds a DOM element; the check also refuses the null of an unmounted
    // view.
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement)) throw new Error("화면을 저장하지 못했습니다.");

    const { drawElement } = await import("./drawElement");
    const canvas = await drawElement(element);
    const type = format === "png" ? "image/png" : "image/jpeg";
    if (result === "data") return canvas.toDataURL(type, quality);
    // The browser keeps the blob in memory until its object URL is revoked or the page goes away.
    return new Promise((resolve, reject) => {
      canvas.toBlob(
        (blob) =>
          blob
            ? resolve(URL.createObjectURL(blob))
            : reject(new Error("화면을 저장하지 못했습니다.")),
        type,
        quality,
      );
    });
  },
};
