/*
 * Lists a member's registrations, with an empty list for guests, and lets the member cancel one
 * that the teacher has not accepted yet.
 */
import type { LessonRegistration } from "../../../src/features/lessons/types.ts";
import { refuse } from "../../refusal.ts";
import { lesson } from "../../routes.ts";
import { run } from "../../store.ts";
import { registrationsOf, requireRegistration } from "../registrations.ts";
import { priceFields, teacherOf } from "../serializers.ts";

lesson.get("classes/regist", { guest: true }, ({ member }): LessonRegistration[] =>
  (member ? registrationsOf(member.id) : []).map(({ id, state, done, lesson, product }) => ({
    id,
    state,
    classId: lesson.id,
    centerName: lesson.center_name,
    ...teacherOf(lesson),
    ...priceFields(product),
    isComplete: state === "refund" || done >= product.lesson_count,
  })),
);

// The row is deleted, not marked, so runningState finds nothing and the package can be requested
// again. Somebody else's id ends in a 404.
lesson.delete("classes/regist/:id", {}, ({ params, member }) => {
  const { id, state } = requireRegistration(params.id, member.id);
  if (state !== "request") return refuse("강사님이 수락한 레슨은 취소할 수 없습니다.");
  run`delete from lesson_regs where id = ${id}`;
});
