/*
 * Confirms a finished sign-up in a modal with a small bowling picture above the message. It is
 * visible while the caller asks for it and the session has no user yet. Its button hands control
 * back through `close` and then moves on to the main screen.
 */
import { View } from "react-native";

import { palette } from "@/core/palette";
import { useUser } from "@/core/session/useAuth";
import { classes } from "@/core/styles";
import { Base } from "@/ui/Base";
import { Drawing, type Shape } from "@/ui/icons/Drawing";
import { holes, pin, ring } from "@/ui/icons/shapes";
import { SimpleAcceptModal } from "@/ui/modals/SimpleAcceptModal";

import { toMain } from "./toMain";

/** A ball between two flying pins. */
const strike: Shape[] = [
  { line: "M6 47H94", color: palette.slate150 },
  { area: ring(50, 32, 14) + holes(50, 32, 14) },
  { area: pin(22, 12, 30), color: palette.red },
  { area: pin(78, 12, 30), color: palette.red },
  { line: "M36 10L33 5M50 9V3M64 10L67 5", color: palette.green },
];

/** Shows from the sign-up's answer until the new member is loaded, which closes the wizard. */
export function CompletionNotice({ isVisible, close }: { isVisible: boolean; close: () => void }) {
  const user = useUser();

  function redirect() {
    // Clears the caller's flag first, so that it is no longer set when the navigation starts.
    close();
    toMain();
  }

  // The caller may leave `isVisible` true: `!user` alone takes the modal away once the user is
  // loaded.
  return (
    <SimpleAcceptModal
      isVisible={isVisible && !user}
      accept={{ text: "확인", bgColor: "bg-blue", onPress: redirect }}
    >
      <View style={classes("align-center gap-30 pt-30")}>
        <Drawing shapes={strike} grid={[100, 50]} width={100} height={50} color={palette.blue} />
        <Base size={30}>가입이 완료되었습니다.</Base>
      </View>
    </SimpleAcceptModal>
  );
}
