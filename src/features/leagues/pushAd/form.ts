import dayjs from "dayjs";

import { truncate } from "@/core/utils/format";

export const TITLE_LENGTH = 25;
export const COPY_LENGTH = 35;

export type DateField = "startedAt" | "registStartedAt" | "pushStartedAt";

/** Dates are "YYYY-MM-DD", or empty. */
export interface PushForm extends Record<DateField, string> {
  title: string;
  /** In kilometres. */
  pushRange: number;
  copy: string;
}

/** Never cut between the halves of an emoji. */
const shortened = (title: string) => `${truncate(title, 22)}...`;

export const newForm = (postTitle: string): PushForm => ({
  title: postTitle.length > TITLE_LENGTH ? shortened(postTitle) : postTitle,
  startedAt: "",
  registStartedAt: "",
  pushStartedAt: "",
  pushRange: 3,
  copy: "",
});

/** The last day on which registration may begin and the push may be sent. */
export const latestDay = ({ startedAt }: PushForm) =>
  startedAt ? dayjs(startedAt).subtract(1, "day") : undefined;

export function withDate(form: PushForm, field: DateField, day: string): PushForm {
  if (field !== "startedAt") {
    const latest = latestDay(form)?.format("YYYY-MM-DD") ?? day;
    return { ...form, [field]: day > latest ? latest : day };
  }
  const ifBefore = (other: string) => (other < day ? other : "");
  return {
    ...form,
    startedAt: day,
    registStartedAt: ifBefore(form.registStartedAt),
    pushStartedAt: ifBefore(form.pushStartedAt),
  };
}

export const isComplete = (form: PushForm): boolean =>
  Boolean(form.startedAt && form.registStartedAt && form.pushStartedAt && form.copy.trim());
