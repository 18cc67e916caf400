import { apiClientV2 } from "@/core/api/client";
import type { Id } from "@/core/wire";

import type { DrawEntry, DrawEntryAnswer, DrawWinner } from "../types";

/** Without `entry`, as in the festival, it is one entry. */
export const postDrawEntry = async (id: Id, entry?: DrawEntry): Promise<DrawEntryAnswer> =>
  (await apiClientV2.post<DrawEntryAnswer | null, DrawEntry>(`draw/${id}/apply`, entry)).data ?? {};

/** Empty until the winners are announced. */
export const fetchDrawWinners = async (id: Id): Promise<DrawWinner[]> =>
  (await apiClientV2.get<DrawWinner[] | null>(`draw/${id}/winners`)).data ?? [];
