/*
 * Fits one of the member's posts to the field names that the shared board row expects, and opens
 * that post when a member presses it. Row and route take their ids from the same object, so they
 * can't point to different posts.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import type { UserPostItem } from "@/features/posts/types";
import { PostCenter } from "@/ui/cards/PostCenter";
import { PostRow } from "@/ui/cards/PostRow";

/** A post of the member's lists, drawn as the boards draw theirs. */
export function PostCard({ post }: { post: UserPostItem }) {
  const asMember = useMemberAction("로그인 후 이용 가능합니다.");
  // Both ids travel as strings: board 3 and post 41 become "3" and "41".
  const ids = { board_idx: String(post.boardId), post_idx: String(post.id) };
  // A post without a center, or whose center has no id, gets no center line below its row.
  const { center } = post;

  return (
    <View style={classes("px-30 py-18")}>
      <PostRow
        post={{
          ...ids,
          title: post.title,
          file_path: post.files?.[0]?.filePath,
          nick_name: post.nickName,
          // The rows don't say who is a reporter.
          is_active: "F",
          reg_date: post.regDate,
          hit: post.hit,
          comment_count: post.commentCount,
        }}
        onPress={() => asMember(() => navigate("PostsNavigation", ids))}
      >
        {center?.id ? <PostCenter post={{ ...center, center_name: center.centerName }} /> : null}
      </PostRow>
    </View>
  );
}
