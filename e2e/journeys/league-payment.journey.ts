/*
 * Takes a member's registration for a competition through the payment to the refund, including the
 * ways in which a phone and the server can fall out of step. The journeys work the screens and the
 * gateway's frame, then read orders, charges and entries from the database, because a message on
 * the screen does not show whether money was taken once. Lost answers, cut connections and changes
 * made elsewhere are slipped in between two steps, and the screens must settle on what the server
 * holds.
 */
import { expect } from "vitest";

import { people, secondMember } from "../../server/auth/demo.ts";
import { groups, leagues } from "../../server/leagues/demo.ts";
import type { App } from "../support/app.ts";
import { journey } from "../support/journey.ts";

/**
 * Can be called again from the same payment screen, as after a refusal. The text in the frame is
 * awaited first, so the button belongs to a gateway page that has loaded.
 */
async function checkOut(app: App, button: string) {
  await app.press("결제하기");
  const gateway = app.page.frameLocator("iframe[title=결제]");
  await gateway.getByText("연습용 결제 화면입니다").waitFor();
  await gateway.getByRole("button", { name: button }).click();
}

const pressGroup = (app: App, title: string) =>
  app.page.getByRole("checkbox", { name: title }).click();

/**
 * Gives a row for each order of the demo member's registration, so a second order would show as a
 * second row. Charges are counted at the gateway, apart from the order's own state: paid 1 with
 * charges 1 means one payment that both sides know of.
 */
const orders = (app: App, leagueId: number) =>
  app.server.rows(
    `select price, paid_at is not null as paid,
       (select count(*) from gateway where code = orders.code and state = 'paid') as charges
     from orders where kind = 'league' and ref_id =
       (select id from league_regs where league_id = ? and member_id = ?)`,
    leagueId,
    people.demo,
  );

journey("a member registers, pays at the third attempt, and asks for a refund", async ({ app }) => {
  await app.signIn();
  await app.open(["LeagueNavigation", "Show"], { leagueId: leagues.open });
  await app.press("참가신청하기");
  await app.see("정원 초과");
  await pressGroup(app, "2조");
  await pressGroup(app, "재도전조");
  await app.field("선접수 조건").fill("SN-1234");
  await app.press("약관 보기");
  await app.see("참가비와 환불");
  await app.press("동의하기");
  await app.pressTwice("참가신청하기");
  await app.see("위 접수내역을 확인하시고");
  await app.pressTwice("참가비 결제하기");
  await app.see("80,000 원");
  await app.see("2조 외 1개");
  expect(await app.sent("apiv2/orders")).toHaveLength(1);

  await app.press("카카오페이");
  await checkOut(app, "승인 거절");
  await app.see("카드사에서 승인을 거절했습니다.");
  await checkOut(app, "결제 취소");
  await app.see("결제를 취소했습니다.");
  expect(await orders(app, leagues.open)).toEqual([{ price: 80_000, paid: 0, charges: 0 }]);

  // The first answer about the payment never arrives. The charge count below must still be 1, so
  // recovering from the loss may not take the money twice.
  await app.loseAnswer("apiv2/payments", 1);
  await checkOut(app, "결제 승인");
  await app.see("참가완료!");
  expect(await orders(app, leagues.open)).toEqual([{ price: 80_000, paid: 1, charges: 1 }]);
  await app.press("참가자 명단 확인하기");
  await app.seeNo("참가완료!");
  await app.see("김하늘");
  await app.press("뒤로");

  await app.press("신청내역 확인");
  await app.see("참가조");
  await app.press("취소하기");
  await app.pressTwice("환불 요청하기");
  await app.see("환불 신청이 완료되었습니다.");
  await app.see("참가신청하기");
  expect(await app.sent("apiv2/leagues/refunds")).toHaveLength(1);
  const taken = "select 1 from league_entries where group_id = ?";
  // The group held 11, the member made it 12, and the refund frees the place again.
  expect(await app.server.rows(taken, groups.lastPlace)).toHaveLength(11);
});

journey("a payment that the phone cannot report is registered once it can", async ({ app }) => {
  await app.signIn();
  await app.openLink(`tovrin://league/${leagues.unpaid}`);
  await app.press("개인정보 처리방침 및 이용 약관 동의");
  await app.press("참가신청하기");
  await app.press("참가비 결제하기");
  await app.press("신용·체크카드");

  await app.cut("apiv2/payments");
  await checkOut(app, "결제 승인");
  await app.see("결제 결과를 확인하지 못했습니다.");
  await app.reconnect();
  // No button is pressed after the reconnection, so the app has to report the payment by itself.
  await app.see("참가완료!");
  await app.press("홈으로");
  await app.page.getByTestId("home").waitFor();
  expect(await orders(app, leagues.unpaid)).toEqual([{ price: 40_000, paid: 1, charges: 1 }]);
});

journey("a link leads past no gate, and no odd id into a request", async ({ app }) => {
  await app.start();
  await app.openLink(`tovrin://league/${leagues.open}`);
  await app.see("로그인이 필요한 서비스입니다.");

  await app.signIn(people.uncertified);
  // Decoded, the id reads 1/terms, which would point a request at a different path.
  await app.openLink("tovrin://league/1%2Fterms");
  await app.see("존재하지 않는 대회입니다.");
  await app.openLink(`tovrin://league/${leagues.open}`);
  await app.see("본인인증은 최초 1회만 진행됩니다.");
  expect(await app.sent("apiv2/leagues")).toEqual([]);
});

journey(
  "a refund whose answer is lost does not leave the member shown as paid",
  async ({ app }) => {
    await app.signIn();
    await app.open(["LeagueNavigation", "Show"], { leagueId: leagues.paid });
    // Carries the refund out at the server and then aborts, so it is done but the app hears of a
    // failure.
    await app.page.route("**/leagues/refunds", async (route) => {
      const token = await app.server.signIn();
      await app.server.apiv2("POST", "leagues/refunds", route.request().postDataJSON(), token);
      await route.abort();
    });
    await app.press("신청내역 확인");
    await app.press("취소하기");
    await app.press("환불 요청하기");
    await app.see("참가신청하기");
  },
);

journey("a payment begun at a post ends at the entrants, above the post", async ({ app }) => {
  await app.signIn();
  const [post] = await app.server.rows<{ post_idx: number; board_idx: number }>(
    "select posts.id as post_idx, board_id as board_idx from posts join leagues on post_id = posts.id where leagues.id = ?",
    leagues.unpaid,
  );
  await app.open("PostsNavigation", post);
  // The count after the bracket is left out, so the text is matched by its beginning.
  await app.text("결제전 접수건이 있습니다.(").click();
  await app.press("개인정보 처리방침 및 이용 약관 동의");
  await app.press("참가신청하기");
  await app.press("참가비 결제하기");
  await app.press("신용·체크카드");
  await checkOut(app, "결제 승인");
  await app.pressTwice("참가자 명단 확인하기");
  await app.see("곧 대회가 시작됩니다.");
  // One step back must reach the post, which also shows that the double press opened one screen.
  await app.press("뒤로");
  await app.see("신청내역 확인");
});

journey("a registration that is resumed keeps what was registered", async ({ app }) => {
  const registered = () =>
    app.server.rows(
      "select is_pro, conditions from league_regs where league_id = ? and member_id = ?",
      leagues.open,
      people.demo,
    );
  const token = await app.signIn();
  await app.open(["LeagueNavigation", "Show"], { leagueId: leagues.open });
  await app.press("참가신청하기");
  await app.press("프로");
  await app.field("선접수 조건").fill("SN-1234");
  // A link arrives with the form half filled; the choices made before it are checked after the
  // registration.
  await app.openLink("tovrin://ranking");
  await pressGroup(app, "2조");
  await app.press("개인정보 처리방침 및 이용 약관 동의");
  const second = await app.server.signIn(secondMember);
  const lastPlace = { groupIds: [groups.lastPlace] };
  // Another member takes the last place in 2조 after it was chosen here, so the choice is out of
  // date when it is sent.
  await app.server.apiv2("POST", `leagues/${leagues.open}/register`, lastPlace, second);
  await app.press("참가신청하기");
  await app.see("2조 정원이 모두 찼습니다.");
  await expect.poll(() => app.page.getByRole("checkbox", { name: "2조" }).isDisabled()).toBe(true);
  await pressGroup(app, "3조");
  await app.press("참가신청하기");
  await app.see("위 접수내역을 확인하시고");
  expect(await registered()).toEqual([{ is_pro: 1, conditions: "SN-1234" }]);

  await app.start();
  await app.open(["LeagueNavigation", "Show"], { leagueId: leagues.open });
  await app.press("결제전 접수건이 있습니다.(1)");
  await app.press("개인정보 처리방침 및 이용 약관 동의");
  // Stays cut until the reconnection below, so the payment methods first fail to load and then
  // come with 다시 시도.
  await app.cut("apiv2/payments/methods");
  await app.press("참가신청하기");
  await app.see("위 접수내역을 확인하시고");
  expect(await registered()).toEqual([{ is_pro: 1, conditions: "SN-1234" }]);

  // The member's other phone adds a group.
  const path = `leagues/${leagues.open}/register`;
  const { body } = await app.server.apiv2<{ id: number }>("GET", path, undefined, token);
  const both = { groupIds: [groups.roomy, groups.extra] };
  // The price that the app shows is now old, so the first press must warn of the change and the
  // second goes on to the payment.
  await app.server.apiv2("PATCH", `${path}/${body.id}`, both, token);
  await app.press("참가비 결제하기");
  await app.see("참가비가 변경되었습니다. 다시 확인해주세요.");
  await app.text("재도전조", { exact: true }).waitFor();
  await app.press("참가비 결제하기");
  await app.see("결제수단을 불러오지 못했습니다.");
  await app.reconnect();
  await app.press("다시 시도");
  await app.press("신용·체크카드");
});
