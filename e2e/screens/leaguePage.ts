/*
 * Lists the league page in five states and the two screens of an application. The state decides
 * which demo league is opened and what a guest reads there.
 */
import { places } from "../../server/centers/demo.ts";
import { leagues } from "../../server/leagues/demo.ts";
import { firstPostIds } from "../../server/posts/demo.ts";
import type { Screen } from "../support/screen.ts";

/**
 * The key serves twice: `page("paid", …)` opens `leagues.paid` and names the variant "paid". A
 * state without a demo league is a type error.
 */
const page = (variant: keyof typeof leagues, shows: string, guest: Screen["guest"]): Screen => ({
  path: "LeagueNavigation/Show",
  variant,
  params: { leagueId: leagues[variant] },
  shows,
  guest,
  // "Not registered" and "closed" come as refusals.
  expectedErrors: /of 40[04] .*register\/status$/,
});

/**
 * Both application screens get this same object as their parameters.
 */
const application = {
  center: {
    center_idx: places.managed,
    center_name: "송파 볼링센터",
    full_addr1: "서울 송파구 올림픽로 240",
    full_addr2: "지하 1층",
  },
  title: "송파구 클럽 대항 5인조전",
  postId: firstPostIds.competition + 1,
};

export const screens: Screen[] = [
  page("open", "재도전조", "same"),
  page("organised", "대회관리", { shows: "참가신청하기" }),
  page("paid", "신청내역 확인", { shows: "참가신청하기" }),
  page("upcoming", "25,000원", "same"),
  page("closed", "참가접수가 마감되었습니다.", "same"),
  {
    path: "LeagueNavigation/PushApplyForm",
    params: application,
    shows: "반경 3km",
    guest: { shows: "로그인 후 이용할 수 있습니다." },
    expectedErrors: /of 401/,
  },
  { path: "LeagueNavigation/PushTerms", params: application, shows: "제1조", guest: "same" },
];
