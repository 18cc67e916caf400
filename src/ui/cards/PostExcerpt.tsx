import type { StyleProp, TextStyle } from "react-native";

import { palette } from "@/core/palette";

import { Base } from "../Base";
import { findInContent, type PostCardBase } from "./post";

interface PostExcerptProps extends PostCardBase {
  style?: StyleProp<TextStyle>;
}

/** The line of the content with the search word in it; nothing when it is not there. */
export function PostExcerpt({ style, ...card }: PostExcerptProps) {
  const match = findInContent(card);
  if (!match) return null;
  return (
    <Base size={26} numberOfLines={1} style={style}>
      {match.before}
      <Base size={26} style={{ backgroundColor: palette.pink }}>
        {match.term}
      </Base>
      {match.after}
    </Base>
  );
}
