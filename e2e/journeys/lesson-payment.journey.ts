/*
 * Follows lessons and vouchers from the request through the gateway to the refund. The teacher's
 * side, such as accepting a request or setting a date, is played through the server's controls,
 * and the app has to show the result. Prices are checked on the screen and, in several journeys,
 * against the gateway's charge. Failures are set before the step they are to meet, and the
 * requests sent are counted to tell a needed repeat from a doubled one.
 */
import { expect } from "vitest";

import { secondMember } from "../../server/auth/demo.ts";
import { lessons, registrations } from "../../server/lessons/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";
import { firstId } from "../support/screen.ts";
import { holdBack } from "../support/steps.ts";

const dialog = (app: App) => app.page.getByRole("dialog");
const card = (app: App, id: number) => app.page.getByTestId(`regist-${id}`);

/** From the order summary through the gateway's page. */
async function checkOut(app: App, outcome: string) {
  await app.see("주문자 정보");
  // The page can hold other buttons with the same label, such as those on the lesson cards, so the
  // last one is taken.
  await app.page.getByRole("button", { name: "결제하기" }).last().click();
  await app.page.frameLocator("iframe").getByRole("button", { name: outcome }).click();
}

/**
 * The newest charge alone, as a list: empty if nothing has been paid.
 */
const charged = (app: App) =>
  app.server.rows("select amount from gateway where state = 'paid' order by rowid desc limit 1");

journey("a package goes from its request to its refund", async ({ app }) => {
  await app.signIn();
  await app.open(["LessonNavigator", "Show"], { lesson: { id: lessons.open } });
  await app.press("신청하기", app.page.getByLabel("12회", { exact: true }));
  await app.press("신청하기", dialog(app));
  await app.see("완료된 레슨 숨김");
  // The request just made is the newest row, so its id is the highest. The list is awaited first,
  // as the row must exist by then.
  const registId = await firstId(app.server, "select max(id) as id from lesson_regs");
  await card(app, registId).getByText("신청한 레슨을 강사님이 확인중이에요").waitFor();

  await app.server.control("lessons/accept", { registId });
  await app.start();
  await app.open(["LessonNavigator", "Regist"]);
  // The package has a sale price that does not apply.
  await card(app, registId).getByText("600,000원").waitFor();
  // A count does not wait, so it comes after the full price has appeared.
  expect(await card(app, registId).getByText("540,000원").count()).toBe(0);
  await app.pressTwice("결제하기", card(app, registId));
  await app.see("600,000 원");
  expect(await app.sent("lesson/orders")).toHaveLength(1);

  await checkOut(app, "결제 승인");
  await app.see("결제를 완료했습니다");
  expect(await charged(app)).toEqual([{ amount: 600_000 }]);
  await app.server.control("lessons/schedule", { registId, note: "볼링화를 챙겨오세요." });
  await app.press("돌아가기");

  await app.see("볼링화를 챙겨오세요.");
  await app.press("일정수락");
  await app.press("일정수락", dialog(app));
  await app.see("첫 레슨을 시작했습니다");
  await app.see("등록된 일정이 없습니다.");
  await app.press("레슨완료");
  await app.press("레슨완료", dialog(app));
  await app.see("레슨을 완료했습니다.");
  await app.press("뒤로", app.header);
  await app.see("이런 스타일을 배워보고싶어요");

  await app.openLink("tovrin://orders");
  await app.page.getByRole("button", { name: /600,000원/ }).click();
  await app.press("환불 요청");
  // Twelve lessons for 600,000 come to 50,000 each; with one completed, 550,000 is left.
  await app.see("550,000원");
  const answer = await holdBack(app, "lesson/orders/");
  await app.press("뒤로", app.header);
  await app.see("신용카드");
  // The answer arrives after its screen has been left, and must not disturb the next visit.
  answer();
  await app.press("환불 요청");
  await app.page.getByRole("button", { name: "환불 요청", exact: true }).last().click();
  await app.see("환불 신청이 완료되었습니다.");
  await app.see("신용카드");
  // Polled, because the button may stay for a moment until the order is shown with its refund.
  await expect
    .poll(() => app.page.getByRole("button", { name: "환불 요청", exact: true }).count())
    .toBe(0);
  expect(
    await app.server.rows(
      "select refund_state, refund_price from orders where kind = 'lesson' and ref_id = ?",
      registId,
    ),
  ).toEqual([{ refund_state: "request", refund_price: 550_000 }]);
});

journey(
  "a failed payment can be made again, and its record is sent until it arrives",
  async ({ app }) => {
    await app.signIn();
    await app.open(["LessonNavigator", "Regist"]);
    await app.press("취소하기");
    await app.press("신청취소");
    await app.see("레슨 신청이 취소되었습니다.");
    await card(app, registrations.requested).waitFor({ state: "detached" });

    await card(app, registrations.accepted).getByText("432,000원").waitFor();
    await app.press("결제하기");
    await checkOut(app, "승인 거절");
    await app.see("카드사에서 승인을 거절했습니다.");
    await app.press("확인");
    await checkOut(app, "결제 취소");
    await app.page.locator("iframe").waitFor({ state: "detached" });
    // The refusal gave an alert; the cancellation closes the frame and adds none.
    expect(await app.asked("alert")).toHaveLength(1);

    await app.server.fail("lesson/payments", { times: 1 });
    // Listening starts before the payment, so the answer cannot slip by. The failed first report
    // does not count, since its answer is not ok.
    const accepted = app.page.waitForResponse(
      (answer) =>
        answer.url().endsWith("lesson/payments") &&
        answer.request().method() === "POST" &&
        answer.ok(),
    );
    await checkOut(app, "결제 승인");
    await app.see("결제를 완료했습니다");
    await accepted;
    const [first, second, ...more] = await app.sent("lesson/payments");
    // Exactly two reports with the same body: the failed one and its repeat.
    expect([second?.postData(), more]).toEqual([first?.postData(), []]);
    expect(await charged(app)).toEqual([{ amount: 432_000 }]);
  },
);

journey("a voucher is bought and shows with its history", async ({ app }) => {
  await app.signIn(secondMember.email);
  await app.openLink("tovrin://vouchers");
  await app.see("구매한 이용권이 없습니다");
  await app.press("이용권 구매하기");
  await app.press("상품정보제공 고시");
  await app.see(/발행자/);
  await app.press("닫기");
  await app.pressTwice("200,000원");
  await app.see("구매상품 정보");
  expect(await app.sent("lesson/orders")).toHaveLength(1);

  // The order read back carries another code than the one just made, so the app must refuse before
  // the gateway opens.
  await app.stub("lesson/orders/", { id: 1, code: "another", price: 200_000 });
  await app.press("결제하기");
  await app.see("결제에 실패했습니다. 다시 시도해주세요.");
  await app.press("확인");
  await app.reconnect();

  await checkOut(app, "결제 승인");
  await app.press("돌아가기");
  await app.see("이런 스타일을 배워보고싶어요");
  await app.settle();
  // Checked after the app has settled, since a screen still on its way would be missed.
  await app.seeNo("레슨 진행상태");

  await app.openLink("tovrin://vouchers");
  await app.see("사용전");
  await app.server.fail("lesson/vouchers", { status: 400, message: "점검 중입니다.", times: 1 });
  await app.press("사용전");
  await app.see("점검 중입니다.");
  await app.press("확인");
  await app.seeNo("점검 중입니다.");
  await app.press("다시 시도");
  await app.see("200000원");
  await app.see("금액: 200,000원");
});

journey(
  "a price may come as text, and a card paid on another phone says so",
  async ({ app, friend }) => {
    await app.signIn();
    await friend.signIn();
    await friend.open(["LessonNavigator", "Regist"]);
    await card(friend, registrations.accepted).getByText("결제하기").first().waitFor();

    await app.open(["LessonNavigator", "Regist"]);
    // Passes the real answer on with the price turned into text, such as 432000 into "432000".
    await app.page.route("**/lesson/orders", async (route) => {
      const response = await route.fetch();
      const order = (await response.json()) as { price: number };
      await route.fulfill({ response, json: { ...order, price: String(order.price) } });
    });
    await app.press("결제하기");
    await checkOut(app, "결제 승인");
    await app.see("결제를 완료했습니다");

    // This list was loaded before the other phone paid, so its button is still there to press.
    await friend.press("결제하기");
    await friend.see("이미 결제된 레슨입니다.");
    await card(friend, registrations.accepted).getByText("만나서 결제").waitFor();
  },
);

journey("who paid finds the way to a refund, which is asked for once", async ({ app }) => {
  await app.signIn();
  await app.answer({ position: { latitude: 37.51, longitude: 127.07 } });
  await app.open(["LessonNavigator"]);
  await app.press("바로가기", app.page.getByRole("group", { name: "결제 내역" }));
  const orderId = await firstId(
    app.server,
    "select id from orders where kind = 'lesson' and ref_id = ?",
    registrations.running,
  );
  await app.see("환불 완료");
  await app.open(["OrderNavigator", "Refund"], { order: { id: orderId } });
  await app.loseAnswer(`lesson/orders/${orderId}/refunds`, 1);
  await app.press("환불 요청");
  await app.see("환불 신청이 완료되었습니다.");
  // The answer to the refund was lost, yet the screen reports it as done. One request means that
  // the app found this out without asking for the refund again.
  expect(await app.sent(`lesson/orders/${orderId}/refunds`)).toHaveLength(1);
});
