import type { RefObject } from "react";
import type { View } from "react-native";

export interface CaptureOptions {
  format?: "jpg" | "png";
  /** 0 to 1, for "jpg"; the best by default. */
  quality?: number;
  /** "file" gives a local address, "data" the whole picture as a data address. */
  result?: "file" | "data";
}

export interface Captures {
  /** A picture of what the view shows. */
  take(view: RefObject<View | null>, options?: CaptureOptions): Promise<string>;
}
