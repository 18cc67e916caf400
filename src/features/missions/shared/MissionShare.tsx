/*
 * Fills the share sheet from a mission, while the parent opens it through `ref`. For a falsy
 * result of `asset`, `||` passes undefined as the image; the link leads to `mission/` and the id.
 */
import type { Ref } from "react";

import { asset } from "@/core/utils/images";
import { ShareModalLink, type ShareHandle } from "@/ui/share/ShareModal";

import type { MissionInfo } from "../types";

interface MissionShareProps {
  mission: MissionInfo;
  description: string;
  ref: Ref<ShareHandle>;
}

export function MissionShare({ mission, description, ref }: MissionShareProps) {
  return (
    <ShareModalLink
      ref={ref}
      title={mission.title}
      description={description}
      imageURL={asset(mission.images?.[0]?.uri) || undefined}
      redirect={`mission/${mission.id}`}
    />
  );
}
