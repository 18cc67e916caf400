/*
 * Draws the follow button in its two looks, filled to follow and outlined to undo it. It only
 * reports presses; the caller owns the state.
 */
import type { StyleProp, ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";

interface FollowButtonProps {
  isFollowed: boolean;
  hitSlop?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/**
 * hitSlop and onPress go on to ScaleButton as they are. The caller's style comes last, so it wins
 * over the classes here.
 */
export function FollowButton({ isFollowed, style, ...button }: FollowButtonProps) {
  const look = isFollowed ? "border-2 border-gray100" : "bg-blue";
  return (
    <ScaleButton {...button} style={[classes(`w-150 h-60 rounded-8 flex-center ${look}`), style]}>
      <Base color={isFollowed ? palette.black : palette.white}>
        {isFollowed ? "팔로우취소" : "팔로우"}
      </Base>
    </ScaleButton>
  );
}
