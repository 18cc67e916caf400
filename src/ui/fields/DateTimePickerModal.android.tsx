/*
 * Ties the imperative Android dialog to the `isVisible` prop. An effect opens the dialog when the
 * prop turns true and dismisses it on cleanup, while the dialog's answers go to `onConfirm` or
 * `onCancel`.
 */
import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { useEffect, useEffectEvent } from "react";

import { now } from "@/core/clock";

import { readDateTime, type DateTimePickerModalProps } from "./dateTime";

/** Picks a date or a time, in the phone's own dialog. */
export function DateTimePickerModal({
  value,
  display,
  isVisible,
  mode = "date",
  onConfirm,
  onCancel,
  maximumDate,
}: DateTimePickerModalProps) {
  // As an effect event this reads the latest props without being a dependency, so a new `value` or
  // callback does not close and reopen the dialog.
  const open = useEffectEvent(() => {
    DateTimePickerAndroid.open({
      value: readDateTime(value, now()),
      mode,
      display: display ? "spinner" : mode === "date" ? "calendar" : "clock",
      is24Hour: false,
      maximumDate,
      onValueChange: (_event, date) => onConfirm(date),
      onDismiss: () => onCancel(),
    });
  });

  useEffect(() => {
    if (!isVisible) return;
    open();
    return () => void DateTimePickerAndroid.dismiss(mode);
  }, [isVisible, mode]);

  return null;
}
