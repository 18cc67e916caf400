/*
 * Pays orders under trouble and checks in the database that each is registered as paid and charged
 * once. A kind of order brings its way to the checkout, the path of its report and the SQL
 * condition that finds it, so the same journeys can run over several kinds. `start` signs in and
 * opens a checkout; then the payment is approved in the gateway's frame or booked past the app by
 * `payElsewhere`, and `seePaidOnce` waits for the outcome. The troubles strike between these
 * steps, and what they interrupt must be made up for later.
 */
import { expect } from "vitest";

import { demoMember, people, secondMember } from "../../server/auth/demo.ts";
import { groups, leagues } from "../../server/leagues/demo.ts";
import { registrations } from "../../server/lessons/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { holdBack, seeDuring, setVisibility } from "../support/steps.ts";

// The server of these journeys hears of a payment from the app alone.

const gateway = (app: App) => app.page.frameLocator("iframe[title=결제]");

/**
 * Pressing this makes the gateway take the payment; the app still has to report it to the server.
 */
const approve = (app: App) => gateway(app).getByRole("button", { name: "결제 승인" }).click();

/** The kinds of orders, each with the way to its open checkout. */
const kinds = {
  competition: {
    report: "apiv2/payments",
    async checkOut(app: App) {
      await app.openLink(`tovrin://league/${leagues.unpaid}`);
      await app.press("개인정보 처리방침 및 이용 약관 동의");
      await app.press("참가신청하기");
      await app.press("참가비 결제하기");
      await app.press("신용·체크카드");
      await app.press("결제하기");
      await gateway(app).getByText("연습용 결제 화면입니다").waitFor();
    },
    order: `kind = 'league' and ref_id = (select id from league_regs
      where league_id = ${leagues.unpaid} and member_id = ${people.demo})`,
  },
  final: {
    report: "apiv2/payments",
    async checkOut(app: App) {
      const entry = { leagueId: leagues.final, groupId: groups.qualifying };
      await app.open(["LeagueNavigation", "Join"], entry);
      await app.press("결선참가비 결제하기");
      await app.press("신용·체크카드");
      await app.press("결제하기");
      await gateway(app).getByText("연습용 결제 화면입니다").waitFor();
    },
    order: `kind = 'final' and member_id = ${people.demo}`,
  },
  lesson: {
    report: "lesson/payments",
    async checkOut(app: App) {
      await app.open(["LessonNavigator", "Regist"]);
      await app.press("결제하기");
      await app.see("주문자 정보");
      await app.press("결제하기");
      await gateway(app).getByText("연습용 결제 화면입니다").waitFor();
    },
    order: `kind = 'lesson' and ref_id = ${registrations.accepted}`,
  },
  voucher: {
    report: "lesson/payments",
    async checkOut(app: App) {
      await app.open(["VoucherNavigator", "Buy"]);
      await app.press("200,000원");
      await app.see("주문자 정보");
      // The checkout counts as open once the gateway's frame shows its text, since callers go on
      // to act inside that frame.
      await app.press("결제하기");
      await gateway(app).getByText("연습용 결제 화면입니다").waitFor();
    },
    order: "id = (select max(id) from orders where kind = 'voucher')",
  },
};
type Kind = (typeof kinds)[keyof typeof kinds];

/**
 * `paid` tells whether the server knows of the payment, `charges` how often the gateway took it.
 * Read together they set a lost report (0 and 1) apart from a double charge (1 and 2).
 */
const orderOf = (app: App, { order }: Kind) =>
  app.server.rows<{ code: string; price: number; paid: number; charges: number }>(
    `select code, price, paid_at is not null as paid,
       (select count(*) from gateway where code = orders.code and state = 'paid') as charges
     from orders where ${order}`,
  );

/**
 * The list must hold exactly one order, paid and charged once. It is polled because a report may
 * succeed just after several attempts.
 */
const seePaidOnce = (app: App, kind: Kind) =>
  expect
    .poll(() => orderOf(app, kind), { timeout: 20_000 })
    .toEqual([expect.objectContaining({ paid: 1, charges: 1 })]);

/**
 * The gateway's own reports are switched off before anything is paid, or the server could learn of
 * the payment without the app. The token is returned for journeys that let this login expire.
 */
async function start(app: App, kind: Kind): Promise<string> {
  await app.server.setting("gateway-reports", false);
  const token = await app.signIn();
  await kind.checkOut(app);
  return token;
}

/** What comes between the approval and the report. */
const troubles: Record<string, (app: App, report: string, token: string) => Promise<unknown>> = {
  async "the server fails"(app, report) {
    await app.server.fail(report, { times: 3 });
    await approve(app);
  },

  async "the line is dead until the app has ended"(app, report) {
    await app.cut(report);
    await approve(app);
    // The gateway's frame has to be gone before the line is restored, so that the approval has
    // been handled while the report could not get through. The start that follows then has to
    // deliver it.
    await gateway(app).owner().waitFor({ state: "detached" });
    await app.reconnect();
    await seeDuring(app, "결제가 확인되었습니다.", app.start());
  },

  async "the login has expired, and another member signs in first"(app, report, token) {
    await app.server.expire(token);
    await approve(app);
    await app.see("로그인이 만료되었습니다. 다시 로그인해주세요.");
    await app.submitLogin(secondMember);
    await app.page.getByTestId("home").waitFor();
    // One report was sent before the login was found expired. A second one here would have gone
    // out under the other member's login; the payer's return is what may send it.
    const reports = (await app.sent(report)).filter((request) => request.method() === "POST");
    expect(reports).toHaveLength(1);
    await app.signIn(demoMember.email);
  },
};

const { competition, final, lesson, voucher } = kinds;

// Two kinds times three troubles make six journeys.
for (const [name, kind] of Object.entries({ competition, lesson }))
  for (const [trouble, happens] of Object.entries(troubles))
    journey(`a paid ${name} is registered, though ${trouble}`, async ({ app }) => {
      const token = await start(app, kind);
      await happens(app, kind.report, token);
      await seePaidOnce(app, kind);
      // Once the report has been accepted, no key naming payments may be left in local storage.
      await expect
        .poll(() => app.page.evaluate(() => Object.keys(localStorage).join()))
        .not.toContain("payments");
    });

journey("what is paid is not ordered again before the server knows of it", async ({ app }) => {
  await start(app, lesson);
  // The report is cut before the approval, so the order is paid at the gateway but unknown to the
  // server. A new attempt must then stop with a message, and the number of order requests stays as
  // it was.
  await app.cut(lesson.report);
  await approve(app);
  await app.press("돌아가기");
  const orders = await app.sent("lesson/orders");
  await app.open(["LessonNavigator", "Regist"]);
  await app.press("결제하기");
  await app.see("결제 결과를 확인하고 있습니다. 잠시 후 다시 시도해주세요.");
  expect(await app.sent("lesson/orders")).toHaveLength(orders.length);
  await app.reconnect();
  await seePaidOnce(app, lesson);
});

journey("back and an expired login lead the payer of a final to its outcome", async ({ app }) => {
  const token = await start(app, final);
  await app.server.expire(token);
  await approve(app);
  await app.see("로그인이 만료되었습니다. 다시 로그인해주세요.");
  // Holding the report back keeps the outcome pending while back is pressed. When it is released,
  // the completed entry must still appear.
  const release = await holdBack(app, final.report);
  await app.submitLogin();
  await app.see("접수 진행중입니다.");
  await app.settle();
  await app.page.goBack();
  release();
  await app.see("참가완료!");
  await seePaidOnce(app, final);
});

/** The member pays in their bank's app, of which ours hears nothing. */
async function payElsewhere(app: App, kind: Kind) {
  // Code and amount come from the order's own row, so that the gateway's payment belongs to this
  // very order.
  const [order] = await orderOf(app, kind);
  const payment = { code: order?.code, amount: order?.price };
  expect(await app.server.apiv2("POST", "gateway/payments", payment)).toMatchObject({
    status: 200,
  });
}

journey(
  "what a bank's app took while the phone ended ours is found at the start",
  async ({ app }) => {
    await start(app, competition);
    await payElsewhere(app, competition);
    await seeDuring(app, "결제가 확인되었습니다.", app.start());
    await seePaidOnce(app, competition);
  },
);

for (const [name, kind] of Object.entries(kinds))
  journey(`a ${name} that the gateway refuses to charge again is registered`, async ({ app }) => {
    await start(app, kind);
    await payElsewhere(app, kind);
    // The gateway already holds a payment for this order. The approval has to lead to its
    // registration, with `charges` still at 1.
    await approve(app);
    await seePaidOnce(app, kind);
  });

/** Of the lesson that waits to be paid. */
async function withdrawTeacher(app: App) {
  // The registration leads by its product to the lesson and from there to the teacher, who leaves
  // the service under a login of their own.
  const [lesson] = await app.server.rows<{ teacher_id: number }>(
    `select teacher_id from lesson_regs join lesson_products on lesson_products.id = product_id
       join lessons on lessons.id = lesson_id where lesson_regs.id = ?`,
    registrations.accepted,
  );
  const teacher = await app.server.signIn({ memberId: lesson?.teacher_id });
  await app.server.api("member/modify/out", { mb_idx: lesson?.teacher_id }, teacher);
}

/** The lesson server would take a question for a payment: only the gateway can tell whether there is one. */
const question = "결제가 완료되었는지 확인하지 못했습니다.";

/**
 * Goes through both states, because an app that is visible already would see no change from being
 * made visible.
 */
async function comeBack(app: App) {
  await setVisibility(app, "hidden");
  await setVisibility(app, "visible");
}

/** Two orders whose checkouts the member has left, and never heard of again. */
async function leaveTwo(app: App) {
  // `start` must come first, as it signs in. The voucher's checkout is left by back and a
  // confirmation, the lesson's is still open when this returns.
  await start(app, voucher);
  await app.press("뒤로", app.header);
  await app.press("예");
  await lesson.checkOut(app);
}

journey(
  "whoever paid a lesson while the phone ended the app is led back to it, once",
  async ({ app }) => {
    await leaveTwo(app);
    // In each round just the order of that round is paid, so the app has to pick it out from two
    // that are open.
    for (const kind of [voucher, lesson]) {
      await payElsewhere(app, kind);
      await app.start();
      await app.see(question);
      await app.press("확인하기");
      await gateway(app).getByText("연습용 결제 화면입니다").waitFor();
      // Back from a bank's app, nobody is asked about the other order.
      await comeBack(app);
      await app.settle();
      await app.seeNo(question);
      // It is paid, whatever is pressed there.
      await gateway(app).getByRole("button", { name: "결제 취소" }).click();
      await app.see("결제를 완료했습니다");
      await seePaidOnce(app, kind);
    }
    await app.press("돌아가기");
    await app.see("레슨 진행상태");

    await app.start();
    // With both orders settled, a further start must not ask again. Home and a settled app are
    // awaited first, since the question could come late.
    await app.page.getByTestId("home").waitFor();
    await app.settle();
    await app.seeNo(question);
  },
);

journey("an open order is not paid at an old price, nor forgotten", async ({ app }) => {
  await leaveTwo(app);
  await payElsewhere(app, lesson);
  // By now the lesson is paid but its teacher has gone, and the voucher that was ordered at
  // 200,000 is offered at 150,000. Neither order can simply be resumed as it was.
  await withdrawTeacher(app);
  await app.server.setting("voucher-products", [{ id: 2, amount: 150_000 }]);
  await app.open("Main");
  await comeBack(app);
  await app.see(question);
  await app.press("아니오");
  await app.start();
  await app.see("이미 결제하셨다면 고객센터로 문의해주세요.");
  await app.press("확인");
  await app.open(["VoucherNavigator", "Buy"]);
  await app.press("150,000원");
  await app.see("150,000 원");
});

journey("a lesson that may be paid is never ordered beside it", async ({ app }) => {
  await start(app, lesson);
  await payElsewhere(app, lesson);
  await app.start();
  await app.see(question);
  await app.press("아니오");
  await lesson.checkOut(app);
  const orders = (await app.sent("lesson/orders")).filter((request) => request.method() === "POST");
  // The way to the checkout was taken twice, but one order was sent: the second visit continues
  // with the first order, and its approval finds the payment that exists.
  expect(orders).toHaveLength(1);
  await approve(app);
  await seePaidOnce(app, lesson);
});

journey(
  "back asks before it leaves a checkout, and never returns to what is paid",
  async ({ app }) => {
    await start(app, competition);
    // This hides the constant of the same name above; here the question is whether to break off
    // the payment.
    const question = "결제를 중단하시겠습니까?";
    await app.press("뒤로", app.header);
    await app.see(question);
    await app.press("아니오");
    await app.page.goBack();
    await app.see(question);
    // The payment arrives while the question is open, so the answer to leave comes too late and
    // the app has to report the payment instead.
    await payElsewhere(app, competition);
    await app.press("예");
    await app.see("결제가 확인되었습니다.");
    await seePaidOnce(app, competition);

    await lesson.checkOut(app);
    await app.press("뒤로", app.header);
    await app.see(question);
    await app.press("예");
    await app.see("주문자 정보");
    await app.press("결제하기");
    await approve(app);
    await app.see("결제를 완료했습니다");
    // From a completed payment back leads to the lesson's progress, past the checkout.
    await app.page.goBack();
    await app.see("레슨 진행상태");
    await seePaidOnce(app, lesson);
  },
);
