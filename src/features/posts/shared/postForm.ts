import type { PhotoFile } from "@/ui/media/photoFile";

// What the editor of the boards and the post form of clubs have in common.

export const TITLE_MISSING = "제목을 입력해주세요.";
export const CONTENT_MISSING = "내용이나 사진을 입력해주세요.";

/** The fields of a save request that tell what became of the photos. */
export const photoFields = ({ files, removed }: { files: PhotoFile[]; removed: number[] }) => ({
  file: files,
  boardFile: files.filter((file) => file.file_idx === undefined).map((file) => file.file_path),
  deleteFiles: removed,
  delFile: removed.join(","),
});

/** The same for what an earlier try has stored: it gets the photos of the form, and no other. */
export function photoChanges(stored: PhotoFile[], files: PhotoFile[]) {
  const paths = files.map(({ file_path }) => file_path);
  const removed = stored
    .filter(({ file_path }) => !paths.includes(file_path))
    .map(({ file_idx }) => Number(file_idx));
  return {
    boardFile: paths.filter((path) => stored.every(({ file_path }) => file_path !== path)),
    deleteFiles: removed,
    delFile: removed.join(),
  };
}
