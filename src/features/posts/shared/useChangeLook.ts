import { useRef } from "react";

import type { PhotoFile } from "@/ui/media/photoFile";

import { photoChanges } from "./postForm";

interface Stored<Result> {
  photos: PhotoFile[];
  /** The result of the save, if all but the photos is as it was sent. */
  saved: Result | undefined;
}

/**
 * For a form that changes a post or an inquiry. After silence `read` tells what is stored by now. Where that
 * isn't the change, the next try must not add photos that an earlier one has stored.
 */
export function useChangeLook<Result, Request extends { file: PhotoFile[] }>(
  read: (request: Request) => Promise<Stored<Result>>,
) {
  const stored = useRef<PhotoFile[]>(undefined);
  return {
    look: async (request: Request) => async () => {
      const { photos, saved } = await read(request);
      stored.current = photos;
      const { boardFile, deleteFiles } = photoChanges(photos, request.file);
      return boardFile.length + deleteFiles.length === 0 ? saved : undefined;
    },
    /** What is left to do for the photos, once a try got no answer. */
    photosLeft: ({ file }: Request) => stored.current && photoChanges(stored.current, file),
  };
}
