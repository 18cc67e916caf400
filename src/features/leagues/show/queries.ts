/*
 * Asks whether the member may manage a competition, and gets its groups by a single request or by
 * a lasting event stream.
 */
import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "@/core/api/client";
import { config } from "@/core/config";
import { QUERY_KEY } from "@/core/query";
import type { Id } from "@/core/wire";
import { openEventStream } from "@/platform/events";

export const isAdminQuery = (id: number) =>
  queryOptions({
    queryKey: QUERY_KEY.LEAGUES(id).IS_ADMIN,
    // Boolean() makes an empty answer false, where undefined would fail the query.
    queryFn: async () => Boolean((await apiClientV2.get(`/leagues/${id}/is-admin`)).data),
  });

export const fetchGroups = async (id: number, signal: AbortSignal) =>
  (await apiClientV2.get<unknown>(`/leagues/${id}/groups`, { signal })).data;

/** Each message is the whole list of groups as JSON. Returns how to close the stream. */
export function streamGroups(id: number, memberId: Id, onMessage: (data: string) => void) {
  // A host that ends in a slash would otherwise give "//leagues".
  const host = config.apiv2.host.replace(/\/+$/, "");
  return openEventStream(`${host}/leagues/${id}/groups/stream?memberId=${memberId}`, {
    headers: { apikey: config.apikey },
    onMessage,
  });
}
