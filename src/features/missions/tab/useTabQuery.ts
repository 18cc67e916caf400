import { type QueryKey, useQuery, type UseQueryOptions } from "@tanstack/react-query";

import { useRefetchOnFocusChange } from "@/features/home/shared/useRefetchOnFocusChange";

/** A query that is read anew whenever the tab gains or loses the focus. */
export function useTabQuery<Data, Key extends QueryKey>(
  options: UseQueryOptions<Data, Error, Data, Key>,
) {
  const query = useQuery(options);
  useRefetchOnFocusChange(query.refetch);
  return query;
}
