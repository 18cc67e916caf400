/*
 * Lists the screens for the teams of a league: joining, managing and handicaps. `Join` appears
 * twice: with a group of the organised league, and as `invited` for the final, without a group,
 * where a guest finds another text.
 */
import { groups, leagues } from "../../server/leagues/demo.ts";
import type { Screen } from "../support/screen.ts";

const title = "클럽 대항 5인조 볼링대회";

export const screens: Screen[] = [
  {
    path: "LeagueNavigation/Join",
    params: { leagueId: leagues.organised, title, groupId: groups.organisedSecond },
    shows: "총 10명",
    guest: "same",
  },
  {
    path: "LeagueNavigation/Join",
    variant: "invited",
    params: { leagueId: leagues.final, title: "전국 동호인 볼링대회" },
    shows: "결선참가비 결제하기",
    guest: { shows: "신청 내역이 없습니다." },
  },
  {
    path: "LeagueNavigation/Management",
    params: { leagueId: leagues.organised, title },
    shows: "총 15명",
    guest: "same",
  },
  {
    path: "LeagueNavigation/HandiSetting",
    params: { leagueId: leagues.organised, groupId: groups.organised },
    shows: "(여)",
    guest: "same",
  },
];
