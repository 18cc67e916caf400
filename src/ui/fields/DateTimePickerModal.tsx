/*
 * Shows a spinner in a bottom sheet, with a bar to cancel or confirm. The spinner's changes stay
 * in a draft date inside the sheet; the caller hears of a date only through `onConfirm`, and
 * closing the sheet counts as cancelling.
 */
import { useState } from "react";
import { View } from "react-native";

import { now } from "@/core/clock";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { BottomSheet } from "../modals/BottomSheet";
import { Touch } from "../Touch";
import { readDateTime, type DateTimePickerModalProps } from "./dateTime";
import { DateTimeSpinner } from "./DateTimeSpinner";

/** Picks a date or a time. */
export function DateTimePickerModal({ isVisible, ...picker }: DateTimePickerModalProps) {
  const title = picker.mode === "time" ? "시간 선택" : "날짜 선택";
  return (
    <BottomSheet isVisible={isVisible} onClose={picker.onCancel} label={title}>
      <Picking {...picker} title={title} />
    </BottomSheet>
  );
}

function Picking({
  title,
  value,
  mode = "date",
  onConfirm,
  onCancel,
  maximumDate,
}: Omit<DateTimePickerModalProps, "isVisible"> & { title: string }) {
  // The initializer runs once per mount, so a `value` that changes while this stays mounted does
  // not overwrite the draft.
  const [date, setDate] = useState(() => readDateTime(value, now()));
  // Confirming a draft past the limit hands over the limit itself: with a maximum of 12:00 and a
  // draft of 18:00 that day, `onConfirm` gets 12:00.
  const isTooLate = maximumDate !== undefined && date > maximumDate;

  return (
    <View>
      <View
        style={classes(
          "flex-row align-center justify-space-between px-40 h-100 border-bottom-1 border-gray100",
        )}
      >
        <Touch hitSlop={vw(24)} onPress={onCancel}>
          <Base size={28}>취소</Base>
        </Touch>
        <Base size={28} isBold>
          {title}
        </Base>
        <Touch hitSlop={vw(24)} onPress={() => onConfirm(isTooLate ? maximumDate : date)}>
          <Base size={28} isBold color={palette.blue}>
            확인
          </Base>
        </Touch>
      </View>
      <DateTimeSpinner mode={mode} date={date} maximumDate={maximumDate} onChange={setDate} />
    </View>
  );
}
