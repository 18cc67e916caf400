/*
 * Draws a heart, filled when liked, that acts as a checkbox. It holds no state, so a press changes
 * nothing until the owner passes a new value.
 */
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { DefaultIcon } from "@/ui/icons/DefaultIcon";
import { Touch } from "@/ui/Touch";

interface LikeButtonProps {
  liked: boolean;
  /**
   * Zero is shown as a number; leaving it out hides the count.
   */
  likes?: number;
  /** In design units. */
  size: number;
  onPress: () => void;
}

export function LikeButton({ liked, likes, size, onPress }: LikeButtonProps) {
  return (
    <Touch
      role="checkbox"
      aria-label="좋아요"
      aria-checked={liked}
      hitSlop={vw(20)}
      style={classes("flex-row align-center gap-8")}
      onPress={onPress}
    >
      <DefaultIcon type={liked ? "fill-heart" : "heart"} fill={palette.red} size={vw(size)} />
      {likes !== undefined && <Base color={palette.gray200}>{likes}</Base>}
    </Touch>
  );
}
