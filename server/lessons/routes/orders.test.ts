/*
 * Follows lesson orders over HTTP through payment, refund and the loss of a teacher. Each test
 * starts a server of its own and disposes of it at the end, so what one test pays or refunds does
 * not reach the next. A second member, the stranger, shows that other people's orders and dates
 * answer 404, as if they did not exist.
 */
import { expect, test } from "vitest";

import type { LessonOrder } from "../../../src/features/lessons/orders/types.ts";
import type { LessonStatus } from "../../../src/features/lessons/status/types.ts";
import { people } from "../../auth/demo.ts";
import { startTestServer, type TestServer } from "../../testing/testServer.ts";
import { registrations } from "../demo.ts";

/**
 * Signs in once and puts the token on each later call, so a test can hold several members side by
 * side.
 */
async function clientOf(server: TestServer, memberId: number) {
  const authorization = `Bearer ${await server.signIn({ memberId })}`;
  return <Answer>(method: string, path: string, body?: object) =>
    server.ask<Answer>(method, `lesson/${path}`, body, { authorization });
}

test("the server prices an order, and it is paid once and only through the gateway", async () => {
  await using server = await startTestServer();
  const ask = await clientOf(server, people.demo);
  const stranger = await clientOf(server, people.second);
  // The price of 1 is a false claim on purpose: the order below must still cost 432,000.
  const lesson = (registId: number) => ({ type: "Lesson", price: 1, registId });
  const order = (registId: number) => ask<LessonOrder>("POST", "orders", lesson(registId));

  // Before acceptance a registration can be cancelled but not ordered; after it, the other way
  // round. The stranger can do neither.
  expect((await order(registrations.requested)).status).toBe(400);
  expect((await stranger("POST", "orders", lesson(registrations.accepted))).status).toBe(404);
  expect((await ask("DELETE", `classes/regist/${registrations.accepted}`)).status).toBe(400);
  expect((await stranger("DELETE", `classes/regist/${registrations.requested}`)).status).toBe(404);

  const { id, code, price } = (await order(registrations.accepted)).body;
  expect(price).toBe(432_000);
  // Ordering again while unpaid gives back the same order, hence the same code.
  expect((await order(registrations.accepted)).body.code).toBe(code);
  for (const path of [`orders/${id}`, `orders/code/${code}`, `orders/${code}/check`])
    expect((await stranger("GET", path)).status).toBe(404);

  const record = async () => (await ask("POST", "payments", { orderCode: code, price })).status;
  // Owner and price are right here, so the refusal comes from settle: the app's word alone does
  // not make an order paid.
  expect(await record()).toBe(400);
  // With the reports off, the gateway takes the money but the order stays unpaid, as the list
  // shows. The app's own record then settles it, and repeating that record is answered with 200 as
  // well.
  await server.control("setting", { key: "gateway-reports", value: false });
  await server.apiv2("POST", "gateway/payments", { code, amount: price });
  expect((await ask<LessonOrder[]>("GET", "orders")).body.map((paid) => paid.id)).not.toContain(id);
  expect([await record(), await record()]).toEqual([200, 200]);
  expect((await ask("GET", `orders/${code}/check?price=${price}`)).status).toBe(400);
  expect((await order(registrations.accepted)).status).toBe(400);
});

test("a refund is the share of the lessons left, is asked for once, and stops the lessons", async () => {
  await using server = await startTestServer();
  const ask = await clientOf(server, people.demo);
  const stranger = await clientOf(server, people.second);
  const { running } = registrations;
  const orders = (await ask<LessonOrder[]>("GET", "orders")).body;
  const order = orders.find(({ classRegistId }) => classRegistId === running);
  const { schedules } = (await ask<LessonStatus>("GET", `students/regist/${running}`)).body;
  // Uses the third date of the package. The call to confirm goes through, so the refusal to
  // complete is not about confirmation but about an earlier lesson still open or a date too far
  // ahead.
  const step = async (name: string, client = ask) =>
    (await client("PATCH", `students/schedules/${schedules?.[2]?.id}/${name}`, { [name]: true }))
      .status;
  const refund = async (requestAmount: number, client = ask) =>
    (await client("POST", `orders/${order?.id}/refunds`, { requestAmount })).status;

  expect(order?.refundPrice).toBe(120_000);
  expect([await step("confirm", stranger), await step("confirm"), await step("complete")]).toEqual([
    404, 200, 400,
  ]);
  // The amount must equal the one the server works out, so 160,000 is refused and leaves the order
  // free for the right request after it.
  expect([await refund(120_000, stranger), await refund(160_000)]).toEqual([404, 400]);
  expect([await refund(120_000), await refund(120_000)]).toEqual([200, 400]);
  expect(await step("confirm")).toBe(400);

  // A rejected refund lets the lessons go on, while a requested one holds them.
  await server.control("lessons/refund", { registId: running, state: "reject" });
  expect(await step("confirm")).toBe(200);
});

test("whoever has lost their teacher neither pays nor asks again", async () => {
  await using server = await startTestServer();
  const ask = await clientOf(server, people.demo);
  const { accepted } = registrations;
  const [offer] = await server.rows<{ teacher_id: number; id: number; lesson_id: number }>(
    `select teacher_id, lesson_products.* from lessons join lesson_products on lesson_id = lessons.id
     where lesson_products.id = (select product_id from lesson_regs where id = ?)`,
    accepted,
  );
  // The first order is made while the teacher is still there, since the check and the gateway
  // below need its code.
  const order = () => ask<LessonOrder>("POST", "orders", { type: "Lesson", registId: accepted });
  const { code, price } = (await order()).body;
  const teacher = await server.signIn({ memberId: offer?.teacher_id });
  expect(
    (await server.api("member/modify/out", { mb_idx: offer?.teacher_id }, teacher)).status,
  ).toBe(200);

  const message = "탈퇴한 강사님의 레슨입니다.";
  expect((await order()).body).toMatchObject({ message });
  expect((await ask("GET", `orders/${code}/check`)).body).toMatchObject({ message });
  const payment = await server.apiv2("POST", "gateway/payments", { code, amount: price });
  expect(payment.body).toMatchObject({ message });
  // The next id must be another package of the same lesson, because regist refuses a foreign
  // package before it looks at the teacher.
  const request = { classProductId: Number(offer?.id) + 1 };
  expect((await ask("POST", `classes/${offer?.lesson_id}/regist`, request)).body).toMatchObject({
    message,
  });
});
