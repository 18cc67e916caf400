import type { Id } from "@/core/wire";

/** A picture that members attached to their content, as its owner keeps it. */
export interface PhotoFile {
  /** On the image host; of a preview, its address on the phone. */
  file_path: string;
  /** A picked photo whose upload hasn't finished. */
  is_preview?: boolean;
  /** Of a file that is stored with the content already. */
  file_idx?: number;
  org_file_name?: string | null;
  /** In pixels, where it is known: the picture then has its shape before anything has loaded. */
  width?: number;
  height?: number;
}

/** The stored files of a record, as a form keeps them. */
export const storedPhotos = (
  files: (Omit<PhotoFile, "file_idx"> & { file_idx?: Id })[] | null | undefined,
): PhotoFile[] => (files ?? []).map((file) => ({ ...file, file_idx: Number(file.file_idx) }));

/** Where the full-size picture of a stored thumbnail lies. */
export function fullSizeAddress(url: string): string {
  return url.replace("_thmbnail", "");
}

/** The name under which a picture is shared. */
export function shareName({ org_file_name, file_path }: PhotoFile): string {
  const original = org_file_name?.split("/").at(-1);
  const random = Math.random().toString(36).slice(2, 10);
  return original || `${random}.${file_path.split(".").at(-1)}`;
}
