/*
 * Lays out a notice without handling presses, so that different cards can wrap it. Whatever the
 * caller passes besides the post goes on to the title unchanged, while the remaining parts read
 * the post directly.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { KrCurrency } from "@/core/utils/format";
import { asset } from "@/core/utils/images";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { AuthorBadge } from "@/ui/cards/AuthorBadge";
import { getRegDate, type PostCardBase } from "@/ui/cards/post";
import { NewMark, NoticeMark } from "@/ui/cards/PostMarks";
import { PostTitle } from "@/ui/cards/PostTitle";
import { Picture } from "@/ui/media/Picture";

/** Picture, title, author and views of a notice, on the notice board and on the reporters' board. */
export function NoticeSummary({ post, ...search }: PostCardBase & { post: BoardPost }) {
  // The picture is left out entirely, not replaced, when the post has no file or is_blind is "T";
  // the text column then takes the full width. The column flexes, so long titles wrap to a second
  // line and a long nickname is cut to one line within the space beside the picture.
  return (
    <View style={classes("flex flex-row align-center gap-20")}>
      {Boolean(post.file_path) && post.is_blind !== "T" && (
        <Picture
          source={asset(post.file_path, { w: 480 })}
          style={classes("w-140 h-140 rounded-16")}
        />
      )}
      <View style={classes("flex gap-6")}>
        <View style={classes("flex-row")}>
          {post.is_notice === "T" && <NoticeMark style={classes("mt-2")} />}
          <Base size={28} isBold wordBreak numberOfLines={2} style={classes("lh-40")}>
            <PostTitle post={post} {...search} />
          </Base>
        </View>
        <View style={classes("flex-row align-center")}>
          <AuthorBadge author={post} />
          <Base wordBreak numberOfLines={1}>
            {post.nick_name}
          </Base>
          <Base color={palette.stone700} style={classes("ml-12")}>
            {getRegDate(post)}
          </Base>
          <NewMark post={post} />
        </View>
        <Base color={palette.stone700}>조회 {KrCurrency(post.hit)}</Base>
      </View>
    </View>
  );
}
