import { useRef, useState } from "react";
import { FlatList, View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { CardsSkeleton } from "../CardsSkeleton";
import type { ScoreRecord } from "../types";
import { Chart } from "./Chart";
import { MyRecordCard } from "./MyRecordCard";
import { PracticeSheet } from "./PracticeSheet";
import { type RecordFilter, useRecordChart, useRecordList } from "./queries";
import { RecordDetailModal, type RecordDetailHandle } from "./RecordDetailModal";

const names = { all: "전체", "all-clubs": "클럽전체", club: "", practice: "연습게임" };

/** A member's games, narrowed to a filter, below the chart of their average. */
export function MyRecords(filter: RecordFilter) {
  const chart = useRecordChart(filter);
  const list = useRecordList(filter);
  const isOwn = useUser()?.member_idx === String(filter.memberId);
  const detail = useRef<RecordDetailHandle>(null);
  /** Stays while the dialog about it leaves. */
  const [chosen, choose] = useState<ScoreRecord>();
  const [isSettingsOpen, openSettings] = useState(false);

  // What was shown before stays when a later answer fails.
  const failed = [chart, list].filter(({ isLoadingError }) => isLoadingError);
  const records = list.data ?? [];

  return (
    <View style={classes("bg-slate50 pb-220")}>
      {/* Inside the page's own list it draws only the cards near the screen. */}
      <FlatList
        data={records}
        keyExtractor={({ pgr_seq, record_idx }) => `${pgr_seq ?? ""}/${record_idx ?? ""}`}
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
        renderItem={({ item }) => (
          <MyRecordCard
            game={item}
            onDetail={() => {
              choose(item);
              detail.current?.setVisible(true);
            }}
            onSettings={() => {
              choose(item);
              openSettings(true);
            }}
          />
        )}
        ListEmptyComponent={list.isPending ? <CardsSkeleton height={236} /> : null}
      />
      <RecordDetailModal ref={detail} game={chosen} />
      <PracticeSheet
        isVisible={isSettingsOpen}
        close={() => openSettings(false)}
        pgr_seq={chosen?.pgr_seq}
      />
    </View>
  );
}
