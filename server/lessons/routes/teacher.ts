/*
 * Lets a test act as the teacher: accept a registration, propose a date for it, or decide on its
 * refund. The first two look the registration up through requireRegistration, while the refund
 * goes from the registId to its paid order and is written there, not on the registration.
 */
import { z } from "zod";

import { now, shift } from "../../clock.ts";
import { id } from "../../fields.ts";
import { refuse } from "../../refusal.ts";
import { test } from "../../routes.ts";
import { insert, update } from "../../store.ts";
import { paidOrderOf } from "../orders.ts";
import { requireRegistration } from "../registrations.ts";

// Teachers have an app of their own. Tests play their part through these controls.

const registration = z.object({ registId: id });

test("lessons/accept", { body: registration }, ({ body }) => {
  update("lesson_regs", requireRegistration(body.registId).id, { state: "accept" });
});

/**
 * Without inHours the date starts one hour from now.
 */
const date = registration.extend({ inHours: z.number().default(1), note: z.string().default("") });

test("lessons/schedule", { body: date }, ({ body }) => {
  insert("lesson_times", {
    reg_id: requireRegistration(body.registId).id,
    starts_at: shift(now(), { hours: body.inHours }),
    note: body.note,
  });
});

const decision = registration.extend({ state: z.enum(["accept", "complete", "reject"]) });

test("lessons/refund", { body: decision }, ({ body }) => {
  const order = paidOrderOf(body.registId);
  // An order with no refund_state was never asked to be refunded, so nothing is written.
  if (!order?.refund_state) return refuse("환불 요청이 없습니다.");
  update("orders", order.id, { refund_state: body.state, refund_done_at: now() });
});
