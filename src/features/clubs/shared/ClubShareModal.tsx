/*
 * Fills the common share sheet with one club's name, place and picture, and a redirect to its
 * detail page. It starts hidden from the caller's view of state: only `ref` can open it.
 */
import type { Ref } from "react";

import { useUser } from "@/core/session/useAuth";
import { type ShareHandle, ShareModal } from "@/ui/share/ShareModal";

import type { Club } from "../types";
import { clubSharePicture } from "./clubSharePicture";

/** The share sheet of a club; its link carries the user's referral code. */
export function ClubShareModal({ club, ref }: { club: Club; ref: Ref<ShareHandle> }) {
  // Without a user the referral code is sent as "", so the parameter itself is still there.
  const user = useUser();
  return (
    <ShareModal
      ref={ref}
      title={club.clubName}
      description={`${club.address} / ${club.centerName}`}
      imageURL={clubSharePicture(club.symbol)}
      redirect="club/detail"
      redirectParams={{ club_idx: club.id, ref_code: user?.ref_code ?? "" }}
    />
  );
}
