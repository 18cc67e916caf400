/*
 * Draws a free-board post with the shared row and opens it through the member check. The row gets
 * the post and the search highlights unchanged; a post deleted by someone else just gets more
 * padding.
 */
import { navigate } from "@/core/navigation/navigate";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { isDeletedByOther, type PostCardBase } from "@/ui/cards/post";
import { PostRow } from "@/ui/cards/PostRow";

/**
 * Also used by the market card, so both lists ask for sign-in with the same words.
 */
export const SIGN_IN_TO_READ = "로그인 후 이용 가능합니다.";

/** A row of the free board, whose posts only members may open. */
export function FreeCard({ post, highlight, highlightTitle, highlightContent }: PostCardBase) {
  const asMember = useMemberAction(SIGN_IN_TO_READ);
  const { board_idx, post_idx } = post;

  function onPressPost() {
    asMember(() => navigate("PostsNavigation", { board_idx, post_idx }));
  }

  return (
    <PostRow
      post={post}
      highlight={highlight}
      highlightTitle={highlightTitle}
      highlightContent={highlightContent}
      style={classes(isDeletedByOther(post) ? "py-30" : "py-20")}
      onPress={onPressPost}
    />
  );
}
