/*
 * Loads the centre named by the stack's id and hands it to the form once it is there. The form
 * copies what it needs into its own state, so fresh data alone does not refill it; reopen
 * therefore resets the query, which takes the form away until the centre has been read again.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useQuery, useQueryClient } from "@tanstack/react-query";
import { useLayoutEffect } from "react";

import { useStackId } from "@/core/navigation/stackIds";
import { useMemberGuard } from "@/core/session/useMemberGuard";
import { FailedNotice } from "@/ui/lists/FailedNotice";

import type { CenterRoutes } from "../routes";
import { CenterForm } from "./CenterForm";
import { centerToEditQuery } from "./queries";

/** Where managers keep a centre's page current, and reporters its photos. */
export default function CenterEdit({ navigation }: StackScreenProps<CenterRoutes, "Edit">) {
  const user = useMemberGuard();
  const client = useQueryClient();
  const query = centerToEditQuery(useStackId("centerId"));
  const { data: center, isError, error, refetch } = useQuery(query);

  const title = center?.center_name;
  // Undefined until the centre has loaded. As a layout effect it sets the name before the form is
  // painted.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title]);

  if (!user) return null;
  if (isError) return <FailedNotice error={error} onRetry={() => void refetch()} />;
  if (!center) return null;
  return (
    <CenterForm
      center={center}
      user={user}
      reopen={() => void client.resetQueries({ queryKey: query.queryKey })}
    />
  );
}
