/*
 * Lists the way into the open league: registration, its details, the terms and two payment
 * screens. The payment rows bring the league, the groups and the payment data along as parameters
 * instead of going through the registration first.
 */
import { leagues } from "../../server/leagues/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * What a guest reads on both registration screens; the payment rows expect "홈" instead.
 */
const signInFirst = { shows: "로그인이 필요한 서비스입니다." };
const title = "토브린 오픈 볼링대회";

/**
 * `Payment` must multiply the fee by the groups: two groups at 30,000 won make the expected
 * 60,000.
 */
export const screens: Screen[] = [
  {
    path: "LeagueNavigation/Regist",
    params: { competitionId: leagues.open },
    shows: "정원 초과",
    guest: signInFirst,
  },
  {
    path: "LeagueNavigation/RegistDetail",
    params: { leagueId: leagues.open, title },
    shows: "3조",
    guest: signInFirst,
  },
  {
    path: "LeagueNavigation/Terms",
    params: { competitionId: leagues.open },
    shows: "참가비와 환불",
    guest: "same",
  },
  {
    path: "LeagueNavigation/Payment",
    params: {
      orderId: 1,
      league: { id: leagues.open, title, price: 30_000, center: { name: "잠실 볼링센터" } },
      register: { groups: [{ title: "2조" }, { title: "재도전조" }] },
      paymentsMethod: [{ id: 1, pg: "uplus", method: "card", name: "신용·체크카드" }],
    },
    shows: "60,000 원",
    guest: { shows: "홈" },
  },
  {
    path: "LeagueNavigation/PaymentDetail",
    params: {
      leagueId: leagues.open,
      paymentData: { pg: "uplus", pay_method: "card", merchant_uid: 1, name: title, amount: 1000 },
    },
    shows: "결제",
    guest: { shows: "홈" },
    // Who leaves a checkout may have paid: the server is asked.
    expectedErrors: /apiv2\/payments/,
  },
];
