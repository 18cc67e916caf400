/*
 * Renders one notice post as a pressable row: an optional picture, then title, writer, date and
 * counts. Whether the post is from today is worked out once and drives both the red dot and the
 * form of the date. Pressing the row opens the post by its board and post ids.
 */
import dayjs from "dayjs";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";
import type { BoardPost } from "@/features/posts/types";
import { Base } from "@/ui/Base";
import { isPostedToday } from "@/ui/cards/post";
import { PostCounts } from "@/ui/cards/PostCounts";
import { pressedRow } from "@/ui/cards/PostRow";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

/** Plainer than a board's row: no author's badge, no note for deleted posts, and a shorter date. */
export function NoticeCard2({ notice }: { notice: BoardPost }) {
  const { board_idx, post_idx, file_path } = notice;
  // A post from today shows its time, such as 09:30; an older one shows year, month and day.
  const isNew = isPostedToday(notice);
  // With a picture the row is as tall as the picture, 160; without one it shrinks to 120. The
  // picture's ternary yields null because a bare string left over from && would be drawn outside a
  // text element, which React Native forbids.
  return (
    <ScaleButton
      scale={0.98}
      pressedStyle={pressedRow}
      style={classes(`flex-row align-center gap-20 ${file_path ? "h-160" : "h-120"}`)}
      onPress={() => navigate("PostsNavigation", { board_idx, post_idx })}
    >
      {file_path ? (
        <Picture source={asset(file_path, { w: 480 })} style={classes("w-160 h-160 rounded-20")} />
      ) : null}
      <View style={classes("flex gap-5")}>
        <View style={classes("flex-row gap-7")}>
          <Base size={30} isBold wordBreak numberOfLines={1} style={classes("lh-40")}>
            {notice.title}
          </Base>
          {isNew && <View style={classes("w-10 h-10 rounded-5 bg-red")} />}
        </View>
        <View style={classes("flex-row gap-10")}>
          <Base size={28} wordBreak numberOfLines={1} style={classes("lh-34")}>
            {notice.nick_name}
          </Base>
          <Base size={28} color={palette.stone700} style={classes("lh-34")}>
            {dayjs(notice.reg_date).format(isNew ? "HH:mm" : "YYYY.MM.DD")}
          </Base>
        </View>
        <PostCounts post={notice} />
      </View>
    </ScaleButton>
  );
}
