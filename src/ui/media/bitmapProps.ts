/*
 * Describes what `Picture` hands to `Bitmap`: a source already chosen, its address, and callbacks
 * for its load or failure.
 */
import type { ImageStyle, StyleProp } from "react-native";

import type { PictureSource } from "./Picture";

export interface BitmapProps {
  source: PictureSource;
  /** What tells this source from others. */
  address: string;
  fit: "cover" | "contain";
  isUrgent: boolean;
  label?: string;
  style: StyleProp<ImageStyle>;
  onLoad: (size: { width: number; height: number }) => void;
  onError: () => void;
}
