import type { AnimationObject } from "lottie-react-native";
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

export interface AnimationProps {
  source: AnimationObject;
  /** Paints every layer. */
  color?: string;
  loop?: boolean;
  speed?: number;
  onAnimationFinish?: () => void;
  /** Stands in until a browser has loaded the player. */
  fallback?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const loadPlayer = () => import("lottie-web/build/player/lottie_light");

/** Plays a vector animation from its start. The player is loaded with the first one shown. */
export function Animation({
  source,
  color,
  loop = true,
  speed = 1,
  onAnimationFinish,
  fallback,
  style,
}: AnimationProps) {
  const host = useRef<HTMLDivElement>(null);
  const [isReady, setReady] = useState(false);
  const onFinish = useEffectEvent(() => onAnimationFinish?.());

  useEffect(() => {
    let isGone = false;
    let stop = () => {};
    void loadPlayer().then(({ default: player }) => {
      if (isGone || !host.current) return;
      const animation = player.loadAnimation({
        container: host.current,
        renderer: "svg",
        loop,
        // The player writes into what it plays.
        animationData: color ? recolor(source, color) : structuredClone(source),
      });
      animation.setSpeed(speed);
      animation.addEventListener("complete", onFinish);
      stop = () => animation.destroy();
      setReady(true);
    });
    return () => {
      isGone = true;
      stop();
    };
  }, [source, color, loop, speed]);

  return (
    <View aria-hidden style={[{ alignItems: "center", justifyContent: "center" }, style]}>
      {!isReady && fallback}
      <div ref={host} style={{ position: "absolute", inset: 0 }} />
    </View>
  );
}

/** A copy in which every fill and every stroke has the one colour. */
function recolor(source: AnimationObject, color: string): AnimationObject {
  const [red, green, blue] = channels(color);
  const c = { a: 0, k: [red, green, blue, 1] };
  return JSON.parse(JSON.stringify(source), (_key, value: unknown) =>
    isPaint(value) ? { ...value, c } : value,
  );
}

function isPaint(value: unknown): value is { ty: "fl" | "st" } {
  const isShape = typeof value === "object" && value !== null && "ty" in value;
  return isShape && (value.ty === "fl" || value.ty === "st");
}

/** Red, green and blue from 0 to 1; a canvas turns any colour's text into "#rrggbb". */
function channels(color: string): number[] {
  const canvas = document.createElement("canvas").getContext("2d");
  if (canvas) canvas.fillStyle = color;
  const hex = typeof canvas?.fillStyle === "string" ? canvas.fillStyle : "#000000";
  return [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16) / 255);
}
