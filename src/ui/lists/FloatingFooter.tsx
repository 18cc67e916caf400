/*
 * Pins its children to the bottom edge of the surrounding view and leaves it to `Fading` to show
 * or hide them.
 */
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

import { Fading } from "./Fading";
import type { Visibility } from "./scrollActions";

interface FloatingFooterProps {
  shown: Visibility;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Lies over the end of the list beside it. */
export function FloatingFooter({ shown, style, children }: FloatingFooterProps) {
  return (
    <Fading shown={shown} duration={300} style={[layer, style]}>
      {children}
    </Fading>
  );
}

/**
 * `style` follows this in the array, so a caller's own `bottom` wins.
 */
const layer = { position: "absolute", bottom: 0, width: "100%", zIndex: 100 } as const;
