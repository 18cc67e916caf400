import { useRoute, type RouteProp } from "@react-navigation/native";
import { useEffect, useRef } from "react";

import { queryClient } from "@/core/query";
import { useAuth } from "@/core/session/useAuth";
import { type Id, parseId } from "@/core/wire";

import { MY_QUERY_KEYS } from "../queries";
import { MemberPage } from "./MemberPage";
import { MemberPageSkeleton } from "./MemberPageSkeleton";

type Params = { member_idx?: Id } | undefined;

/** The page of the member whom the route names; the signed-in member's own without one. */
export default function Summary() {
  const { params } = useRoute<RouteProp<Record<string, Params>>>();
  const { state, user } = useAuth();
  useRefetchOnViewerChange(user?.member_idx);
  const memberId = parseId(params?.member_idx ?? user?.member_idx);

  // Requests sent while the login is being restored would be answered as for a guest.
  if (state === "restoring" || !memberId) return <MemberPageSkeleton />;
  return <MemberPage key={memberId} memberId={memberId} />;
}

/** `is_follow` and `is_me` depend on who is signed in, and that can change while the page is open. */
function useRefetchOnViewerChange(viewer: string | undefined) {
  const lastViewer = useRef(viewer);
  useEffect(() => {
    if (lastViewer.current === viewer) return;
    lastViewer.current = viewer;
    void queryClient.invalidateQueries({ queryKey: MY_QUERY_KEYS.all });
  }, [viewer]);
}
