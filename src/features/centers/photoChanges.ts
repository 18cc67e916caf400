import type { PhotoFile } from "@/ui/media/photoFile";

import type { FileRemovals } from "./types";

/** The uploaded photos' paths, less those that a try without an answer has `stored`. */
export const newPaths = (
  files: PhotoFile[],
  stored?: readonly { file_path: string }[] | null,
): string[] =>
  files
    .filter(({ file_idx, is_preview }) => file_idx === undefined && !is_preview)
    .map(({ file_path }) => file_path)
    .filter((path) => !stored?.some(({ file_path }) => file_path === path));

/** Requests name removed files twice: as a list and as text. */
export const removals = (ids: number[]): FileRemovals => ({
  deleteFiles: ids,
  delFile: ids.join(","),
});
