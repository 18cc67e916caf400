import type { PhotoFile } from "@/ui/media/photoFile";

/** The paths of the photos that were uploaded and are not saved yet. */
export const newPaths = (files: PhotoFile[]): string[] =>
  files
    .filter(({ file_idx, is_preview }) => file_idx === undefined && !is_preview)
    .map(({ file_path }) => file_path);

/** Requests name removed files twice: as a list and as text. */
export const removals = (ids: number[]) => ({ deleteFiles: ids, delFile: ids.join(",") });
