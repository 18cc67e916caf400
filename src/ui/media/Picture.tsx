import { useEffect, useEffectEvent, useState } from "react";
import {
  Image,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from "react-native";
import { Path, Svg } from "react-native-svg";

import { palette, type PaletteColor } from "@/core/palette";
import { onForeground } from "@/core/useForeground";

import { Bitmap } from "./Bitmap";

/** A web address, or a picture as `picture`, `dummy` and `require` give it. */
export type PictureSource = string | ImageSourcePropType | null | undefined;

interface PictureProps {
  source: PictureSource;
  /** Must settle the size, so that nothing moves when the picture arrives. */
  style?: StyleProp<ImageStyle>;
  fit?: "cover" | "contain";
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

function addressOf(source: PictureSource): string {
  const one = Array.isArray(source) ? source[0] : source;
  return String((typeof one === "object" ? one?.uri : one) ?? "");
}

const MOST_TRIES = 4;
const FIRST_WAIT_MS = 4000;

/**
 * Fetches a picture that failed anew, ever more rarely, and whenever the app returns. Nothing changes on
 * screen until it has arrived.
 */
function useAnotherTry(address: string | undefined, onArrival: () => void): void {
  const [last, setLast] = useState({ address, tries: 0 });
  const tries = last.address === address ? last.tries : 0;
  const arrived = useEffectEvent(onArrival);

  useEffect(() => {
    if (!address) return;
    let isOver = false;
    const end = (isHere: boolean) => {
      if (isOver) return;
      // Also counts when the file is here: it may be none that can be drawn.
      setLast({ address, tries: tries + 1 });
      if (isHere) arrived();
    };
    const fetchAgain = () =>
      void Image.prefetch(address).then(
        () => end(true),
        () => end(false),
      );
    const timer =
      tries < MOST_TRIES ? setTimeout(fetchAgain, FIRST_WAIT_MS * 3 ** tries) : undefined;
    const stopReturns = onForeground(fetchAgain);
    return () => {
      isOver = true;
      clearTimeout(timer);
      stopReturns();
    };
  }, [address, tries]);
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
  const shown = [source, fallback].find(
    (one) => addressOf(one) && !failed.includes(addressOf(one)),
  );
  const address = addressOf(shown);
  const lost = [source, fallback].map(addressOf).find((one) => failed.includes(one));
  useAnotherTry(lost, () => setFailed(failed.filter((one) => one !== lost)));

  if (!address) {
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
    <Bitmap
      source={shown}
      address={address}
      fit={fit}
      isUrgent={isUrgent}
      label={label}
      style={[{ backgroundColor: palette[color] }, style]}
      onLoad={(size) => onLoad?.(size)}
      onError={() => {
        setFailed([...failed, address]);
        if (shown === source) onError?.();
      }}
    />
  );
}

const centred = { alignItems: "center", justifyContent: "center" } as const;
