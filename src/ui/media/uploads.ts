import type { PickedPhoto } from "@/platform/photos/types";

import type { PhotoFile } from "./photoFile";

/** Who keeps the list of photos: a form, as told by the properties of `Pictures`. */
export interface PhotoOwner {
  added: (files: PhotoFile[]) => void;
  removeCache?: () => void | Promise<void>;
  setIsUploading?: (isUploading: boolean) => void;
}

interface Uploads {
  /** Gives the stored paths, in the order of the photos. */
  upload: (photos: PickedPhoto[]) => Promise<string[]>;
  onFailure: (error: unknown) => void;
}

/** Several picks can be on their way at once; each of them arrives or fails by itself. */
export function createUploads({ upload, onFailure }: Uploads) {
  const running = new Set<PhotoFile[]>();

  return {
    /** Photos on their way. */
    count: () => [...running].flat().length,

    /** `owner` is a getter, as the form's callbacks change during an upload. */
    async start(photos: PickedPhoto[], owner: () => PhotoOwner): Promise<void> {
      const previews = photos.map(({ path }) => ({ file_path: path, is_preview: true }));
      running.add(previews);
      owner().setIsUploading?.(true);
      if (owner().removeCache) owner().added(previews);

      let stored: string[] = [];
      try {
        stored = await upload(photos);
        if (stored.length === 0) onFailure({ message: "사진을 올리지 못했습니다." });
      } catch (error) {
        onFailure(error);
      }
      running.delete(previews);

      // `removeCache` drops all previews; those of uploads still running are added again.
      await owner().removeCache?.();
      const files: PhotoFile[] = stored.map((file_path) => ({ file_path }));
      if (owner().removeCache) files.push(...[...running].flat());
      if (files.length > 0) owner().added(files);
      if (running.size === 0) owner().setIsUploading?.(false);
    },
  };
}
