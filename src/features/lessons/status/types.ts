import type { Id } from "../../../core/wire.ts";

export interface LessonSchedule {
  id: Id;
  date: string;
  /** The student has accepted the date. */
  confirm: boolean;
  complete: boolean;
  /** The teacher's message. */
  toStudent?: string | null;
}

/** Accepts the date of a lesson. */
export interface LessonConfirmation {
  confirm: true;
}

/** Marks a lesson as done. */
export interface LessonCompletion {
  complete: true;
}

export interface LessonStatus {
  /** The lesson's id, not the registration's. */
  id: Id;
  title: string;
  likes?: number;
  liked?: boolean;
  price: number;
  lessonCount: number;
  centerId: Id;
  centerName: string;
  teacherName: string;
  teacherAvatar?: string | null;
  teacherTovrinId: Id;
  /** In the order of the lessons. */
  schedules?: LessonSchedule[] | null;
}
