/*
 * Offers every way to sign in: the e-mail form and the buttons of the providers. Each of them ends
 * in a token given to login, which starts the mutation that opens the session; a social account
 * without a token goes to sign-up instead. Once signed in, the screen greets the member and
 * leaves. One overlay covers both the login request and the time spent in Kakao's sign-in.
 */
import type { StackScreenProps } from "@react-navigation/stack";
import { useEffect, useState } from "react";
import { View } from "react-native";

import { config } from "@/core/config";
import { navigate, replace } from "@/core/navigation/navigate";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { links } from "@/platform/links";
import { phoneSystem } from "@/platform/phone";
import { storage } from "@/platform/storage";
import { Base } from "@/ui/Base";
import { FormPage } from "@/ui/fields/FormPage";
import { Logo } from "@/ui/icons/drawings";

import { useLogin } from "../queries";
import type { Social } from "../types";
import type { AuthRoutes } from "../routes";
import { useOnSignedIn } from "../useOnSignedIn";
import { WaitingOverlay } from "../WaitingOverlay";
import { LoginForm } from "./LoginForm";
import { Apple } from "./social/Apple";
import { Google } from "./social/Google";
import { Kakao } from "./social/Kakao";
import { Naver } from "./social/Naver";
import { TextLinks } from "./TextLinks";

export function LoginScreen({ navigation, route }: StackScreenProps<AuthRoutes, "Login">) {
  const { mutate, isPending } = useLogin();
  // Passes the token alone, so callers cannot hand options to the mutation by accident.
  const login = (token: string) => mutate(token);
  // Set by the Kakao button only; isPending covers the login that follows a token from any source.
  const [isLoading, setLoading] = useState(false);

  const ref = route.params?.ref;
  // Stores a referral value that came with the route. Without one, the value stored earlier is
  // left as it is, and nothing waits for the write.
  useEffect(() => {
    if (ref) void storage.set("ref", ref);
  }, [ref]);

  useOnSignedIn(() => {
    flash("환영합니다 :)");
    // Returns to the screen that asked for the sign-in. When the stack was opened with nothing
    // beneath it, there is no such screen and the home tab takes its place.
    if (navigation.canGoBack()) navigation.goBack();
    else replace(["Main", "Home"]);
  });

  /** The answer may come when the guest has gone on to another screen. */
  function toRegister(social: Social) {
    // When another screen has the focus, the social account is dropped and the guest has to tap
    // the provider again to sign up with it.
    if (navigation.isFocused()) navigate(["AuthNavigation", "Register"], { social });
  }

  const { phone, email } = config.customerCenter;
  return (
    <FormPage contentContainerStyle={[classes("px-60 pt-40 pb-60"), { flexGrow: 1 }]}>
      <WaitingOverlay isVisible={isPending || isLoading} />
      <View style={classes("align-center mb-80 mt-40")}>
        <Logo width={vw(245)} />
      </View>
      <LoginForm login={login} />
      <TextLinks
        links={[
          { text: "이메일찾기", onPress: () => navigate(["AuthNavigation", "FindEmail"]) },
          { text: "비밀번호 찾기", onPress: () => navigate(["AuthNavigation", "PasswordReset"]) },
          { text: "회원가입", onPress: () => navigate(["AuthNavigation", "Register"]) },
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
        <Kakao login={login} toRegister={toRegister} setLoading={setLoading} />
      </View>
    </FormPage>
  );
}
