import type { ReactNode } from "react";
import { Pressable, type PressableProps } from "react-native";

import { ownTaps } from "./ownTaps";
import { Reach } from "./Reach";

interface TouchProps extends PressableProps {
  children: ReactNode;
}

/** A plain pressable for what is smaller than a fingertip: its `hitSlop` counts in a browser, too. */
export function Touch({ children, ...press }: TouchProps) {
  return (
    <Pressable role="button" {...press} onPress={ownTaps(press.onPress)}>
      <Reach slop={press.hitSlop} />
      {children}
    </Pressable>
  );
}
