/*
 * Shows the gateway's phone certification in a sliding layer and reports its outcome to the owner.
 * A result with success hands the certification id to getCertificationData, any other result
 * flashes the gateway's message, and both then call cancel. Attempts to leave by the back action,
 * the backdrop or the cross do not close the layer but open a question on top of it, whose answer
 * either gives up or returns to the running certification.
 */
import { useState } from "react";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { config } from "@/core/config";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { Checkout } from "@/platform/checkout/Checkout";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { SmallIcon } from "@/ui/icons/SmallIcon";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";
import { ModalLayer } from "@/ui/modals/ModalLayer";
import { ScaleButton } from "@/ui/ScaleButton";

interface CertificationModalProps {
  isVisible: boolean;
  /** Gets the gateway's id of a certification that succeeded. */
  getCertificationData: (impUid: string) => void;
  /** The modal is done, in whatever way: its owner hides it. */
  cancel?: () => void;
}

/**
 * Built once when the module loads, so the checkout gets the same object at each render.
 */
const request = { pg: `danal_tpay.${config.services.gateway.certificationId}` };

/** Lets the user prove who they are by a phone in their name. */
export function CertificationModal({
  isVisible,
  getCertificationData,
  cancel,
}: CertificationModalProps) {
  const { top, bottom } = useSafeAreaInsets();
  // True while the question about leaving lies over the certification. The checkout stays mounted
  // beneath it, so a result can still arrive meanwhile.
  const [isReconfirming, setReconfirming] = useState(false);
  const openReconfirmModal = () => setReconfirming(true);

  return (
    <ModalLayer
      isVisible={isVisible}
      entrance="slide"
      label="휴대폰 본인확인"
      avoidKeyboard
      onBack={openReconfirmModal}
      onBackdropPress={openReconfirmModal}
    >
      <View style={[classes("flex bg-white"), { paddingTop: top, paddingBottom: bottom }]}>
        <ScaleButton
          aria-label="닫기"
          hitSlop={8}
          style={classes("ml-auto p-24")}
          onPress={openReconfirmModal}
        >
          <SmallIcon type="times" size={vw(30)} fill="#4d4d4d" />
        </ScaleButton>
        <Checkout
          service="certification"
          request={request}
          label="휴대폰 본인확인"
          loading={
            <View style={classes("flex flex-center bg-white")}>
              <Logo width={250} />
            </View>
          }
          onResult={({ success, imp_uid, error_msg }) => {
            // A result settles the matter, so a question that is still open goes away with it and
            // is not there when the owner shows the modal again.
            setReconfirming(false);
            // The gateway reports success as text, so it is compared with "true"; a plain truth
            // test would also accept "false".
            if (success === "true") getCertificationData(String(imp_uid));
            else flash(error_msg);
            // Runs after success as well as failure, so an owner must not take cancel to mean that
            // no certification was obtained.
            cancel?.();
          }}
        />
      </View>
      <ConfirmModal
        isVisible={isReconfirming}
        close={() => {}}
        cancel={{
          text: "다음에 할게요",
          color: "text-dark100",
          width: 240,
          // The question is reset before the owner is told, because this component may stay
          // mounted while hidden and would keep the state.
          onPress: () => {
            setReconfirming(false);
            cancel?.();
          },
        }}
        confirm={{ text: "다시 시도하기", width: 240, onPress: () => setReconfirming(false) }}
      >
        <View style={classes("align-center gap-24")}>
          <Base size={32} isBold>
            휴대폰 본인확인 실패
          </Base>
          <Base size={28} style={classes("text-center lh-42")}>
            {"휴대폰 본인확인이 완료되지않았습니다. \n다시 시도하시겠어요?"}
          </Base>
        </View>
      </ConfirmModal>
    </ModalLayer>
  );
}
