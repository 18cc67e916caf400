/*
 * Fetches the picture set of one part of the festival and renders a list of pictures in order.
 */
import { useQuery } from "@tanstack/react-query";

import { FestivalImage } from "@/ui/media/FestivalImage";

import { festivalImagesQuery } from "./queries";
import type { FestivalImageSet, FestivalImageType } from "./types";

/**
 * One shared object, so the fallback keeps its identity between renders.
 */
const none: FestivalImageSet = { top: [], bottom: [] };

/** Empty until the pictures have come, and when they fail to. */
export const useFestivalImages = (type: FestivalImageType): FestivalImageSet =>
  useQuery(festivalImagesQuery(type)).data ?? none;

export function FestivalImages({ images }: { images: FestivalImageSet["top"] }) {
  // Keyed by position, so the same picture may appear twice.
  return images.map((image, index) => <FestivalImage key={index} image={image} />);
}
