import { z } from "zod";

import type {
  LessonCompletion,
  LessonConfirmation,
  LessonSchedule,
  LessonStatus,
} from "../../../src/features/lessons/status/types.ts";
import { now, shift } from "../../clock.ts";
import type { Fields } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { lesson } from "../../routes.ts";
import { toIsoTime } from "../../serializers.ts";
import { all, one, update } from "../../store.ts";
import { priceOf } from "../lessons.ts";
import { paidOrderOf } from "../orders.ts";
import { requireRegistration } from "../registrations.ts";
import { teacherOf } from "../serializers.ts";

interface Time {
  id: number;
  reg_id: number;
  starts_at: string;
  note: string;
  is_confirmed: number;
  is_done: number;
}

const timesOf = (registrationId: number) =>
  all<Time>`select * from lesson_times where reg_id = ${registrationId} order by starts_at, id`;

const serialize = (time: Time): LessonSchedule => ({
  id: time.id,
  date: toIsoTime(time.starts_at) ?? "",
  confirm: Boolean(time.is_confirmed),
  complete: Boolean(time.is_done),
  toStudent: time.note || undefined,
});

lesson.get("students/regist/:id", {}, ({ params, member }): LessonStatus => {
  const { id, lesson, product } = requireRegistration(params.id, member.id);
  const fans = all<{ member_id: number }>`
    select member_id from likes where kind = 'lesson' and target_id = ${lesson.id}`;
  return {
    id: lesson.id,
    title: lesson.title,
    likes: fans.length,
    liked: fans.some(({ member_id }) => member_id === member.id),
    price: paidOrderOf(id)?.price ?? priceOf(product),
    lessonCount: product.lesson_count,
    centerName: lesson.center_name,
    ...teacherOf(lesson),
    schedules: timesOf(id).map(serialize),
  };
});

/** A date of the member's own. Lessons rest once a refund is asked for: its amount counts on that. */
function requireTime(id: number, memberId: number): Time {
  const time = one<Time>`
    select * from lesson_times where id = ${id}
      and reg_id in (select id from lesson_regs where member_id = ${memberId})`;
  if (!time) return refuse("일정을 찾을 수 없습니다.", { status: 404 });
  const order = paidOrderOf(time.reg_id);
  if (!order) return refuse("결제가 완료되지 않은 레슨입니다.");
  if (order.refund_state && order.refund_state !== "reject")
    return refuse("환불을 요청한 레슨입니다.");
  return time;
}

lesson.patch(
  "students/schedules/:id/confirm",
  { body: z.object({ confirm: z.literal(true) } satisfies Fields<LessonConfirmation>) },
  ({ params, member }): LessonSchedule => {
    const time = requireTime(params.id, member.id);
    update("lesson_times", time.id, { is_confirmed: 1 });
    return serialize({ ...time, is_confirmed: 1 });
  },
);

lesson.patch(
  "students/schedules/:id/complete",
  { body: z.object({ complete: z.literal(true) } satisfies Fields<LessonCompletion>) },
  ({ params, member }): LessonSchedule => {
    const time = requireTime(params.id, member.id);
    if (time.is_done) return serialize(time);
    if (!time.is_confirmed) return refuse("일정을 먼저 수락해주세요.");
    if (timesOf(time.reg_id).find(({ is_done }) => !is_done)?.id !== time.id)
      return refuse("이전 레슨을 먼저 완료해주세요.");
    if (time.starts_at >= shift(now(), { hours: 13 }))
      return refuse("아직 완료할 수 없는 레슨입니다.");
    update("lesson_times", time.id, { is_done: 1 });
    return serialize({ ...time, is_done: 1 });
  },
);
