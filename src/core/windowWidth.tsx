import { createContext, type ReactNode } from "react";
import { useWindowDimensions } from "react-native";

export const WindowWidth = createContext(0);

/** Around the whole app: every component draws anew when the width changes, see compilerRuntime.ts. */
export function WindowWidthProvider({ children }: { children: ReactNode }) {
  const { width } = useWindowDimensions();
  return <WindowWidth value={width}>{children}</WindowWidth>;
}
