/*
 * Shows the free board with its search and its button for a new post.
 */
import { BOARD_ID } from "@/core/boards";
import { haptics } from "@/core/haptics";
import { navigate } from "@/core/navigation/navigate";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { boardPages } from "@/features/posts/shared/board/queries";
import { useBoardPosts } from "@/features/posts/shared/board/useBoardPosts";
import { useBoardReload } from "@/features/posts/shared/board/useBoardReload";
import { FreeCard } from "@/features/posts/shared/FreeCard";
import { useWriteGate } from "@/features/posts/shared/writeGate";

/**
 * Created once for the module, so the list and the reload work on the same pages, and a render
 * does not build new ones.
 */
const pages = boardPages(BOARD_ID.FREE);

export default function FreesIndex() {
  const list = useBoardPosts(pages);
  useBoardReload(pages);
  const asWriter = useWriteGate();

  function write() {
    // The haptic answers the tap itself: it comes before the gate, whatever that decides, and is
    // not waited for.
    void haptics.impact("light");
    asWriter(() => navigate("PostsCreate", { board_idx: BOARD_ID.FREE }));
  }

  return (
    <BoardList
      list={list}
      banner="FREE_LIST_TOP"
      onSearch={() => navigate("FreesSearch")}
      onWrite={write}
      renderItem={({ item }) => <FreeCard post={item} />}
    />
  );
}
