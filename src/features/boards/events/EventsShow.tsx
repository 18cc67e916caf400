/*
 * Fits the shared typed list to the event board, with its own banner, search screen and cards. The
 * order and its setter come from the caller and go on unchanged.
 */
import { BOARD_ID } from "@/core/boards";
import { navigate } from "@/core/navigation/navigate";
import { classes } from "@/core/styles";
import { useWriteGate } from "@/features/posts/shared/writeGate";
import { EventCard } from "@/ui/cards/EventCard";

import { TypedList } from "../typed/TypedList";
import type { TypedListProps } from "../typed/types";

export function EventsShow({ order, changeOrder }: TypedListProps) {
  // Writing goes through this gate: the list's button passes it the navigation instead of
  // navigating itself.
  const asWriter = useWriteGate();

  return (
    <TypedList
      type="events"
      order={order}
      changeOrder={changeOrder}
      banner="EVENT_LIST_TOP"
      onSearch={() => navigate("EventsSearch")}
      onWrite={() => asWriter(() => navigate("PostsCreate", { board_idx: BOARD_ID.EVENT }))}
      renderItem={({ item }) => <EventCard post={item} style={classes("py-20")} />}
    />
  );
}
