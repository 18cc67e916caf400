/*
 * Wraps the summary of a notice in a row that opens the post, or shows a mark in its place when
 * the post counts as deleted by someone else.
 */
import type { StyleProp, ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import type { BoardPost } from "@/features/posts/types";
import { isDeletedByOther } from "@/ui/cards/post";
import { DeletedPost } from "@/ui/cards/PostMarks";
import { Touch } from "@/ui/Touch";

import { NoticeSummary } from "./NoticeSummary";

export function NoticeCard({ post, style }: { post: BoardPost; style?: StyleProp<ViewStyle> }) {
  const { board_idx, post_idx } = post;
  // The mark cannot be pressed. It still takes the caller's style, so separators between rows are
  // kept.
  if (isDeletedByOther(post)) return <DeletedPost style={[classes("py-30"), style]} />;

  return (
    <Touch
      style={[classes("h-200"), style]}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      <NoticeSummary post={post} />
    </Touch>
  );
}
