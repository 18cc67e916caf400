import { Image, type ImageContentFit } from "expo-image";
import { useState } from "react";
import { View, type ImageStyle, type StyleProp } from "react-native";
import { Path, Svg } from "react-native-svg";

import { palette, type PaletteColor } from "@/core/palette";

/** A web address, a picture shipped with the app, or either of them wrapped as React Native does. */
export type PictureSource = string | number | { uri?: string } | null | undefined;

interface PictureProps {
  source: PictureSource;
  /** Must settle the size, so that nothing moves when the picture arrives. */
  style?: StyleProp<ImageStyle>;
  fit?: ImageContentFit;
  /** Behind the picture; "transparent" for drawings with see-through parts. */
  color?: PaletteColor;
  /** Shown when there is no source or it cannot be loaded; without one, a quiet mark. */
  fallback?: PictureSource;
  /** What the picture shows, for the screen reader; without it the picture is decoration. */
  label?: string;
  /** Fetched before the others: what the member waits for. */
  isUrgent?: boolean;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}

function keyOf(source: PictureSource): string {
  return String((typeof source === "object" ? source?.uri : source) ?? "");
}

/** Every picture of the app: cached on the phone, of a fixed size, quiet while it loads or fails. */
export function Picture({
  source,
  style,
  fit = "cover",
  color = "slate50",
  fallback,
  label,
  isUrgent = false,
  onLoad,
  onError,
}: PictureProps) {
  const [failed, setFailed] = useState<string[]>([]);
  const shown = [source, fallback].find((one) => keyOf(one) && !failed.includes(keyOf(one)));
  const key = keyOf(shown);

  if (!key) {
    return (
      <View
        role={label ? "img" : undefined}
        aria-label={label}
        style={[{ backgroundColor: palette[color], overflow: "hidden" }, style, centred]}
      >
        <Svg width="32%" height="32%" viewBox="0 0 24 24" fill="none">
          <Path
            d="M4 5h16v14H4zM4 16l4.5-4.5 3.5 3.5 2.5-2.5L20 17M14.5 9h.01"
            stroke={palette.sky200}
            strokeWidth={1.5}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </View>
    );
  }

  return (
    <Image
      source={shown}
      // A list that reuses its rows must not show the face of the row before.
      recyclingKey={key}
      contentFit={fit}
      priority={isUrgent ? "high" : "normal"}
      loading={isUrgent ? "eager" : "lazy"}
      cachePolicy="memory-disk"
      draggable={false}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ""}
      style={[{ backgroundColor: palette[color] }, style]}
      onLoad={({ source: { width, height } }) => onLoad?.({ width, height })}
      onError={() => {
        setFailed([...failed, key]);
        if (shown === source) onError?.();
      }}
    />
  );
}

const centred = { alignItems: "center", justifyContent: "center" } as const;
