/*
 * Shows the issue posts as a two-column list of cards. The same issuePages object goes to the hook
 * that loads the posts and to the one that handles reloading, so both work on one query.
 */
import { View } from "react-native";

import { classes } from "@/core/styles";
import { BoardList } from "@/features/posts/shared/board/BoardList";
import { useBoardPosts } from "@/features/posts/shared/board/useBoardPosts";
import { useBoardReload } from "@/features/posts/shared/board/useBoardReload";

import { IssueCard } from "./IssueCard";
import { issuePages } from "./queries";

export default function IssuesIndex() {
  const list = useBoardPosts(issuePages);
  useBoardReload(issuePages);

  // Even indexes sit at the left edge and odd ones at the right, which leaves the spare width
  // between the columns.
  return (
    <BoardList
      list={list}
      numColumns={2}
      renderItem={({ item, index }) => (
        <View style={classes(`pt-30 ${index % 2 ? "align-flex-end" : "align-flex-start"}`)}>
          <IssueCard post={item} />
        </View>
      )}
    />
  );
}
