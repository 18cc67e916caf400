import { queryOptions } from "@tanstack/react-query";

import { type ApiBody, apiClient } from "@/core/api/client";
import { now } from "@/core/clock";
import { queryClient } from "@/core/query";
import type { Id } from "@/core/wire";

import { normalizeCenter } from "./record";
import type { Center, CenterAnswer, CenterId, NewCenterRequest, PickedCenter } from "./types";

/** Reads a centre's full record past the cache. */
export async function readCenter(center_idx: number): Promise<Center> {
  type Answer = ApiBody<CenterAnswer>;
  const { data } = await apiClient.post<Answer, CenterId>("center/detail", { center_idx });
  return normalizeCenter(data, now());
}

/** A centre's full record. It is kept only while a screen shows it. */
export const centerQuery = (center_idx: number) =>
  queryOptions({
    queryKey: ["centers", center_idx],
    queryFn: () => readCenter(center_idx),
    gcTime: 0,
  });

/** Reads the centre again, and its board's configuration with it. A failure keeps the old record. */
export const fetchCenter = (center_idx: number) =>
  queryClient.invalidateQueries({ queryKey: centerQuery(center_idx).queryKey });

/**
 * Registers a centre that was requested in the picker, and sends nothing for any other. A form awaits
 * it in the `mutationFn` of its save, before or after its own request.
 */
export async function registerRequestedCenter(club_idx: Id, center?: PickedCenter): Promise<void> {
  if (center?.center_idx === "0" && "area1" in center) {
    await apiClient.post<unknown, NewCenterRequest>("center/res/insert", { club_idx, ...center });
  }
}
