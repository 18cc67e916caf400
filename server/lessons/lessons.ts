import type { LessonStyle } from "../../src/features/lessons/types.ts";
import { setting } from "../core/settings.ts";
import { refuse } from "../refusal.ts";
import { all, one, sql } from "../store.ts";

export interface LessonRow {
  id: number;
  teacher_id: number;
  center_id: number;
  style_id: number;
  title: string;
  description: string;
  cover: string;
  days: string;
  teacher_name: string;
  teacher_picture: string;
  /** Whether the teacher has withdrawn from the app. */
  is_teacher_gone: number;
  center_name: string;
}

export interface Product {
  id: number;
  lesson_id: number;
  lesson_count: number;
  price: number;
  sale_price: number | null;
  is_sale: number;
  is_fee_included: number;
}

export const lessonsOpen = setting("lessons-open", true);

export const lessonStyles = setting<LessonStyle[]>("lesson-styles", [
  { id: 1, name: "기본기", icon: "🎳" },
  { id: 2, name: "클래식", icon: "⛹🏻" },
  { id: 3, name: "투핸드", icon: "🏋🏻" },
  { id: 4, name: "털어치기", icon: "🤽🏽‍♂️" },
  { id: 5, name: "덤리스", icon: "🤾🏻" },
]);

/** `select ${lessonColumns} from ${lessonTables}` gives a `LessonRow`. */
export const lessonColumns = sql`lessons.*, members.name as teacher_name,
  members.picture as teacher_picture, members.deleted_at is not null as is_teacher_gone,
  centers.name as center_name`;
export const lessonTables = sql`lessons
  join members on members.id = lessons.teacher_id join centers on centers.id = lessons.center_id`;

export const requireLesson = (id: number): LessonRow =>
  one<LessonRow>`select ${lessonColumns} from ${lessonTables} where lessons.id = ${id}` ??
  refuse("레슨을 찾을 수 없습니다.", { status: 404 });

/** Nobody orders or pays what can't be taught any more. */
export function requireTeacher({ is_teacher_gone }: LessonRow): void {
  if (is_teacher_gone) refuse("탈퇴한 강사님의 레슨입니다.");
}

export const productsOf = (lessonId: number) =>
  all<Product>`select * from lesson_products where lesson_id = ${lessonId} order by lesson_count`;

export const requireProduct = (id: number): Product =>
  one<Product>`select * from lesson_products where id = ${id}` ??
  refuse("레슨 상품을 찾을 수 없습니다.", { status: 404 });

/** What is charged for a package. */
export const priceOf = ({ price, sale_price, is_sale }: Product): number =>
  is_sale && sale_price ? sale_price : price;

export const pricePerLesson = (product: Product): number =>
  Math.round(priceOf(product) / product.lesson_count);

/** Whether the row of `lesson_regs` is paid for, and the money has not gone back. */
export const isPaid = sql`exists (
  select 1 from orders where kind = 'lesson' and ref_id = lesson_regs.id and paid_at is not null
    and refund_state is not 'complete')`;

export const isRefunded = sql`exists (
  select 1 from orders where kind = 'lesson' and ref_id = lesson_regs.id
    and refund_state = 'complete')`;

export const doneCount = sql`(
  select count(*) from lesson_times where reg_id = lesson_regs.id and is_done)`;

/** The state of the member's registration for a package, unless it is used up or refunded. */
export function runningState(product: Product, memberId?: number): string | null {
  const registration = one<{ state: string }>`
    select iif(${isPaid}, 'paid', state) as state from lesson_regs
    where product_id = ${product.id} and member_id = ${memberId}
      and not ${isRefunded} and ${doneCount} < ${product.lesson_count}`;
  return registration?.state ?? null;
}
