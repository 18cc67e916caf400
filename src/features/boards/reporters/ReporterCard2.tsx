/*
 * Draws one post of the reporters' board as a white card that opens the post's own page when
 * pressed. `ReporterCard2` takes what it shows from `post` and keeps no state, so a changed post
 * simply draws anew. It hands the post to `Author` for the picture, name, date and club line, then
 * renders title, body, photo and counts itself. The body goes through `isHTML` first, because
 * markup needs the `Html` renderer while plain text goes into a `Base`.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { isHTML } from "@/core/utils/format";
import { asset, picture } from "@/core/utils/images";
import { hasOperatorBadge, isActiveReporter } from "@/core/utils/people";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { AuthorBadge } from "@/ui/cards/AuthorBadge";
import { PostCounts } from "@/ui/cards/PostCounts";
import { NewMark } from "@/ui/cards/PostMarks";
import { Html } from "@/ui/content/Html";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

import type { ReporterCardProps } from "./ReporterCard";

/** A reporter's post, shown whole. */
export function ReporterCard2({ post, style }: Pick<ReporterCardProps, "post" | "style">) {
  const { board_idx, post_idx, content } = post;
  // Just the first file is shown. A missing or empty `boardFile` gives `undefined`, which drops
  // the picture and puts a dividing line above the counts instead.
  const photo = post.boardFile?.[0];
  // A post with `whodel` set renders nothing. The caller's `style` sits on the `Touch` below, so
  // its margins vanish too and leave no gap in the list.
  if (post.whodel) return null;

  return (
    <Touch
      style={[classes("p-30 gap-20 rounded-24 bg-white"), style]}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      <Author post={post} />
      <View style={classes("flex-row")}>
        <Base
          size={28}
          isBold
          wordBreak
          color={post.is_blind === "T" ? palette.gray200 : palette.black}
          style={classes("lh-40")}
        >
          {post.title}
        </Base>
        <NewMark post={post} style={classes("mt-8")} />
      </View>
      {isHTML(content) ? (
        <Html source={{ html: content }} contentWidth={vw(600)} />
      ) : (
        <Base color={palette.stone700} style={classes("lh-38")}>
          {content}
        </Base>
      )}
      {photo && (
        <Picture
          source={asset(photo.file_path, { w: 960 })}
          style={classes("w-600 h-440 rounded-14")}
        />
      )}
      <View style={!photo && classes("pt-20 border-top-2 border-gray100")}>
        <PostCounts post={post} />
      </View>
    </Touch>
  );
}

function Author({ post }: { post: BoardPost }) {
  // Decides both the ring colour and whether the badge is drawn at the picture's corner, so the
  // two can't disagree.
  const isReporter = isActiveReporter(post);
  const operatorRing = hasOperatorBadge(post) ? "border-3 border-blue" : "";
  // The reporter's ring wins over the operator's. A post that passes both checks gets "border-3
  // border-green" and the badge; one that passes only `hasOperatorBadge` gets the blue ring
  // without a badge.
  const ring = isReporter ? "border-3 border-green" : operatorRing;

  return (
    <View style={classes("flex-row align-center gap-20")}>
      <View>
        <Picture source={picture(post)} style={classes(`w-62 h-62 rounded-31 ${ring}`)} />
        {isReporter && (
          <View style={classes("absolute right-n16 bottom-n4")}>
            <AuthorBadge author={post} />
          </View>
        )}
      </View>
      <View style={classes("flex gap-2")}>
        <View style={classes("flex-row align-center justify-between gap-20")}>
          <Base size={26} isBold wordBreak numberOfLines={1}>
            {post.nick_name}
          </Base>
          <Base size={22} color={palette.gray200}>
            {dayjs(post.reg_date).format("M월D일 H:mm")}
          </Base>
        </View>
        <View style={classes("flex-row align-center gap-12")}>
          {Boolean(post.center_name) && (
            <Base size={22} wordBreak numberOfLines={1} color={palette.blue}>
              {post.center_name}
            </Base>
          )}
          {Boolean(post.center_name && post.club_name) && (
            <View style={classes("w-2 h-20 bg-gray")} />
          )}
          {Boolean(post.club_name) && (
            <Base size={22} wordBreak numberOfLines={1} color={palette.gray200}>
              {post.club_name}
            </Base>
          )}
        </View>
      </View>
    </View>
  );
}
