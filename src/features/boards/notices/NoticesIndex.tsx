/*
 * Shows the notice board as a plain list without pull to refresh. The page description is built
 * once at module level, so each render hands the same object to the hook.
 */
import { BOARD_ID } from "@/core/boards";
import { classes } from "@/core/styles";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { boardPages } from "@/features/posts/shared/board/queries";
import { useBoardPosts } from "@/features/posts/shared/board/useBoardPosts";

import { NoticeCard } from "./NoticeCard";

const pages = boardPages(BOARD_ID.NOTICE);

export default function NoticesIndex() {
  const list = useBoardPosts(pages);
  // The line above a row is skipped for index 0, so lines appear only between rows.
  return (
    <BoardList
      list={list}
      refreshable={false}
      renderItem={({ item, index }) => (
        <NoticeCard post={item} style={index > 0 && classes("border-top-2 border-gray100")} />
      )}
    />
  );
}
