/*
 * Shows recommended members as a horizontal row of cards under a title with the user's nickname.
 * It holds no list of its own, and a change made on a card goes straight to the parent's
 * toggleFollow.
 */
import { ScrollView, type StyleProp, View, type ViewStyle } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { Friend } from "../types";
import { RecommendCard, type RecommendCardProps } from "./RecommendCard";

interface RecommendStripProps extends Pick<RecommendCardProps, "toggleFollow"> {
  /**
   * Each member_idx may occur once, as it is the key of a card; pickRecommends gives such a list.
   */
  recommends: readonly Friend[];
  style?: StyleProp<ViewStyle>;
}

/** The recommended members under their title; nothing when there are none. */
export function RecommendStrip({ recommends, toggleFollow, style }: RecommendStripProps) {
  const user = useUser();
  // The title needs the user's name, so without a user the whole strip is left out, along with the
  // space its style would take.
  if (!user || recommends.length === 0) return null;
  // nestedScrollEnabled is for Android, where a scroll view inside another needs it.
  return (
    <View style={style}>
      <Base size={26} isBold style={classes("mx-30 mb-24")}>
        <Base size={26} isBold color={palette.blue}>
          {user.nick_name}
        </Base>
        님을 위한 추천친구!
      </Base>
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={classes("px-20")}
      >
        {recommends.map((friend) => (
          <RecommendCard key={friend.member_idx} recommend={friend} toggleFollow={toggleFollow} />
        ))}
      </ScrollView>
    </View>
  );
}
