/*
 * Offers a button that shares the club through KakaoTalk by calling the handle of a ClubShareModal
 * mounted beside it.
 */
import { useRef } from "react";
import { TouchableOpacity } from "react-native";

import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { ShareLogo } from "@/ui/share/logos";
import type { ShareHandle } from "@/ui/share/ShareModal";

import { ClubShareModal } from "../shared/ClubShareModal";
import type { Club } from "../types";

export function InviteToKakaoTalk({ club }: { club: Club }) {
  // Filled by ClubShareModal when it mounts. The modal must stay rendered next to the button,
  // because without a handle the optional call makes a press do nothing.
  const share = useRef<ShareHandle>(null);
  return (
    <>
      <TouchableOpacity
        role="button"
        style={classes("h-120 flex-row flex-center gap-16")}
        onPress={() => share.current?.shareByKakao()}
      >
        <ShareLogo service="kakao" size={60} />
        <Base size={28} isBold>
          카카오톡으로 클럽원 초대하기
        </Base>
      </TouchableOpacity>
      <ClubShareModal ref={share} club={club} />
    </>
  );
}
