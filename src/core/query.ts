import { focusManager, QueryClient } from "@tanstack/react-query";
import { AppState } from "react-native";

import { V2_NO_ANSWER } from "@/core/api/client";
import { httpStatusOf } from "@/core/api/connection";

/** Another attempt helps when the server was out of reach or failed, not when it refused. */
function isWorthRetrying(error: unknown): boolean {
  return error === undefined || error === V2_NO_ANSWER || (httpStatusOf(error) ?? 0) >= 500;
}

/**
 * The one cache of server data. Data is out of date the moment it arrives: each screen asks anew.
 * `isError` tells a failure, not `error`: that one is undefined where no answer came.
 */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      retry: (failures, error) => failures < 1 && isWorthRetrying(error),
      // By default a browser that is offline pauses requests, where a phone lets them fail.
      networkMode: "always",
    },
    mutations: { networkMode: "always" },
  },
});

// Queries on screen refetch when the app returns. By itself the cache notices that only in browsers.
focusManager.setEventListener((setFocused) => {
  const subscription = AppState.addEventListener("change", (state) =>
    setFocused(state !== "background"),
  );
  return () => subscription?.remove();
});

/**
 * Where server data lives in the cache. A key reaches every key that begins with it. Ids are numbers:
 * an id as text names another entry.
 */
export const QUERY_KEY = {
  HOME: {
    POSTS: {
      all: ["home", "posts"],
      lists: (section: "notice" | "event" | "competition" | "publicity") => [
        "home",
        "posts",
        section,
      ],
    },
  },
  USERS: {
    POSTS: {
      summary: ["users", "posts", "summary"],
      lists: (filter: { type: "posts" | "comments" | "posts-liked"; boardId?: number }) => [
        "users",
        "posts",
        filter,
      ],
    },
  },
  USER_LOCATION: ["users", "locations"],
  /** The lists of posts: a change of a post looks for it in all of them. */
  BOARDS: ["boards"],
  MARKET_KEYWORDS: ["market", "keywords"],
  PUSHES: { GENERAL: ["pushes", "general"], KEYWORD: ["pushes", "keyword"] },
  LEAGUES: (id: number) => ({
    ROOT: ["leagues", id],
    REGISTER: {
      ROOT: ["leagues", id, "register"],
      status: ["leagues", id, "register", "status"],
    },
    IS_ADMIN: ["leagues", id, "is-admin"],
    FINAL_GROUP: (member: { groupMemberId?: number }) => ["leagues", id, "final-group", member],
    GROUPS: {
      all: ["leagues", id, "groups"],
      lists: (groupId: number) => ({
        MY: ["leagues", id, "groups", groupId, "my"],
        MEMBERS_ALL: ["leagues", id, "groups", groupId, "members"],
        MEMBERS: (sort: string) => ["leagues", id, "groups", groupId, "members", { sort }],
        SETTING_ALL: ["leagues", id, "groups", groupId, "setting"],
        SETTING: (filter: { keyword: string; sort: string }) => [
          "leagues",
          id,
          "groups",
          groupId,
          "setting",
          filter,
        ],
      }),
    },
  }),
  CLUB: (id: number) => ({
    ROOT: ["clubs", id],
    SUMMARY: { MEMBERS: ["clubs", id, "summary", "members"] },
    MEMBERS: {
      ROOT: ["clubs", id, "members"],
      lists: (keyword: string) => ["clubs", id, "members", keyword],
      // Longer than the key of a list, or a search for "requests" would share its entry.
      REQUESTS: ["clubs", id, "members", "requests", "all"],
    },
    GAME: (gameId: number) => ({
      ROOT: ["clubs", id, "games", gameId],
      MEMBERS_ALL: ["clubs", id, "games", gameId, "members"],
      MEMBERS: (filter: { choice?: "T" | "F" }) => [
        "clubs",
        id,
        "games",
        gameId,
        "members",
        filter,
      ],
      COMMENTS: ["clubs", id, "games", gameId, "comments"],
      COMMENT_COUNT: ["clubs", id, "games", gameId, "comments", "count"],
      LIKES: ["clubs", id, "games", gameId, "likes"],
      RANKS: ["clubs", id, "games", gameId, "ranks"],
      RECORDS_ALL: ["clubs", id, "games", gameId, "records"],
      RECORDS: (sort: string) => ["clubs", id, "games", gameId, "records", { sort }],
    }),
    GAMES: {
      all: ["clubs", id, "games"],
      lists: (filter: { year?: number; type: number | null }) => ["clubs", id, "games", filter],
      YEARS: ["clubs", id, "games", "years"],
      RECENT: ["clubs", id, "games", "recent"],
    },
    RECORDS: {
      all: ["clubs", id, "records"],
      lists: (filter: {
        orderBy: string;
        startedAt?: string;
        endedAt?: string;
        isTotal?: boolean;
        limit: number;
      }) => ["clubs", id, "records", filter],
      YEARS: ["clubs", id, "records", "years"],
    },
    POSTS: {
      ALL: ["clubs", id, "posts"],
      lists: (filter: { boardId?: number }) => ["clubs", id, "posts", filter],
      TABS: ["clubs", id, "posts", "tabs"],
    },
    POPUP: ["clubs", id, "popup"],
    HANDICAPS: ["clubs", id, "handicaps"],
    ADMIN: {
      BOARDS: { CONFIGS: ["clubs", id, "admin", "boards", "config", "list"] },
      HANDICAP: { SETTING: ["clubs", id, "admin", "handicap", "setting"] },
    },
  }),
  CLUBS: {
    /** Reaches all that is known of any club. */
    all: ["clubs"],
    lists: (filter: {
      type?: string;
      latitude?: number;
      longitude?: number;
      location?: string;
      order?: string;
      sort?: string;
    }) => ["clubs", filter],
  },
  RECORDS: {
    SUMMARIES: ["records", "summary"],
    SUMMARY: (memberId: number) => ["records", "summary", memberId],
  },
  /** The lists that say whom the member follows: a change of that looks for the friend in all of them. */
  FOLLOWS: ["follows"],
  RANKINGS: ["rankings"],
  INQUIRIES: {
    all: ["inquiries"],
    lists: (filter: { hasAnswer?: boolean }) => ["inquiries", filter],
  },
};
