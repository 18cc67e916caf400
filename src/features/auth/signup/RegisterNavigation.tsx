import { createStackNavigator, type StackScreenProps } from "@react-navigation/stack";
import { FormProvider, useForm } from "react-hook-form";

import { stackOptions } from "@/core/navigation/stackOptions";
import { NewTab } from "@/ui/headers/NewTab";
import { leave } from "@/ui/headers/back";

import type { AuthRoutes } from "../routes";
import { AcceptForm } from "./AcceptForm";
import { AccountForm } from "./AccountForm";
import { Email } from "./Email";
import { emptyForm, type SignUpForm } from "./form";
import { HandiForm } from "./HandiForm";
import { ProfileForm } from "./ProfileForm";
import type { RegisterRoutes } from "./routes";
import { SignUp } from "./SignUp";
import { SnsInfoForm } from "./SnsInfoForm";
import { UserForm } from "./UserForm";
import { VerificationCode } from "./VerificationCode";

const Stack = createStackNavigator<RegisterRoutes>();

/**
 * The way from a guest to a member: one form, whose steps stay open beneath each other. That keeps what
 * was typed, and the rules of every step, until the form is sent.
 */
export default function RegisterNavigation({
  navigation,
  route,
}: StackScreenProps<AuthRoutes, "Register">) {
  const social = route.params?.social;
  const form = useForm<SignUpForm>({ mode: "onChange", defaultValues: emptyForm(social) });

  return (
    <FormProvider {...form}>
      <SignUp close={() => leave(navigation)}>
        <Stack.Navigator
          screenOptions={{
            ...stackOptions,
            header: (screen) => <NewTab navigation={screen.navigation} />,
          }}
        >
          <Stack.Screen name="AcceptForm" component={AcceptForm} />
          {!social && (
            <>
              <Stack.Screen name="Email" component={Email} />
              <Stack.Screen name="VerificationCode" component={VerificationCode} />
              <Stack.Screen name="AccountForm" component={AccountForm} />
            </>
          )}
          {social && social.sns_type !== "apple" && (
            <Stack.Screen name="SnsInfoForm" component={SnsInfoForm} />
          )}
          <Stack.Screen name="UserForm" component={UserForm} />
          <Stack.Screen name="ProfileForm" component={ProfileForm} />
          <Stack.Screen name="HandiForm" component={HandiForm} />
        </Stack.Navigator>
      </SignUp>
    </FormProvider>
  );
}
