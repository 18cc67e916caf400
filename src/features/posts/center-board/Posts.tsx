/*
 * Shows the posts of one center's board with ways to search it and, for managers, to write on it.
 * The route brings the board, the center and its managers. Rows are separated by a thin bar, and
 * an empty board shows a notice instead.
 */
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { EmptyIcon } from "@/ui/icons/EmptyIcon";

import { BoardList } from "../shared/board/BoardList";
import { useBoardPosts } from "../shared/board/useBoardPosts";
import { useBoardReload } from "../shared/board/useBoardReload";
import { useWriteGate } from "../shared/writeGate";
import { CenterPostCard } from "./CenterPostCard";
import { centerBoardPages } from "./queries";
import type { PostsParams, PostsSearchParams } from "./types";

interface PostsProps {
  route: { params: PostsParams };
  navigation: { navigate: (screen: "PostsSearch", params: PostsSearchParams) => void };
}

/** A center's own board: everybody reads it, and its managers write. */
export default function Posts({ route, navigation }: PostsProps) {
  const { boardId, centerId, centerName, centerManagers } = route.params;
  // The same description serves the list and the reload, so both work on the same query key.
  const pages = centerBoardPages(boardId);
  const list = useBoardPosts(pages);
  useBoardReload(pages);
  const user = useUser();
  const asWriter = useWriteGate();

  // Ids may differ in type, so userId is turned into a string first: 12 matches "12". Without a
  // user or a list of managers the result is undefined, and the list then gets no write action.
  const isManager =
    user && centerManagers?.some(({ userId }) => String(userId) === user.member_idx);

  // Being a manager is not enough: the write gate decides whether the editor opens. The editor is
  // given the center along with the board, with an empty name where none is known.
  function write() {
    const center = { center_idx: centerId, center_name: centerName ?? "" };
    asWriter(() => navigate("PostsCreate", { board_idx: boardId, board_type: "center", center }));
  }

  return (
    <BoardList
      list={list}
      empty={<NoPosts />}
      onSearch={() => navigation.navigate("PostsSearch", { boardId })}
      onWrite={isManager ? write : undefined}
      ItemSeparatorComponent={Separator}
      renderItem={({ item }) => <CenterPostCard post={item} />}
    />
  );
}

function Separator() {
  return <View style={classes("h-2 my-8 bg-slate50")} />;
}

function NoPosts() {
  return (
    <View style={classes("align-center gap-40 py-120")}>
      <View style={classes("w-180 h-180 rounded-90 flex-center bg-slate50")}>
        <EmptyIcon type="print" fill={palette.gray200} />
      </View>
      <Base size={28} color={palette.gray200}>
        게시물이 없습니다.
      </Base>
    </View>
  );
}
