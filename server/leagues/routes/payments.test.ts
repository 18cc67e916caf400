import { beforeEach, expect, test } from "vitest";

import type { LeagueRegistration } from "../../../src/features/leagues/types.ts";
import { people } from "../../auth/demo.ts";
import { startFileServer } from "../../testing/fileServer.ts";
import { groups, leagues } from "../demo.ts";

const server = await startFileServer();
// Settings and the clock are changed by some tests, and the reset comes before the next one. It
// may take up to a minute.
beforeEach(() => server.control("reset"), 60_000);

const path = `leagues/${leagues.open}/register`;

/**
 * Signs a member in and bundles their requests, so that a test can let several members act in
 * turn.
 */
async function bowler(memberId: number) {
  const token = await server.signIn({ memberId });
  const ask = async (method: string, to: string, sent: object) => {
    const { status, body } = await server.apiv2(method, to, sent, token);
    // Success gives the id of the answer, or "ok" if it has none; a failure gives its message. One
    // `toBe` can therefore check either.
    return status === 200 ? (body.id ?? "ok") : body.message;
  };
  const registration = async () =>
    (await server.apiv2<LeagueRegistration>("GET", path, undefined, token)).body;
  const form = { average: 300, isDisabledPerson: false, playerType: "A" };
  return {
    ask,
    registration,
    register: (...groupIds: number[]) => ask("POST", `${path}/`, { ...form, groupIds }),
    // Looks up the registration first, so the member must have one.
    order: async (price: number) =>
      ask("POST", "orders", { price, leagueMemberId: (await registration()).id }),
    // Says that the payment succeeded whatever the gateway did, so a test can report one that
    // never happened.
    report: (merchant_uid: unknown) =>
      ask("POST", "payments", {
        method: "card",
        paymentLog: { merchant_uid, imp_success: "true" },
      }),
    refund: (id: unknown, price: number) =>
      ask("POST", "leagues/refunds", { leagueOrderId: id, leaguePaymentId: id, price }),
  };
}

/**
 * Pays at the gateway without the phone's report; `outcome` can make the attempt fail.
 */
const pay = async (code: unknown, amount: number, outcome = "paid") =>
  (await server.apiv2("POST", "gateway/payments", { code: String(code), amount, outcome })).body;
/**
 * Charges that failed or were given back are not in state "paid" and drop out.
 */
const charges = (code: unknown) =>
  server.rows("select amount from gateway where code = ? and state = 'paid'", String(code));

test("a registration passes the gates, and a last place goes to one of two", async () => {
  const [demo, second] = [await bowler(people.demo), await bowler(people.second)];
  const uncertified = await bowler(people.uncertified);
  expect(await uncertified.register(groups.roomy)).toBe("본인인증 후 참여할 수 있습니다.");
  expect(await demo.register(groups.full)).toBe("1조 정원이 모두 찼습니다.");
  expect(await demo.register(groups.paid)).toBe("존재하지 않는 조입니다.");
  // Two main groups at once are refused; an extra group beside a main one is accepted further
  // down.
  expect(await demo.register(groups.roomy, groups.lastPlace)).toMatch("하나만");

  expect(await demo.register(groups.lastPlace)).toBe("ok");
  // The place that the first member took was the last, so the second is refused.
  expect(await second.register(groups.lastPlace)).toBe("2조 정원이 모두 찼습니다.");
  // Registering again replaces the choice of groups, and the member's own place in the full group
  // does not stand in the way.
  expect(await demo.register(groups.lastPlace, groups.extra)).toBe("ok");
  const { id, average } = await demo.registration();
  // The form sent 300, but the server stored a lower average of its own.
  expect(average).toBeLessThan(300);
  const change = { groupIds: [groups.roomy], isDisabledPerson: false, playerType: "A" };
  expect(await second.ask("PATCH", `${path}/${id}`, change)).toBe("신청 내역이 없습니다.");
  // Moving to another group frees the last place, which the second member can then take.
  expect(await demo.ask("PATCH", `${path}/${id}`, change)).toBe("ok");
  expect(await second.register(groups.lastPlace)).toBe("ok");
});

test("a change of a registration keeps what it does not name", async () => {
  const demo = await bowler(people.demo);
  const facts = { isDisabledPerson: true, playerType: "P", preRegistText: "지정구 SN-1234" };
  const send = (method: string, id: number | string, sent: object) =>
    demo.ask(method, `${path}/${id}`, sent);
  expect(await send("POST", "", facts)).toBe("그룹(조)을 선택해주세요.");
  expect(await send("POST", "", { ...facts, groupIds: [groups.roomy] })).toBe("ok");
  const { id } = await demo.registration();
  // `group_concat` puts the groups of a registration into one text, so a group left over from
  // before would show up after a comma.
  const stored = async () =>
    (
      await server.rows(
        `select is_disabled, is_pro, conditions, group_concat(group_id) as groups
         from league_regs join league_entries on reg_id = league_regs.id where league_regs.id = ?`,
        id,
      )
    )[0];
  const before = { is_disabled: 1, is_pro: 1, conditions: "지정구 SN-1234" };

  await send("PATCH", id, { groupIds: [groups.lastPlace] });
  expect(await stored()).toEqual({ ...before, groups: String(groups.lastPlace) });
  // An empty text is a value and clears the conditions; a field that is left out stays as it was.
  await send("PATCH", id, { playerType: "A", preRegistText: "" });
  expect(await stored()).toEqual({
    ...before,
    is_pro: 0,
    conditions: "",
    groups: String(groups.lastPlace),
  });
});

// Follows one order through a wrong price, a failed attempt, a changed fee and repeated payments,
// and ends with a single charge.
test("only the gateway's book makes an order paid, at the server's price, once", async () => {
  const [demo, second] = [await bowler(people.demo), await bowler(people.second)];
  await demo.register(groups.roomy);
  const leagueMemberId = (await demo.registration()).id;
  // One group costs 40,000, so a price of 100 sent by the phone is refused.
  expect(await demo.order(100)).toMatch("참가비가 변경");
  expect(await second.ask("POST", "orders", { price: 40_000, leagueMemberId })).toMatch("없습니다");
  const order = await demo.order(40_000);

  await pay(order, 40_000, "failed");
  // The extra group raises the fee to 2 x 40,000 = 80,000 while the order is open, so a payment of
  // 40,000 no longer fits.
  await demo.register(groups.roomy, groups.extra);
  expect(await pay(order, 40_000)).toMatchObject({ message: "결제 금액이 주문 금액과 다릅니다." });
  expect(await demo.report(order)).toBe("결제가 완료되지 않았습니다.");
  expect((await demo.registration()).order).toBeUndefined();

  // Ordering again returns the same order at the new price, because `orderFee` reuses one that is
  // unpaid.
  expect(await demo.order(80_000)).toBe(order);
  expect(await pay(order, 80_000)).toMatchObject({ imp_success: "true" });
  expect(await pay(order, 80_000)).toMatchObject({ success: false, error_code: "F1002" });
  // The phone has not reported yet.
  expect((await demo.registration()).order).toMatchObject({ leaguePayment: { price: 80_000 } });
  expect(await second.report(order)).toBe("주문을 찾을 수 없습니다.");
  // The second report finds the order paid, and `settleFee` returns without doing anything.
  expect([await demo.report(order), await demo.report(order)]).toEqual(["ok", "ok"]);
  expect(await charges(order)).toEqual([{ amount: 80_000 }]);
  expect(await demo.order(80_000)).toBe("이미 참가비를 결제했습니다.");
  expect(await demo.register(groups.roomy)).toMatch("정보변경이 불가");
});

test("without the gateway's word a payment counts once the phone reports it, even after closing", async () => {
  // With this off, the gateway no longer tells the server of a payment, and the phone's report has
  // to do it.
  await server.control("setting", { key: "gateway-reports", value: false });
  const demo = await bowler(people.demo);
  await demo.register(groups.roomy);
  const order = await demo.order(40_000);
  expect(await demo.report(order)).toBe("결제가 완료되지 않았습니다.");
  await pay(order, 40_000);
  expect((await demo.registration()).order).toBeUndefined();

  const [league] = await server.rows<{ closes_at: string }>(
    "select closes_at from leagues where id = ?",
    leagues.open,
  );
  // At `closes_at` itself registration is closed. The report still counts, because `settleFee`
  // judges the fee by the time at which the payment was made.
  await server.control("clock", { at: league?.closes_at });
  expect(await demo.report(order)).toBe("ok");
  expect((await demo.registration()).order).toMatchObject({ leaguePayment: { price: 40_000 } });
  expect(await charges(order)).toHaveLength(1);
});

test("a payment that is reported for a fee which has changed goes back", async () => {
  await server.control("setting", { key: "gateway-reports", value: false });
  const demo = await bowler(people.demo);
  await demo.register(groups.roomy);
  const order = await demo.order(40_000);
  await pay(order, 40_000);
  // The payment of 40,000 is made but not yet reported when the fee rises to 80,000.
  await demo.register(groups.roomy, groups.extra);
  expect(await demo.report(order)).toBe("결제 금액이 주문 금액과 다릅니다.");
  // The refused report also gives the money back, so no charge is left.
  expect(await charges(order)).toEqual([]);

  // The order was never settled, so it is still open and takes the second payment under the same
  // id.
  await pay(await demo.order(80_000), 80_000);
  expect(await demo.report(order)).toBe("ok");
  expect(await charges(order)).toEqual([{ amount: 80_000 }]);
});

test("a refund is the payer's, whole and once, and frees the place", async () => {
  const [demo, second] = [await bowler(people.demo), await bowler(people.second)];
  await demo.register(groups.lastPlace);
  const order = await demo.order(40_000);
  // An order that is unpaid has nothing to refund.
  expect(await demo.refund(order, 40_000)).toBe("결제 정보가 없습니다.");
  await pay(order, 40_000);
  expect(await second.refund(order, 40_000)).toBe("주문을 찾을 수 없습니다.");
  expect(await demo.refund(order, 90_000)).toMatch("환불 금액");
  expect(await demo.refund(order, 40_000)).toBe("ok");
  expect(await demo.refund(order, 40_000)).toBe("이미 환불을 요청했습니다.");
  // The request for a refund alone frees the last place.
  expect(await second.register(groups.lastPlace)).toBe("ok");

  // After a refund the member can register again, but reporting the old order does not pay for the
  // new registration.
  await demo.register(groups.roomy);
  expect(await demo.report(order)).toBe("환불을 요청한 주문입니다.");
  expect((await demo.registration()).order).toBeUndefined();
});

// Both cases order the fee while invited; the second gives up the invitation between the order and
// the payment.
test.each(["pays", "gives up first"])("an invited member %s", async (choice) => {
  const [demo, second] = [await bowler(people.demo), await bowler(people.second)];
  const entries = () =>
    server.rows<{ id: number; final: string | null }>(
      `select e.id, final from league_entries e join league_regs r on r.id = reg_id
       where league_id = ? and member_id = ? order by e.id`,
      leagues.final,
      people.demo,
    );
  // The entry that carries the invitation, not one in the final.
  const groupMemberId = (await entries())[0]?.id;
  const fee = { groupMemberId, price: 20_000, final: true };
  expect(await second.ask("POST", "orders", fee)).toBe("결선 진출 대상이 아닙니다.");
  const order = await demo.ask("POST", "orders", fee);

  const pays = choice === "pays";
  if (!pays) await demo.ask("PATCH", `leagues/${leagues.final}/final-drop`, { groupMemberId });
  await pay(order, 20_000);
  expect(await demo.report(order)).toBe(pays ? "ok" : "결제가 완료되지 않았습니다.");
  // Paying marks the invited entry "confirm" and adds an entry in the final, whose own `final`
  // column is null. Giving up leaves the one entry at "drop".
  expect((await entries()).map(({ final }) => final)).toEqual(pays ? ["confirm", null] : ["drop"]);
  // After giving up, the payment leaves no charge behind.
  expect(await charges(order)).toHaveLength(pays ? 1 : 0);
});

// The registration is never paid here, only the final is, so its groups could otherwise still be
// changed.
test("a paid place in the final outlives changes of an unpaid registration", async () => {
  const [organiser, second] = [await bowler(people.demo), await bowler(people.second)];
  const league = `leagues/${leagues.organised}`;
  const register = (groupId: number) =>
    second.ask("POST", `${league}/register/`, {
      groupIds: [groupId],
      isDisabledPerson: false,
      playerType: "A",
    });
  const entries = () =>
    server.rows<{ id: number }>(
      `select e.id from league_entries e join league_regs r on r.id = reg_id
       where league_id = ? and member_id = ?`,
      leagues.organised,
      people.second,
    );
  expect(await register(groups.organised)).toBe("ok");
  const groupMemberId = (await entries())[0]?.id;
  const entry = `${league}/groups/${groups.organised}/members/${groupMemberId}`;
  await organiser.ask("PATCH", entry, { final: "join" });
  // The price is read from the server, since an order must name the current fee.
  const { price } = (await server.apiv2<{ price: number }>("GET", `${league}/final-group`)).body;
  await pay(await second.ask("POST", "orders", { groupMemberId, price, final: true }), price);

  // The group whose entry is confirmed for the final can't be left, while registering for it again
  // is accepted.
  expect(await register(groups.organisedSecond)).toMatch("결선 참가가 확정된 조");
  expect(await register(groups.organised)).toBe("ok");
  // One entry in the group and one in the final: registering again has removed neither.
  expect(await entries()).toHaveLength(2);
});
