/*
 * Puts the scoreboard together: legend, order buttons, refresh, and the table for the chosen
 * order. The chosen order is held here and goes into the query, so tapping another one asks for
 * records in that order instead of sorting them on the device. The result is handed to two
 * siblings, the fixed column of bowlers and the scrolling scores, which must get the same array.
 * Loading, failure and an empty list each take the place of the table.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ActivityIndicator, View } from "react-native";

import { haptics } from "@/core/haptics";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import type { GameSchedule } from "@/features/clubs/types";
import { Drawing } from "@/ui/icons/Drawing";
import { FailedNotice } from "@/ui/lists/FailedNotice";
import { ListNotice } from "@/ui/lists/ListNotice";
import { ScaleButton } from "@/ui/ScaleButton";

import { ClubHandicapInfo } from "./ClubHandicapInfo";
import { gameRecordsQuery, refreshScoreboard } from "./queries";
import { RecordMemberCard } from "./RecordMemberCard";
import { RecordMemberHorizontal } from "./RecordMemberHorizontal";
import { HEADER_HEIGHT, rowKey } from "./rows";
import { SortRecordsButton } from "./SortRecordsButton";
import type { RecordSort } from "./types";

/** The scoreboard of a regular game. The server computes and orders every figure. */
export function Records({ game }: { game: GameSchedule }) {
  const ids = { clubId: game.clubId, gameId: game.id };
  // A finished game opens by total, one still going by lane. This is just the starting value: if
  // the game finishes while the board is open, the chosen order stays.
  const [sort, setSort] = useState<RecordSort>(game.isFinish ? "sum" : "lane");
  // The notice of failure needs both an error and no records, so a failed refresh leaves the
  // loaded table on screen.
  const { data: records, isError, error, refetch } = useQuery(gameRecordsQuery(ids, sort));
  // While another order loads, the page keeps its length and with it its scroll position.
  const [tableHeight, setTableHeight] = useState(0);

  // Takes the ids without the order. Neither promise is awaited, so the tap does not wait for the
  // vibration or the reload.
  function refresh() {
    void haptics.impact("light");
    void refreshScoreboard(ids);
  }

  // The last measured height of the table becomes the minimum height of the spinner's box; before
  // the first table it is 0 and the spinner's own height counts. The empty box of HEADER_HEIGHT
  // above the names stands opposite the heading row of RecordMemberHorizontal, and without it each
  // name would sit one heading too high.
  return (
    <View testID="scoreboard" style={classes("bg-white")}>
      <ClubHandicapInfo clubId={game.clubId} />
      <View style={classes("flex-row align-center justify-space-between px-30 py-20 bg-gray400")}>
        <SortRecordsButton sort={sort} setSort={setSort} />
        <RefreshButton onPress={refresh} />
      </View>

      {!records && isError && <FailedNotice error={error} onRetry={() => void refetch()} />}
      {!records && !isError && (
        <View style={{ minHeight: tableHeight }}>
          <ActivityIndicator size="large" color={palette.blue} style={classes("h-400")} />
        </View>
      )}
      {records?.length === 0 && <ListNotice kind="empty">아직 기록이 없습니다.</ListNotice>}
      {records && records.length > 0 && (
        <View
          onLayout={({ nativeEvent }) => setTableHeight(nativeEvent.layout.height)}
          style={classes("flex-row")}
        >
          <View testID="scoreboard-members" style={classes("w-230 border-right-2 border-gray100")}>
            <View style={classes(`h-${HEADER_HEIGHT} border-bottom-2 border-gray100`)} />
            {records.map((record, index) => (
              <RecordMemberCard
                key={rowKey(record, index)}
                sort={sort}
                game={game}
                record={record}
                index={index}
              />
            ))}
          </View>
          <RecordMemberHorizontal records={records} gameNumber={game.gameNumber} />
        </View>
      )}
    </View>
  );
}

/**
 * The icon has no text, so the label is what screen readers announce. The hitSlop widens the touch
 * area without enlarging the circle.
 */
function RefreshButton({ onPress }: { onPress: () => void }) {
  return (
    <ScaleButton
      aria-label="점수 새로고침"
      hitSlop={vw(14)}
      onPress={onPress}
      style={classes("w-64 h-64 rounded-32 flex-center bg-white shadow1")}
    >
      <Drawing
        shapes={[{ line: "M19.5 14A7.8 7.8 0 1 1 18.4 7.6M19.5 3.2V8.2H14.5" }]}
        grid={[24, 24]}
        width={vw(36)}
        height={vw(36)}
        color={palette.dark100}
      />
    </ScaleButton>
  );
}
