/*
 * Joins two queries for the same filter, one for the chart and one for the list, into a single
 * page. The chart, the failure notice and the link to the full records sit in the list's header,
 * so they scroll and render with the cards. A card's callbacks go through useRecordCards, which
 * remembers the selected record; the practice sheet at the end then works on that record.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { FlatList, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { CardsSkeleton } from "../CardsSkeleton";
import { recordKey } from "../shared/score";
import { Chart } from "./Chart";
import { PracticeSheet } from "./PracticeSheet";
import { type RecordFilter, filteredRecordsQuery, recordChartQuery } from "./queries";
import { useRecordCards } from "./useRecordCards";

/**
 * Titles by filter type, used when the filter brings no club with a name of its own.
 */
const names = { all: "전체", "all-clubs": "클럽전체", club: "", practice: "연습게임" };

/** A member's games, narrowed to a filter, below the chart of their average. */
export function MyRecords(filter: RecordFilter) {
  // The queries load and fail independently: if the chart fails, its box disappears while the
  // cards still show, and the other way round.
  const chart = useQuery(recordChartQuery(filter));
  const list = useQuery(filteredRecordsQuery(filter));
  // The session holds the id as a string, so the filter's id is converted before the strict
  // comparison. Without a user the left side is undefined and the result is false.
  const isOwn = useUser()?.member_idx === String(filter.memberId);
  const [isSettingsOpen, setSettingsOpen] = useState(false);
  // The callback opens the sheet, and selected supplies the practice it edits or deletes. Before a
  // card is chosen selected is undefined, which PracticeSheet accepts.
  const { selected, renderCard, detailModal } = useRecordCards(() => setSettingsOpen(true));

  // A failed refetch keeps the cached data and shows no notice.
  const failed = [chart, list].filter(({ isLoadingError }) => isLoadingError);
  // Empty while loading and after a failed first load. The skeleton shows during the first of
  // these; after a failure the notice in the header stands alone.
  const records = list.data ?? [];

  return (
    <View style={classes("bg-slate50 pb-220")}>
      {/* Inside the page's own list it draws only the cards near the screen. */}
      <FlatList
        data={records}
        keyExtractor={recordKey}
        initialNumToRender={4}
        scrollEnabled={false}
        ListHeaderComponent={
          <>
            {!chart.isLoadingError && (
              <View style={classes("px-30 pt-20 pb-30 mb-20 bg-white")}>
                <Chart records={chart.data} />
              </View>
            )}
            {failed[0] && (
              <FailedNotice
                error={failed[0].error}
                onRetry={() => failed.forEach(({ refetch }) => void refetch())}
              />
            )}
            {isOwn && records.length > 0 && (
              <ScaleButton
                scale={0.98}
                onPress={() => navigate("RecordsIndex")}
                style={classes("flex-row align-center justify-space-between h-90 px-30 mb-10")}
              >
                <Base size={34} isBold wordBreak numberOfLines={1}>
                  {filter.club?.club_name ?? names[filter.type]}
                </Base>
                <SmallIcon type="arrow-right" />
              </ScaleButton>
            )}
          </>
        }
        renderItem={renderCard}
        ListEmptyComponent={list.isPending ? <CardsSkeleton height={236} /> : null}
      />
      {detailModal}
      <PracticeSheet
        isVisible={isSettingsOpen}
        close={() => setSettingsOpen(false)}
        pgr_seq={selected?.pgr_seq}
      />
    </View>
  );
}
