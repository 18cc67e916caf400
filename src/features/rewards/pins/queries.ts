/*
 * Loads the pin statements page by page, as one cached list for each tab, year and month. The
 * tab's name selects both the endpoint and, through a type map, the kind of row.
 */
import { apiClientV2 } from "@/core/api/client";
import { queryClient } from "@/core/query";
import { useInfiniteList } from "@/ui/lists/useInfiniteList";

import type {
  BluepinPaymentStatement,
  BluepinRewardStatement,
  BluepinUsageStatement,
} from "../types";

export interface Statements {
  Charge: BluepinPaymentStatement;
  Free: BluepinRewardStatement;
  Paid: BluepinUsageStatement;
}

const paths = {
  Charge: "/payments/bluepin/statements",
  Free: "/bluepin/reward/statements",
  Paid: "/bluepin/usage/statements",
};

const STATEMENTS = ["pins", "statements"];

/**
 * Query keys match by prefix, so this reaches the lists of each tab and month. With
 * `cancelRefetch` false, a refetch already under way is left to finish instead of being started
 * over.
 */
export const invalidateStatements = () =>
  void queryClient.invalidateQueries({ queryKey: STATEMENTS }, { cancelRefetch: false });

export function useStatements<Tab extends keyof Statements>(tab: Tab, year: number, month: number) {
  return useInfiniteList({
    queryKey: [...STATEMENTS, tab, year, month],
    // A null body counts as an empty page. The third row of page 2 gets the place "2-2", unique
    // within the list.
    async getPage(page) {
      const { data } = await apiClientV2.get<Statements[Tab][] | null>(
        `${paths[tab]}?page=${page}&year=${year}&month=${month}`,
      );
      // Statements have no id, and two may be alike in everything.
      return (data ?? []).map((statement, index) => ({ place: `${page}-${index}`, statement }));
    },
    idOf: ({ place }) => place,
  });
}
