/*
 * Holds the two dialogs for a certified person who cannot sign up, because of an existing account
 * or a block. The first is shown by a flag of its parent, the second through a handle. Dismissing
 * does nothing in either; the way out is a button, to the e-mail lookup, the sign-in or the main
 * screen.
 */
import type { Ref } from "react";
import { View } from "react-native";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { AcceptModal } from "@/ui/modals/AcceptModal";
import { ConfirmModal } from "@/ui/modals/ConfirmModal";
import type { SwitchingModalHandle } from "@/ui/modals/types";

import { toLogin } from "../toLogin";
import { toMain } from "./toMain";

/**
 * Stands in for the dismiss handlers of the modals, so that the guest has to pick one of the
 * buttons.
 */
function keepOpen() {}

interface AlreadyRegisteredDialogProps {
  /**
   * Owned by the parent; the dialog cannot hide itself.
   */
  isVisible: boolean;
  /** Which account it is, as the server says it. */
  message: string;
  /**
   * Has to clear the parent's `isVisible`, or the dialog stays up after a button was pressed.
   */
  close: () => void;
}

/** The certified person has an account: offers the e-mail lookup and the sign-in. */
export function AlreadyRegisteredDialog({
  isVisible,
  message,
  close,
}: AlreadyRegisteredDialogProps) {
  function findEmail() {
    // Closing comes before navigating, here and in `signIn`, so that the dialog is not left open
    // over the screen that follows.
    close();
    navigate(["AuthNavigation", "FindEmail"]);
  }
  function signIn() {
    close();
    toLogin();
  }
  return (
    <ConfirmModal
      isVisible={isVisible}
      close={keepOpen}
      cancel={{
        text: "이메일 찾기",
        width: 240,
        bgColor: "bg-black",
        onPress: findEmail,
      }}
      confirm={{ text: "로그인하러 가기", width: 240, onPress: signIn }}
    >
      <View style={classes("align-center gap-24")}>
        <Base size={32} isBold>
          이미 가입된 계정이 있습니다.
        </Base>
        <Base size={28} wordBreak style={classes("text-center lh-42")}>
          {message}
        </Base>
      </View>
    </ConfirmModal>
  );
}

/** The certified person was blocked by the operator. */
export function BlockedDialog({
  ref,
  message,
}: {
  /**
   * The parent opens the dialog through this handle, so there is no `isVisible` here.
   */
  ref: Ref<SwitchingModalHandle>;
  message: string;
}) {
  return (
    <AcceptModal
      ref={ref}
      theme={palette.red}
      cancelable={false}
      onBackdropPress={keepOpen}
      accept={toMain}
    >
      <Base size={26} isBold wordBreak style={classes("m-50 lh-40 text-center")}>
        {message}
      </Base>
    </AcceptModal>
  );
}
