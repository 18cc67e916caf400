import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";

import { DailyPromotion, useMayPromote } from "@/core/ads/DailyPromotion";
import { useUser } from "@/core/session/useAuth";
import { permissions } from "@/platform/permissions";
import type { PermissionKind } from "@/platform/permissions/types";

import { PermissionPrompt } from "./PermissionPrompt";
import { ResultNotices } from "./ResultNotices";

const KINDS = ["photo", "location", "camera"] as const;

/** What opens over the home tab: the permission prompt or else the promotion, and then the results. */
export function HomePrompts({ onPermissionsAsked }: { onPermissionsAsked: () => void }) {
  const user = useUser();
  const isFocused = useIsFocused();
  const [askable, setAskable] = useState<PermissionKind[]>();
  const [stage, setStage] = useState<"prompt" | "asking" | "done">("prompt");
  const mayPromote = useMayPromote("LPB");
  const [isPromotionClosed, setPromotionClosed] = useState(false);

  useEffect(() => {
    permissions.askable(KINDS).then(setAskable, () => setAskable([]));
  }, []);

  async function requestPermissions() {
    setStage("asking");
    // A phone shows one question at a time.
    for (const kind of KINDS) await permissions.ask(kind).catch(() => undefined);
    setStage("done");
    onPermissionsAsked();
  }

  if (!askable) return null;
  if (askable.length > 0 && stage !== "done") {
    // A link may have opened another screen above this one.
    if (stage === "asking" || !isFocused) return null;
    return <PermissionPrompt kinds={askable} onClosed={() => void requestPermissions()} />;
  }
  const waitsForPromotion = askable.length === 0 && mayPromote && !isPromotionClosed;
  return (
    <>
      {askable.length === 0 && (
        <DailyPromotion location="LPB" onClose={() => setPromotionClosed(true)} />
      )}
      {user && !waitsForPromotion && <ResultNotices key={user.member_idx} user={user} />}
    </>
  );
}
