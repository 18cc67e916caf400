import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";

import type { LegalText, TermsAnswer } from "../types";

/** A legal text as HTML; empty when the answer holds none. */
export const termsQuery = (type: LegalText) =>
  queryOptions({
    queryKey: ["auth", "terms", type],
    async queryFn() {
      const options = { params: { type } };
      const { data } = await apiClientV2.get<TermsAnswer | undefined>("/auth/terms", options);
      return data?.contents ?? "";
    },
    staleTime: Infinity,
  });
