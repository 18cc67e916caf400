/*
 * Lists the screens of a center's board: its posts, one post, the editor and the search.
 */
import type { RootRoute } from "@/core/navigation/rootRoute";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

/**
 * The parameters are known only as an object, so the name is checked at run time. A missing, empty
 * or non-string name gives "볼링장 게시판".
 */
function boardTitle(params: object = {}): string {
  const name = "centerName" in params && params.centerName;
  return `${typeof name === "string" && name ? name : "볼링장"} 게시판`;
}

/** They live in the stack of a center, to which the root navigator hands them. */
export const centerBoardScreens = {
  Posts: {
    screen: lazyScreen(() => import("./Posts")),
    options: {
      header: ({ navigation, route }) => (
        <NewTab navigation={navigation} title={boardTitle(route.params)} />
      ),
    },
  },
  PostsShow: {
    screen: lazyScreen(() => import("../show/PostsShow")),
    options: { headerShown: false },
  },
  PostsEdit: { screen: lazyScreen(() => import("../editor/Edit")) },
  PostsSearch: { screen: lazyScreen(() => import("./PostsSearch")) },
} satisfies Record<string, RootRoute>;
