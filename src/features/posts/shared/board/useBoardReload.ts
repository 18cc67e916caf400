import { useQueryClient } from "@tanstack/react-query";

import { pagedQuery, reloadFirstPage } from "@/ui/lists/paging";
import { useReloadFlag } from "@/ui/lists/useReloadFlag";

import type { PostPages } from "./queries";

/** Begins again at page 1 when the list comes into view after a post was changed elsewhere. */
export function useBoardReload<Row>({ queryKey, getPage }: PostPages<Row>): void {
  const client = useQueryClient();
  // Nobody asked for this load, so a failure just leaves the rows as they are.
  useReloadFlag("reloadBoard", () =>
    reloadFirstPage(client, pagedQuery(queryKey, getPage)).catch(() => {}),
  );
}
