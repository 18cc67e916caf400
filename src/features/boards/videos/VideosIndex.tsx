/*
 * Lists the posts of the video board as VideoCard rows and leads to the search screen.
 */
import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { boardPages } from "@/features/posts/shared/board/queries";
import { useBoardPosts } from "@/features/posts/shared/board/useBoardPosts";

import { VideoCard } from "./VideoCard";

/**
 * Made once for the module, so each render passes the same object to useBoardPosts.
 */
const pages = boardPages(BOARD_ID.VIDEO, undefined, "board/movie/list");

export default function VideosIndex() {
  const list = useBoardPosts(pages);
  return (
    <BoardList
      list={list}
      hidesButtons="never"
      headerStyle={classes("pt-30 pb-20")}
      onSearch={() => navigate("VideosSearch")}
      renderItem={({ item }) => <VideoCard post={item} />}
    />
  );
}
