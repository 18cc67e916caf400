import { Platform, View, type PressableProps } from "react-native";

interface ReachProps {
  slop: PressableProps["hitSlop"];
  /** The share of its size that the pressable has shrunk by. */
  lost?: number;
}

/**
 * Browsers ignore `hitSlop`: inside a pressable, this invisible view enlarges the touch area.
 */
export function Reach({ slop, lost = 0 }: ReachProps) {
  if (Platform.OS !== "web") return null;
  const edge = `${-50 * lost}%` as const;
  const sides =
    typeof slop === "number" ? { top: slop, left: slop, right: slop, bottom: slop } : slop;
  return (
    <View
      style={{
        position: "absolute",
        top: sides?.top ? -sides.top : edge,
        left: sides?.left ? -sides.left : edge,
        right: sides?.right ? -sides.right : edge,
        bottom: sides?.bottom ? -sides.bottom : edge,
      }}
    />
  );
}
