/*
 * Draws a text button with an optional icon before the text. Colour and size are chosen
 * independently: look picks the background, isSmall the height, padding, corners and text size.
 */
import type { ReactNode } from "react";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

/**
 * The keys are also the allowed values of look. A new look gets white text unless the colour
 * choice below names it, as it does "framed".
 */
const looks = {
  blue: "bg-blue",
  light: "bg-light-blue",
  red: "bg-red",
  framed: "bg-white border-2 border-blue",
};

interface LessonButtonProps {
  text: string;
  look?: keyof typeof looks;
  isSmall?: boolean;
  /** Shares a row evenly with its neighbours. */
  fills?: boolean;
  icon?: ReactNode;
  onPress: () => void;
}

/** As wide as its parent lets it be. */
export function LessonButton(props: LessonButtonProps) {
  const { text, look = "blue", isSmall, fills, icon, onPress } = props;
  const size = isSmall ? "h-72 px-26 rounded-16" : "h-92 px-30 rounded-20";
  return (
    <ScaleButton
      style={classes(`flex-row flex-center gap-10 ${size} ${looks[look]} ${fills && "flex"}`)}
      onPress={onPress}
    >
      {icon}
      <Base
        size={isSmall ? 26 : 28}
        isBold
        color={look === "framed" ? palette.blue : palette.white}
      >
        {text}
      </Base>
    </ScaleButton>
  );
}
