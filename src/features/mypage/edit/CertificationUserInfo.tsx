/*
 * Shows the member's certified facts and lets them be set by a new certification. The
 * certification dialog hands over an id, which certify sends on; while that is being saved the
 * card already shows the facts from it, and afterwards those of the user. A blocked member gets a
 * second dialog whose one way out is the logout passed in by the page.
 */
import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { View } from "react-native";

import { messageOf } from "@/core/api/client";
import { palette } from "@/core/palette";
import type { AuthUser } from "@/core/session/types";
import { classes } from "@/core/styles";
import { CertificationModal } from "@/features/auth/shared/CertificationModal";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";
import { ScaleButton } from "@/ui/ScaleButton";

import { FactRow } from "./FactRow";
import { certifiedFacts } from "./identity";
import { certificationQuery, isBlocked, useCertify } from "./queries";

/**
 * A value without an entry here falls back to the label text in the row below.
 */
const genders: Record<string, string> = { male: "남자", female: "여자" };

interface CertificationUserInfoProps {
  user: AuthUser;
  logoutRequest: () => void;
}

/** Who the member is. These facts change only by a certification. */
export function CertificationUserInfo({ user, logoutRequest }: CertificationUserInfoProps) {
  const [isCertifying, setCertifying] = useState(false);
  const [blockedText, setBlockedText] = useState<string>();
  const blockedModal = useRef<SwitchingModalHandle>(null);
  const { certify, saving } = useCertify(user.member_idx);

  // A failed save ends saving, so the stored facts come back without any undo step.
  const facts = saving ? certifiedFacts(saving) : user;
  const isCertified = facts.is_identified === "T";
  // The enabled flag comes after the spread so that it wins. A certified member does not run this
  // query, and neither does one whose new facts, still being saved, say T.
  useQuery({ ...certificationQuery, enabled: !isCertified });

  function getCertificationData(impUid: string) {
    certify(impUid, {
      onError(error) {
        // Other errors end here without a dialog; this handler deals with a block alone.
        if (!isBlocked(error)) return;
        setBlockedText(messageOf(error));
        // The dialog is always mounted and opened through its ref, so its text is set in the same
        // step as its visibility.
        blockedModal.current?.setVisible(true);
      },
    });
  }

  // The blocked dialog is not cancelable and its backdrop handler does nothing, which leaves
  // accept, and with it the logout.
  return (
    <View style={classes("bg-white rounded-40 px-40 pt-20 pb-36")}>
      <FactRow value={facts.member_name} label="실명" />
      <FactRow value={genders[facts.gender] ?? "성별"} label="성별" />
      <FactRow value={facts.birth} label="생년월일" />
      <FactRow value={facts.phone} label="휴대폰" />
      <ScaleButton
        hitSlop={6}
        style={classes(
          `align-self-flex-end mt-12 h-68 px-32 rounded-34 flex-center ${isCertified ? "bg-blue" : "bg-red"}`,
        )}
        onPress={() => setCertifying(true)}
      >
        <Base size={26} isBold color={palette.white}>
          {isCertified ? "정보수정" : "본인인증"}
        </Base>
      </ScaleButton>
      {!isCertified && (
        <Base color={palette.red} style={classes("mt-20 text-right")}>
          본인인증전입니다. 정보보호를 위해 본인인증을 해주세요!
        </Base>
      )}

      <CertificationModal
        isVisible={isCertifying}
        getCertificationData={getCertificationData}
        cancel={() => setCertifying(false)}
      />
      <AcceptModal
        ref={blockedModal}
        cancelable={false}
        theme={palette.red}
        onBackdropPress={() => {}}
        accept={logoutRequest}
      >
        <Base size={28} isBold style={classes("px-40 py-60 text-center lh-42")}>
          {blockedText}
        </Base>
      </AcceptModal>
    </View>
  );
}
