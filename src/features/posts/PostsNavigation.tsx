/*
 * Opens one post in a stack of its own, with a screen to read it and one to edit it. The board and
 * post ids are parsed from the route's parameters before the stack is built, and the stack hands
 * them on to its screens.
 */
import type { StackScreenProps } from "@react-navigation/stack";

import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { parseId } from "@/core/wire";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";
import { ListNotice } from "@/ui/lists/ListNotice";

import type { PostsStackRoutes } from "./routes";
import { Show } from "./show/Show";

type EditProps = StackScreenProps<PostsStackRoutes, "Edit">;

const Stack = createStack<PostsStackRoutes>({
  analyticsScreenPrefix: "Post",
  screens: {
    Show: { screen: Show, options: { headerShown: false } },
    Edit: { screen: lazyScreen<EditProps>(() => import("./editor/Edit")) },
  },
});

export default function PostsNavigation({ route, navigation }: RootScreenProps<"PostsNavigation">) {
  const boardId = parseId(route.params?.board_idx);
  const postId = parseId(route.params?.post_idx);

  // Both ids are needed: a valid board with an unusable post id still ends here. Past this check
  // neither can be undefined, which the stack below relies on.
  if (boardId === undefined || postId === undefined) {
    return (
      <>
        <NewTab navigation={navigation} />
        <ListNotice kind="failed">존재하지 않는 게시물입니다.</ListNotice>
      </>
    );
  }
  return <Stack ids={{ boardId, postId }} params={route.params} />;
}
