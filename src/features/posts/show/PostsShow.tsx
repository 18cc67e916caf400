import type { StackScreenProps } from "@react-navigation/stack";

import { navigate } from "@/core/navigation/navigate";
import type { Id } from "@/core/wire";

import { PostScreen } from "./PostScreen";

type Routes = { PostsShow: { board_idx: Id; post_idx: Id; center_idx: Id; updated?: boolean } };

/** A post of a center's own board, in the center's stack. */
export default function PostsShow({ route, navigation }: StackScreenProps<Routes, "PostsShow">) {
  const { key, params } = route;
  const ids = { board_idx: String(params.board_idx), post_idx: String(params.post_idx) };
  const center = { center_idx: params.center_idx };

  // Opened by a link, the post is itself the first screen, and stays.
  const isFirst = navigation.getState().routes[0]?.key === key;

  return (
    <PostScreen
      isCenterBoard
      params={{ ...ids, updated: params.updated }}
      edit={() =>
        navigate(["CentersNavigation", "PostsEdit"], {
          board_type: "center",
          ...ids,
          ...center,
          center,
        })
      }
      reopen={isFirst ? undefined : () => navigation.popToTop()}
    />
  );
}
