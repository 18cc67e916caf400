import { apiClientV2 } from "@/core/api/client";

import type { JoinAnswer } from "./types";

/** Links the member's account with the shop; true when it is linked. */
export async function getJoinTessavo(memberIdx: string): Promise<boolean> {
  const { data } = await apiClientV2.get<JoinAnswer | null>(
    `/tessavo/register?memberIdx=${memberIdx}`,
  );
  return Boolean(data?.result);
}
