/*
 * Draws the chips for where to look, the name of the current place and the toggles for sorting. It
 * keeps no choice of its own: it shows the filter it is given, reports presses through the
 * callbacks and waits for the changed filter to come back.
 */
import { useQuery } from "@tanstack/react-query";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { RegionChips } from "@/ui/fields/RegionChips";
import { SortToggle } from "@/ui/fields/SortToggle";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { Touch } from "@/ui/Touch";

import { NEAR, RECOMMEND } from "./filter";
import { placeNameQuery } from "./queries";
import type { ClubFilter, ClubSort } from "./types";

/**
 * These values share the `location` field with the names of regions, so choosing a region ends
 * either of them.
 */
const scopes = [
  { label: "내주변 클럽", value: NEAR },
  { label: "추천클럽", value: RECOMMEND },
];

/**
 * Distance has no toggle, as it comes with the nearby chip; while it is the sort, none of these is
 * active. An inactive toggle shows "desc", the order its first tap gives.
 */
const sorts = [
  { label: "에버순", sort: "average" },
  { label: "게임수순", sort: "games" },
  { label: "회원수순", sort: "members" },
] as const;

interface FilterPanelProps {
  filter: ClubFilter;
  onLocation: (location: string) => void;
  onSort: (sort: ClubSort) => void;
}

export function FilterPanel({ filter, onLocation, onSort }: FilterPanelProps) {
  // Uses `||` because the query gives an empty string for an answer that is no text. That and a
  // name not loaded yet both show as a dash.
  const place = useQuery(placeNameQuery(filter)).data || "-";
  return (
    <View style={classes("pt-10 bg-white")}>
      <RegionChips leading={scopes} value={filter.location} onChange={onLocation} />
      <View style={classes("flex-row gap-24 px-30 mt-10")}>
        <Touch
          aria-label={`내 위치 다시 찾기: ${place}`}
          style={classes("flex flex-row align-center gap-8")}
          onPress={() => onLocation(NEAR)}
        >
          <SmallIcon type="location2" fill={palette.blue} />
          <Base color={palette.blue} numberOfLines={1} style={classes("flex")}>
            {place}
          </Base>
        </Touch>
        {sorts.map(({ label, sort }) => (
          <SortToggle
            key={sort}
            label={label}
            isActive={sort === filter.sort}
            direction={sort === filter.sort ? filter.order : "desc"}
            onPress={() => onSort(sort)}
          />
        ))}
      </View>
    </View>
  );
}
