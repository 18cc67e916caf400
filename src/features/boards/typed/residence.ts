import type { UserLocationData } from "@/core/store/types";

import type { ListOrder } from "./types";

export const hasResidence = (location: UserLocationData | null): boolean =>
  Boolean(location?.residence?.dong);

interface IndexState {
  order: ListOrder;
  isPromptOpen: boolean;
}

/** How a board opens for somebody who lives and plays there. Without a record the prompt stays as it is. */
export function stateFor(location: UserLocationData | null, wasPromptOpen: boolean): IndexState {
  return {
    order: hasResidence(location) ? "location" : "latest",
    isPromptOpen: location ? location.center?.length === 0 : wasPromptOpen,
  };
}
