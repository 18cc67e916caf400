/*
 * Shows the personal and the club ranking as one paged list with a filter on top. The filter is
 * state here and, with the viewer's id, describes the query; a changed filter therefore brings
 * other rows. The loaded rows are split by `isPinned`: pinned ones are drawn in the header, below
 * the filter, and the others become list cells. Both kinds use the same card.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { RegionChips } from "@/ui/fields/RegionChips";
import { PagedList } from "@/ui/lists/PagedList";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { PeriodHeader } from "../PeriodHeader";
import { RankingCard } from "../RankingCard";
import { BlankCards } from "../shared/BlankCards";
import type { RankingFilter, RankingType } from "../types";
import { rankingList } from "./queries";

export const Personal = () => <RankingList type="P" />;
export const Clubs = () => <RankingList type="C" />;

function RankingList({ type }: { type: RankingType }) {
  // A guest counts as viewer 0.
  const viewerId = Number(useUser()?.member_idx ?? 0);
  // `type` is read for the first state alone, which is enough because Personal and Clubs each pass
  // a constant. For clubs the gender stays "all", as their header has no switch for it.
  const [filter, setFilter] = useState<RankingFilter>({ type, location: "전국", gender: "all" });
  const list = useInfiniteList(rankingList(filter, viewerId));

  function refetchFilters(next: RankingFilter) {
    // Choosing the value that is already chosen would describe the same query again, so it resets
    // the list instead. Any real change goes into the state, and the next render asks for the new
    // list.
    if (next.location === filter.location && next.gender === filter.gender) list.reset();
    else setFilter(next);
  }

  // The own rows belong to the header: their guide lies over it, and list cells are reused.
  const header = (
    <>
      <View style={classes("pb-48 mb-31 bg-white")}>
        <PeriodHeader />
        <RegionChips
          value={filter.location}
          onChange={(location) => refetchFilters({ ...filter, location })}
        />
        {type === "P" && (
          <GenderSwitch
            value={filter.gender}
            onChange={(gender) => refetchFilters({ ...filter, gender })}
          />
        )}
        <Base size={20} style={classes("mt-24 mx-30 text-right")}>
          랭킹은 매일 00시에 갱신됩니다
        </Base>
      </View>
      {list.rows
        .filter(({ isPinned }) => isPinned)
        .map((row) => (
          <RankingCard
            key={`${filter.location} ${filter.gender} ${list.idOf(row)}`}
            ranking={row}
          />
        ))}
    </>
  );

  // Pinned rows are taken out here since the header already shows them; otherwise they would
  // appear twice. When nothing else is left, the empty view keeps the space below the header
  // blank.
  return (
    <View style={classes("flex bg-gray400")}>
      <PagedList
        list={{ ...list, rows: list.rows.filter(({ isPinned }) => !isPinned) }}
        ListHeaderComponent={header}
        renderItem={({ item }) => <RankingCard ranking={item} />}
        skeleton={<BlankCards height={156} />}
        empty={<View />}
        refreshable={false}
      />
    </View>
  );
}

/**
 * The keys are the filter's own values. Without `as const` they would widen to string and no
 * longer fit `onChange`.
 */
const genderMenu = [
  { key: "all", label: "전체" },
  { key: "male", label: "남자" },
  { key: "female", label: "여자" },
] as const;

interface GenderSwitchProps {
  value: RankingFilter["gender"];
  onChange: (gender: RankingFilter["gender"]) => void;
}

/**
 * Keeps no state: the marked option follows `value`, and each press is reported, even one on the
 * option already marked, which the parent turns into a reset.
 */
function GenderSwitch({ value, onChange }: GenderSwitchProps) {
  // The options are plain rectangles that share the width equally; `overflow-hidden` cuts their
  // backgrounds to the rounded frame.
  return (
    <View
      role="radiogroup"
      style={classes(
        "flex-row h-60 mt-26 mx-30 rounded-20 border-1 border-light-blue overflow-hidden",
      )}
    >
      {genderMenu.map(({ key, label }) => (
        <Pressable
          key={key}
          role="radio"
          aria-checked={key === value}
          style={classes(`flex flex-center ${key === value ? "bg-light-blue" : "bg-white"}`)}
          onPress={() => onChange(key)}
        >
          <Base size={22} color={key === value ? palette.white : palette.black}>
            {label}
          </Base>
        </Pressable>
      ))}
    </View>
  );
}
