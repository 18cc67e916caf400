import { createStackNavigator } from "@react-navigation/stack";

import { lazyScreen } from "@/ui/lazyScreen";
import { replace } from "@/core/navigation/navigate";
import type { RootScreenProps } from "@/core/navigation/rootRoute";
import { stackOptions } from "@/core/navigation/stackOptions";
import { NewTab } from "@/ui/headers/NewTab";

import type { AuthRoutes } from "../routes";
import { LoginScreen } from "./LoginScreen";

const Stack = createStackNavigator<AuthRoutes>();

const Register = lazyScreen(() => import("../signup/RegisterNavigation"));
const PasswordReset = lazyScreen(() => import("../recovery/PasswordReset"));
const FindEmail = lazyScreen(() => import("../recovery/FindEmail"));

/** The sign-in stack: sign-in, sign-up and account recovery. */
export default function AuthNavigation({ route }: RootScreenProps<"AuthNavigation">) {
  const toHome = route.params?.backToHome && (() => replace("Main", { screen: "Home" }));
  return (
    <Stack.Navigator
      initialRouteName={route.params?.register ? "Register" : "Login"}
      screenOptions={{
        ...stackOptions,
        header: ({ navigation }) => <NewTab navigation={navigation} onBack={toHome || undefined} />,
      }}
    >
      <Stack.Screen name="Login" component={LoginScreen} />
      <Stack.Screen name="Register" component={Register} options={{ headerShown: false }} />
      <Stack.Screen name="PasswordReset" component={PasswordReset} />
      <Stack.Screen name="FindEmail" component={FindEmail} />
    </Stack.Navigator>
  );
}
