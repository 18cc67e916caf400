/*
 * Lists the hall of fame page by page under a header that filters by kind, year and period. The
 * filter state and the route's club together form the query of the list, so choosing another value
 * asks for another list. The years on offer come from a query of their own.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { twoDigits } from "@/core/utils/format";
import { type Id, parseId } from "@/core/wire";
import { Base } from "@/ui/Base";
import { Picker } from "@/ui/fields/Picker";
import { PagedList } from "@/ui/lists/PagedList";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import { honorsList, honorYearsQuery } from "../queries";
import type { HonorFilter } from "../types";
import { BlankCards } from "./BlankCards";
import { ChoiceButtons } from "./ChoiceButtons";
import { HonorCard } from "./HonorCard";

const kinds = [
  { label: "전체", value: "" },
  { label: "퍼펙트", value: "perfect" },
  { label: "800", value: "800" },
  { label: "700", value: "700" },
] as const;

/**
 * Quarters run from "1q" to "4q", the first and second half of the year are "PQ" and "LQ", and
 * months have two digits: index 2 gives "03".
 */
const quarters = [
  { label: "전체", value: "" },
  ...[1, 2, 3, 4].map((quarter) => ({ label: `${quarter}분기`, value: `${quarter}q` })),
  { label: "상반기", value: "PQ" },
  { label: "하반기", value: "LQ" },
  ...Array.from({ length: 12 }, (_, index) => {
    const value = twoDigits(index + 1);
    return { label: `${value}월`, value };
  }),
];

interface HonorsIndexProps {
  route?: { params?: { club_idx?: Id } };
}

/** The hall of fame: of the route's club, and without one of everybody. */
export default function HonorsIndex({ route }: HonorsIndexProps) {
  // Brought to one string form because it goes into the query keys; without a club in the route it
  // is undefined.
  const club_idx = parseId(route?.params?.club_idx)?.toString();
  // Read once on mount, so the year can't change between renders while the screen stays open.
  const [thisYear] = useState(() => now().getFullYear());
  const [filter, setFilter] = useState<HonorFilter>({
    honor: "",
    rYear: String(thisYear),
    rPeriod: "",
  });
  // Empty until the years arrive, and also if their request fails; the picker then offers the
  // current year alone.
  const { data: otherYears = [] } = useQuery(honorYearsQuery(club_idx, String(thisYear)));
  // The club is added here and not kept in the state, so the list follows the route's parameter.
  const honors = useInfiniteList(honorsList({ ...filter, club_idx }));

  // The current year comes first and the Set drops its repeat: 2025 with [2025, 2024] gives
  // "2025", "2024". This needs numbers on both sides, so the change to strings comes last.
  const years = [...new Set([thisYear, ...otherYears])].map(String);
  const pickerStyle = {
    input: classes("w-220 h-70 pl-24 rounded-8 border-bottom-0 bg-white"),
    iconContainer: classes("right-20"),
    placeholder: { color: palette.black },
  };

  // ChoiceButtons also reports the kind that is chosen already. Setting it again would give the
  // same query key and thus no new list, so that press resets the list instead.
  const filters = (
    <>
      <View style={classes("align-center py-30 bg-white")}>
        <ChoiceButtons
          choices={kinds}
          value={filter.honor}
          onChange={(honor) =>
            honor === filter.honor ? honors.reset() : setFilter({ ...filter, honor })
          }
        />
      </View>
      <View style={classes("flex-row justify-center gap-20 py-30")}>
        <Picker
          aria-label="연도"
          placeholder={null}
          items={years.map((year) => ({ label: year, value: year }))}
          value={filter.rYear}
          style={pickerStyle}
          onChange={(rYear) => setFilter({ ...filter, rYear })}
        />
        <Picker
          aria-label="기간"
          placeholder={null}
          items={quarters}
          value={filter.rPeriod}
          style={pickerStyle}
          onChange={(rPeriod) => setFilter({ ...filter, rPeriod })}
        />
      </View>
    </>
  );

  return (
    <View style={classes("flex bg-gray400")}>
      <PagedList
        list={honors}
        ListHeaderComponent={filters}
        renderItem={({ item }) => <HonorCard honor={item} style={classes("mx-30 mb-20")} />}
        skeleton={<BlankCards height={274} />}
        empty={
          <View style={classes("h-100 flex-center")}>
            <Base size={26}>등록된 회원 정보가 없습니다.</Base>
          </View>
        }
      />
    </View>
  );
}
