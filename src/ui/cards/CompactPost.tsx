/*
 * Lays out a board row in three parts: an optional thumbnail, a column of title, byline and
 * counts, and the comment bubble at the end. The post goes to each part, and the remaining search
 * props go only to PostTitle, which marks the found word. Unlike PostRow, it neither handles
 * presses nor replaces deleted posts, so both are up to whoever renders it.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";

import { Base } from "../Base";
import { Picture } from "../media/Picture";
import type { PostCardBase } from "./post";
import { CommentBubble, NewMark, NoticeMark } from "./PostMarks";
import { SmallByline } from "./PostRow";
import { PostTitle } from "./PostTitle";

interface CompactPostProps extends PostCardBase {
  isNotice: boolean;
  /** The counts under the author's name. */
  children: ReactNode;
}

/** The inside of a row on the board of a center or a club. */
export function CompactPost({ post, isNotice, children, ...search }: CompactPostProps) {
  // A blinded post ("T") loses its thumbnail here, while PostTitle swaps its title for a notice;
  // the two conditions have to stay in step.
  return (
    <View style={classes("flex-row align-center")}>
      {Boolean(post.file_path) && post.is_blind !== "T" && (
        <Picture
          source={asset(post.file_path, { w: 480 })}
          style={classes("w-120 h-120 rounded-20 mr-20")}
        />
      )}
      <View style={classes("flex gap-6")}>
        <View style={classes("flex-row")}>
          {isNotice && <NoticeMark style={classes("mt-2")} />}
          <Base size={28} wordBreak numberOfLines={2} style={classes("flex lh-40")}>
            <PostTitle post={post} {...search} />
          </Base>
        </View>
        <SmallByline post={post}>
          <NewMark post={post} />
        </SmallByline>
        {children}
      </View>
      <CommentBubble post={post} />
    </View>
  );
}
