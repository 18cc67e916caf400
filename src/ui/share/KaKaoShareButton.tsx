/*
 * Draws a yellow button that sends a KakaoTalk invitation without opening the share sheet. The
 * ShareModal beside it is mounted for its handle: a press calls `shareByKakao` through the ref,
 * and the modal builds the message from the props given here.
 */
import { useRef } from "react";

import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { asset } from "@/core/utils/images";

import { Base } from "../Base";
import { ScaleButton } from "../ScaleButton";
import { ShareLogo } from "./logos";
import { ShareModal, type ShareHandle } from "./ShareModal";

/** Invites somebody into the app through KakaoTalk, with the member's referral code. */
export function KaKaoShareButton() {
  // Without a user the code is undefined, and `query` then sends the field as `ref_code=` with
  // nothing after it.
  const user = useUser();
  const sheet = useRef<ShareHandle>(null);
  return (
    <>
      <ScaleButton
        scale={0.98}
        style={[classes("h-90 rounded-45 flex-row flex-center"), { backgroundColor: "#F4E02C" }]}
        onPress={() => sheet.current?.shareByKakao()}
      >
        <ShareLogo service="kakao" size={72} />
        <Base size={28} isBold>
          카카오톡 초대하기
        </Base>
      </ScaleButton>
      <ShareModal
        ref={sheet}
        title="더 즐거운 볼링의 시작 토브린!!"
        imageURL={asset("og.jpg")}
        redirect=""
        redirectParams={{ ref_code: user?.ref_code }}
      />
    </>
  );
}
