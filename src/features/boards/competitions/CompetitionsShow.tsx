/*
 * Sets up the shared typed list for the competition board: its banner, its search screen, its
 * cards and the way to a new post. The order belongs to the caller and is passed through.
 */
import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { useWriteGate } from "@/features/posts/shared/writeGate";

import { TypedList } from "../typed/TypedList";
import type { TypedListProps } from "../typed/types";
import { CompetitionCard } from "./CompetitionCard";

export function CompetitionsShow({ order, changeOrder }: TypedListProps) {
  // Navigation to the form is handed over as a callback, so it happens only if the gate calls it.
  const asWriter = useWriteGate();

  return (
    <TypedList
      type="competitions"
      order={order}
      changeOrder={changeOrder}
      banner="COMPETITION_LIST_TOP"
      onSearch={() => navigate("CompetitionsSearch")}
      onWrite={() => asWriter(() => navigate("PostsCreate", { board_idx: BOARD_ID.COMPETITION }))}
      renderItem={({ item }) => <CompetitionCard post={item} style={classes("py-20")} />}
    />
  );
}
