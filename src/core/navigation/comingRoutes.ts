import type { Id } from "@/core/wire";

type Nothing = undefined;
type Nested<Params = object> = (Params & { screen?: string; params?: object }) | undefined;

/**
 * Root routes that screens open although the feature behind them is still to come. A feature that
 * registers its routes declares them in its own `routes.tsx` and takes them out of here.
 */
export interface ComingRoutes {
  PostsNavigation: Nested<{ board_idx?: Id; post_idx?: Id }>;

  CentersSearchNavigation: Nested<{ centerTo?: object }>;
  CentersNavigation: Nested<{ center_idx?: Id }>;
  CentersAppliesIndex: Nothing;
  ScoreInterlockTerms: Nothing;

  ClubsCreate: object | undefined;
  ClubsNavigation: Nested<{ club_idx?: Id }>;
  ClubsSearch: Nothing;
  ClubsIndex: object | undefined;

  MeetupNavigation: Nested<{ club_idx?: Id; game_idx?: Id }>;

  GamesCreate: object;
  GamesNavigation: Nested<{ club_idx?: Id; game_idx?: Id }>;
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
  PointShop: Nothing;
  BluepinHistory: Nested;
  Festival: { tabIdx: Id } | undefined;

  FaqIndex: Nothing;
  PostsCreate: object | undefined;
  IssuesIndex: Nothing;
  FreesIndex: Nothing;
  FreesSearch: Nothing;
  ReporterIndex: Nothing;
  BuysIndex: Nothing;
  BuysSearch: Nothing;
  VideosIndex: Nothing;
  VideosSearch: Nothing;
  SurveyIndex: Nothing;
  NoticesIndex: Nothing;
  PublicitiesIndex: Nothing;
  PublicitiesSearch: Nothing;
  EventsIndex: Nothing;
  EventsSearch: Nothing;
  CompetitionsIndex: Nothing;
  CompetitionsSearch: Nothing;
  TodaybestProducts: Nothing;
  TessavocategoryProducts: Nothing;
  ReportersSearch: Nothing;
  ReportersApply: Nothing;
  MarketNotifications: Nothing;

  QaNavigation: Nested<{ qa_idx?: Id }>;
  Profile: Nothing;
  ProfileEdit: object | undefined;
  Withdrawal: Nothing;
  PushesIndex: Nothing;
  FriendsIndex: object | undefined;
  FriendsSettings: Nothing;
  FriendsSearch: Nothing;
  UserLocationEdit: object | undefined;
  SearchKakaoPost: object;
  UsersPosts: object | undefined;

  MissionMain: Nothing;
  MissionShow: { missionId: Id } | { mission: object };
  MissionSoloRegist: object;

  PaymentNavigator: Nested;
  OrderNavigator: Nested;
  LessonNavigator: Nested;
  VoucherNavigator: Nested;
}
