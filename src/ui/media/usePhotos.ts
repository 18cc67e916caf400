import { useState } from "react";

import type { PhotoFile } from "./photoFile";

/** The photos of a form: pass `field` on to `Pictures`, and wait with saving while `isUploading`. */
export function usePhotos(initial: PhotoFile[] = []) {
  const [files, setFiles] = useState(initial);
  const [removed, setRemoved] = useState<number[]>([]);
  const [isUploading, setIsUploading] = useState(false);

  return {
    files,
    /** Ids of stored files to delete when the form is saved. */
    removed,
    isUploading,
    /** Begins anew, as when the content to edit has arrived. */
    reset(next: PhotoFile[]) {
      setFiles(next);
      setRemoved([]);
    },
    field: {
      files,
      added: (more: PhotoFile[]) => setFiles((held) => [...held, ...more]),
      removeCache: () => setFiles((held) => held.filter((file) => !file.is_preview)),
      setIsUploading,
      onRemove(file: PhotoFile) {
        setFiles((held) => held.filter((one) => one !== file));
        const { file_idx } = file;
        if (file_idx !== undefined) setRemoved((ids) => [...ids, file_idx]);
      },
    },
  };
}
