/*
 * Registers the board screens with the navigation. `BoardsRoutes` states which parameters a route
 * takes, and `boardsRoutes` gives the screen and header options for the same names; the two are
 * tied by `keyof`, so neither can gain a route alone. Screens sit behind dynamic imports, and the
 * imports from the search and typed folders are types only, which keeps their code out of this
 * module.
 */
import type { RootRoute } from "@/core/navigation/rootRoute";
import type { Id } from "@/core/wire";
import type { CenterSummary } from "@/features/centers/types";
import type { NewPostParams } from "@/features/posts/types";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyComponent, lazyScreen } from "@/ui/lazyScreen";

import type { SearchedBoard } from "./search/searches";
import type { BoardType } from "./typed/types";

/**
 * `undefined` alone marks a route that takes no parameters, and a union with `undefined` one that
 * can be opened with or without them.
 */
interface BoardsRoutes {
  NoticesIndex: undefined;
  IssuesIndex: undefined;
  VideosIndex: undefined;
  /** `guide` opens it on the manual. */
  FaqIndex: { guide?: boolean } | undefined;
  /**
   * Not optional: a survey can't be opened without saying which one.
   */
  SurveyIndex: { pg_idx: Id };
  ReporterIndex: undefined;
  /** The centre is what the centre picker hands back. */
  ReportersApply: { center?: CenterSummary } | undefined;
  PostsCreate: NewPostParams;
  FreesIndex: undefined;
  FreesSearch: undefined;
  EventsSearch: undefined;
  BuysSearch: undefined;
  CompetitionsSearch: undefined;
  PublicitiesSearch: undefined;
  ReportersSearch: undefined;
  VideosSearch: undefined;
  BuysIndex: undefined;
  EventsIndex: undefined;
  PublicitiesIndex: undefined;
  CompetitionsIndex: undefined;
  /** A `keyword` is registered as the screen opens. */
  MarketNotifications: { keyword?: string } | undefined;
}

declare global {
  namespace ReactNavigation {
    // Merges these routes into the global type that React Navigation reads, so its hooks know the
    // names and parameters. This has to be an interface, since a type alias can't be merged.
    interface RootParamList extends BoardsRoutes {}
  }
}

/**
 * Builds a search screen bound to one board, in the default-export shape that a lazy import
 * expects: `searchOf("free")` ends up rendering `<PlainSearch board="free" />`. Call it at module
 * level, as the table below does. Called during a render, it would make a new component type each
 * time, and React would remount the screen and lose the typed text.
 */
const searchOf = (board: SearchedBoard) =>
  lazyScreen(async () => {
    const { PlainSearch } = await import("./search/searches");
    return { default: () => <PlainSearch board={board} /> };
  });

/**
 * Does the same for the boards that share `TypedBoardIndex`. The type needn't match the route's
 * name: "BuysIndex" passes "markets".
 */
const indexOf = (type: BoardType) =>
  lazyScreen(async () => {
    const { TypedBoardIndex } = await import("./typed/TypedBoardIndex");
    return { default: () => <TypedBoardIndex type={type} /> };
  });

/**
 * Created once out here, so the header below can render again without remounting the button.
 */
const PushServiceButton = lazyComponent(() => import("./competitions/PushServiceButton"));

/**
 * A route added to `BoardsRoutes` without an entry here fails to compile, and so does an entry
 * without a route.
 */
export const boardsRoutes: Readonly<Record<keyof BoardsRoutes, RootRoute>> = {
  NoticesIndex: {
    screen: lazyScreen(() => import("./notices/NoticesIndex")),
    options: { title: "공지사항" },
  },
  IssuesIndex: {
    screen: lazyScreen(() => import("./issues/IssuesIndex")),
    options: { title: "핫이슈" },
  },
  VideosIndex: {
    screen: lazyScreen(() => import("./videos/VideosIndex")),
    options: { title: "볼링영상" },
  },
  FaqIndex: { screen: lazyScreen(() => import("./faq/FaqIndex")) },
  SurveyIndex: {
    screen: lazyScreen(() => import("./surveys/SurveyIndex")),
    options: { title: "설문조사" },
  },
  ReporterIndex: {
    screen: lazyScreen(() => import("./reporters/ReporterIndex")),
    options: { title: "리포터게시판" },
  },
  ReportersApply: { screen: lazyScreen(() => import("./reporters/ReportersApply")) },
  PostsCreate: { screen: lazyScreen(() => import("./create/PostsCreate")) },
  FreesIndex: {
    screen: lazyScreen(() => import("./free/FreesIndex")),
    options: { title: "자유게시판" },
  },
  FreesSearch: { screen: searchOf("free"), options: { title: "자유게시판" } },
  EventsSearch: { screen: searchOf("events"), options: { title: "이벤트게시판" } },
  BuysSearch: {
    screen: lazyScreen(() => import("./search/BuysSearch")),
    options: { title: "중고장터" },
  },
  CompetitionsSearch: { screen: searchOf("competitions"), options: { title: "대회게시판" } },
  PublicitiesSearch: { screen: searchOf("publicity"), options: { title: "클럽홍보" } },
  ReportersSearch: { screen: searchOf("reporters") },
  VideosSearch: { screen: searchOf("videos"), options: { title: "볼링영상" } },
  BuysIndex: { screen: indexOf("markets"), options: { title: "중고장터" } },
  EventsIndex: { screen: indexOf("events"), options: { title: "이벤트게시판" } },
  PublicitiesIndex: { screen: indexOf("publicity"), options: { title: "클럽홍보" } },
  CompetitionsIndex: {
    screen: indexOf("competitions"),
    options: {
      // A header of its own instead of a plain `title`, because this board puts a button at the
      // right.
      header: ({ navigation }) => (
        <NewTab navigation={navigation} title="대회게시판" right={<PushServiceButton />} />
      ),
    },
  },
  MarketNotifications: { screen: lazyScreen(() => import("./keywords/MarketNotifications")) },
};
