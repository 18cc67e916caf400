/*
 * Draws a heart with a like count from two fields of a post. It holds no state, so the heart and
 * number change only when the owner passes a new `likeable`.
 */
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Touch } from "@/ui/Touch";

import type { BoardPost } from "../types";

export type Likeable = Pick<BoardPost, "isLike" | "likeCount">;

/** The heart with the number of likes. */
export function LikeButton({ likeable, onPress }: { likeable: Likeable; onPress: () => void }) {
  const isLiked = likeable.isLike === "T";
  // A missing or non-numeric count becomes NaN and then 0: "12" shows 12, undefined shows 0.
  const count = Number(likeable.likeCount) || 0;
  return (
    <Touch
      aria-label={`${isLiked ? "좋아요 취소" : "좋아요"} ${count}`}
      hitSlop={vw(20)}
      style={classes("flex-row align-center gap-11")}
      onPress={() => onPress()}
    >
      <DefaultIcon type={isLiked ? "fill-heart" : "heart"} fill={palette.red} />
      <Base size={26} color={palette.gray200}>
        {count}
      </Base>
    </Touch>
  );
}
