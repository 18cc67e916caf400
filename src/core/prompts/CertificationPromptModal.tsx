/*
 * Shows a bottom sheet while a flag in the store is set, and offers to cancel or to go on to the
 * "ProfileEdit" screen. Closing goes through `close` from `useCertifications`, whichever way the
 * member leaves.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { Base } from "@/ui/Base";
import { BottomSheet } from "@/ui/modals/BottomSheet";
import { ScaleButton } from "@/ui/ScaleButton";

import { navigate } from "../navigation/navigate";
import { useAppSelector } from "../store/store";
import { classes } from "../styles";
import { useCertifications } from "./useCertifications";

/** Asks a member to prove who they are; any screen opens it through `useCertifications`. */
export function CertificationPromptModal() {
  const isVisible = useAppSelector((state) => state.certificationModal.isShow);
  const { close } = useCertifications();

  // The sheet follows the store and not the route, so navigating alone would leave `isShow` as it
  // was; hence `close` comes first.
  const certify = () => {
    close();
    navigate("ProfileEdit");
  };

  return (
    <BottomSheet isVisible={isVisible} onClose={close} stop={40} label="본인인증을 해주세요.">
      <View style={classes("mx-50 mt-40")}>
        <Base size={40} isBold>
          본인인증을 해주세요.
        </Base>
        <View style={classes("mt-30 gap-5")}>
          <Bullet>
            <Base size={26}>본인인증은 최초 1회만 진행됩니다.</Base>
          </Bullet>
          <Bullet>
            <Base size={26}>본인인증이 완료된 후에는 인증정보에 따라</Base>
            <Base size={26}>성별 및 핸디값이 변경될 수 있습니다.</Base>
          </Bullet>
        </View>
        <View style={classes("mt-100 flex-row align-center gap-40")}>
          <SheetButton text="취소" look="bg-gray py-30" onPress={close} />
          <SheetButton text="본인인증하러가기" look="bg-blue py-40" onPress={certify} />
        </View>
      </View>
    </BottomSheet>
  );
}

/**
 * The dot stands in a row beside a column of children, so a text broken into two `Base` lines
 * stays indented under one dot.
 */
function Bullet({ children }: { children: ReactNode }) {
  return (
    <View style={classes("flex-row")}>
      <Base size={26} isBold style={classes("mr-10")}>
        ·
      </Base>
      <View style={classes("gap-8")}>{children}</View>
    </View>
  );
}

/**
 * `look` is appended to the shared classes and brings colour and padding: "bg-gray py-30" gives
 * "flex rounded-50 align-center bg-gray py-30".
 */
function SheetButton({ text, look, onPress }: { text: string; look: string; onPress: () => void }) {
  return (
    <ScaleButton style={classes(`flex rounded-50 align-center ${look}`)} onPress={onPress}>
      <Base size={30} style={classes("text-white")}>
        {text}
      </Base>
    </ScaleButton>
  );
}
