import { skipToken, useQuery } from "@tanstack/react-query";
import { useWindowDimensions } from "react-native";

import { asset, getSize } from "@/core/utils/images";

import { Picture } from "./Picture";

async function measureRatio(file_path: string): Promise<number> {
  const size = await getSize({ file_path });
  if (size instanceof Error) throw size;
  return size.height / size.width;
}

/** A picture's height divided by its width; undefined until it is known, and when it cannot be read. */
export function useImageRatio(url: string | undefined): number | undefined {
  return useQuery({
    queryKey: ["imageRatio", url],
    queryFn: url ? () => measureRatio(url) : skipToken,
    staleTime: Infinity,
    retry: false,
  }).data;
}

interface FestivalImageProps {
  /** `url` is a path on the image host, or a full address. */
  image?: { url: string } | null;
  /** In points; a taller picture is fitted in. */
  maxHeight?: number;
}

/** A picture as wide as the window and as high as its proportions make it. */
export function FestivalImage({ image, maxHeight = Infinity }: FestivalImageProps) {
  const { width } = useWindowDimensions();
  const ratio = useImageRatio(image?.url);
  if (!image || !ratio) return null;
  return (
    <Picture
      source={asset(image.url)}
      fit="contain"
      color="transparent"
      style={{ width, height: Math.min(width * ratio, maxHeight) }}
    />
  );
}
