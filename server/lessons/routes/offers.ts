/*
 * Serves what a member sees before and after choosing a lesson: the search, the page of one
 * lesson, likes, the request for a package and the list of paid lessons. Prices are worked out
 * from the packages at each read, never taken from the lesson row. A request only adds a row to
 * lesson_regs; the lesson enters the member's current list once an order for that row is paid.
 */
import { z } from "zod";

import type {
  CurrentLesson,
  Lesson,
  LessonApplication,
  LessonLike,
  LessonSetting,
  LessonSort,
  LessonStyle,
  NearbyLesson,
} from "../../../src/features/lessons/types.ts";
import { distanceFrom } from "../../centers/places.ts";
import { address, contains } from "../../centers/search.ts";
import { today } from "../../clock.ts";
import { anything, type Fields, id, typed } from "../../fields.ts";
import { likesOf, toggleLike } from "../../posts/likes.ts";
import { refuse } from "../../refusal.ts";
import { lesson } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, insert, sql } from "../../store.ts";
import {
  doneCount,
  isPaid,
  lessonColumns,
  lessonsOpen,
  lessonStyles,
  lessonTables,
  priceOf,
  pricePerLesson,
  productsOf,
  requireLesson,
  requireProduct,
  requireTeacher,
  runningState,
  type LessonRow,
  type Product,
} from "../lessons.ts";
import { imagePath, priceFields, teacherOf } from "../serializers.ts";

lesson.get("setting", { guest: true }, (): LessonSetting => ({ useLesson: lessonsOpen.read() }));

lesson.get("classes/styles", { guest: true }, (): LessonStyle[] => lessonStyles.read());

/** Of a lesson's packages; null when it has none. */
function lowest(lessonId: number, price: (product: Product) => number): number | null {
  // Math.min of nothing is Infinity, so a lesson without packages has to be caught here and given
  // null.
  const prices = productsOf(lessonId).map(price);
  return prices.length > 0 ? Math.min(...prices) : null;
}

/**
 * The function picks which price is compared, and the number turns the order round: ranks are
 * sorted ascending, so -1 puts the dearest first.
 */
const priceSorts = {
  highPrice: [priceOf, -1],
  lowPrice: [priceOf, 1],
  highPricePerCount: [pricePerLesson, -1],
  lowPricePerCount: [pricePerLesson, 1],
} as const;

/** The rows come nearest first. Lessons without a price stand last. */
function sorted<Row extends LessonRow>(rows: Row[], sort: LessonSort): Row[] {
  if (sort === "near") return rows;
  const [price, direction] = priceSorts[sort];
  // A missing price becomes direction * direction * 1e12, which is 1e12 either way and so ranks
  // last. With highPrice, lessons at 100,000 and 200,000 rank -100,000 and -200,000, and the
  // second comes first. The sort is stable, so equal prices stay nearest first.
  return rows
    .map((row) => ({ row, rank: direction * (lowest(row.id, price) ?? direction * 1e12) }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ row }) => row);
}

/**
 * Query values arrive as text, so the coordinates are coerced before their ranges are checked.
 */
const search = z.object({
  latitude: z.coerce.number().min(-90).max(90),
  longitude: z.coerce.number().min(-180).max(180),
  styleId: id.optional(),
  week: typed(70).optional(),
  teacherKeyword: typed(200).optional(),
  classKeyword: typed(200).optional(),
  addressKeyword: typed(200).optional(),
  sort: z
    .enum(["near", "highPrice", "lowPrice", "highPricePerCount", "lowPricePerCount"])
    .default("near"),
});

lesson.get("teachers", { guest: true, query: search }, ({ query, member }): NearbyLesson[] => {
  const styles = lessonStyles.read();
  // One shared weekday is enough: "sunday,monday" finds a lesson on "MONDAY,FRIDAY". Only the
  // query is upper-cased, so the stored days must be in capitals already.
  const days = query.week ? query.week.toUpperCase().split(",") : undefined;
  // Without a styleId, coalesce compares style_id with itself and lets each style through. Lessons
  // of teachers who have left are dropped here, though requireLesson still finds them by id. The
  // order by km is what sorted relies on for "near" and for ties.
  const rows = all<LessonRow & { km: number }>`
    select ${lessonColumns},
      (select ${distanceFrom(query)} from centers where id = lessons.center_id) as km
    from ${lessonTables}
    where members.deleted_at is null and style_id = coalesce(${query.styleId}, style_id)
      and ${contains(sql`members.name`, query.teacherKeyword)}
      and ${contains(sql`title || '|' || lessons.description`, query.classKeyword)}
      and center_id in (
        select id from centers where ${contains(sql`name || '|' || ${address}`, query.addressKeyword)})
    order by km, lessons.id`.filter(
    (row) => !days || row.days.split(",").some((day) => days.includes(day)),
  );

  // The price shown is the lowest per lesson, whichever price the sort went by.
  return sorted(rows, query.sort).map((row) => {
    const { count, isLiked } = likesOf("lesson", row.id, member?.id);
    return {
      id: row.id,
      title: row.title,
      center: row.center_name,
      teacherName: row.teacher_name,
      teacherAvatar: imagePath(row.teacher_picture),
      minPerPrice: lowest(row.id, pricePerLesson),
      distance: Number(row.km.toFixed(1)),
      style: styles.find((style) => style.id === row.style_id)?.name,
      week: row.days,
      likes: count,
      liked: isLiked,
    };
  });
});

lesson.get("classes/:id", { guest: true }, ({ params, member }): Lesson => {
  const row = requireLesson(params.id);
  return {
    ...teacherOf(row),
    id: row.id,
    title: row.title,
    description: row.description,
    center: row.center_name,
    coverPath: imagePath(row.cover),
    minPerPrice: lowest(row.id, pricePerLesson),
    products: productsOf(row.id).map((product) => ({
      ...priceFields(product),
      id: product.id,
      perPrice: pricePerLesson(product),
      includedGameFee: Boolean(product.is_fee_included),
      state: runningState(product, member?.id),
    })),
  };
});

// requireLesson comes first so that a like for an unknown lesson ends in a 404 and is not stored.
// The count is read after the toggle and so includes it.
lesson.post("classes/:id/like", {}, ({ params, member }): LessonLike => {
  toggleLike("lesson", requireLesson(params.id).id, member.id);
  const { count, isLiked } = likesOf("lesson", params.id, member.id);
  return { like: isLiked, likes: count };
});

/**
 * The app sends classId and centerId too, but the handler ignores them: the lesson comes from the
 * path and its center from the lesson row.
 */
const application = z.object({
  classProductId: id,
  classId: anything,
  centerId: anything,
} satisfies Fields<LessonApplication>);

// The refusals below have no return and rely on refuse throwing, or the insert would still run.
// The package is looked up by its id alone, so it must be compared with the lesson in the path;
// otherwise the checks on the teacher would look at the wrong lesson.
lesson.post("classes/:id/regist", { body: application }, ({ params, body, member }) => {
  const offer = requireLesson(params.id);
  const product = requireProduct(body.classProductId);
  if (!lessonsOpen.read()) refuse("지금은 레슨을 신청할 수 없습니다.");
  if (product.lesson_id !== offer.id) refuse("이 레슨의 상품이 아닙니다.");
  requireTeacher(offer);
  if (offer.teacher_id === member.id) refuse("본인의 레슨은 신청할 수 없습니다.");
  // Blocks a second request while one for the same package is requested, accepted or paid with
  // lessons left. A used-up or refunded one does not count, so the package can be taken again, and
  // other packages of the lesson stay open.
  if (runningState(product, member.id)) refuse("이미 신청한 레슨입니다.");
  insert("lesson_regs", { product_id: product.id, member_id: member.id });
});

type CurrentRow = LessonRow & { reg_id: number; count: number; done: number; next: string | null };

/**
 * Indexed by SQLite's %w, where Sunday is 0, so the order must stay: a Wednesday gives 3.
 */
const WEEKDAYS = ["SUNDAY", "MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY"];

/** The weekdays of the dates that the teacher has set, which need not be those of the offer. */
const scheduledDays = (registrationId: number) =>
  all<{ day: number }>`
    select distinct cast(strftime('%w', starts_at) as integer) as day from lesson_times
    where reg_id = ${registrationId} order by day`
    .map(({ day }) => WEEKDAYS[day])
    .join(",");

// Packages with lessons left come first, then the soonest date, and those without a coming date
// last. As today() is a bare date, a lesson from earlier today still counts as next until it is
// done. The offer's weekdays stand in while no dates are set.
lesson.get("students/classes", {}, ({ member }): CurrentLesson[] =>
  all<CurrentRow>`
    select ${lessonColumns}, lesson_regs.id as reg_id, lesson_count as count, ${doneCount} as done,
      (select min(starts_at) from lesson_times
        where reg_id = lesson_regs.id and not is_done and starts_at >= ${today()}) as next
    from ${lessonTables}
      join lesson_products on lesson_id = lessons.id
      join lesson_regs on product_id = lesson_products.id
    where lesson_regs.member_id = ${member.id} and ${isPaid}
    order by done >= count, next nulls last, reg_id desc`.map((row) => ({
    classRegistId: row.reg_id,
    teacherName: row.teacher_name,
    teacherAvatar: imagePath(row.teacher_picture),
    nextLessonDate: toIsoTime(row.next),
    centerName: row.center_name,
    week: scheduledDays(row.reg_id) || row.days,
    lessonCount: row.count,
    completeScheduleCount: row.done,
  })),
);
