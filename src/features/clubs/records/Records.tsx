/*
 * Shows members the club's leaderboard and everybody else the view for non-members. One filter
 * object drives it: `change` stores the new choice, the year and period become months, and
 * `useClubRecords` loads the rows that belong to them. Between the query and the list stand the
 * rows kept from before a sort, so the list, the sort chips and the switch for short sums all read
 * `records` and not `loaded`.
 */
import type { FlashListRef } from "@shopify/flash-list";
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Chip } from "@/ui/fields/Chip";
import { ToggleSwitch } from "@/ui/fields/ToggleSwitch";
import { PagedList } from "@/ui/lists/PagedList";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";
import { SkeletonBlock } from "@/ui/loading/SkeletonBlock";

import { EmptyTab } from "../games/EmptyTab";
import { FilterPicker } from "../games/FilterPicker";
import { NonClubMember } from "../join/NonClubMember";
import type { Club } from "../types";
import { ClubRecordCard } from "./ClubRecordCard";
import { invalidateClubRecords, recordYearsQuery, useClubRecords } from "./queries";
import { isLargeSum, monthsOf, periods } from "./rules";
import { SortChips } from "./SortChips";
import type { ClubRecordOrder, ClubRecordRow } from "./types";

/** The records tab: the club's leaderboard, for its members. */
export function Records({ club }: { club: Club }) {
  // `my` is undefined for a caller without a membership. The leaderboard is not mounted then, so
  // its queries do not run.
  return club.my?.isMyClub ? <Leaderboard clubId={club.id} /> : <NonClubMember club={club} />;
}

interface Filter {
  isTotal: boolean;
  /**
   * Undefined until one is picked; the first of the club's years is used meanwhile.
   */
  year?: number;
  /**
   * A `value` from `periods`; the empty string is the whole year.
   */
  period: string;
  orderBy: ClubRecordOrder;
}

function Leaderboard({ clubId }: { clubId: number }) {
  const list = useRef<FlashListRef<ClubRecordRow>>(null);
  const { data: years = [] } = useQuery(recordYearsQuery(clubId));
  const [filter, setFilter] = useState<Filter>({ isTotal: false, period: "", orderBy: "average" });
  const { isTotal, period, orderBy } = filter;
  // Falls back to the first year when nothing was picked or the picked year is no longer in the
  // list. Until the years have come, or when there are none, this is undefined and `monthsOf` adds
  // no months to the filter.
  const year = years.find((one) => one === filter.year) ?? years[0];
  const loaded = useClubRecords({ clubId, isTotal, orderBy, ...monthsOf(year, period) });

  // Another order has the same figures: they stay until it has come, and the pill slides under them.
  const [rowsBeforeSort, setRowsBeforeSort] = useState<readonly ClubRecordRow[]>([]);
  // Only the rows are replaced; the state stays "loading".
  const records = loaded.state === "loading" ? { ...loaded, rows: rowsBeforeSort } : loaded;
  const summary = useSumSummary(records.rows);

  function change(changes: Partial<Filter>) {
    // Taken from `records`, not `loaded`, so that a second sort during loading still has rows to
    // keep. Every other change brings different figures, so the old rows are dropped and not shown
    // under the new filter.
    setRowsBeforeSort(changes.orderBy ? records.rows : []);
    setFilter({ ...filter, ...changes });
    // Another filter puts other members at the top, so the list starts again from the first place,
    // at once and without a glide.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  // Without years there is nothing to filter by, and the whole head is left out. The sort chips
  // also need rows, since they form the top of the table.
  return (
    <View style={classes("flex pt-24 bg-slate50")}>
      {years.length > 0 && (
        <View style={classes("px-30 gap-20")}>
          <View style={classes("flex-row gap-12")}>
            <View style={classes("mr-auto")}>
              <Chip
                role="switch"
                label="통산기록"
                isChosen={isTotal}
                restColor="white"
                onPress={() => change({ isTotal: !isTotal })}
              />
            </View>
            <FilterPicker
              aria-label="연도"
              items={years.map((value) => ({ label: `${value}년`, value }))}
              value={year}
              onChange={(year: number) => change({ year })}
            />
            <FilterPicker
              aria-label="기간"
              items={periods}
              value={period}
              onChange={(period) => change({ period })}
            />
          </View>
          {summary.isOffered && (
            <View style={classes("flex-row align-center justify-flex-end gap-14")}>
              <Base color={palette.stone700}>총핀 요약</Base>
              <ToggleSwitch
                aria-label="총핀 요약"
                active={summary.isOn}
                width={vw(90)}
                height={vw(44)}
                circleSize={vw(34)}
                onToggle={summary.toggle}
              />
            </View>
          )}
          {records.rows.length > 0 && (
            <SortChips orderBy={orderBy} onChange={(orderBy) => change({ orderBy })} />
          )}
        </View>
      )}
      <PagedList
        ref={list}
        list={records}
        renderItem={({ item, index }) => (
          <ClubRecordCard
            record={item}
            index={index}
            orderBy={orderBy}
            shortSum={summary.isOn}
            isLastIndex={index === records.rows.length - 1}
          />
        )}
        ItemSeparatorComponent={Space}
        skeleton={
          <View style={classes("mt-20 p-30 rounded-24 bg-white")}>
            <SkeletonBlock width={vw(600)} height={vw(600)} />
          </View>
        }
        empty={
          <EmptyTab
            title="등록된 기록이 없습니다."
            hint={"모임일정을 등록하고 우리 클럽의\n기록을 등록해보세요!"}
            circle="white"
          />
        }
        onRefresh={() => invalidateClubRecords(clubId)}
        minRefreshTime={SLOW_REFRESH}
        contentContainerStyle={{ paddingHorizontal: vw(30) }}
      />
    </View>
  );
}

/** Offered while some sum is large, and on each time it comes into view. */
function useSumSummary(rows: readonly ClubRecordRow[]) {
  // Both values share one state so that they change in a single step.
  const [{ isOffered, isOn }, setSummary] = useState({ isOffered: false, isOn: false });
  const hasLargeSum = rows.some(({ sum }) => isLargeSum(sum));
  // Setting state while rendering makes React render again before anything is shown. It ends
  // there, because `isOffered` then equals `hasLargeSum`. Empty rows are passed over: a reload
  // would otherwise withdraw the switch and forget that the member had turned it off. Once a
  // filter with only small sums has been shown, the next large sum turns it on again.
  if (rows.length > 0 && hasLargeSum !== isOffered)
    setSummary({ isOffered: hasLargeSum, isOn: hasLargeSum });
  return { isOffered, isOn, toggle: () => setSummary({ isOffered, isOn: !isOn }) };
}

const Space = () => <View style={classes("h-2")} />;
