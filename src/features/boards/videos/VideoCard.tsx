/*
 * Shows a video post as a row, with the thumbnail beside its title and channel name, and opens the
 * post when pressed. A post that isDeletedByOther picks out is replaced by a DeletedPost, while a
 * blinded one keeps its row and its press but loses the thumbnail.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { isDeletedByOther, type PostCardBase } from "@/ui/cards/post";
import { DeletedPost } from "@/ui/cards/PostMarks";
import { pressedRow } from "@/ui/cards/PostRow";
import { PostTitle } from "@/ui/cards/PostTitle";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

interface VideoCardProps extends PostCardBase {
  post: BoardPost;
  /**
   * Comes last in both style arrays, so a caller's values win over the card's own, for a deleted
   * post as well.
   */
  style?: StyleProp<ViewStyle>;
}

export function VideoCard({ post, style, highlight, highlightTitle }: VideoCardProps) {
  const { board_idx, post_idx } = post;
  // Decided before the card is built, so that no title or picture of such a post is rendered.
  if (isDeletedByOther(post)) return <DeletedPost style={[classes("py-30"), style]} />;

  return (
    <ScaleButton
      scale={0.98}
      pressedStyle={pressedRow}
      style={[classes("flex-row align-center py-10 gap-20"), style]}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      {post.is_blind !== "T" && (
        <Picture source={asset(post.thumbnails)} style={classes("w-320 h-178 rounded-8")} />
      )}
      <View style={classes("flex gap-18")}>
        <Base size={28} numberOfLines={2} style={classes("lh-40")}>
          <PostTitle post={post} highlight={highlight} highlightTitle={highlightTitle} />
        </Base>
        <Base size={24} color={palette.gray200} numberOfLines={1}>
          {post.channel_name}
        </Base>
      </View>
    </ScaleButton>
  );
}
