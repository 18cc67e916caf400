import type { QueryKey } from "@tanstack/react-query";

import { queryClient } from "@/core/query";
import { pagedQuery, reloadFirstPage, type GetPage } from "@/ui/lists/paging";

/** Loads a list again from page 1 without the member having asked: a failure keeps the old rows. */
export function reloadQuietly<Row>(list: { queryKey: QueryKey; getPage: GetPage<Row> }): void {
  reloadFirstPage(queryClient, pagedQuery(list.queryKey, list.getPage)).catch(() => undefined);
}
