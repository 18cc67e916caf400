/*
 * Draws a club as a pressable row with its picture, name and place, and opens the club by its id.
 * Everything comes from the club passed in; nothing is loaded or stored here. A planned meeting
 * and the number of new posts appear only when there are any.
 */
import { View, type StyleProp, type ViewStyle } from "react-native";

import type { MemberClub } from "@/core/member/types";
import { push } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { asset, dummy } from "@/core/utils/images";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";

interface ClubCard2Props {
  club: MemberClub;
  /**
   * Comes last in the style array, so it overrides the row's own classes.
   */
  style?: StyleProp<ViewStyle>;
}

/** A club in a member's list, with what is new there. */
export function ClubCard2({ club, style }: ClubCard2Props) {
  // The pressed style adds padding of 20 and side margins that balance it, so the tint reaches
  // past the row while its content stays in place. The count of new posts goes through Number
  // because the text "0" is truthy and would draw a circle. The comparison gives false for no
  // posts, which renders nothing, whereas a bare 0 would be rendered outside a text element.
  return (
    <ScaleButton
      scale={0.98}
      pressedStyle={classes("bg-slate50 px-20 mx-n20 rounded-20")}
      style={[classes("flex-row align-center gap-20 py-15"), style]}
      onPress={() => push("ClubsNavigation", { club_idx: club.club_idx })}
    >
      <Picture
        source={club.symbol ? asset(club.symbol, { w: 480 }) : dummy("club")}
        style={classes("w-140 h-140 rounded-20")}
      />
      <View style={classes("flex gap-8")}>
        <Base size={30} isBold wordBreak numberOfLines={2}>
          {club.club_name}
        </Base>
        <View style={classes("flex-row align-center gap-6")}>
          <SmallIcon type="location1" fill={palette.black} />
          <Base size={24} wordBreak>
            {club.sido}
            {club.gugun} / {club.center_name}
          </Base>
        </View>
        {club.schedule && (
          <Base size={24} wordBreak>
            <Base size={24} color={palette.red}>
              {club.schedule.str_game_date}
            </Base>{" "}
            모임이 있습니다.
          </Base>
        )}
      </View>
      {Number(club.new_post) > 0 && (
        <View style={classes("w-100 h-100 rounded-50 border-2 border-gray100 flex-center")}>
          <Base size={22} color={palette.gray200}>
            새글
          </Base>
          <Base size={32} color={palette.red}>
            {club.new_post}
          </Base>
        </View>
      )}
    </ScaleButton>
  );
}
