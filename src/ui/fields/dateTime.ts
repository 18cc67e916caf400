export type PickerMode = "date" | "time";

export interface DateTimePickerModalProps {
  /** A date "YYYY-MM-DD" or a time "HH:mm"; the present moment when it is empty. */
  value?: string | null;
  display?: string;
  isVisible: boolean;
  mode?: PickerMode;
  /** Gets the chosen moment; the owner hides the picker, as in `onCancel`. */
  onConfirm: (date: Date) => void;
  onCancel: () => void;
  maximumDate?: Date;
}

export interface DateTimeSpinnerProps {
  mode: PickerMode;
  date: Date;
  maximumDate?: Date;
  onChange: (date: Date) => void;
}

/** Where a picker opens for a text it was given. */
export function readDateTime(value: string | null | undefined, present: Date): Date {
  const time = /^(\d{1,2}):(\d{2})/.exec(value ?? "");
  if (time) {
    const date = new Date(present);
    date.setHours(Number(time[1]), Number(time[2]), 0, 0);
    return date;
  }
  const day = /^(\d{4})-(\d{2})-(\d{2})$/.exec(value ?? "");
  // A date alone is a day of the phone's calendar, not midnight in Greenwich.
  const date = day
    ? new Date(Number(day[1]), Number(day[2]) - 1, Number(day[3]))
    : new Date(value ?? "");
  return Number.isNaN(date.getTime()) ? present : date;
}

export type DatePart = "year" | "month" | "day" | "hour" | "minute";

/** Turns one wheel: the other parts stay, but a day that the month lacks becomes its last one. */
export function turn(date: Date, part: DatePart, to: number): Date {
  const next = new Date(date);
  if (part === "hour") next.setHours(to);
  if (part === "minute") next.setMinutes(to);
  if (part === "day") next.setDate(to);
  if (part === "year" || part === "month") {
    const year = part === "year" ? to : date.getFullYear();
    const month = part === "month" ? to - 1 : date.getMonth();
    next.setFullYear(year, month, Math.min(date.getDate(), daysIn(year, month)));
  }
  return next;
}

/** `month` counts from 0. */
export function daysIn(year: number, month: number): number {
  return new Date(year, month + 1, 0).getDate();
}
