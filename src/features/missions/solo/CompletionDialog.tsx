/*
 * Confirms an entry in one of two dialogs, chosen by how many places remain. The timer runs once
 * per mount, so the parent has to mount the component anew for each entry. Both dialogs share the
 * title, the body and the `leave` action, which closes and goes back one screen.
 */
import { useIsFocused, useNavigation } from "@react-navigation/native";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { CloseModal } from "@/ui/modals/CloseModal";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";

import type { SoloRegistResult } from "./types";

/** The sheet has so many ms to leave first. */
const DELAY = 600;
const TITLE = "참가가 완료되었습니다.";

/** Opens by itself after an entry, and offers another one unless none remain. */
export function CompletionDialog({ remaining }: Pick<SoloRegistResult, "remaining">) {
  const navigation = useNavigation();
  const [isOpen, setOpen] = useState(false);
  // Another screen on top hides the dialog without closing it: `isOpen` stays true, and it shows
  // again on return.
  const isVisible = useIsFocused() && isOpen;
  useEffect(() => {
    const timer = setTimeout(() => setOpen(true), DELAY);
    return () => clearTimeout(timer);
  }, []);

  const close = () => setOpen(false);
  const leave = {
    text: "닫기",
    onPress() {
      close();
      // Once the screen has lost focus, as after a first press has gone back, a second press must
      // not go back again.
      if (navigation.isFocused()) navigation.goBack();
    },
  };
  const body = (
    <View style={classes("gap-10")}>
      <Base size={28}>행운을 빌어요~</Base>
      {remaining !== undefined && (
        <Base size={28}>
          {"잔여 "}
          <Base size={28} isBold color={palette.red}>
            {remaining}조
          </Base>
        </Base>
      )}
    </View>
  );

  // An undefined `remaining` means that no number is known: another entry is offered and the 잔여
  // line is left out. With 5 the member can enter again; with 0 closing is the one choice.
  return remaining === undefined || remaining > 0 ? (
    <ConfirmModal
      isVisible={isVisible}
      title={TITLE}
      cancel={{ ...leave, color: "text-dark100" }}
      confirm={{ text: "추가참여하기", onPress: close }}
      close={close}
    >
      {body}
    </ConfirmModal>
  ) : (
    <CloseModal isVisible={isVisible} title={TITLE} close={leave}>
      {body}
    </CloseModal>
  );
}
