/*
 * Keeps the typed keyword apart from the submitted terms, so typing alone requests nothing.
 */
import { useQuery } from "@tanstack/react-query";
import { useState } from "react";

import { faqQuery } from "./queries";
import type { Faq, FaqTerms } from "./types";

export const CATEGORIES = [
  "회원가입/정보",
  "연습게임",
  "자동기록",
  "클럽",
  "볼링장",
  "기타",
] as const;

interface Found {
  entries: Faq[];
  /** The word to mark in the titles. */
  word: string;
  answeredAt: number;
}

/** The search among the questions. The last answer stays until another one has arrived. */
export function useFaqSearch() {
  const [keyword, setKeyword] = useState("");
  const [terms, setTerms] = useState<Required<FaqTerms>>({ keyword: "", category: CATEGORIES[0] });
  const query = useQuery(faqQuery(terms));

  const [found, setFound] = useState<Found>();
  // Sets state during render, which React repeats at once. Storing the answer's time makes the
  // condition false the next time, and so ends the loop.
  if (query.data && query.dataUpdatedAt !== found?.answeredAt)
    setFound({ entries: query.data, word: keyword, answeredAt: query.dataUpdatedAt });

  function search(next: typeof terms) {
    setKeyword(next.keyword);
    // Equal terms give the same query key and would fetch nothing, so a repeated search refetches
    // explicitly.
    if (next.keyword === terms.keyword && next.category === terms.category) void query.refetch();
    else setTerms(next);
  }

  return {
    keyword,
    category: terms.category,
    found,
    query,
    setKeyword,
    submit: () => search({ ...terms, keyword }),
    // A new category drops the keyword, in the field as well.
    chooseCategory: (category: string) => search({ keyword: "", category }),
  };
}
