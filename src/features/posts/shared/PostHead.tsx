/*
 * Lays out a post's title with room for a menu beside it, and below that a row with the author's
 * picture, name, date and view count. The author's standing is worked out from the post itself and
 * decides the ring around the picture and the badge on it.
 */
import dayjs from "dayjs";
import type { ReactNode } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { isActiveReporter, isSuperAdmin } from "@/core/utils/people";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import type { BoardPost } from "../types";

/**
 * React Native's bundler turns a required image into a number, which is then used as a picture
 * source.
 */
const reporterBadge: number = require("@/assets/icons/reporter.png");

interface PostHeadProps {
  post: BoardPost;
  /** Stands at the end of the title. */
  menu?: ReactNode;
  /**
   * Without it the author row has no button role, and pressing it does nothing.
   */
  onPressAuthor?: () => void;
}

/** A post's title, and who wrote it when. */
export function PostHead({ post, menu, onPressAuthor }: PostHeadProps) {
  const isReporter = isActiveReporter(post);
  // The reporter check comes first, so an author who is both reporter and super admin gets the
  // green ring. For an author who is neither, the value is false and no border classes are added.
  const ring = isReporter ? "border-green" : isSuperAdmin(post) && "border-blue";

  return (
    <View style={classes("px-30 pt-20")}>
      <View style={classes("flex-row align-flex-start gap-20")}>
        <Base role="heading" size={36} isBold selectable style={classes("flex lh-42")}>
          {post.title}
        </Base>
        {menu}
      </View>
      <Pressable
        role={onPressAuthor && "button"}
        style={classes("flex-row align-center gap-16 mt-24")}
        onPress={onPressAuthor}
      >
        <View>
          <Picture
            source={picture(post)}
            style={[classes("w-62 h-62 rounded-31"), ring && classes(`border-3 ${ring}`)]}
          />
          {isReporter && (
            <Picture
              source={reporterBadge}
              color="transparent"
              label="리포터"
              style={classes("position-absolute bottom-n4 right-n10 w-35 h-28")}
            />
          )}
        </View>
        <View style={classes("flex gap-2")}>
          <Base color={palette.gray200} numberOfLines={1}>
            {post.nick_name}
          </Base>
          <View style={classes("flex-row gap-16")}>
            <Base color={palette.gray200}>{dayjs(post.reg_date).format("YYYY. MM. DD HH:mm")}</Base>
            <Base color={palette.gray200}>{`조회수 ${post.hit ?? 0}`}</Base>
          </View>
        </View>
      </Pressable>
    </View>
  );
}
