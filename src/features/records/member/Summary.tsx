import { useRoute, type RouteProp } from "@react-navigation/native";
import { useEffect, useRef } from "react";

import { queryClient } from "@/core/query";
import { useAuth } from "@/core/session/useAuth";

import { MY_QUERY_KEYS } from "../queries";
import { MemberPage } from "./MemberPage";

type Params = { member_idx?: number | string } | undefined;

const idOf = (text: number | string | undefined) =>
  /^\d+$/.test(String(text)) ? Number(text) : undefined;

/** The page of the member whom the route names; the signed-in member's own without one. */
export default function Summary() {
  const { params } = useRoute<RouteProp<Record<string, Params>>>();
  const { state, user } = useAuth();
  useOwnView(user?.member_idx);

  // Until it is known who asks, the answers would be those for a guest.
  const memberId = state === "restoring" ? undefined : idOf(params?.member_idx ?? user?.member_idx);
  return <MemberPage key={memberId} memberId={memberId} />;
}

/** Whoever signs in on a page that is open sees it as a member: whom they follow, what is theirs. */
function useOwnView(viewer: string | undefined) {
  const seenBy = useRef(viewer);
  useEffect(() => {
    if (seenBy.current === viewer) return;
    seenBy.current = viewer;
    void queryClient.invalidateQueries({ queryKey: MY_QUERY_KEYS.all });
  }, [viewer]);
}
