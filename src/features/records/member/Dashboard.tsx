import { SoloMissionModal } from "@/core/prompts/SoloMissionModal";
import { useAuth } from "@/core/session/useAuth";

import { MemberPageSkeleton } from "./MemberPageSkeleton";
import Summary from "./Summary";
import { Unauth } from "./Unauth";

/** The tab "마이볼링": one's own page, or what a guest would find there. */
export default function Dashboard() {
  const { state } = useAuth();
  if (state === "restoring") return <MemberPageSkeleton />;
  if (state === "guest") return <Unauth />;
  return (
    <>
      <Summary />
      <SoloMissionModal />
    </>
  );
}
