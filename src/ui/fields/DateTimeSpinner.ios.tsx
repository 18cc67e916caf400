/*
 * Hands the shared spinner props to the system's wheels, fixed to Korean and the light theme, and
 * passes on the new date without its event.
 */
import DateTimePicker from "@react-native-community/datetimepicker";

import type { DateTimeSpinnerProps } from "./dateTime";

export function DateTimeSpinner({ mode, date, maximumDate, onChange }: DateTimeSpinnerProps) {
  return (
    <DateTimePicker
      value={date}
      mode={mode}
      display="spinner"
      locale="ko_KR"
      themeVariant="light"
      maximumDate={maximumDate}
      onValueChange={(_event, next) => onChange(next)}
    />
  );
}
