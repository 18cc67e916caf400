import type { ReactNode } from "react";

import { classes } from "@/core/styles";
import { ScaleButton } from "@/ui/ScaleButton";

interface SocialButtonProps {
  /** A "bg-" class. */
  look: string;
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The round button of a company through which one may sign in. */
export function SocialButton({ look, label, onPress, children }: SocialButtonProps) {
  return (
    <ScaleButton
      aria-label={label}
      scale={1.2}
      style={classes(`w-80 h-80 mx-15 rounded-80 flex-center ${look}`)}
      onPress={onPress}
    >
      {children}
    </ScaleButton>
  );
}
