import { queryOptions, useQueries } from "@tanstack/react-query";

import { queryClient } from "@/core/query";
import { getSize } from "@/core/utils/images";

import type { PhotoFile } from "./photoFile";

/** In pixels. */
export interface PhotoSize {
  width: number;
  height: number;
}

const sizeQuery = (file_path: string) =>
  queryOptions({
    queryKey: ["photoSize", file_path],
    async queryFn(): Promise<PhotoSize> {
      const size = await getSize({ file_path });
      if (size instanceof Error) throw size;
      if (!size.width || !size.height) throw new Error("The picture has no size.");
      return size;
    },
    staleTime: Infinity,
    retry: false,
    // A picture that couldn't be measured is on screen meanwhile, and tries again by itself.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });

/** The sizes of pictures, each as soon as it is known. One that failed is learnt when it has loaded. */
export const usePhotoSizes = (files: PhotoFile[]) =>
  useQueries({
    queries: files.map(({ file_path, width, height }) => ({
      ...sizeQuery(file_path),
      enabled: !width || !height,
    })),
    combine: (results) =>
      results.map(({ data, isError }, index) => {
        const { width, height } = files[index] ?? {};
        const size = width && height ? { width, height } : data;
        return { size, isPending: !size && !isError };
      }),
  });

export function learnPhotoSize({ file_path }: PhotoFile, size: PhotoSize): void {
  if (size.width && size.height) queryClient.setQueryData(sizeQuery(file_path).queryKey, size);
}
