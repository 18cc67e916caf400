import { Pressable } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { returnTo } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { LegalText } from "../types";

/** Returns to the consent step of the sign-up, with the consent for this text ticked. */
export function AgreeBar({ type }: { type: LegalText }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Pressable
      role="button"
      style={[
        classes("w-full flex-center bg-black"),
        { height: vw(100) + bottom, paddingBottom: bottom },
      ]}
      onPress={() => returnTo(["AuthNavigation", "Register", "AcceptForm"], { accept: type })}
    >
      <Base size={28} color={palette.white}>
        동의하기
      </Base>
    </Pressable>
  );
}
