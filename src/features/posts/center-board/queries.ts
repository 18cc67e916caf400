import type { Id } from "@/core/wire";

import { boardPages, type PostPages } from "../shared/board/queries";

/** The search opens on the same posts, but pages through them by itself. */
export const centerBoardPages = (boardId: Id): PostPages => ({
  ...boardPages(boardId, { search: "", search_type: "all" }),
  queryKey: boardPages(boardId).queryKey,
});
