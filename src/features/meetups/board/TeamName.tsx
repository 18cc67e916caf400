/*
 * Renders a team's name and head count as one heading, such as "A팀(3명)"; the caller supplies the
 * count and any extra style.
 */
import type { StyleProp, TextStyle } from "react-native";

import { palette } from "@/core/palette";
import { Base } from "@/ui/Base";

interface TeamNameProps {
  name: string;
  count: number;
  style?: StyleProp<TextStyle>;
}

export function TeamName({ name, count, style }: TeamNameProps) {
  return (
    <Base role="heading" size={28} isBold color={palette.blue} style={style}>
      {`${name}(${count}명)`}
    </Base>
  );
}
