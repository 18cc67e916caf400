/*
 * Shows a notice on the reporters' board: the shared notice summary with a comment bubble beside
 * it and an excerpt below. Pressing anywhere on it opens the post.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import type { BoardPost } from "@/features/posts/types";
import { isDeletedByOther, type PostCardBase } from "@/ui/cards/post";
import { PostExcerpt } from "@/ui/cards/PostExcerpt";
import { CommentBubble, DeletedPost } from "@/ui/cards/PostMarks";
import { Touch } from "@/ui/Touch";

import { NoticeSummary } from "../notices/NoticeSummary";

export interface ReporterCardProps extends PostCardBase {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** A notice of the reporters' board. */
export function ReporterCard({ style, ...card }: ReporterCardProps) {
  const { board_idx, post_idx } = card.post;
  // The deleted mark takes the place of the whole row and cannot be pressed.
  if (isDeletedByOther(card.post)) return <DeletedPost style={[classes("py-30"), style]} />;

  return (
    <Touch
      style={[classes("py-24"), style]}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      <View style={classes("flex-row align-center")}>
        <NoticeSummary {...card} />
        <CommentBubble post={card.post} />
      </View>
      <PostExcerpt {...card} style={classes("mt-20")} />
    </Touch>
  );
}
