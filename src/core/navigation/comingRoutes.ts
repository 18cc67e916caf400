import type { Id } from "@/core/wire";

type Nothing = undefined;
type Nested<Params = object> = (Params & { screen?: string; params?: object }) | undefined;

/**
 * Root routes that screens open although the feature behind them is still to come. A feature that
 * registers its routes declares them in its own `routes.tsx` and takes them out of here.
 */
export interface ComingRoutes {
  MeetupNavigation: Nested<{ club_idx?: Id; game_idx?: Id }>;

  LeagueNavigation: Nested<{ leagueId?: Id }>;

  SecondChallenge: { eventIdx: Id; rewardType?: string };
  SecondChallengeTimer: object;
  SecondChallengeReward: object;
  SecondChallengeTessavo: object;
  SecondChallengePin: object;

  QaNavigation: Nested<{ qa_idx?: Id }>;
  Profile: Nothing;
  ProfileEdit: object | undefined;
  Withdrawal: Nothing;
  PushesIndex: Nothing;
  FriendsIndex: object | undefined;
  FriendsSettings: Nothing;
  FriendsSearch: Nothing;
  UsersPosts: object | undefined;

  MissionSoloRegist: object;

  PaymentNavigator: Nested;
  OrderNavigator: Nested;
  LessonNavigator: Nested;
  VoucherNavigator: Nested;
}
