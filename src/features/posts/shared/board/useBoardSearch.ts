import { useQueryClient } from "@tanstack/react-query";
import { useRef, useState } from "react";

import { messageOf } from "@/core/api/client";
import { flash } from "@/core/utils/flash";
import type { Id } from "@/core/wire";
import { pagedQuery, reloadFirstPage } from "@/ui/lists/paging";

import { boardPages, type BoardListPath } from "./queries";
import type { BoardSearchTerms, SearchType } from "./types";
import { useBoardPosts } from "./useBoardPosts";

export interface BoardSearchOptions {
  boardId: Id;
  path?: BoardListPath;
  /** The chips, from the left; the first one is chosen at the start. */
  types?: readonly [SearchType, ...SearchType[]];
  /** Lists the whole board until the first search. */
  opensOnBoard?: boolean;
  /** Drops the results as a search starts, and not only when it is answered. */
  clearsResults?: boolean;
  /** At every submit and chip press, whether or not a search follows. */
  onAttempt?: () => void;
  onChangeText?: (text: string) => void;
}

/** The state of a search screen. The results on show are those of the last search that was answered. */
export function useBoardSearch({
  boardId,
  path,
  types = ["all", "title", "content"],
  opensOnBoard = false,
  clearsResults = false,
  onAttempt,
  onChangeText,
}: BoardSearchOptions) {
  const client = useQueryClient();
  const [text, setText] = useState("");
  const [type, setType] = useState(types[0]);
  const [searched, setSearched] = useState<string | null>("");
  const [answered, setAnswered] = useState<BoardSearchTerms>();
  const [isSearching, setIsSearching] = useState(false);
  const latest = useRef<BoardSearchTerms>(undefined);
  const submitted = useRef("");

  // `run` loads the first page of a search; the list only adds the later ones.
  const pages = boardPages(boardId, answered ?? { search: "", search_type: "all" }, path);
  const list = useBoardPosts(pages, { enabled: opensOnBoard && !answered });

  async function run(terms: BoardSearchTerms) {
    latest.current = terms;
    setIsSearching(true);
    if (clearsResults) setAnswered(undefined);

    const { queryKey, getPage } = boardPages(boardId, terms, path);
    const failure = await reloadFirstPage(client, pagedQuery(queryKey, getPage)).catch(
      (error: unknown) => ({ error }),
    );
    if (latest.current !== terms) return;
    setIsSearching(false);
    if (failure) return flash(messageOf(failure.error));
    setAnswered(terms);
    setSearched(terms.search);
  }

  return {
    list,
    types,
    type,
    text,
    /** The word of the last answered search: "" before any, null after a submit without text. */
    searched,
    isSearching,
    /** False before the first answer, and after the results were dropped. */
    hasAnswer: answered !== undefined,
    changeText(next: string) {
      setText(next);
      onChangeText?.(next);
    },
    submit() {
      onAttempt?.();
      submitted.current = text;
      if (text === "") setSearched(null);
      else void run({ search: text, search_type: type });
    },
    /** Repeats the search, also one that has not been answered. */
    chooseType(next: SearchType) {
      setType(next);
      onAttempt?.();
      const search = submitted.current;
      if (search && text === "") setSearched(null);
      else if (search) void run({ search, search_type: next });
    },
  };
}

export type BoardSearchState = ReturnType<typeof useBoardSearch>;
