/*
 * Shows a club's games as a paged list that can be narrowed by year and kind. `Games` keeps both
 * choices and settles which year applies, and `ClubGameList` requests the games for them. The
 * filters are built in `Games` but passed down as the list's header, so they scroll along with the
 * cards. The years have to be fetched before the list is mounted, because the default year comes
 * from them.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { type ReactElement, useRef, useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { useHaptics } from "@/core/haptics";
import type { PaletteColor } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Chip } from "@/ui/fields/Chip";
import { FloatingFooter } from "@/ui/lists/FloatingFooter";
import { PagedList } from "@/ui/lists/PagedList";
import { ToTopListOffsetButton } from "@/ui/lists/ToTopListOffsetButton";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";
import { useFloatingFooter } from "@/ui/lists/useScrollActions";

import type { Club, ClubGameType, GameScheduleItem } from "../types";
import { ClubGamesSkeleton } from "./ClubGamesSkeleton";
import { CreateButtons } from "./CreateButtons";
import { EmptyTab } from "./EmptyTab";
import { FilterPicker } from "./FilterPicker";
import { GameCardv2 } from "./GameCardv2";
import { gameYearsQuery, useClubGames } from "./queries";

/**
 * The entry without `type` stands for both kinds. It matches the initial undefined state, so "전체"
 * is the one chosen at first.
 */
const kinds: { label: string; type?: ClubGameType; color: PaletteColor }[] = [
  { label: "전체", color: "blue" },
  { label: "정모", type: 1, color: "red" },
  { label: "벙개", type: 2, color: "green" },
];

/** The games tab: a club's games of one year. */
export function Games({ club }: { club: Club }) {
  const haptics = useHaptics();
  // `isFetched` also turns true after a failure. `years` is then empty, and the tab falls back to
  // the games of the current year.
  const { data: years = [], isFetched } = useQuery(gameYearsQuery(club.id));
  // Holds only what the user picked, not the year in effect. With years [2024, 2023] and no pick,
  // or a pick of 2022, the list shows 2024.
  const [pickedYear, setPickedYear] = useState<number>();
  // Undefined means both kinds, here as in the query.
  const [type, setType] = useState<ClubGameType>();

  // The picked year is gone when its last game has been deleted.
  const year = years.find((one) => one === pickedYear) ?? years[0] ?? now().getFullYear();

  // The picker shows the year in effect, not the picked one, so it stays in step with the list
  // when a picked year vanishes.
  const header = (
    <View style={classes("flex-row align-center justify-between pb-24")}>
      <FilterPicker
        aria-label="연도"
        items={years.map((value) => ({ label: String(value), value }))}
        value={year}
        onChange={setPickedYear}
      />
      <View role="radiogroup" style={classes("flex-row gap-12")}>
        {kinds.map((kind) => (
          <Chip
            key={kind.label}
            label={kind.label}
            isChosen={kind.type === type}
            color={kind.color}
            restColor="white"
            onPress={() => {
              haptics.impact("light");
              // A new kind changes the key of the list's query, which is what loads the other
              // games; nothing has to be refetched by hand.
              setType(kind.type);
            }}
          />
        ))}
      </View>
    </View>
  );

  // Mounting the list earlier would request the current year first, and then possibly a second
  // year once the years arrive. Without any years there is nothing to filter, so the header is
  // left out.
  return (
    <View style={classes("flex bg-slate50")}>
      {isFetched && (
        <ClubGameList club={club} year={year} type={type} header={years.length ? header : null} />
      )}
    </View>
  );
}

interface ClubGameListProps {
  club: Club;
  year: number;
  type?: ClubGameType;
  /**
   * Null when the club has no years to choose from.
   */
  header: ReactElement | null;
}

/**
 * A component of its own, so that its request starts only when `Games` mounts it, with the year
 * already settled.
 */
function ClubGameList({ club, year, type, header }: ClubGameListProps) {
  const games = useClubGames({ clubId: club.id, year, type });
  // Lets the button in the footer scroll the list back to its start.
  const list = useRef<FlashListRef<GameScheduleItem>>(null);
  // The two belong together: `onScroll` has to be given to the list for `footer` to follow its
  // scrolling.
  const { footer, onScroll } = useFloatingFooter();

  // The footer comes after the list and so lies over it. Membership decides whether the create
  // buttons show, while the finer checks of role and level wait until one is tapped.
  return (
    <>
      <PagedList
        ref={list}
        list={games}
        renderItem={({ item }) => <GameCardv2 club={club} game={item} />}
        ItemSeparatorComponent={Space}
        ListHeaderComponent={header}
        skeleton={<ClubGamesSkeleton />}
        empty={
          <EmptyTab
            title="현재 등록된 모임 일정이 없습니다"
            hint="새로운 모임을 등록해주세요!"
            circle="slate100"
          />
        }
        minRefreshTime={SLOW_REFRESH}
        contentContainerStyle={{ paddingHorizontal: vw(30), paddingTop: vw(24) }}
        onScroll={onScroll}
      />
      <FloatingFooter
        shown={footer}
        style={classes("bottom-60 px-30 flex-row justify-flex-end gap-16")}
      >
        {club.my?.isMyClub && <CreateButtons club={club} hasShadow />}
        <ToTopListOffsetButton
          useShadow
          toTopFlatListOffset={() => list.current?.scrollToOffset({ offset: 0, animated: true })}
        />
      </FloatingFooter>
    </>
  );
}

/**
 * Defined outside the component to keep its identity. Created during rendering, it would be a new
 * component type each time, and the separators would be remounted.
 */
const Space = () => <View style={classes("h-20")} />;
