import type { PickedPhoto } from "@/platform/photos/types";
import { photoFile } from "@/platform/uploads";

import { apiClientV2 } from "./client";
import type { UploadedPaths, UploadFields } from "./types";

type Picture = Pick<PickedPhoto, "path" | "mime" | "filename">;

interface Upload extends UploadFields {
  images: Picture | Picture[];
}

/** Uploads pictures and gives their paths on the image host, in the same order. */
export async function onUploadImage({ images, path }: Upload): Promise<string[]> {
  const form = new FormData();
  for (const picture of [images].flat()) form.append("images", await photoFile(picture));
  form.append("path", path);
  const { data } = await apiClientV2.post<UploadedPaths, FormData>("uploads/images", form);
  return data;
}
