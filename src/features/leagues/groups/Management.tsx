/*
 * Lets organisers move through a competition's groups and see who entered the chosen one.
 * `useGroups` holds the choice, a chip changes it, and the group's id drives the query for the
 * rows. The heading belongs to the list whether it has rows or not, so the chips stay usable in a
 * group without entrants. From there a link opens `HandiSetting` for the same competition and
 * group.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { FlashList } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { Pressable, ScrollView, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing } from "@/ui/icons/Drawing";
import { ring } from "@/ui/icons/shapes";
import { Touch } from "@/ui/Touch";

import type { LeagueStackRoutes } from "../routes";
import { useLeagueId } from "../useLeagueId";
import { entryList } from "./entryPieces";
import { MemberCard } from "./MemberCard";
import { NoEntrants } from "./NoEntrants";
import { managedEntrantsQuery } from "./queries";
import { useGroups } from "./useGroups";

/**
 * Two horizontal lines on a 24 by 24 grid, each broken for a ring of radius 3: the ring at x = 9
 * fills the upper gap from 6 to 12, the one at 15 the lower gap from 12 to 18.
 */
const sliders = [{ line: "M3 7H6M12 7H21M3 17H12M18 17H21" + ring(9, 7, 3) + ring(15, 17, 3) }];

/** The organisers' list of entrants, group by group. */
export default function Management({ route }: StackScreenProps<LeagueStackRoutes, "Management">) {
  const leagueId = useLeagueId(route.params.leagueId) ?? 0;
  const { query, groups, group, select } = useGroups(leagueId);
  // The group is `undefined` until the groups have loaded, and stays so if there are none, so the
  // id is read with `?.`.
  const entrants = useQuery(managedEntrantsQuery(leagueId, group?.id));
  const rows = entrants.data ?? [];

  // The count waits for the first load of both queries and stays hidden if the groups failed, so
  // that the fallback 0 does not pass for a real number. It comes from the group, not from
  // `rows.length`. The chips compare by reference, so `group` has to be one of the objects in
  // `groups`. The link needs a group, as it passes on the id.
  const heading = (
    <View>
      <Base role="heading" size={44} isBold style={classes("mt-20 mx-10")}>
        {route.params.title}
      </Base>
      <View style={classes("mt-20 mx-n30 px-30 flex-row border-bottom-2 border-slate150")}>
        <View style={classes("h-90 px-30 mb-n2 flex-center border-bottom-5 border-black")}>
          <Base size={30} isBold>
            참가자
          </Base>
        </View>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={classes("mt-30 mx-n30")}
        contentContainerStyle={classes("px-30 gap-14")}
      >
        {groups.map((one) => (
          <GroupChip
            key={one.id}
            title={one.title}
            isSelected={one === group}
            onPress={() => select(one)}
          />
        ))}
      </ScrollView>
      <View style={classes("h-110 mx-10 flex-row align-center")}>
        {!query.isLoading && !query.isLoadingError && !entrants.isLoading && (
          <Base size={28} isBold>
            총 {group?.members?.current ?? 0}명
          </Base>
        )}
        {group && (
          <Touch
            style={classes("ml-auto h-90 flex-row align-center gap-10")}
            onPress={() =>
              navigate(["LeagueNavigation", "HandiSetting"], { leagueId, groupId: group.id })
            }
          >
            <Drawing
              shapes={sliders}
              grid={[24, 24]}
              width={vw(32)}
              height={vw(32)}
              color={palette.blue}
            />
            <Base size={28} color={palette.blue}>
              특별핸디/사이드
            </Base>
          </Touch>
        )}
      </View>
    </View>
  );

  // An empty list has two possible causes: with no group the groups' query accounts for it,
  // otherwise the entrants' query does.
  return (
    <FlashList
      {...entryList(rows, (item, place) => <MemberCard item={item} {...place} />)}
      ItemSeparatorComponent={Line}
      ListHeaderComponent={heading}
      ListEmptyComponent={<NoEntrants query={group ? entrants : query} />}
    />
  );
}

/**
 * Keeps no state: a press is only reported, and the colours change when the parent passes a new
 * `isSelected`.
 */
function GroupChip(props: { title: string; isSelected: boolean; onPress: () => void }) {
  const { title, isSelected, onPress } = props;
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      style={classes(
        `nw-120 xw-300 h-72 px-28 rounded-36 justify-center bg-${isSelected ? "blue" : "white"}`,
      )}
      onPress={onPress}
    >
      <Base
        size={26}
        numberOfLines={1}
        color={isSelected ? palette.white : palette.stone700}
        style={classes("text-center")}
      >
        {title}
      </Base>
    </Pressable>
  );
}

const Line = () => (
  <View style={classes("px-30 bg-white")}>
    <View style={{ height: 1, backgroundColor: palette.gray100 }} />
  </View>
);
