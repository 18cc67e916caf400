import { palette } from "@/core/palette";

import { Base } from "../Base";
import { findLast, type PostCardBase } from "./post";

/** The title inside a card's title text: as found by a search, as its author marked it, or plain. */
export function PostTitle({ post, highlight = "", highlightTitle = false }: PostCardBase) {
  if (post.is_blind === "T") {
    return (
      <Base size={28} color={palette.gray200}>
        토브린운영자에 의해 블라인드 처리된 글 입니다.
      </Base>
    );
  }

  const match = highlightTitle ? findLast(post.title, highlight) : undefined;
  if (match) {
    return (
      <>
        {match.before}
        <Base size={30} isBold style={{ backgroundColor: palette.pink }}>
          {match.term}
        </Base>
        {match.after}
      </>
    );
  }

  if (!post.highlight) return post.title;
  return (
    <Base size={30} isBold style={{ backgroundColor: post.highlight }}>
      {post.title}
    </Base>
  );
}
