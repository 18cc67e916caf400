import dayjs from "dayjs";

import type { LessonSchedule } from "./types";

/** Lessons are completed in their order, each from 13 hours before its start. */
export function canComplete(schedules: LessonSchedule[], index: number, now: Date): boolean {
  const schedule = schedules[index];
  if (!schedule?.confirm || index !== schedules.findIndex(({ complete }) => !complete))
    return false;
  return dayjs(now).diff(schedule.date, "hour") > -13;
}

/** Whether the teacher owes the date of another lesson. */
export const lacksNextLesson = (schedules: LessonSchedule[], lessonCount: number) =>
  schedules.length === 0 ||
  (schedules.length !== lessonCount && schedules.some(({ confirm }) => confirm));

export const showsClosing = (schedules: LessonSchedule[], lessonCount: number) =>
  schedules.length === lessonCount && schedules.some(({ complete }) => complete);

export function greetingOf(index: number, lessonCount: number) {
  if (index === 0) return { greeting: "🙋🏻‍♀️ 잘부탁드립니다!", line: "첫 레슨을 시작했습니다" };
  if (index + 1 === lessonCount)
    return { greeting: "👏🏻 끝까지 집중!", line: "마지막 레슨입니다", isLast: true };
  return { greeting: "🚀 오늘도 화이팅!" };
}
