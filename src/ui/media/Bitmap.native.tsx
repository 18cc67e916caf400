import { Image } from "expo-image";

import type { BitmapProps } from "./bitmapProps";

export function Bitmap({
  source,
  address,
  fit,
  isUrgent,
  label,
  style,
  onLoad,
  onError,
}: BitmapProps) {
  return (
    <Image
      source={source}
      // A row that is used again must not show the picture of the row before.
      recyclingKey={address}
      contentFit={fit}
      priority={isUrgent ? "high" : "normal"}
      cachePolicy="memory-disk"
      accessible={label !== undefined}
      accessibilityLabel={label}
      style={style}
      onLoad={({ source: { width, height } }) => onLoad({ width, height })}
      onError={onError}
    />
  );
}
