/*
 * Describes the plain board searches in one table and runs them through one component. An entry
 * mixes what `useBoardSearch` needs, such as the board and the searchable fields, with what
 * `BoardSearch` needs to draw it, so `PlainSearch` passes the same entry to both. A new entry
 * becomes a valid `board` without further typing.
 */
import { BOARD_ID } from "@/core/boards";
import { classes } from "@/core/styles";
import { BoardSearch, type BoardSearchLook } from "@/features/posts/shared/board/BoardSearch";
import { useBoardSearch } from "@/features/posts/shared/board/useBoardSearch";
import type { BoardSearchOptions } from "@/features/posts/shared/board/useBoardSearch";
import { FreeCard } from "@/features/posts/shared/FreeCard";
import { EventCard } from "@/ui/cards/EventCard";

import { CompetitionCard } from "../competitions/CompetitionCard";
import { PublicityCard2 } from "../publicity/PublicityCard2";
import { ReporterRow } from "../reporters/ReporterRow";
import { VideoCard } from "../videos/VideoCard";

const withCenter = ["center_name", "all", "title", "content"] as const;
const row = classes("py-20");

/**
 * `satisfies` checks the entries and gives `card` its type, yet keeps the exact keys. Annotating
 * the table as a `Record<string, …>` would widen `SearchedBoard` to any string.
 */
const boards = {
  free: {
    boardId: BOARD_ID.FREE,
    banner: "FREE_SEARCH_TOP",
    renderCard: (card) => <FreeCard {...card} />,
  },
  events: {
    boardId: BOARD_ID.EVENT,
    types: withCenter,
    renderCard: (card) => <EventCard {...card} style={row} />,
  },
  competitions: {
    boardId: BOARD_ID.COMPETITION,
    types: withCenter,
    renderCard: (card) => <CompetitionCard {...card} style={row} />,
  },
  publicity: {
    boardId: BOARD_ID.PUBLICITY,
    // The index matters because the line is drawn above a card: the first one has nothing to be
    // divided from.
    renderCard: (card, index) => (
      <PublicityCard2
        {...card}
        style={classes(index === 0 ? "pt-10 pb-30" : "py-30 border-top-2 border-slate50")}
      />
    ),
  },
  reporters: {
    boardId: BOARD_ID.REPORTER,
    isGrey: true,
    renderCard: (card) => <ReporterRow {...card} />,
  },
  videos: {
    boardId: BOARD_ID.VIDEO,
    path: "board/movie/list",
    renderCard: (card) => <VideoCard {...card} />,
  },
} satisfies Record<string, BoardSearchOptions & BoardSearchLook>;

export type SearchedBoard = keyof typeof boards;

export function PlainSearch({ board }: { board: SearchedBoard }) {
  const search = useBoardSearch(boards[board]);
  return <BoardSearch {...boards[board]} search={search} />;
}
