import { queryOptions } from "@tanstack/react-query";

import { apiClientV2 } from "../api/client";
import type { MissionInfo } from "../store/types";
import { isHiddenToday } from "../utils/popups";

export const SOLO_POPUP = "practiceSoloModal";

const isRunning = ({ progress }: MissionInfo) => progress === "open" || progress === "new";

/** The solo contest to offer; null when none is running or the member has hidden the offer for today. */
export const soloOfferQuery = () =>
  queryOptions({
    queryKey: ["missions", "solo", "offer"],
    queryFn: async () => {
      const [{ data: missions }, isHidden] = await Promise.all([
        apiClientV2.get<MissionInfo[]>("missions?type=solo&page=1"),
        isHiddenToday(SOLO_POPUP),
      ]);
      return isHidden ? null : (missions.find(isRunning) ?? null);
    },
    // Every visit of the dashboard searches again.
    gcTime: 0,
  });
