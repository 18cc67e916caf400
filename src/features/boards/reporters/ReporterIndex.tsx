/*
 * Shows the reporters' board as a list with ways to search and to write. `reporterPages` supplies
 * both the key and the page loader, and the rows are drawn by `ReporterRow`. Searching opens its
 * screen directly, while writing passes through `asMember` first.
 */
import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { useMemberAction } from "@/core/session/useMemberAction";
import { classes } from "@/core/styles";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { useBoardPosts } from "@/features/posts/shared/board/useBoardPosts";
import { useBoardReload } from "@/features/posts/shared/board/useBoardReload";
import { JOIN_FIRST } from "@/features/posts/shared/writeGate";

import { reporterPages } from "./queries";
import { ReporterRow } from "./ReporterRow";

export default function ReporterIndex() {
  const list = useBoardPosts(reporterPages);
  // Takes the same `reporterPages` as the list above; with another key the reload would concern
  // different data.
  useBoardReload(reporterPages);
  const asMember = useMemberAction(JOIN_FIRST);

  return (
    <BoardList
      list={list}
      style={classes("bg-slate50")}
      contentContainerStyle={classes("px-0")}
      headerStyle={classes("px-30 pb-20 bg-white")}
      onSearch={() => navigate("ReportersSearch")}
      onWrite={() => asMember(() => navigate("PostsCreate", { board_idx: BOARD_ID.REPORTER }))}
      getItemType={(post) => post.is_notice}
      renderItem={({ item }) => <ReporterRow post={item} />}
    />
  );
}
