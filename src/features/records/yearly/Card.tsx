import { createContext, type ReactNode, useContext, useState } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";

import { classes, vw } from "@/core/styles";

import { RevealedContext } from "./reveal";

/** The lowest point of the diary that has been on the screen, in points. */
export const SeenUntilContext = createContext(0);

interface CardProps {
  style?: StyleProp<ViewStyle>;
  background?: ReactNode;
  children: ReactNode;
}

/** One card of the diary. Its animations start when it is first scrolled into view. */
export function Card({ style, background, children }: CardProps) {
  const seenUntil = useContext(SeenUntilContext);
  const [top, setTop] = useState(Infinity);

  return (
    <View
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      style={[classes("w-660 rounded-40 overflow-hidden"), style]}
    >
      <RevealedContext value={top + vw(200) < seenUntil}>
        {background}
        {children}
      </RevealedContext>
    </View>
  );
}
