import { Pressable } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { navigate } from "@/core/navigation/navigate";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { Base } from "@/ui/Base";

import type { LegalText } from "./routes";

/** Agrees to the text above it: the sign-up beneath goes on with that consent ticked. */
export function AgreeBar({ type }: { type: LegalText }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <Pressable
      role="button"
      style={[
        classes("w-full flex-center bg-black"),
        { height: vw(100) + bottom, paddingBottom: bottom },
      ]}
      onPress={() => navigate(["AuthNavigation", "Register", "AcceptForm"], { accept: type })}
    >
      <Base size={28} color={palette.white}>
        동의하기
      </Base>
    </Pressable>
  );
}
