/*
 * Thanks the user once a form was sent, with the caller's own text under a fixed headline.
 * Visibility is constant here, so the parent decides by mounting it, as both forms do with
 * `isSent`. Navigation hangs on the modal's hide event instead of on the press of a button.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { goBackOrHome } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { AcceptModal } from "@/ui/modals/AcceptModal";

/** Opens when it is mounted. Closing it in any way leaves the form. */
export function SubmittedModal({ children }: { children: ReactNode }) {
  return (
    <AcceptModal isVisible cancelable={false} theme={palette.red} onModalHide={goBackOrHome}>
      <View style={classes("align-center px-30 pt-100 pb-70 gap-24")}>
        <View style={classes("absolute top-30 right-30")}>
          <Logo width={vw(100)} />
        </View>
        <View>
          <View style={classes("absolute left-n8 right-n8 bottom-2 h-22 bg-pink")} />
          <Base size={40} isBold>
            제출 완료되었습니다.
          </Base>
        </View>
        {children}
      </View>
    </AcceptModal>
  );
}
