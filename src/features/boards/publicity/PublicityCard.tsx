/*
 * Renders a notice as a compact row that opens the post when pressed. Posts with and without a
 * club share the layout: the club decides whether a picture and a line of names are added, while
 * title, byline and counts are shown either way.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { isDeletedByOther } from "@/ui/cards/post";
import { PostCounts } from "@/ui/cards/PostCounts";
import { DeletedPost } from "@/ui/cards/PostMarks";
import { PostByline, pressedRow } from "@/ui/cards/PostRow";
import { ScaleButton } from "@/ui/ScaleButton";

import { ClubPicture } from "./ClubPicture";

interface PublicityCardProps {
  post: BoardPost;
  style?: StyleProp<ViewStyle>;
}

/** The compact row of the operator's notices on the publicity board. */
export function PublicityCard({ post, style }: PublicityCardProps) {
  // Returns before any club data is read, and keeps the caller's style so the spacing in the list
  // stays the same.
  if (isDeletedByOther(post)) return <DeletedPost style={style} />;

  const { board_idx, post_idx } = post;
  // A null, missing or zero club_idx counts as no club.
  const hasClub = Boolean(post.club_idx);

  // Club and center names are joined after empty ones are dropped, so a club without a center
  // shows its name alone, with no trailing slash.
  return (
    <ScaleButton
      scale={0.98}
      pressedStyle={pressedRow}
      style={[classes("flex-row align-center gap-20"), style]}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      {hasClub && <ClubPicture post={post} style={classes("w-140 h-140 rounded-20")} />}
      <View style={classes("flex gap-5")}>
        <Base size={30} isBold wordBreak numberOfLines={1} style={classes("lh-40")}>
          {post.title}
        </Base>
        {hasClub && (
          <Base size={26} color={palette.stone700} wordBreak numberOfLines={1}>
            {[post.club_name, post.center_name].filter(Boolean).join(" / ")}
          </Base>
        )}
        <PostByline post={post} />
        <PostCounts post={post} />
      </View>
    </ScaleButton>
  );
}
