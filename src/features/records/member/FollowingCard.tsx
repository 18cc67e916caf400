/*
 * Draws one friend as a pressable card that opens that friend's own page. Two parts depend on the
 * data: the day of the last games on top and the average at the bottom. Without a day an empty
 * block stands in, so that the picture does not move up to the edge.
 */
import { TouchableOpacity, View } from "react-native";

import type { FollowedMember } from "@/core/member/types";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { scoreColor } from "@/core/utils/score";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

/** Somebody the member follows, with their last day of bowling. */
export function FollowingCard({ friend }: { friend: FollowedMember }) {
  // The day is cut out of the text, never parsed, so no time zone can shift it: "2031-04-09T10:00"
  // becomes "2031.04.09". A null or missing `game_number` turns into 0 or NaN; neither is above 0,
  // so the average line is left out.
  const { game_date, game_number, average } = friend;
  return (
    <TouchableOpacity
      role="button"
      style={classes("w-230 nh-330 py-24 px-10 rounded-20 border-2 border-gray100 align-center")}
      onPress={() => navigate("MembersShow", { member_idx: friend.member_idx })}
    >
      {game_date ? (
        <Base size={22} isBold color={palette.blue} style={classes("mb-12")}>
          {game_date.slice(0, 10).replaceAll("-", ".")}
        </Base>
      ) : (
        <View style={classes("h-38")} />
      )}
      <Picture source={picture(friend)} style={classes("w-120 h-120 rounded-60 mb-12")} />
      <Base size={28} isBold wordBreak numberOfLines={1}>
        {friend.nick_name}
      </Base>
      <Base size={22} wordBreak numberOfLines={1}>
        ({friend.member_name})
      </Base>
      {Number(game_number) > 0 && (
        <Base size={22} style={classes("mt-auto")}>
          <Base size={36} isBold color={scoreColor(average)}>
            {Number(average).toFixed(1)}
          </Base>
          /{game_number}G
        </Base>
      )}
    </TouchableOpacity>
  );
}
