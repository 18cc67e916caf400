/*
 * Searches a single center board: the hook keeps the search for the board id in the route, and
 * each result is drawn as a FreeCard.
 */
import { BoardSearch } from "../shared/board/BoardSearch";
import { useBoardSearch } from "../shared/board/useBoardSearch";
import { FreeCard } from "../shared/FreeCard";
import type { PostsSearchParams } from "./types";

export default function PostsSearch({ route }: { route: { params: PostsSearchParams } }) {
  const search = useBoardSearch({ boardId: route.params.boardId, opensOnBoard: true });
  return <BoardSearch search={search} renderCard={(card) => <FreeCard {...card} />} />;
}
