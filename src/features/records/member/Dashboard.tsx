import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef } from "react";

import { MEMBER_INFO_KEY } from "@/core/member/queries";
import { SoloMissionModal } from "@/core/prompts/SoloMissionModal";
import { queryClient } from "@/core/query";
import { useAuth } from "@/core/session/useAuth";
import { lazyScreen } from "@/ui/lazyScreen";

import { MemberPageSkeleton } from "./MemberPageSkeleton";
import { Unauth } from "./Unauth";

const Summary = lazyScreen(() => import("./Summary"), MemberPageSkeleton);

/** The tab "마이볼링": one's own page, or what a guest would find there. */
export default function Dashboard() {
  const { state } = useAuth();
  useRefetchClubsOnReturn();
  if (state === "restoring") return <MemberPageSkeleton />;
  if (state === "guest") return <Unauth />;
  return (
    <>
      <Summary />
      <SoloMissionModal />
    </>
  );
}

/** The tab stays mounted, while others accept the member into a club or plan its next game. */
function useRefetchClubsOnReturn() {
  const isFocused = useIsFocused();
  const wasLeft = useRef(false);
  useEffect(() => {
    // Not invalidated: that would put a placeholder in the clubs' place at every return.
    const profile = { queryKey: MEMBER_INFO_KEY, type: "active" } as const;
    if (isFocused && wasLeft.current)
      void queryClient.refetchQueries(profile, { cancelRefetch: false });
    wasLeft.current = !isFocused;
  }, [isFocused]);
}
