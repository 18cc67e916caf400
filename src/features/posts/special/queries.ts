import { queryOptions } from "@tanstack/react-query";

import { apiClient } from "@/core/api/client";

/** Succeeds while the server takes applications of reporters; asked once at every opening. */
export const recruitingQuery = () =>
  queryOptions({
    queryKey: ["posts", "recruiting"],
    queryFn: () => apiClient.post("reporter/detail").then(() => true),
    staleTime: Infinity,
    gcTime: 0,
  });
