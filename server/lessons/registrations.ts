/*
 * Reads the rows of lesson_regs as registrations: the state is worked out from the orders at each
 * read, and the package and its lesson are looked up and attached. Lists go by member; a single
 * one goes by id, with the owner checked when a member is given.
 */
import { refuse } from "../refusal.ts";
import { all, one, sql } from "../store.ts";
import { doneCount, isPaid, isRefunded, requireLesson, requireProduct } from "./lessons.ts";

interface RegistrationRow {
  id: number;
  member_id: number;
  product_id: number;
  state: "request" | "accept" | "paid" | "refund";
  /** The number of lessons done. */
  done: number;
}

/**
 * A paid order wins over the stored state, even while a refund is only requested; 'refund' appears
 * once refund_state is 'complete'.
 */
const registrations = sql`
  select id, member_id, product_id, ${doneCount} as done,
    case when ${isPaid} then 'paid' when ${isRefunded} then 'refund' else state end as state
  from lesson_regs`;

function withPackage(row: RegistrationRow) {
  const product = requireProduct(row.product_id);
  return { ...row, product, lesson: requireLesson(product.lesson_id) };
}

export type Registration = ReturnType<typeof withPackage>;

export const registrationsOf = (memberId: number) =>
  all<RegistrationRow>`${registrations} where member_id = ${memberId} order by id desc`.map(
    withPackage,
  );

/** With a member, somebody else's registration is refused like one that does not exist. */
export function requireRegistration(id: number | null, memberId?: number): Registration {
  const row = one<RegistrationRow>`${registrations} where id = ${id}`;
  if (!row || (memberId !== undefined && row.member_id !== memberId))
    return refuse("레슨 신청 내역을 찾을 수 없습니다.", { status: 404 });
  return withPackage(row);
}
