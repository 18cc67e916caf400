/*
 * Draws one member as a row: an optional favourite star, a picture and name that lead to the
 * member's page, and a follow button unless the row is the user's own. A press sends the opposite
 * of the flag shown through a mutation. The card keeps no flag itself, so the new state appears
 * only when the parent takes the changed record from a callback and passes it back as `friend`.
 */
import { Pressable, type StyleProp, View, type ViewStyle } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { picture } from "@/core/utils/images";
import { toFlag } from "@/core/wire";
import { FollowButton } from "@/features/rankings/shared/FollowButton";
import type { Friend } from "@/features/rankings/types";
import { useFollow } from "@/features/records/shared/queries";
import { Base } from "@/ui/Base";
import { drawing } from "@/ui/icons/drawings";
import { Picture } from "@/ui/media/Picture";
import { Touch } from "@/ui/Touch";

import { displayName } from "./lists";
import { useFavorite } from "./queries";

const star = "M12 2L15 8.4L22 9.3L16.9 14.1L18.2 21L12 17.6L5.8 21L7.1 14.1L2 9.3L9 8.4Z";
/**
 * One path serves as both fill and outline, so their edges meet exactly.
 */
const Star = drawing(38, [24, 24], 2, [{ area: star }, { line: star }]);

interface FriendCardProps {
  friend: Friend;
  /** Both get the changed record once the server has it. */
  toggleFollow: (updated: Friend) => void;
  /**
   * Matters only together with `favoritable`, since the star is the one thing that starts the
   * favourite mutation.
   */
  toggleFavorite?: (updated: Friend) => void;
  favoritable?: boolean;
  /** "C" in the list of a club. */
  type?: "P" | "C";
  style?: StyleProp<ViewStyle>;
}

export function FriendCard({
  friend,
  toggleFollow,
  toggleFavorite,
  favoritable = false,
  type = "P",
  style,
}: FriendCardProps) {
  // The new flag is merged into the record this card was drawn with, so the parent receives a full
  // `Friend`.
  const follow = useFollow(friend, (is_follow) => toggleFollow({ ...friend, is_follow }));
  const favorite = useFavorite(friend, toggleFavorite);
  // Flags are strings, and "F" would be truthy; comparing with "T" also makes a missing flag count
  // as off.
  const isFollowed = friend.is_follow === "T";
  const isFavorite = friend.is_favorite === "T";

  function pressFollow() {
    // A refusal stops new follows only: someone already followed can still be unfollowed.
    // Returning here means that no request goes out.
    if (friend.is_followable === "F" && !isFollowed) return flash("팔로우를 거부한 회원입니다.");
    follow.mutate(toFlag(!isFollowed));
  }

  return (
    <View testID="friend" style={[classes("flex-row align-center gap-20 px-30"), style]}>
      {favoritable && (
        <Touch
          role="checkbox"
          aria-label="즐겨찾기"
          aria-checked={isFavorite}
          hitSlop={vw(20)}
          onPress={() => favorite.mutate(toFlag(!isFavorite))}
        >
          <Star color={isFavorite ? palette.red : palette.gray500} />
        </Touch>
      )}
      <Pressable
        role="button"
        style={classes("flex flex-row align-center gap-20 h-124")}
        onPress={() => navigate("MembersShow", { member_idx: friend.member_idx })}
      >
        <Picture
          source={picture(friend)}
          fallback={picture()}
          style={classes("w-88 h-88 rounded-44")}
        />
        <Base size={28} isBold wordBreak numberOfLines={1}>
          {displayName(friend, type)}
        </Base>
      </Pressable>
      {friend.is_me !== "T" && (
        <FollowButton isFollowed={isFollowed} hitSlop={vw(14)} onPress={pressFollow} />
      )}
    </View>
  );
}
