import { View } from "react-native";

import type { BitmapProps } from "./bitmapProps";

/** The browser's own element: it caches, and fetches a picture only when it comes near the screen. */
export function Bitmap({
  address,
  fit,
  isUrgent,
  label = "",
  style,
  onLoad,
  onError,
}: BitmapProps) {
  return (
    <View style={[{ overflow: "hidden" }, style]}>
      <img
        // A row that is used again must not show the picture of the row before.
        key={address}
        src={address}
        alt={label}
        loading={isUrgent ? "eager" : "lazy"}
        decoding="async"
        draggable={false}
        style={{ width: "100%", height: "100%", objectFit: fit }}
        onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
          onLoad({ width, height })
        }
        onError={onError}
      />
    </View>
  );
}
