import type { Id } from "@/core/wire";

type Nothing = undefined;
type Nested<Params = object> = (Params & { screen?: string; params?: object }) | undefined;

/**
 * Root routes that screens open although the feature behind them is still to come. A feature that
 * registers its routes declares them in its own `routes.tsx` and takes them out of here.
 */
export interface ComingRoutes {
  ClubsCreate: object | undefined;
  ClubsNavigation: Nested<{ club_idx?: Id }>;
  ClubsSearch: Nothing;
  ClubsIndex: object | undefined;

  MeetupNavigation: Nested<{ club_idx?: Id; game_idx?: Id }>;

  GamesCreate: object;
  GamesLpsCreate: object;
  GamesLpsEdit: object;

  LeagueNavigation: Nested<{ leagueId?: Id }>;

  RankingSearch: object | undefined;

  Goods: Nothing;
  Attendance: Nothing;
  LuckyDraw: { eventIdx: Id };
  LuckyDrawCard: object;
  LuckyDrawCardPick: object;
  LuckyDrawPin: object;
  SecondChallenge: { eventIdx: Id };
  SecondChallengeTimer: object;
  SecondChallengeReward: object;
  SecondChallengeTessavo: object;
  SecondChallengePin: object;
  PointShop: Nested;
  BluepinHistory: Nested;
  Festival: { tabIdx: Id } | undefined;

  TodaybestProducts: Nothing;
  TessavocategoryProducts: Nothing;

  QaNavigation: Nested<{ qa_idx?: Id }>;
  Profile: Nothing;
  ProfileEdit: object | undefined;
  Withdrawal: Nothing;
  PushesIndex: Nothing;
  FriendsIndex: object | undefined;
  FriendsSettings: Nothing;
  FriendsSearch: Nothing;
  UsersPosts: object | undefined;

  MissionMain: Nothing;
  MissionShow: { missionId: Id } | { mission: object };
  MissionSoloRegist: object;

  PaymentNavigator: Nested;
  OrderNavigator: Nested;
  LessonNavigator: Nested;
  VoucherNavigator: Nested;
}
