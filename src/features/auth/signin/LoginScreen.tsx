import { useIsFocused } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";

import { messageOf } from "@/core/api/client";
import { config } from "@/core/config";
import { navigate } from "@/core/navigation/navigate";
import { login as startLogin } from "@/core/session/login";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { links } from "@/platform/links";
import { phoneSystem } from "@/platform/phone";
import { storage } from "@/platform/storage";
import { Base } from "@/ui/Base";
import { Logo } from "@/ui/icons/drawings";

import type { Social } from "../types";
import type { AuthRoutes } from "../routes";
import { WaitingOverlay } from "../WaitingOverlay";
import { LoginForm } from "./LoginForm";
import { Apple } from "./social/Apple";
import { Google } from "./social/Google";
import { Kakao } from "./social/Kakao";
import { Naver } from "./social/Naver";
import { TextLinks } from "./TextLinks";

export function LoginScreen({ navigation, route }: StackScreenProps<AuthRoutes, "Login">) {
  const user = useUser();
  const [isWaiting, setWaiting] = useState(false);

  const ref = route.params?.ref;
  useEffect(() => {
    if (ref) void storage.set("ref", ref);
  }, [ref]);

  // While a screen lies above, it is that one's to close: a sign-up ends with a notice to read.
  const isFocused = useIsFocused();
  const isMember = Boolean(user);
  useEffect(() => {
    if (!isMember || !isFocused) return;
    flash("환영합니다 :)");
    if (navigation.canGoBack()) navigation.goBack();
    else navigate(["Main", "Home"]);
  }, [isMember, isFocused, navigation]);

  async function login(token: string) {
    setWaiting(true);
    void storage.remove("ref_code");
    try {
      await startLogin(token);
    } catch (error) {
      flash(messageOf(error));
    } finally {
      setWaiting(false);
    }
  }

  /** The answer may come when the guest has gone on to another screen. */
  function toRegister(social: Social) {
    if (navigation.isFocused()) navigation.navigate("Register", { social });
  }

  const { phone, email } = config.customerCenter;
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[classes("px-60 pt-40 pb-60"), { flexGrow: 1 }]}
    >
      <WaitingOverlay isVisible={isWaiting} />
      <View style={classes("align-center mb-80 mt-40")}>
        <Logo width={vw(245)} />
      </View>
      <LoginForm login={login} />
      <TextLinks
        links={[
          { text: "이메일찾기", onPress: () => navigation.navigate("FindEmail") },
          { text: "비밀번호 찾기", onPress: () => navigation.navigate("PasswordReset") },
          { text: "회원가입", onPress: () => navigation.navigate("Register") },
        ]}
      />
      <View style={classes("mt-auto pt-80 align-center gap-12")}>
        <Base onPress={() => links.open(`tel:${phone}`)}>{`고객센터 ${phone}`}</Base>
        <Base onPress={() => links.open(`mailto:${email}`)}>{email}</Base>
      </View>
      <View style={classes("flex-row justify-center mt-50")}>
        {phoneSystem === "ios" && <Apple login={login} toRegister={toRegister} />}
        <Google login={login} toRegister={toRegister} />
        <Naver login={login} toRegister={toRegister} />
        <Kakao login={login} toRegister={toRegister} setLoading={setWaiting} />
      </View>
    </ScrollView>
  );
}
