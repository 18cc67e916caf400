import { useIsFocused } from "@react-navigation/native";
import { useEffect, useState } from "react";

import { DailyPromotion, useMayPromote } from "@/core/ads/DailyPromotion";
import { useUser } from "@/core/session/useAuth";
import { wait } from "@/core/utils/wait";
import { permissions } from "@/platform/permissions";
import type { PermissionKind } from "@/platform/permissions/types";

import { PermissionPrompt } from "./PermissionPrompt";
import { ResultNotices } from "./ResultNotices";

const KINDS = ["photo", "location", "camera"] as const;

/** A phone that has not said by then which permissions to ask for is not waited for. */
const PATIENCE_MS = 5000;
const findAskable = () =>
  Promise.race([permissions.askable(KINDS), wait(PATIENCE_MS).then(() => [])]);

/** What opens over the home tab: the permission prompt or else the promotion, and then the results. */
export function HomePrompts({ onPermissionsAsked }: { onPermissionsAsked: () => void }) {
  const user = useUser();
  const isFocused = useIsFocused();
  const [askable, setAskable] = useState<PermissionKind[]>();
  const [wasPrompted, setPrompted] = useState(false);
  const mayPromote = useMayPromote("LPB");
  const [isPromotionClosed, setPromotionClosed] = useState(false);

  useEffect(() => {
    findAskable().then(setAskable, () => setAskable([]));
  }, []);

  async function requestPermissions() {
    // The results do not wait for the answers, which may never come.
    setPrompted(true);
    // A phone shows one question at a time.
    for (const kind of KINDS) await permissions.ask(kind).catch(() => undefined);
    onPermissionsAsked();
  }

  if (!askable) return null;
  if (askable.length > 0 && !wasPrompted) {
    // A link may have opened another screen above this one.
    if (!isFocused) return null;
    return <PermissionPrompt kinds={askable} onClosed={() => void requestPermissions()} />;
  }
  const waitsForPromotion = askable.length === 0 && mayPromote && !isPromotionClosed;
  return (
    <>
      {askable.length === 0 && (
        <DailyPromotion location="LPB" onClose={() => setPromotionClosed(true)} />
      )}
      {user && !waitsForPromotion && <ResultNotices key={user.member_idx} />}
    </>
  );
}
