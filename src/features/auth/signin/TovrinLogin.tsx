/*
 * Asks the member to confirm and then opens the requesting app with the session's token in the
 * address. Guests are sent to sign-in first, both when the screen appears and when they tap the
 * button. The request arrives as one text in the route and is checked against the configured
 * targets before anything is opened.
 */
import { useEffect } from "react";
import { View } from "react-native";

import { config } from "@/core/config";
import { useMutation } from "@/core/mutation";
import { navigate } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useAuth } from "@/core/session/useAuth";
import { palette } from "@/core/palette";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { wait } from "@/core/utils/wait";
import { links } from "@/platform/links";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";
import { ScaleButton } from "@/ui/ScaleButton";

/** In ms: the second tap of a double tap comes while the other app opens. */
const DOUBLE_TAP = 500;

const signIn = () => navigate(["AuthNavigation", "Login"]);

/** Hands the login to another app of ours that has asked for it, once the member agrees. */
export default function TovrinLogin({ navigation, route }: RootScreenProps<"TovrinLogin">) {
  const { state, token } = useAuth();
  const isGuest = state === "guest";

  useEffect(() => {
    // Runs when the guest state changes, not when focus returns, so a guest who comes back without
    // signing in stays here.
    if (isGuest && navigation.isFocused()) signIn();
  }, [isGuest, navigation]);

  const handOver = useMutation({
    async mutationFn() {
      // Catches that guest at the tap, and also a session that has no token yet.
      if (isGuest || !token) return signIn();
      const [scheme = "", host = "", extra = ""] = route.params.authToken.split(",");
      const target = `${scheme}://${host}`;
      if (!config.handOffTargets.includes(target)) return flash("인증할 수 없는 앱입니다.");
      await links.open(`${target}/${token},${extra}`);
      // Keeps the mutation pending a little longer after the link has opened.
      await wait(DOUBLE_TAP);
    },
  });

  return (
    <View style={classes("flex flex-center gap-60")}>
      <Logo width={vw(245)} />
      <Base size={28} isBold>
        토브린 아이디로 인증을 진행합니다.
      </Base>
      <ScaleButton
        style={classes("px-60 py-24 rounded-20 bg-blue border-2 border-blue")}
        onPress={() => handOver.mutate()}
      >
        <Base size={42} isBold color={palette.white}>
          인증하기
        </Base>
      </ScaleButton>
    </View>
  );
}
