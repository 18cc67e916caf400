/*
 * Draws a confirm dialog whose visibility lives in the store's chargePinModal slice, so it opens
 * when isShow is set there. Either button, like the dialog's own close, dispatches modalHide; the
 * confirm button then goes on to the PointShop screen.
 */
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";

import { navigate } from "../navigation/navigate";
import { modalHide } from "../store/slices/chargePinModal";
import { useAppDispatch, useAppSelector } from "../store/store";
import { classes } from "../styles";

/** Leads a member who has too few pins to the pin shop. */
export function ChargePinModal() {
  const isVisible = useAppSelector((state) => state.chargePinModal.isShow);
  const dispatch = useAppDispatch();
  const close = () => void dispatch(modalHide());

  return (
    <ConfirmModal
      isVisible={isVisible}
      title="🎳 핀이 부족합니다."
      confirm={{
        text: "핀상점 바로가기",
        bgColor: "bg-red",
        onPress() {
          // Navigating does not touch isShow. Without this dispatch the dialog would still count
          // as open over the shop.
          close();
          navigate("PointShop");
        },
      }}
      cancel={{ text: "닫기", onPress: close }}
      close={close}
    >
      <View style={classes("mt-20 nh-150 flex-center")}>
        <Base size={30} isBold style={classes("text-center")}>
          핀상점에서 핀을 충전해보세요.
        </Base>
      </View>
    </ConfirmModal>
  );
}
