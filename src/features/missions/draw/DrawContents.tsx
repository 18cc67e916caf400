/*
 * Adds the member's own entry history to the general contents of a draw mission. The history sits
 * under a heading that folds, closed at first, and each press on it also asks for fresh rows.
 * `DrawApplyHistory` owns the query and the fold, while `Entries` turns loaded rows into a total
 * and one line per entry.
 */
import { useQuery } from "@tanstack/react-query";
import dayjs from "dayjs";
import { useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { FailedSection } from "@/ui/lists/FailedSection";

import { FoldHeading } from "../shared/FoldHeading";
import { MissionContents } from "../shared/MissionContents";
import type { MissionInfo } from "../types";
import { countEntries, drawHistoryQuery } from "./queries";
import type { DrawHistoryRow } from "./types";

export function DrawContents({ mission }: { mission: MissionInfo }) {
  return (
    <MissionContents mission={mission}>
      <DrawApplyHistory missionId={mission.id} />
    </MissionContents>
  );
}

function DrawApplyHistory({ missionId }: { missionId: number }) {
  const [isOpen, setOpen] = useState(false);
  // The query belongs to the section and not to the folded part, so closing the fold does not drop
  // its observer. `isLoadingError` is true only if there are no rows to show: when a later reload
  // fails, the earlier list stays and no error appears.
  const { data, isLoadingError, refetch } = useQuery(drawHistoryQuery(missionId));

  // Refetches on closing as well as on opening. Rows already loaded remain visible until the new
  // ones replace them.
  function toggle() {
    setOpen(!isOpen);
    void refetch();
  }

  return (
    <View style={classes("border-top-2 border-gray100")}>
      <FoldHeading title="나의 참여 내역" isOpen={isOpen} onPress={toggle} />
      {isOpen && (
        <View style={classes("pb-40 gap-16")}>
          {data && <Entries rows={data} />}
          {isLoadingError && (
            <FailedSection onRetry={() => void refetch()}>
              참여 내역을 불러오지 못했습니다.
            </FailedSection>
          )}
        </View>
      )}
    </View>
  );
}

function Entries({ rows }: { rows: DrawHistoryRow[] }) {
  const name = useUser()?.member_name;
  // An empty list is a loaded answer and gets its own sentence; while rows are still loading, this
  // component is not rendered.
  if (rows.length === 0) return <Base size={28}>{name}님의 응모내역이 없습니다😥</Base>;

  // One row can stand for several draws, so the total comes from `countEntries` and not from the
  // number of rows. The index serves as key because a row has just `draws` and a time here, and
  // two rows could be alike in both.
  return (
    <>
      <Base size={30} isBold>
        {name}
        {"님은  "}
        <Base size={30} isBold color={palette.red}>
          {`${countEntries(rows)}회 `}
        </Base>
        참여하였습니다👏
      </Base>
      {rows.map(({ draws, createdAt }, index) => (
        <View key={index} style={classes("flex-row justify-between")}>
          <Base size={28}>{draws}회</Base>
          <Base size={28} color={palette.stone700}>
            {dayjs(createdAt).format("M월 D일")}
          </Base>
        </View>
      ))}
    </>
  );
}
