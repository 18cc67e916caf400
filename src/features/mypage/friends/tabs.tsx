/*
 * Draws the three tabs of the friends screen: followed members with a strip of recommendations
 * among them, followers, and recommendations grouped by club. The lists come in as props; a follow
 * or favourite is written to the query cache through `changeFriendLists`, and the changed lists
 * come back down from the parent. The first and last tab flatten mixed content into the rows of
 * one `FlatList`, which can then draw just what is near the screen.
 */
import { FlatList, Pressable, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { RecommendStrip } from "@/features/rankings/shared/RecommendStrip";
import type { Friend } from "@/features/rankings/types";
import { Base } from "@/ui/Base";
import { Collapsible } from "@/ui/Collapsible";
import { Chevron } from "@/ui/icons/drawings";
import { GoToSearch } from "@/ui/lists/GoToSearch";

import { FriendCard } from "./FriendCard";
import { type FriendLists, withFavorite, withFollow } from "./lists";
import { NoFriends } from "./NoFriends";
import { changeFriendLists } from "./queries";

/**
 * With 40 friends the strip stands after the 15th; with 3 it comes after the third.
 */
const ROWS_ABOVE_STRIP = 15;

/**
 * Needs nothing from a component, so it lives at module level and cards get the same function on
 * each render.
 */
const toggleFollow = (updated: Friend) => changeFriendLists((lists) => withFollow(lists, updated));
const toggleFavorite = (updated: Friend) =>
  changeFriendLists((lists) => withFavorite(lists, updated));

const idOf = (friend: Friend) => friend.member_idx;
/**
 * Leaves out `favoritable`, so followers show no star.
 */
const renderFriend = ({ item }: { item: Friend }) => (
  <FriendCard friend={item} toggleFollow={toggleFollow} />
);

interface FollowingTabProps {
  lists: FriendLists;
  showRecommends: () => void;
}

export function FollowingTab({ lists, showRecommends }: FollowingTabProps) {
  const { following, randomRecommends } = lists;
  // `slice` past the end gives an empty array, so no length check is needed: 3 friends make 4
  // rows, and no friends leave the strip alone.
  const rows: (Friend | "strip")[] = [
    ...following.slice(0, ROWS_ABOVE_STRIP),
    "strip",
    ...following.slice(ROWS_ABOVE_STRIP),
  ];

  // The notice for an empty list sits in the header because the strip is always a row: the data is
  // never empty, and `ListEmptyComponent` would not show.
  return (
    <FlatList
      data={rows}
      keyExtractor={(row) => (row === "strip" ? row : idOf(row))}
      contentContainerStyle={classes("pb-80")}
      ListHeaderComponent={
        <View style={classes("px-30 pt-30 pb-20")}>
          <GoToSearch text="친구를 찾아보세요!" onPress={() => navigate("FriendsSearch")} />
          {following.length === 0 && (
            <NoFriends kind="following" text="아직 팔로우한 친구가 없습니다.">
              <Pressable role="button" onPress={showRecommends}>
                <Base
                  size={26}
                  color={palette.blue}
                  style={[classes("text-center lh-40"), { textDecorationLine: "underline" }]}
                >
                  {"우리 클럽원과 추천친구를\n팔로우해보세요!"}
                </Base>
              </Pressable>
            </NoFriends>
          )}
        </View>
      }
      renderItem={({ item }) =>
        item === "strip" ? (
          <RecommendStrip
            recommends={randomRecommends}
            toggleFollow={toggleFollow}
            style={classes("py-30")}
          />
        ) : (
          <FriendCard
            favoritable
            friend={item}
            toggleFollow={toggleFollow}
            toggleFavorite={toggleFavorite}
          />
        )
      }
    />
  );
}

export function FollowersTab({ followers }: { followers: Friend[] }) {
  // Returning early also leaves out the heading, which would otherwise stand above an empty list.
  if (followers.length === 0)
    return <NoFriends kind="follower" text="나를 팔로우한 친구가 없습니다." />;
  return (
    <FlatList
      data={followers}
      keyExtractor={idOf}
      renderItem={renderFriend}
      contentContainerStyle={classes("pb-80")}
      ListHeaderComponent={
        <Base size={26} color={palette.gray200} style={classes("px-30 pt-36 pb-16")}>
          나를 팔로우한 사람
        </Base>
      }
    />
  );
}

interface RecommendsTabProps {
  lists: FriendLists;
  /** By the club's name. */
  collapsed: ReadonlySet<string>;
  toggleClub: (name: string) => void;
}

/** A club's title, a member of it, the line after the clubs, or a recommended friend. */
interface RecommendRow {
  /**
   * Must be unique in the whole list, though one friend may appear under several clubs and again
   * below them. `FlatList` reads `key` by default, so no `keyExtractor` is passed.
   */
  key: string;
  /**
   * Set on titles and on club members; absent on the line and on friends recommended outside a
   * club.
   */
  club?: string;
  friend?: Friend;
}

/**
 * Clubs without members lose their title too, and the line appears only between two non-empty
 * parts. Club "A" with members 1 and 2, followed by recommended friend 1, gives the keys "club A",
 * "1 in A", "2 in A", "line" and "1".
 */
function recommendRows({ recommend_club, recommend }: FriendLists): RecommendRow[] {
  const clubs = Object.entries(recommend_club).filter(([, members]) => members.length > 0);
  return [
    ...clubs.flatMap(([club, members]) => [
      { key: `club ${club}`, club },
      ...members.map((friend) => ({ key: `${idOf(friend)} in ${club}`, club, friend })),
    ]),
    ...(clubs.length > 0 && recommend.length > 0 ? [{ key: "line" }] : []),
    ...recommend.map((friend) => ({ key: idOf(friend), friend })),
  ];
}

export function RecommendsTab({ lists, collapsed, toggleClub }: RecommendsTabProps) {
  const rows = recommendRows(lists);
  // Folding removes no rows, so a list whose clubs are all folded does not end up here.
  if (rows.length === 0) return <NoFriends kind="following" text="추천할 친구가 없습니다." />;

  // `renderItem` reads `collapsed` and is made anew on each render, so rows follow a fold without
  // `extraData`.
  return (
    <FlatList
      data={rows}
      contentContainerStyle={classes("pt-10 pb-80")}
      renderItem={({ item: { club, friend } }) => {
        const isCollapsed = club !== undefined && collapsed.has(club);
        // The order of the checks matters: member rows carry a club as well, so `friend` is tested
        // first. Of what remains, a row without a club is the line and one with a club is a title.
        if (friend) return <Recommended friend={friend} club={club} isCollapsed={isCollapsed} />;
        if (club === undefined) return <View style={classes("h-2 mx-30 my-20 bg-gray100")} />;
        return <ClubTitle name={club} isCollapsed={isCollapsed} onPress={() => toggleClub(club)} />;
      }}
    />
  );
}

interface RecommendedProps {
  friend: Friend;
  club?: string;
  isCollapsed: boolean;
}

/** Each member folds alone, so that the list draws only those near the screen. */
function Recommended({ friend, club, isCollapsed }: RecommendedProps) {
  // Outside a club the card keeps its default type "P" and shows the main nickname; below, "C"
  // prefers the nickname used in the club.
  if (club === undefined) return <FriendCard friend={friend} toggleFollow={toggleFollow} />;
  return (
    <Collapsible collapsed={isCollapsed}>
      <FriendCard type="C" friend={friend} toggleFollow={toggleFollow} />
    </Collapsible>
  );
}

interface ClubTitleProps {
  name: string;
  isCollapsed: boolean;
  onPress: () => void;
}

/**
 * The half turn of the chevron shows that the club is open, and `aria-expanded` tells screen
 * readers the same. The fold itself is kept by the parent.
 */
function ClubTitle({ name, isCollapsed, onPress }: ClubTitleProps) {
  return (
    <Pressable
      role="button"
      aria-expanded={!isCollapsed}
      style={classes("flex-row align-center justify-space-between gap-20 h-92 px-30")}
      onPress={onPress}
    >
      <Base size={28} isBold wordBreak numberOfLines={1} color={palette.blue}>
        {name}
      </Base>
      <View style={{ transform: [{ rotate: isCollapsed ? "0deg" : "180deg" }] }}>
        <Chevron color={palette.gray200} />
      </View>
    </Pressable>
  );
}
