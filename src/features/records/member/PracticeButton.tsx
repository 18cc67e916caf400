/*
 * Offers a single button for writing down practice games. A press searches the latest practice
 * records for one of today: without one the empty form opens directly, with one a dialog asks
 * whether to go on with it or start anew. The dialog keeps just the centre's name; the record
 * itself is looked up again when the member confirms.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import bowled from "@/assets/animations/bowled.json";
import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { isToday } from "@/core/utils/format";
import { Animation } from "@/ui/Animation";
import { Base } from "@/ui/Base";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";
import { ScaleButton } from "@/ui/ScaleButton";

import { latestRecordsQuery } from "../queries";
import type { ScoreRecord } from "../types";

/**
 * JavaScript reads a bare "2031-04-09" as midnight UTC, which is still the 8th anywhere west of
 * Greenwich. With "T00:00" added it is read as local midnight, so the day stays the one written in
 * the record.
 */
const isTodayPracticeRecord = ({ is_practice, game_date }: ScoreRecord) =>
  is_practice === "T" && isToday(new Date(`${game_date.slice(0, 10)}T00:00`));

/** Leads to the practice form: for today's record when there is one and the member wants to go on with it. */
export function PracticeButton({ memberId }: { memberId: number }) {
  // Until the query answers the list is empty, so an early press leads to the form for a new
  // record.
  const { data: practices = [] } = useQuery(latestRecordsQuery(memberId, { type: "practice" }));
  const [isDialogOpen, setDialogOpen] = useState(false);
  // Copied at the press, so the dialog's text does not depend on a later lookup.
  const [centerName, setCenterName] = useState("");

  // Looked up at each press: the page may have been open since yesterday.
  const findTodaysRecord = () => practices.find(isTodayPracticeRecord);

  // Serves both the direct way and the dialog's button for a new record; closing a dialog that is
  // not open changes nothing.
  function create() {
    setDialogOpen(false);
    navigate("PracticesCreate", { center: undefined });
  }

  // The lookup is repeated because midnight may pass while the dialog is open. Without a record of
  // today, or without its `pgr_seq`, there is nothing to edit: the dialog stays, and a new record
  // can still be chosen.
  function continueRecord() {
    const record = findTodaysRecord();
    if (!record?.pgr_seq) return;
    setDialogOpen(false);
    navigate("PracticesEdit", { pgr_seq: record.pgr_seq });
  }

  // With several practices today, `find` takes the first in the order of the query, and that one's
  // centre is named.
  function recordPractice() {
    void haptics.selection();
    const record = findTodaysRecord();
    if (!record) return create();
    setCenterName(record.center_name);
    setDialogOpen(true);
  }

  return (
    <>
      <ScaleButton
        onPress={recordPractice}
        style={classes("w-340 h-90 rounded-45 flex-center bg-red shadow3")}
      >
        <Base size={30} isBold color={palette.white}>
          연습게임기록
        </Base>
      </ScaleButton>
      <ConfirmModal
        isVisible={isDialogOpen}
        close={() => setDialogOpen(false)}
        cancel={{ text: "신규기록", bgColor: "bg-black", color: "text-white", onPress: create }}
        confirm={{ text: "이어서 기록하기", width: 372, onPress: continueRecord }}
      >
        <View style={classes("align-center gap-16")}>
          <Animation source={bowled} style={classes("w-250 h-130")} />
          <View style={classes("align-center")}>
            <View style={classes("position-absolute bottom-0 w-468 h-35 bg-light-sky")} />
            <Base size={40} isBold>
              오늘 기록이 있습니다
            </Base>
          </View>
          <Base size={26} isBold color={palette.blue}>
            {centerName}
          </Base>
          <Base size={32} isBold>
            이어서 기록하시겠습니까?
          </Base>
        </View>
      </ConfirmModal>
    </>
  );
}
