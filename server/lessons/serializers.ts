/*
 * Turns lesson and product rows into the fields that the app's types ask for.
 */
import type { LessonPrice, LessonTeacher } from "../../src/features/lessons/types.ts";
import type { LessonRow, Product } from "./lessons.ts";

/** The app puts the path right behind the image host. */
export const imagePath = (path: string) => path && `/${path.replace(/^\/+/, "")}`;

export const teacherOf = (row: LessonRow): LessonTeacher => ({
  teacherName: row.teacher_name,
  teacherAvatar: imagePath(row.teacher_picture),
  teacherTovrinId: row.teacher_id,
  centerId: row.center_id,
});

/**
 * A discount needs both the flag and a sale price other than null or 0. The sale price is passed
 * on even while the flag is off.
 */
export const priceFields = (product: Product): LessonPrice => ({
  lessonCount: product.lesson_count,
  price: product.price,
  discount: Boolean(product.is_sale && product.sale_price),
  discountPrice: product.sale_price,
});
