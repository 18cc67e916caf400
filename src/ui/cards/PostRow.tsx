/*
 * Builds the board row that other cards wrap, and the bylines that they share. PostRow first sorts
 * out deleted posts, then decides on the thumbnail, and hands the post on to the title, byline,
 * counts and excerpt. The search props travel together in one rest object to PostTitle and
 * PostExcerpt, so both look for the same word. SmallByline is not used by PostRow itself but
 * serves denser rows such as CompactPost.
 */
import type { ReactNode } from "react";
import { View, type StyleProp, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";

import { Base } from "../Base";
import { Picture } from "../media/Picture";
import { ScaleButton } from "../ScaleButton";
import { AuthorBadge } from "./AuthorBadge";
import { getRegDate, isDeletedByOther, isPostedToday } from "./post";
import type { CardPost, PostCardBase } from "./post";
import { PostCounts } from "./PostCounts";
import { PostExcerpt } from "./PostExcerpt";
import { DeletedPost } from "./PostMarks";
import { PostTitle } from "./PostTitle";

interface PostRowProps extends PostCardBase {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** Lies over the bottom left of the thumbnail, if there is one. */
  label?: ReactNode;
  /** A line under the title. */
  children?: ReactNode;
}

/**
 * Widens the background by 20 on each side while the equal padding holds the content still.
 * ScaleButton puts it after the row's own style, so it wins there, and leaves it out on Android,
 * where a pressed row dims instead.
 */
export const pressedRow = classes("bg-slate50 mx-n20 px-20 rounded-20");

/** The usual row of a board: thumbnail, title, author and counts. */
export function PostRow({ post, onPress, style, label, children, ...search }: PostRowProps) {
  // Returning before ScaleButton leaves the note without a press handler, so a deleted post cannot
  // be opened from its row.
  if (isDeletedByOther(post)) return <DeletedPost style={style} />;

  // A blinded post hides its picture along with its title. The label lies inside the thumbnail's
  // box, so it disappears too.
  const hasPicture = Boolean(post.file_path) && post.is_blind !== "T";

  return (
    <ScaleButton scale={0.98} pressedStyle={pressedRow} style={style} onPress={onPress}>
      <View style={classes(`flex-row ${hasPicture ? "nh-160" : "nh-120"}`)}>
        {hasPicture && (
          <View style={classes("w-160 h-160 mr-20")}>
            <Picture
              source={asset(post.file_path, { w: 480 })}
              style={classes("w-160 h-160 rounded-20")}
            />
            {label && <View style={classes("position-absolute left-10 bottom-10")}>{label}</View>}
          </View>
        )}
        <View style={classes("flex gap-5 justify-center")}>
          <View style={classes("flex-row")}>
            <Base size={30} isBold wordBreak numberOfLines={1} style={classes("lh-40")}>
              <PostTitle post={post} {...search} />
            </Base>
            {isPostedToday(post) && (
              <View style={classes("w-10 h-10 rounded-5 bg-red ml-7 mt-1")} />
            )}
          </View>
          {children}
          <PostByline post={post} />
          <PostCounts post={post} />
        </View>
      </View>
      <PostExcerpt post={post} {...search} style={classes("mt-20")} />
    </ScaleButton>
  );
}

/** Who wrote a post, and when. */
export function PostByline({ post }: { post: CardPost }) {
  // AuthorBadge carries its own right margin and renders nothing for ordinary authors, so their
  // names start flush at the left without a gap.
  return (
    <View style={classes("flex-row align-center")}>
      <AuthorBadge author={post} />
      <Base size={28} wordBreak numberOfLines={1} style={classes("lh-34")}>
        {post.nick_name}
      </Base>
      <Base size={28} color={palette.stone700} style={classes("lh-34 ml-10")}>
        {getRegDate(post)}
      </Base>
    </View>
  );
}

/** The same in small grey letters; the children follow the date. */
export function SmallByline({ post, children }: { post: CardPost; children?: ReactNode }) {
  return (
    <View style={classes("flex-row align-center")}>
      <AuthorBadge author={post} />
      <Base size={24} color={palette.gray200} wordBreak numberOfLines={1}>
        {post.nick_name}
      </Base>
      <Base size={24} color={palette.gray200} style={classes("ml-10")}>
        {getRegDate(post)}
      </Base>
      {children}
    </View>
  );
}
