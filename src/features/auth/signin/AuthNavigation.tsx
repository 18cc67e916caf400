import { replace } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { createStack } from "@/ui/createStack";
import { NewTab } from "@/ui/headers/NewTab";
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

/** The sign-in stack: sign-in, sign-up and account recovery. */
export default function AuthNavigation({ route }: RootScreenProps<"AuthNavigation">) {
  const toHome = route.params?.backToHome ? () => replace(["Main", "Home"]) : undefined;
  return (
    <Stack
      initialRouteName={route.params?.register ? "Register" : "Login"}
      screenOptions={{
        header: ({ navigation }) => <NewTab navigation={navigation} onBack={toHome} />,
      }}
    />
  );
}
