import type { Id } from "../../core/wire.ts";

/** Who teaches, and where. */
export interface LessonTeacher {
  teacherName: string;
  /** A path on the lesson image host. */
  teacherAvatar?: string | null;
  /** The teacher's `member_idx`. */
  teacherTovrinId: Id;
  centerId: Id;
}

export interface LessonPrice {
  lessonCount: number;
  price: number;
  /** Whether `discountPrice` applies. */
  discount?: boolean | null;
  discountPrice?: number | null;
}

/** A package of lessons. */
export interface LessonProduct extends LessonPrice {
  id: Id;
  perPrice: number;
  includedGameFee?: boolean | null;
  /** Of the member's registration for it; null without one. */
  state?: string | null;
}

interface LessonBasics extends Pick<LessonTeacher, "teacherName" | "teacherAvatar"> {
  id: Id;
  title: string;
  /** The centre's name. */
  center: string;
  minPerPrice?: number | null;
}

/** A lesson as its page has it. */
export interface Lesson extends LessonBasics, LessonTeacher {
  description?: string | null;
  coverPath?: string | null;
  products?: LessonProduct[] | null;
}

/** A lesson as the search finds it. */
export interface NearbyLesson extends LessonBasics {
  /** In kilometres. */
  distance: number | string;
  /** The style's name. */
  style?: string | null;
  /** "MONDAY,FRIDAY" */
  week?: string | null;
  likes: number;
  liked: boolean;
}

export interface LessonLike {
  like: boolean;
  likes: number;
}

export interface LessonStyle {
  id: number;
  name: string;
  icon?: string | null;
}

export type LessonSort =
  "near" | "highPrice" | "lowPrice" | "highPricePerCount" | "lowPricePerCount";

export interface LessonSetting {
  useLesson?: boolean;
}

export type LessonRegistState = "request" | "accept" | "paid";

export interface LessonRegistration extends LessonTeacher, LessonPrice {
  id: Id;
  classId: Id;
  centerName: string;
  /** Any other state offers no action. */
  state: LessonRegistState | (string & {});
  isComplete?: boolean;
}

/** Applies for a package of a lesson. */
export interface LessonApplication {
  classProductId: Id;
  classId: Id;
  centerId: Id;
}

/** One of the member's lessons in progress. */
export interface CurrentLesson extends Pick<LessonTeacher, "teacherName" | "teacherAvatar"> {
  classRegistId: Id;
  nextLessonDate?: string | null;
  centerName: string;
  week?: string | null;
  lessonCount?: number | null;
  completeScheduleCount?: number | null;
}

/** What an order pays for; a voucher's order has no registration. */
export interface OrderLookup {
  classRegistId?: Id | null;
}

export interface LessonCashEntry {
  createdAt?: string | null;
  description?: string | null;
  memo?: string | null;
  /** Anything but "plus" is a debit. */
  typePlusMinus?: string | null;
  amount?: number | null;
}

export interface LessonCashBalance {
  balance?: number | null;
}
