/*
 * Shows a club post with its likes, photos and comments, and offers a menu to its author and to
 * managers. The stack's ids drive it: they load the post, name the comment thread and go along to
 * the editor and the delete request. The post's query also decides, through useLeaveWithoutPost,
 * when the screen closes.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { useToggleLike } from "@/features/posts/queries";
import { CommentThread } from "@/features/posts/shared/CommentThread";
import { PostAction } from "@/features/posts/shared/PostAction";
import { PostPhotos, PostText } from "@/features/posts/shared/PostContent";
import { PostHead } from "@/features/posts/shared/PostHead";
import { shareableOf } from "@/features/posts/shared/shareable";
import { Socials } from "@/features/posts/shared/Socials";
import { postComments, useComments } from "@/features/posts/shared/useComments";
import { usePost } from "@/features/posts/shared/usePost";
import { AboveKeyboard } from "@/ui/AboveKeyboard";
import { leave } from "@/ui/headers/back";
import { SlowLoading } from "@/ui/loading/SlowLoading";

import { LEVEL } from "../shared/levels";
import { invalidateClubPosts, ownLevelQuery, useDeleteClubPost } from "./queries";
import type { BoardRoutes } from "./routes";
import { useLeaveWithoutPost } from "./useLeaveWithoutPost";
import { usePostIds } from "./usePostIds";

/** A post of a club's board, with its comments. */
export function Show({ route, navigation }: StackScreenProps<BoardRoutes, "Show">) {
  const ids = usePostIds();
  const { club_idx, board_idx, post_idx } = ids;
  const query = usePost(ids, route.params?.updated);
  const { post, isAuthor = false } = query.data ?? {};
  // A deleted post can still be loaded, with whodel set, so having data is not enough to show it.
  const isShown = post !== undefined && !post.whodel;
  useLeaveWithoutPost(post, query);

  // Counts as out until the level is known, so a manager's menu appears late rather than too
  // early. Without a user the query stays off.
  const { data: level = LEVEL.out } = useQuery(ownLevelQuery(club_idx, useUser()?.member_idx));
  const like = useToggleLike(post_idx);
  const deletion = useDeleteClubPost(ids);
  const comments = useComments(postComments(board_idx, post_idx), {
    enabled: isShown,
    // The rows of the post lists carry a comment count, which would otherwise go stale.
    onCountChange: () => invalidateClubPosts(club_idx),
  });

  const edit = () => navigate(["ClubsNavigation", "BoardsNavigation", "Edit"], ids);
  const remove = () =>
    deletion.mutate(undefined, {
      onSuccess: () => leave(navigation),
      // If the post is gone all the same, reading it closes the screen.
      onError: () => void query.refetch(),
    });

  // Stands after the hooks, since React needs them called in the same order on each render.
  if (!isShown) return query.isPending ? <SlowLoading /> : null;

  // A manager who is not the author gets the menu without onEdit, and so is offered deleting but
  // not editing.
  const hasMenu = isAuthor || level >= LEVEL.manager;
  const article = (
    <View>
      <PostHead
        post={post}
        menu={hasMenu && <PostAction onEdit={isAuthor ? edit : undefined} onDelete={remove} />}
      />
      <PostText content={post.content} />
      <PostPhotos boardFile={post.boardFile} />
      <Socials
        likeable={post}
        shareable={shareableOf(post, "board/club/notice/detail", ids)}
        commentsCount={comments.commentsCount}
        toggleLike={() => like.toggle(post)}
      />
    </View>
  );

  return (
    <AboveKeyboard>
      <CommentThread
        comments={comments}
        header={article}
        visibleReporterBadge={false}
        onEndReachedThreshold={1}
      />
    </AboveKeyboard>
  );
}
