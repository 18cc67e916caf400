import { SoloMissionModal } from "@/core/prompts/SoloMissionModal";
import { useAuth } from "@/core/session/useAuth";
import { lazyScreen } from "@/ui/lazyScreen";

import { MemberPageSkeleton } from "./MemberPageSkeleton";
import { Unauth } from "./Unauth";

const Summary = lazyScreen(() => import("./Summary"), MemberPageSkeleton);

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
