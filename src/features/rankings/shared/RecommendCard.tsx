/*
 * Shows one recommended member, with a part that leads to MembersShow and a button to follow or
 * unfollow. It keeps no follow state: useFollow sends the change, toggleFollow hands the updated
 * record to the parent, and the new look comes back through the props.
 */
import { Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { picture } from "@/core/utils/images";
import { toFlag } from "@/core/wire";
import { useFollow } from "@/features/records/shared/queries";
import { Base } from "@/ui/Base";
import { Picture } from "@/ui/media/Picture";

import type { Friend } from "../types";
import { FollowButton } from "./FollowButton";

export interface RecommendCardProps {
  recommend: Friend;
  /** Gets the changed record once the server has it. The card shows the toast itself. */
  toggleFollow: (updated: Friend) => void;
}

export function RecommendCard({ recommend, toggleFollow }: RecommendCardProps) {
  const { member_idx, nick_name } = recommend;
  // A copy of the record carries the new flag, so the parent's object is not changed.
  const follow = useFollow(recommend, (is_follow) => toggleFollow({ ...recommend, is_follow }));
  // An absent is_follow counts as not followed.
  const isFollowed = recommend.is_follow === "T";

  function toggle() {
    // Only "F" refuses; an absent flag lets the request go out.
    if (recommend.is_followable === "F") return flash("팔로우를 거부한 회원입니다.");
    follow.mutate(toFlag(!isFollowed));
  }

  // The FollowButton lies next to the Pressable and not inside it, so a press on it doesn't
  // navigate.
  return (
    <View
      testID="recommend"
      style={classes("w-230 h-320 mx-10 rounded-20 border-2 border-gray100")}
    >
      <Pressable
        role="button"
        style={classes("flex align-center pt-39 px-16")}
        onPress={() => navigate("MembersShow", { member_idx })}
      >
        <Picture
          source={picture(recommend)}
          fallback={picture()}
          style={classes("w-120 h-120 rounded-60")}
        />
        <Base size={28} isBold numberOfLines={1} style={classes("mt-18 lh-36")}>
          {nick_name}
        </Base>
      </Pressable>
      <FollowButton
        isFollowed={isFollowed}
        style={classes("absolute top-233 left-38")}
        onPress={toggle}
      />
    </View>
  );
}
