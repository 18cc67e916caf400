import { getStateFromPath } from "@react-navigation/core";
import type { NavigationState, PartialState } from "@react-navigation/routers";

import { destinationOf, type Destination } from "./plan";

/** Ids come from outside and end up in request paths: anything but digits makes the path unknown. */
const path = (pattern: string) => pattern.replace(/:(\w+(?:_idx|Idx|Id))\b/g, ":$1(\\d+)");

interface Paths {
  [route: string]: string | { path?: string; exact?: boolean; screens?: Paths };
}

export const screens: Paths = {
  Main: {
    screens: {
      Home: path("main"),
      Mission: path("mission"),
      Dashboard: path("dashboard"),
      RankingIndex: path("ranking"),
      CentersIndex: path("center"),
    },
  },
  MembersShow: path("member/:member_idx"),
  PostsNavigation: path("board/:board_idx/:post_idx"),
  ClubsNavigation: {
    path: path("club/:club_idx"),
    screens: {
      BoardsNavigation: path("board/:board_idx/:post_idx"),
      AdminNavigation: path("admin"),
    },
  },
  GamesNavigation: path("club/:club_idx/game/:game_idx"),
  MeetupNavigation: path("club/:club_idx/meetup/:game_idx"),
  AuthNavigation: { path: path("auth"), screens: { Login: path("login") } },
  // The stack checks this id itself, and starts at its form without a valid one.
  QaNavigation: "qa/:qa_idx",
  ChatsIndex: path("chat/:cr_idx"),
  CentersNavigation: {
    path: path("center/:center_idx"),
    screens: {
      PostsShow: { path: path("center/:center_idx/board/:board_idx/:post_idx"), exact: true },
    },
  },
  PaymentNavigator: { screens: { PaymentOrder: path("payment") } },
  OrderNavigator: path("orders"),
  VoucherNavigator: path("vouchers"),
  LessonNavigator: {
    path: path("lesson"),
    screens: { Status: path("status/:classRegistId"), CashHistory: path("cash") },
  },
  TovrinLogin: path("tovrinlogin/:authToken"),
  // The form checks this id itself, and says that there is no such competition.
  LeagueNavigation: { screens: { Regist: "league/:leagueId" } },
  Attendance: path("attendance"),
  MissionShow: path("mission/:missionId"),
  LuckyDraw: path("luckydraw/:eventIdx"),
  SecondChallenge: path("secondchallenge/:eventIdx"),
  Festival: path("festival/:tabIdx"),
  Gallery: path("gallery/:section"),
  MyRecordSummary: path("record/summary/:memberId?"),
  UserLocationEdit: path("settings/locations"),
  BluepinHistory: {
    path: path("bluepin/history"),
    screens: { Charge: path("charge"), Free: path("free"), Paid: path("paid") },
  },
};

/** A route's own parameters, and those that lead a nested stack to its screen. */
function paramsOf(route: PartialState<NavigationState>["routes"][number]): object | undefined {
  const inner = route.state?.routes.at(-1);
  return inner ? { ...route.params, screen: inner.name, params: paramsOf(inner) } : route.params;
}

/** Where the path of a link leads, such as "club/7/admin". */
export function destinationOfPath(linkPath: string): Destination | undefined {
  // No path of ours has a query: it would hand its screen parameters that the table does not know.
  const bare = linkPath.replace(/^\/|\?.*/g, "");
  const route = bare === "" ? undefined : getStateFromPath(bare, { screens })?.routes.at(-1);
  return route && destinationOf([route.name], paramsOf(route));
}
