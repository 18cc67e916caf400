/*
 * Gives the provider buttons one size, shape and press effect, leaving colour, mark and action to
 * the caller.
 */
import type { ReactNode } from "react";

import { classes } from "@/core/styles";
import { ScaleButton } from "@/ui/ScaleButton";

interface SocialButtonProps {
  /** A "bg-" class. */
  background: string;
  /**
   * The button shows only a mark, so this is the name a screen reader reads out.
   */
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The round button of a sign-in provider. */
export function SocialButton({ background, label, onPress, children }: SocialButtonProps) {
  return (
    <ScaleButton
      aria-label={label}
      scale={1.2}
      style={classes(`w-80 h-80 mx-15 rounded-80 flex-center ${background}`)}
      onPress={onPress}
    >
      {children}
    </ScaleButton>
  );
}
