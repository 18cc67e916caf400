/*
 * Shows a member the posts of a club under a row of board chips, and any other visitor the
 * NonClubMember view. The tabs query supplies the chips, the picked id is kept in state, and the
 * board found for it decides which list is loaded and whether the write button appears.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { SLOW_REFRESH } from "@/ui/lists/useRefreshing";

import { EmptyTab } from "../games/EmptyTab";
import { NonClubMember } from "../join/NonClubMember";
import type { Club } from "../types";
import { BoardChips } from "./BoardChips";
import { ClubPostCard } from "./ClubPostCard";
import { boardTabsQuery, useClubPosts } from "./queries";

/** The boards tab of a club. */
export function Boards({ club }: { club: Club }) {
  return club.my?.isMyClub ? <ClubPostLists club={club} /> : <NonClubMember club={club} />;
}

/**
 * Stands for no filter: its undefined id equals the initial pickedId and makes useClubPosts ask
 * for all boards.
 */
const allBoards = { id: undefined, name: "전체", isAccess: true, isWrite: true };

function ClubPostLists({ club }: { club: Club }) {
  // While the tabs load, or if they fail, this is empty: no chips are drawn and the posts of all
  // boards show.
  const { data: tabs = [] } = useQuery(boardTabsQuery(club.id));
  const [pickedId, setPickedId] = useState<number>();
  const boards = [
    allBoards,
    ...tabs.map((tab) => ({ ...tab, id: tab.boardId, name: tab.boardName })),
  ];
  // The picked board may have been closed to the member since.
  const board = boards.find(({ id, isAccess }) => id === pickedId && isAccess) ?? allBoards;
  // Takes board.id and not pickedId, so that chips, posts and write button fall back to all boards
  // together.
  const posts = useClubPosts({ clubId: club.id, boardId: board.id });

  const write = () => navigate(["ClubsNavigation", "BoardsCreate"], { club_idx: String(club.id) });

  // The key on BoardList remounts it for each board, so no state inside it carries over from the
  // last one.
  return (
    <View style={classes("flex")}>
      {tabs.length > 0 && (
        <BoardChips
          boards={boards}
          chosenId={board.id}
          onPress={({ id, isAccess }) =>
            isAccess ? setPickedId(id) : flash("해당 게시판에 권한이 없습니다.")
          }
        />
      )}
      <BoardList
        key={board.id}
        list={posts}
        renderItem={({ item }) => <ClubPostCard clubId={club.id} post={item} />}
        empty={
          <EmptyTab
            icon="print"
            circle="slate50"
            title="게시물이 없습니다."
            hint={"멤버들과 소통하는 게시판입니다.\n클럽 첫글을 써보세요!!"}
          />
        }
        minRefreshTime={SLOW_REFRESH}
        hidesButtons="scrolling-down-and-at-end"
        onWrite={board.isWrite ? write : undefined}
      />
    </View>
  );
}
