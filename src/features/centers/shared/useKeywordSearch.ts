import { useRef, useState } from "react";
import { Keyboard } from "react-native";

import { useMutation } from "@/core/mutation";

import type { KeywordMatches, KeywordSearch } from "../types";
import { useSearchPosition } from "./useSearchPosition";

export interface Found<Row> extends KeywordMatches<Row> {
  searched: string;
}

/** A search by keyword from where the phone is, for `KeywordField` and `KeywordResults` to draw. */
export function useKeywordSearch<Row>(
  request: (search: KeywordSearch) => Promise<KeywordMatches<Row> | null>,
  options: { errorMessage?: false } = {},
) {
  const { isLocating, position, locate } = useSearchPosition();
  const [keyword, setKeyword] = useState("");
  const [isMissing, setMissing] = useState(false);
  const [found, setFound] = useState<Found<Row>>();
  const lastSubmitted = useRef("");
  // Not a query: each submission asks anew, and a failed one leaves the results before it.
  const { mutate, isPending } = useMutation({
    ...options,
    mutationFn: request,
    keyOf: (search) => search.keyword,
  });

  function submit() {
    const isEmpty = keyword.trim() === "";
    setMissing(isEmpty);
    if (isEmpty) return;
    Keyboard.dismiss();
    lastSubmitted.current = keyword;
    mutate(
      { keyword, ...position },
      {
        onSuccess(lists) {
          if (lastSubmitted.current === keyword) setFound({ ...lists, searched: keyword });
        },
      },
    );
  }

  return { isLocating, locate, keyword, setKeyword, isMissing, submit, isPending, found };
}
