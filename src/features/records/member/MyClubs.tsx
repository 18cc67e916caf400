/*
 * Lists a member's clubs and, for the members themselves, puts them in tabs beside the friends
 * they follow. Both lists come out of the one profile query that the page around it reads too, so
 * changing tabs loads nothing. While the profile is missing, or is being refetched after an
 * invalidation, an empty block replaces the whole section. Opening the friends tab also reports
 * the friends as seen.
 */
import { useQuery } from "@tanstack/react-query";
import { useState, type ReactNode } from "react";
import { ScrollView, View } from "react-native";

import type { MemberClub, FollowedMember } from "@/core/member/types";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ScaleButton } from "@/ui/ScaleButton";
import { Tab } from "@/ui/tabs/Tab";
import { Tabs } from "@/ui/tabs/Tabs";

import { ButtonRecordsSummaryYear } from "./ButtonRecordsSummaryYear";
import { ClubCard2 } from "./ClubCard2";
import { FollowingCard } from "./FollowingCard";
import { NoClubs, NoFriends } from "./emptyStates";
import { FriendsLink, SearchLink } from "./links";
import { pageProfileQuery, useMarkFriendsSeen } from "./queries";

/**
 * Position of the friends tab among the `Tab` children, counted from 0. It has to change if the
 * tabs are reordered, or the seen mark and the link beside the tabs would go with the wrong one.
 */
const FRIENDS = 1;

/** The clubs of a member; on one's own page the friends too, and the way to last year's diary. */
export function MyClubs({ memberId }: { memberId: number }) {
  // The query's stale time is infinite, so once there is data only an invalidation makes it stale.
  // The refetch at each opening therefore leaves the clubs on screen. Both flags are needed: after
  // a failed refetch the data is still stale but no longer being fetched, and the old clubs come
  // back.
  const { data: info, isFetching, isStale } = useQuery(pageProfileQuery(memberId));
  const friendsSeen = useMarkFriendsSeen();
  const isOwn = useUser()?.member_idx === String(memberId);
  const [tab, setTab] = useState(0);
  // Used by the placeholder. It starts from a guess of 200 units and then follows the last layout:
  // a section measured at 540 leaves a block of 540. Both wear the same outer margins, which the
  // measured height does not include.
  const [height, setHeight] = useState(vw(200));

  // The request is not waited for, so the tab changes at once, whatever becomes of the request.
  function onChangeClubsFriendsTab(index: number) {
    if (index === FRIENDS) friendsSeen.mutate();
    setTab(index);
  }

  // The placeholder keeps the section's height, so that the page does not jump.
  if (!info || (isFetching && isStale)) {
    return (
      <View style={classes("px-30 my-30")}>
        <View style={[classes("rounded-20 bg-slate50 opacity-0.7"), { height }]} />
      </View>
    );
  }

  // One element for both branches: inside a tab on one's own page, bare on somebody else's, where
  // the following list is not read at all.
  const clubs = <Clubs clubs={info.my_club} />;
  return (
    <View
      style={classes("px-30 my-30")}
      onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height)}
    >
      {isOwn ? (
        <>
          <ButtonRecordsSummaryYear />
          <View>
            <Tabs
              titleSize={34}
              titleStyle={(index) => ({ color: index === tab ? palette.black : palette.gray900 })}
              activeLineColor="transparent"
              containerStyles={classes("border-bottom-0 px-0 mx-0 gap-40")}
              tabStyles={classes("px-0 mx-0")}
              onChange={onChangeClubsFriendsTab}
            >
              <Tab title="클럽" active={tab !== FRIENDS}>
                {clubs}
              </Tab>
              <Tab title="친구" active={tab === FRIENDS}>
                <Friends friends={info.follow.following_list} />
              </Tab>
            </Tabs>
            <View style={classes("position-absolute right-0 top-0 h-93 justify-center")}>
              {tab === FRIENDS ? <FriendsLink /> : <SearchLink />}
            </View>
          </View>
        </>
      ) : (
        clubs
      )}
    </View>
  );
}

/**
 * Declared as `ReactNode` because it gives either one element or an array of cards; the array is
 * why each card needs a key.
 */
function Clubs({ clubs }: { clubs: MemberClub[] }): ReactNode {
  if (clubs.length === 0) return <NoClubs />;
  return clubs.map((club) => <ClubCard2 key={club.club_idx} club={club} />);
}

/**
 * The row's negative margin of 30 cancels the section's padding, so cards scroll right to its
 * outer edge, while the inner padding of 30 lines the first card up with the rest. The ranking
 * button stays below even when there are no friends.
 */
function Friends({ friends }: { friends: FollowedMember[] }) {
  return (
    <View style={classes("gap-30")}>
      {friends.length === 0 ? (
        <NoFriends />
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          style={classes("mx-n30")}
          contentContainerStyle={classes("px-30 gap-16")}
        >
          {friends.map((friend) => (
            <FollowingCard key={friend.member_idx} friend={friend} />
          ))}
        </ScrollView>
      )}
      <ScaleButton
        scale={0.98}
        style={classes("h-80 rounded-10 bg-gray400 flex-center")}
        onPress={() => navigate(["Main", "RankingIndex"], { friends: true })}
      >
        <Base size={26} isBold color={palette.blue}>
          친구와 랭킹전!
        </Base>
      </ScaleButton>
    </View>
  );
}
