import type { ReactNode } from "react";
import type { StyleProp, TextStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";

import { Base } from "../Base";

/** What is wrong with the field above it; without a text it takes no room. */
export function InvalidFeedback({
  children,
  style,
}: {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
}) {
  if (!children) return null;
  return (
    <Base size={24} color={palette.red} aria-live="polite" style={[classes("mt-20"), style]}>
      {children}
    </Base>
  );
}
