import type { PickedPhoto } from "../photos/types";

type Picture = Pick<PickedPhoto, "path" | "mime" | "filename">;

/** The picked picture itself, ready for a form. */
export async function photoFile({ path, mime, filename }: Picture): Promise<Blob> {
  const content = await (await fetch(path)).blob();
  return new File([content], filename, { type: mime });
}
