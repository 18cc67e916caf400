/*
 * Builds the navigator for sign-in, sign-up and account recovery. The route's parameters choose
 * whether it starts at Register or Login and are passed on to the header, which handles the way
 * back. The login screen is imported directly, the others load when they are needed.
 */
import { replace } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { useBackButton } from "@/core/navigation/useBackButton";
import { createStack } from "@/ui/createStack";
import { NewTab, type NewTabProps } from "@/ui/headers/NewTab";
import { lazyScreen } from "@/ui/lazyScreen";

import type { AuthRoutes } from "../routes";
import { LoginScreen } from "./LoginScreen";

const Stack = createStack<AuthRoutes>({
  screens: {
    Login: { screen: LoginScreen },
    Register: {
      screen: lazyScreen(() => import("../signup/RegisterNavigation")),
      options: { headerShown: false },
    },
    PasswordReset: { screen: lazyScreen(() => import("../recovery/PasswordReset")) },
    FindEmail: { screen: lazyScreen(() => import("../recovery/FindEmail")) },
  },
});

function Header({ navigation, backToHome = false }: NewTabProps & { backToHome?: boolean }) {
  // The hook is called at each render, as React requires, and takes backToHome as an argument
  // instead of standing inside a condition.
  useBackButton(() => replace(["Main", "Home"]), backToHome);
  return <NewTab navigation={navigation} />;
}

/** The sign-in stack: sign-in, sign-up and account recovery. */
export default function AuthNavigation({ route }: RootScreenProps<"AuthNavigation">) {
  const backToHome = route.params?.backToHome;
  return (
    <Stack
      initialRouteName={route.params?.register ? "Register" : "Login"}
      screenOptions={{
        header: ({ navigation }) => <Header navigation={navigation} backToHome={backToHome} />,
      }}
    />
  );
}
