import { getStateFromPath } from "@react-navigation/native";

import { config } from "@/core/config";
import { flash } from "@/core/utils/flash";
import { links } from "@/platform/links";
import { storage } from "@/platform/storage";

import { createConverter } from "./convert";

const { webHost, secondWebHost } = config.links;

const convert = createConverter({ webHost, kakaoKey: config.services.kakao.nativeKey });

/** Turns any link that reaches the app into an app link; keeps a referral code until sign-up sends it. */
export function convertUrlWebToApp(url: string): string {
  const { link, refCode } = convert(url);
  if (refCode !== undefined) void storage.set("ref_code", JSON.stringify(refCode));
  return link;
}

/** Ids come from outside and end up in request paths: anything but digits makes the path unknown. */
const path = (pattern: string) => pattern.replace(/:(\w+(?:_idx|Idx|Id))\b/g, ":$1(\\d+)");

/** Also names routes that are not registered yet: a link to one changes nothing. */
interface Paths {
  [route: string]: string | { path?: string; exact?: boolean; screens?: Paths };
}

const screens: Paths = {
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
  QaNavigation: path("qa/:qa_idx"),
  ChatsIndex: path("chat/:cr_idx"),
  CentersNavigation: {
    path: path("center/:center_idx"),
    screens: {
      PostsShow: { path: path("center/:center_idx/board/:board_idx/:post_idx"), exact: true },
    },
  },
  PaymentNavigator: { screens: { PaymentOrder: path("payment") } },
  LessonNavigator: {
    path: path("lesson"),
    screens: { Status: path("status/:classRegistId") },
  },
  TovrinLogin: path("tovrinlogin/:authToken"),
  LeagueNavigation: { screens: { Regist: path("league/:leagueId") } },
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

export const LinkingConfig = {
  prefixes: ["tovrin://", `https://${webHost}`, `https://dev-${webHost}`],
  config: { screens },

  async getInitialURL(): Promise<string | null> {
    const link = await links.initial();
    if (!link) return null;
    // The yearly summary needs its member signed in, which at a start is not so yet.
    return link.includes("record/summary") ? "tovrin://" : convertUrlWebToApp(link);
  },

  subscribe(listener: (url: string) => void): () => void {
    return links.subscribe((url) => listener(convertUrlWebToApp(url)));
  },
};

/** The navigation state that a link asks for; nothing when its path is unknown. */
export function stateOf(link: string) {
  const prefix = LinkingConfig.prefixes.find((prefix) => link.startsWith(prefix));
  if (prefix === undefined) return undefined;
  // No path of ours has a query: it would hand its screen parameters that the table does not know.
  const path = link.slice(prefix.length).replace(/^\/|\?.*/g, "");
  return path === "" ? undefined : getStateFromPath(path, LinkingConfig.config);
}

/** Opens a link that a screen, a banner or a push carries, inside the app or outside it. */
export async function redirectWebUrl(url: string): Promise<void> {
  const isSecondSite = secondWebHost !== "" && url.includes(secondWebHost);
  const isOwnPage = url.includes(webHost) && !isSecondSite;
  if (isOwnPage) {
    if (!(await links.open(convertUrlWebToApp(url))))
      throw new Error("The app cannot open its link");
  } else if (!(await links.open(url))) {
    flash("유효하지 않은 경로입니다");
  }
}
