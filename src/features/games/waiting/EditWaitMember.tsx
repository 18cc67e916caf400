/*
 * Lets an organiser set the attendance of all members from a searchable grid of two columns. The
 * full list comes from one query; the search and the count of attendees are worked out from it in
 * each render, so nothing has to be kept in step. A tap on a card sends the opposite choice for
 * that member.
 */
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";
import Animated from "react-native-reanimated";

import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { useStackId } from "@/core/navigation/stackIds";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { picture } from "@/core/utils/images";
import { LEVEL } from "@/features/clubs/shared/levels";
import {
  NoSearchMember,
  SearchMember,
  useMemberKeyword,
} from "@/features/clubs/shared/SearchMember";
import { AttendanceCount } from "@/features/meetups/shared/AttendancePanel";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { Picture } from "@/ui/media/Picture";
import { ScaleButton } from "@/ui/ScaleButton";
import { Touch } from "@/ui/Touch";

import { gameMembersQuery, useMemberChoice } from "./queries";
import { matchName } from "./rules";
import type { GameMember } from "./types";

/**
 * Gives only the starting point, so the animation ends at the view's own opacity. As a constant it
 * stays the same object across renders.
 */
const fadeIn = { animationName: { from: { opacity: 0 } }, animationDuration: 300 };

/** The organiser's list of everybody: a tap switches between attending and undecided. */
export default function EditWaitMember() {
  const ids = { clubId: useStackId("clubId"), gameId: useStackId("gameId") };
  // Without a list argument the query covers members of any choice, which the count and the toggle
  // below rely on.
  const { data: members, isError, error, refetch } = useQuery(gameMembersQuery(ids));
  // `SearchMember` is rendered without props, so this hook is how the typed text reaches the
  // filter.
  const keyword = useMemberKeyword();
  const change = useMemberChoice(ids);

  // "T" turns into "W", and anything else into "T". A member who declined with "F" therefore
  // becomes attending at the first tap and undecided at the second, and does not return to "F".
  function toggle({ clubMemberId, choice }: GameMember) {
    void haptics.impact("light");
    change.mutate({ clubMemberId, choice: choice === "T" ? "W" : "T" });
  }

  // The count uses the whole list, so a search does not lower it; while loading it is undefined,
  // not 0. Handled taps persist through the keyboard, so a card found by searching reacts to the
  // first tap. An empty grid has three meanings: a failure with no members shows the notice, a
  // loaded list without a match shows the search message, and a list still loading shows nothing.
  return (
    <Animated.View style={[classes("flex"), fadeIn]}>
      <View style={classes("px-34 pt-30 pb-14 gap-24")}>
        <View style={classes("flex-row align-center justify-between")}>
          <AttendanceCount
            title="참석인원"
            count={members?.filter(({ choice }) => choice === "T").length}
          />
          <Touch
            hitSlop={vw(22)}
            style={classes("flex-row align-center gap-10")}
            onPress={() => navigate(["GamesNavigation", "GameMemberCreate"], ids)}
          >
            <SmallIcon type="plus" />
            <Base size={28} isBold>
              신규회원생성
            </Base>
          </Touch>
        </View>
        <SearchMember />
      </View>
      <FlashList
        data={members?.filter((member) => matchName(member, keyword))}
        numColumns={2}
        keyboardShouldPersistTaps="handled"
        maintainVisibleContentPosition={{ disabled: true }}
        keyExtractor={({ clubMemberId }) => String(clubMemberId)}
        renderItem={({ item }) => <Card member={item} onPress={() => toggle(item)} />}
        contentContainerStyle={classes("px-24 pb-80")}
        ListEmptyComponent={
          isError && !members?.length ? (
            <FailedNotice error={error} onRetry={() => void refetch()} />
          ) : (
            members && <NoSearchMember />
          )
        }
      />
    </Animated.View>
  );
}

/**
 * A card acts as a checkbox whose checked state is the attendance, so colour is not the only sign
 * of it.
 */
function Card({ member, onPress }: { member: GameMember; onPress: () => void }) {
  const { clubNickName, memberName, levelCode, user } = member.clubMember;
  const isAttending = member.choice === "T";
  // Members below the associate level get the "미가입" label in place of a picture, and their name
  // alone.
  const isRegistered = levelCode >= LEVEL.associate;
  // A registered member with both names reads "nickname(name)", and without a member name just
  // "nickname". The picture and the label are both 68 wide, which lines the names up across cards.
  return (
    <ScaleButton
      role="checkbox"
      aria-checked={isAttending}
      style={classes(
        `h-104 m-10 px-16 flex-row align-center gap-14 rounded-20 shadow1 ${isAttending ? "bg-blue" : "bg-gray400"}`,
      )}
      onPress={onPress}
    >
      {isRegistered ? (
        <Picture
          source={picture(user ?? undefined)}
          fallback={picture()}
          style={classes("w-68 h-68 rounded-34 border-3 border-white")}
        />
      ) : (
        <Base
          size={22}
          color={isAttending ? palette.gray500 : palette.gray200}
          style={classes("w-68 text-center")}
        >
          미가입
        </Base>
      )}
      <Base
        isBold
        numberOfLines={2}
        color={isAttending ? palette.white : palette.dark100}
        style={classes("flex")}
      >
        {isRegistered ? (clubNickName ?? "") + (memberName ? `(${memberName})` : "") : memberName}
      </Base>
    </ScaleButton>
  );
}
