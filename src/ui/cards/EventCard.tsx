import { View, type StyleProp, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";

import { Base } from "../Base";
import { Picture } from "../media/Picture";
import { ScaleButton } from "../ScaleButton";
import { AuthorBadge } from "./AuthorBadge";
import { getRegDate, isDeletedByOther, isPostedToday } from "./post";
import type { CardPost, PostCardBase } from "./post";
import { PostCenter, type PostPlace } from "./PostCenter";
import { PostCounts } from "./PostCounts";
import { PostExcerpt } from "./PostExcerpt";
import { PostTitle } from "./PostTitle";

export type EventPost = CardPost & PostPlace;

interface EventCardProps extends PostCardBase {
  post: EventPost;
  style?: StyleProp<ViewStyle>;
}

export function EventCard({ post, style, ...search }: EventCardProps) {
  if (isDeletedByOther(post)) {
    return (
      <Base size={28} color={palette.gray200} style={style}>
        관리자에 의해 삭제된 글입니다.
      </Base>
    );
  }

  const { board_idx, post_idx, file_path } = post;
  const hasPicture = Boolean(file_path) && post.is_blind !== "T";

  return (
    <ScaleButton
      scale={0.98}
      pressedStyle={classes("bg-slate50 mx-n20 px-20 my-n10 py-10 rounded-20")}
      style={style}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      <View style={classes(`flex-row ${hasPicture ? "nh-160" : "nh-120"}`)}>
        {hasPicture && (
          <Picture
            source={asset(file_path, { w: 480 })}
            style={classes("w-160 h-160 rounded-20 mr-20")}
          />
        )}
        <View style={classes("flex gap-5")}>
          <View style={classes("flex-row")}>
            <Base size={30} isBold wordBreak numberOfLines={1} style={classes("lh-40")}>
              <PostTitle post={post} {...search} />
            </Base>
            {isPostedToday(post) && (
              <View style={classes("w-10 h-10 rounded-5 bg-red ml-7 mt-1")} />
            )}
          </View>
          <PostCenter post={post} />
          <View style={classes("flex-row align-center")}>
            <AuthorBadge author={post} />
            <Base size={28} wordBreak numberOfLines={1} style={classes("lh-34")}>
              {post.nick_name}
            </Base>
            <Base size={28} color={palette.stone700} style={classes("lh-34 ml-5")}>
              {getRegDate(post)}
            </Base>
          </View>
          <PostCounts post={post} />
        </View>
      </View>
      <PostExcerpt post={post} {...search} style={classes("mt-20")} />
    </ScaleButton>
  );
}
