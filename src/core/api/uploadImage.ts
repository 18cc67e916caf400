import type { PickedPhoto } from "@/platform/photos/types";
import { photoFile } from "@/platform/uploads";

import { apiClientV2 } from "./client";
import type { UploadedPaths } from "./types";

type Picture = Pick<PickedPhoto, "path" | "mime" | "filename">;

interface Upload {
  images: Picture | Picture[];
  /** The directory that keeps them: "profile", "comment", "chat" or "game". */
  path: string;
}

/** Uploads pictures and gives their paths on the image host, in the same order. */
export async function onUploadImage({ images, path }: Upload): Promise<string[]> {
  const form = new FormData();
  for (const picture of [images].flat()) form.append("images", await photoFile(picture));
  form.append("path", path);
  const { data } = await apiClientV2.post<UploadedPaths>("uploads/images", form);
  return data;
}
