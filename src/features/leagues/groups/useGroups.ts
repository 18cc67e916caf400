import { useQuery } from "@tanstack/react-query";
import { useState } from "react";

import { groupsQuery } from "./queries";

/** A competition's groups and the selected one, which stays selected while it is in the list. */
export function useGroups(leagueId: number, firstGroupId?: number) {
  const query = useQuery({ ...groupsQuery(leagueId), enabled: leagueId > 0 });
  const [choice, setChoice] = useState<{ id: number; insteadOf?: number }>();
  const groups = query.data ?? [];
  // A screen that is opened again for another group shows that one.
  const chosenId = choice?.insteadOf === firstGroupId ? choice?.id : undefined;
  const find = (groupId?: number) => groups.find(({ id }) => id === groupId);

  return {
    query,
    groups,
    group: find(chosenId) ?? find(firstGroupId) ?? groups[0],
    select: ({ id }: { id: number }) => setChoice({ id, insteadOf: firstGroupId }),
  };
}
