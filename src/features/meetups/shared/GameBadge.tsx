/*
 * Draws a rounded badge whose text is the kind itself. The kind also sets the colour, green for 벙개
 * and red for 정모, which fills the badge or, when outlined, marks border and text.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

const colors = { 벙개: "green", 정모: "red" } as const;

interface GameBadgeProps {
  kind: keyof typeof colors;
  isOutlined?: boolean;
}

export function GameBadge({ kind, isOutlined = false }: GameBadgeProps) {
  const color = colors[kind];
  const look = isOutlined ? `border-2 border-${color}` : `bg-${color}`;
  return (
    <View style={classes(`w-90 h-42 rounded-21 flex-center ${look}`)}>
      <Base isBold color={palette[isOutlined ? color : "white"]}>
        {kind}
      </Base>
    </View>
  );
}
